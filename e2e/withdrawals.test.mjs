/*
 * Withdraws three kinds of pending requests through the same steps, which a table describes. The
 * gateway's state is prepared before the sign-in, so that all three are waiting when the app
 * opens. Each round has to end where it began, because the next one starts from the home screen.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openSignedIn, requests, SARA } from './app.mjs';

const tomorrow = new Date(Date.now() + 86_400_000).toISOString();
const leave = { _id: 'leave-1', userId: 'emp-sara', status: 'pending_manager', type: 'annual' };
const advance = { _id: 'advance-1', userId: 'emp-sara', status: 'pending_manager' };

/**
 * Each entry names the buttons to press from the home screen, the label that withdraws and also
 * confirms, and the request that has to follow.
 */
const ASKED_FOR = [
  {
    path: [/^Leave/, /^My requests/],
    withdraw: 'Delete request',
    sent: ['DELETE', '/leave/api/v1/requests/leave-1$'],
  },
  {
    path: [/^Advance/, /^Salary advance/],
    withdraw: 'Cancel request',
    sent: ['DELETE', '/advance/requests/advance-1$'],
  },
  {
    path: [/^Room booking/],
    withdraw: 'Cancel request',
    sent: ['PUT', '/room-bookings/booking-1/cancel$'],
  },
];

test('an employee withdraws a leave, an advance and a room that wait for a decision', async () => {
  const prepare = async () => {
    await control('PUT', 'state/leave/requests', [{ ...leave, from: tomorrow, to: tomorrow }]);
    const advances = [{ ...advance, amount: 5_000_000, createdAt: tomorrow }];
    await control('PUT', 'state/finance/advances', advances);
    // An existing booking is made pending again. The address in the table expects its id to be
    // booking-1.
    const [booking] = await control('GET', 'state/organization/roomBookings');
    await control('PUT', 'state/organization/roomBookings', [{ ...booking, status: 'pending' }]);
  };
  const page = await openSignedIn(SARA, { language: 'en', prepare });
  for (const { path, withdraw, sent } of ASKED_FOR) {
    for (const name of path) await button(page, name).first().click();
    await button(page, withdraw).click();
    await button(page.getByRole('alertdialog'), withdraw).click();
    await button(page, withdraw).waitFor({ state: 'detached' });
    const [method, address] = sent;
    // The list has a single 200, so a second request would fail the test as surely as a refused
    // one.
    assert.deepEqual(
      (await requests(address, method)).map(({ status }) => status),
      [200],
    );
    // One step back for each screen opened: two after the leave, one after the room.
    for (let step = 0; step < path.length; step += 1) await device(page, 'back');
  }
  assert.deepEqual(page.faults, []);
});
