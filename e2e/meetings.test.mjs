import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addDays, tehranDay } from '../standin/dates.mjs';
import { button, control, device, openSignedIn, requests, SARA, until } from './app.mjs';

const SMALL = { width: 360, height: 640 };
const FREE_SLOTS = '/room-bookings/free-slots$';

const posted = async (path) =>
  (await requests(`/organization/api/v1/${path}$`)).filter(({ method }) => method === 'POST');
const allAnswered = (path) =>
  until(async () => (await requests(path)).every(({ status }) => status !== null), path);
/** The next answer comes late, and with a time that no other one has. */
const answerLate = () =>
  control('POST', 'answers', {
    path: FREE_SLOTS,
    times: 1,
    delayMs: 1500,
    body: { data: { slots: ['07:00'] } },
  });

test('a room is booked once, at a time that is free there on that day', async () => {
  const prepare = () => control('PUT', 'state/organization/roomBookings', []);
  const page = await openSignedIn(SARA, { language: 'en', viewport: SMALL, prepare });
  await button(page, /^Room booking/).click();
  await page.getByText('No bookings yet.').waitFor();
  await button(page, 'New booking').last().click();

  await answerLate();
  await button(page, /^اتاق خوارزمی/).click();
  await button(page, 'Back').last().click();
  await answerLate();
  await button(page, /^اتاق بیرونی/).click();
  await chooseNextMonth(page);
  await button(page, '08:00').waitFor();
  await allAnswered(FREE_SLOTS);
  assert.equal(await button(page, '07:00').count(), 0, 'a time of another room or day');

  const { date, roomId } = (await requests(FREE_SLOTS)).at(-1).query;
  const taken = { _id: 'other', userId: 'emp-kaveh', roomId, date, status: 'approved' };
  const times = { slotStart: '09:00', slotEnd: '09:30' };
  await control('PUT', 'state/organization/roomBookings', [{ ...taken, ...times }]);
  await button(page, '08:30').click();
  await button(page, '3 × 30 min').click();
  await button(page, 'Submit booking request').click();
  await page.getByText('This time is already taken').waitFor();
  await until(async () => !(await button(page, '09:00').isVisible()), 'the taken time to go');

  await button(page, '09:30').click();
  await button(page, '2 × 30 min').click();
  await page.getByText('09:30 – 10:30').waitFor();
  const lost = { times: 1, delayMs: 400, drop: 'answer' };
  await control('POST', 'answers', { method: 'POST', path: '/room-bookings$', ...lost });
  await button(page, 'Submit booking request').dblclick();
  await page.getByText('Booking request submitted and pending approval.').waitFor();
  await page.getByText('1 booking(s)').waitFor();
  const [, booking, ...more] = await posted('room-bookings');
  assert.deepEqual(booking.body, { roomId, date, slotStart: '09:30', slotEnd: '10:30' });
  assert.deepEqual(more, [], 'neither a double press nor a lost answer books it twice');

  const [, { _id }] = await control('GET', 'state/organization/roomBookings');
  await control('POST', 'actions/decideMeeting', { meetingId: _id, approved: true });
  await device(page, 'pullToRefresh');
  await page.getByText('Approved').waitFor();
  assert.equal(await button(page, 'Cancel request').count(), 0);
  assert.deepEqual(page.faults, []);
});

test('a booking that may have arrived is found, and holds up neither the next one nor a new sheet', async () => {
  const prepare = () => control('PUT', 'state/organization/roomBookings', []);
  const page = await openSignedIn(SARA, { language: 'en', viewport: SMALL, prepare });
  await button(page, /^Room booking/).click();
  const chooseTime = async (time) => {
    await button(page, /^اتاق بیرونی/).click();
    await chooseNextMonth(page);
    await button(page, time).click();
  };
  const submit = button(page, 'Submit booking request');
  const bookings = '/room-bookings';
  await button(page, 'New booking').last().click();
  await chooseTime('09:00');
  await control('POST', 'answers', { method: 'POST', path: bookings, times: 1, drop: 'answer' });
  await control('POST', 'answers', { method: 'GET', path: `${bookings}/my$`, drop: true });
  await submit.click();
  await page.getByText(/^No answer came/).waitFor();
  // The list behind the sheet has failed as well, and shares no answer with the next press.
  await page.getByText('Retry').first().waitFor();
  await control('DELETE', 'answers');
  await button(page, '10:00').click();
  await submit.click();
  await page.getByText(/^Your earlier one has arrived/).waitFor();
  await button(page, 'Close').click();
  await page.getByText('1 booking(s)').waitFor();

  await button(page, 'New booking').click();
  await chooseTime('10:00');
  await submit.click();
  await page.getByText('2 booking(s)').waitFor();
  const held = await control('GET', 'state/organization/roomBookings');
  assert.deepEqual(
    held.map(({ slotStart }) => slotStart),
    ['09:00', '10:00'],
  );
  assert.deepEqual(page.faults, []);
});

test("the chief executive's time is asked for once, with a subject, and given back", async () => {
  const prepare = async () => {
    const days = Array.from({ length: 45 }, (_, index) => addDays(tehranDay(), index));
    const free = days.map((day) => [day, ['10:00', '10:30']]);
    await control('PUT', 'state/organization/ceoAvailability', Object.fromEntries(free));
  };
  const page = await openSignedIn(SARA, { viewport: SMALL, prepare });
  await button(page, /^جلسه با مدیرعامل/).click();
  await button(page, 'درخواست جدید').last().click();
  await chooseNextMonth(page);
  await button(page, '10:30').click();
  const submit = button(page, 'ثبت درخواست');
  const subject = page.getByRole('textbox', { name: 'موضوع جلسه' });
  await subject.fill(' ب ');
  assert.ok(await submit.isDisabled());
  await subject.fill(' بودجهٔ Q3 \n');
  await control('POST', 'answers', { method: 'POST', path: '/ceo-meetings$', delayMs: 400 });
  await submit.dblclick();
  await page.getByText('درخواست ثبت شد و در انتظار تأیید است.').waitFor();
  const [{ body }, ...more] = await posted('ceo-meetings');
  assert.deepEqual([body.subject, body.requestedSlot, more], ['بودجهٔ Q3', '10:30', []]);

  await control('POST', 'answers', { method: 'PUT', path: '/cancel$', times: 1, drop: 'answer' });
  await button(page, 'لغو درخواست').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'لغو درخواست' }).click();
  await page.getByText('درخواست لغو شد.').waitFor();
  await page.getByText('لغوشده').waitFor();
  await button(page, 'درخواست جدید').click();
  await chooseNextMonth(page);
  await button(page, '10:30').waitFor();
  assert.deepEqual(page.faults, []);
});

/** Of today, some times may be over. */
async function chooseNextMonth(page) {
  await button(page, /^(Select date|تاریخ): /).click();
  await button(page, 'ماه بعد').click();
  await button(page, /^۱۰ /).click();
}
