// Punches that go wrong at the door, and what the employee is told about them.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  button,
  control,
  device,
  openSignedIn,
  requests,
  SARA,
  until,
  verifyFace,
} from './app.mjs';
import {
  allowQuickPunches,
  FRONT_DOOR,
  meetFailures,
  punchesOf,
  reader,
  sendWaiting,
} from './attendance.mjs';

const PUNCHES = '/location-checks/nfc$';
const MINUTE = 60_000;

const script = (answer) => control('POST', 'answers', { path: PUNCHES, ...answer });

async function openAtDoor() {
  const page = await openSignedIn(SARA, { prepare: allowQuickPunches, language: 'en' });
  await reader(page);
  return page;
}

/** Closes the app and opens it again; its own pause between two tags ends with that. */
async function reopen(page) {
  await page.reload();
  await page.getByText('My tasks today').waitFor();
  await reader(page);
}

/** Holds a tag to the phone until the app `says` so much: the punch was made in between. */
async function tap(page, says, tag = FRONT_DOOR) {
  const from = Date.now();
  await device(page, 'holdTag', tag);
  await page.getByText(says).waitFor();
  return { from, to: Date.now() };
}

/** Presses "Send" on the attendance screen. */
async function sendFromAttendance(page, count) {
  await button(page, /^Attendance/).click();
  // The banner may move a little once the day has come.
  await page.getByText('Enter & exit with NFC').waitFor();
  await sendWaiting(page, count);
}

async function assertRecorded(page, taps) {
  await until(async () => (await punchesOf('emp-sara')).length >= taps.length, 'all punches');
  const recorded = await punchesOf('emp-sara');
  assert.deepEqual(
    recorded.map(({ type }) => type),
    taps.map((_, index) => (index % 2 ? 'exit' : 'enter')),
  );
  for (const [index, { timestamp }] of recorded.entries()) {
    const at = Date.parse(timestamp);
    const { from, to } = taps[index];
    const told = `punch ${index}, made within ${to - from} ms, was recorded ${at - from} ms late`;
    assert.ok(at > from - 100 && at < to + 100, told);
  }
  assert.deepEqual(page.faults, []);
}

test('an exit goes behind an enter that still waits, and says so', async () => {
  const page = await openAtDoor();
  await script({ status: 503 });
  const taps = [await tap(page, 'Saved offline')];
  await reopen(page);
  taps.push(await tap(page, 'An earlier punch is still waiting'));
  await sendFromAttendance(page, 2);
  await page.getByText('Outside work').waitFor();
  await assertRecorded(page, taps);
});

test('a punch outlives the app, whether or not the gateway had recorded it', async () => {
  const page = await openAtDoor();
  const taps = [];
  for (const answer of [{ drop: true, delayMs: 5000 }, { delayMs: 5000 }]) {
    await script({ times: 1, ...answer });
    const sent = (await requests(PUNCHES)).length;
    const made = await tap(page, 'Recording it now');
    await until(async () => (await requests(PUNCHES)).length > sent, 'the request');
    taps.push({ ...made, to: Date.now() });
    await reopen(page);
    await until(async () => (await punchesOf('emp-sara')).length === taps.length, 'the punch');
  }
  await assertRecorded(page, taps);
});

test('a page in place of an answer records nothing, and a bare refusal refuses nothing', async () => {
  const page = await openAtDoor();
  await script({ times: 1, status: 200, body: '<html>Sign in to the network</html>' });
  for (const status of [400, 403, 404, 413, 429]) await script({ times: 1, status, body: 'No' });
  const taps = [await tap(page, 'Saved offline')];
  assert.deepEqual(await punchesOf('emp-sara'), []);
  await meetFailures(page);
  await sendFromAttendance(page, 1);
  await assertRecorded(page, taps);
});

test('a punch made offline asks, or says why it was refused, once the employee is there', async () => {
  const page = await openAtDoor();
  const taps = [await tap(page, /ورود ثبت شد/)];
  await assertRecorded(page, taps);
  const from = new Date(Date.now() + 5 * MINUTE).toISOString();
  const to = new Date(Date.now() + 65 * MINUTE).toISOString();
  const leave = { userId: 'emp-sara', type: 'hourly', status: 'approved', from, to };
  await control('PUT', 'state/leave/requests', [leave]);

  await reopen(page);
  await device(page, 'setOnline', false);
  taps.push(await tap(page, 'Saved offline'));
  await reopen(page);
  await tap(page, 'An earlier punch is still waiting', 'UNKNOWN');
  await sendFromAttendance(page, 2);
  await page.getByText(/^About your punch at ..:../).waitFor();
  await button(page, 'تأیید').click();
  await assertRecorded(page, taps);

  await page.reload();
  await button(page, /^Attendance/).click();
  const refusal = button(page, /^Your punch at ..:.. was not recorded/);
  await refusal.click();
  await refusal.waitFor({ state: 'detached' });
  assert.deepEqual(page.faults, []);
});

test('"Send" asks for the face when the gateway wants it, and sends after it', async () => {
  const page = await openAtDoor();
  await device(page, 'setOnline', false);
  const taps = [await tap(page, 'Saved offline')];
  await control('PUT', 'state/attendance/faceSessions', {});
  await sendFromAttendance(page, 1);
  await page.getByText('Verify your face to send the waiting punches').waitFor();
  await verifyFace(page);
  await assertRecorded(page, taps);
});
