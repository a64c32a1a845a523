// The network, the gateway and the phone fail at the worst moments; what the gateway holds at the
// end has to be what was punched.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  AMIR,
  button,
  control,
  device,
  openApp,
  openSignedIn,
  SARA,
  signIn,
  until,
  verifyFace,
} from './app.mjs';
import {
  allowQuickPunches,
  FRONT_DOOR,
  hasArrived,
  isTracked,
  meetFailures,
  move,
  positionsOf,
  punchesOf,
  reader,
  returnUntil,
  signOutFromAfar,
  tracks,
  workAllDay,
} from './attendance.mjs';

const PUNCHES = '/location-checks/nfc$';
const POSITIONS = '/location-logs$';

const queued = (page) =>
  page.evaluate(() =>
    JSON.parse(localStorage.getItem('velm_pending_nfc_qr_punches') ?? '[]').map(
      ({ occurredAt }) => occurredAt,
    ),
  );
const waitingPositions = (page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('pending_location_logs') ?? '[]'));
const home = (page) => button(page, /^Attendance/).waitFor();

/** A tag held offline; the app is then closed and opened, which ends its own pause between tags. */
async function punchOffline(page) {
  const before = await queued(page);
  await device(page, 'setOnline', false);
  await device(page, 'holdTag', FRONT_DOOR);
  await until(async () => (await queued(page)).length > before.length, 'the kept punch');
  // The gateway may keep times to the second, so the app takes two punches within one for the same.
  const last = Date.parse((await queued(page)).at(-1));
  await until(() => Date.now() > last + 1000, 'the next second');
  await page.reload();
  await reader(page);
}

const script = (path, answer) => control('POST', 'answers', { path, times: 1, ...answer });

test('each punch of a bad day is recorded once, at its time and in its order', async () => {
  const page = await openSignedIn(SARA, { prepare: allowQuickPunches, language: 'en' });
  await reader(page);
  for (let punch = 0; punch < 4; punch += 1) await punchOffline(page);
  const made = await queued(page);
  assert.equal(made.length, 4);

  for (const failure of [
    { status: 500 },
    { drop: true },
    { drop: 'answer' },
    { status: 503 },
    { delayMs: 3000 },
  ]) {
    await script(PUNCHES, failure);
  }
  await control('POST', 'tokens', { expire: 'access' });
  await device(page, 'setOnline', true);
  await meetFailures(page);
  // The app dies while a punch is under way.
  await page.reload();
  await home(page);
  await until(async () => (await queued(page)).length === 0, 'an empty queue');

  const recorded = await punchesOf('emp-sara');
  assert.deepEqual(
    recorded.map(({ timestamp }) => timestamp),
    made,
  );
  assert.deepEqual(
    recorded.map(({ type }) => type),
    ['enter', 'exit', 'enter', 'exit'],
  );
  assert.deepEqual(page.faults, []);
});

test('a new punch comes after those that still wait', async () => {
  const page = await openSignedIn(SARA, { prepare: allowQuickPunches, language: 'en' });
  await reader(page);
  await punchOffline(page);
  await page.evaluate(() => {
    localStorage.removeItem('velmFaceVerified');
    localStorage.removeItem('velmFaceVerifiedUntil');
  });
  await control('PUT', 'state/attendance/faceSessions', {});
  // Sent before the face check, the waiting one is refused for it, and hears of that after it.
  await script(PUNCHES, { delayMs: 4000 });
  await device(page, 'setOnline', true);
  await page.reload();
  await button(page, 'Verify face').waitFor();
  await reader(page);
  await device(page, 'holdTag', FRONT_DOOR);
  await page.getByText('Verify your face; then').waitFor();
  await script(PUNCHES, { delayMs: 700 });
  await verifyFace(page);
  await until(async () => (await punchesOf('emp-sara')).length === 2, 'both punches');
  const types = (await punchesOf('emp-sara')).map(({ type }) => type);
  assert.deepEqual(types, ['enter', 'exit']);
});

test('two employees of one phone keep their punches and positions', async () => {
  const page = await openApp({ language: 'en' });
  await allowQuickPunches();
  await workAllDay();
  const faces = await control('GET', 'state/attendance/faces');
  await control('PUT', 'state/attendance/faces', [
    ...faces,
    { userId: 'emp-amir', enrolled: true },
  ]);
  await signIn(page, SARA);
  await tracks(page);
  await hasArrived('emp-sara', 0);

  // Sara's positions and her punch get no further than the phone; one of them unheard of.
  await script(POSITIONS, { delayMs: 3000 });
  await move(page, 1000);
  await hasArrived('emp-sara', 1000);
  await device(page, 'setOnline', false);
  await device(page, 'setOnline', true);
  await script(POSITIONS, { status: 500, times: 1000 });
  const moved = new Date().toISOString();
  await move(page, 2000);
  await until(
    async () => (await waitingPositions(page)).some(({ timestamp }) => timestamp >= moved),
    'the kept position',
  );
  await device(page, 'setAppState', 'background');
  await move(page, 3000);
  // The tag brings the app back to the front.
  await punchOffline(page);
  await device(page, 'setOnline', true);
  await signOutFromAfar(page);
  await control('DELETE', 'answers');
  // The phone's own service also still holds two punches of Sara's.
  const minutesAgo = (minutes) => new Date(Date.now() - minutes * 60_000).toISOString();
  await device(
    page,
    'setOfflinePunches',
    [50, 40].map((age) => ({ nfcUid: FRONT_DOOR, occurredAt: minutesAgo(age) })),
  );

  await signIn(page, AMIR);
  await reader(page);
  await tracks(page);
  await move(page, 5000);
  await hasArrived('emp-amir', 5000);
  await punchOffline(page);
  await device(page, 'setOnline', true);
  await signOutFromAfar(page);

  await signIn(page, SARA);
  await until(async () => (await punchesOf('emp-sara')).length === 3, "Sara's punches");
  // The phone may have looked between her exit and her last enter, when nobody was to be tracked.
  await returnUntil(page, () => isTracked(page), 'tracking');
  await move(page, 6000);
  await hasArrived('emp-sara', 6000);
  await signOutFromAfar(page);
  await signIn(page, AMIR);
  await until(async () => (await punchesOf('emp-amir')).length === 1, "Amir's punch");
  await until(async () => (await waitingPositions(page)).length === 0, 'an empty queue');

  assert.equal((await punchesOf('emp-sara')).length, 3);
  // Whoever takes the phone over starts where it lies.
  assert.deepEqual(await positionsOf('emp-sara'), [0, 1000, 2000, 3000, 5000, 6000]);
  assert.deepEqual(await positionsOf('emp-amir'), [3000, 5000, 6000]);
  assert.deepEqual(page.faults, []);
});
