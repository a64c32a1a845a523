// What the journeys about punches and positions share.
import { button, control, device, until } from './app.mjs';

export const FRONT_DOOR = '04A1B2C3D4E501';
const OFFICE = { latitude: 35.7575, longitude: 51.41, accuracy: 12 };
const METRES_PER_DEGREE = 111_190;

/** Waits until the app reads tags. */
export const reader = (page) =>
  until(async () => (await device(page, 'nativeState')).nfc.listening, 'the tag reader');

/** Whether the location service takes positions. */
export const isTracked = async (page) =>
  (await device(page, 'nativeState')).service.settings?.shouldTrack;

export const tracks = (page) => until(() => isTracked(page), 'tracking');

/** The gateway forgets every session, and the phone finds out. */
export async function signOutFromAfar(page) {
  await control('POST', 'tokens', { expire: 'all' });
  await page.reload();
  await button(page, 'Send code').waitFor();
}

/** An employee's punches of the last two hours, oldest first. */
export async function punchesOf(userId) {
  const checks = await control('GET', 'state/attendance/checks');
  const since = new Date(Date.now() - 2 * 3_600_000).toISOString();
  return checks
    .filter((check) => check.userId === userId && check.timestamp > since)
    .sort((a, b) => a.timestamp.localeCompare(b.timestamp));
}

/** Presses "Send" beside the waiting punches, with the way to the gateway open again. */
export async function sendWaiting(page, count) {
  const banner = page.getByText(`${count} punch(es) waiting to send`);
  await banner.waitFor();
  // The app sends them by itself as well, which must not overtake the press.
  await control('POST', 'answers', { path: '/location-checks/', hold: true });
  await device(page, 'setOnline', true);
  await banner.click();
  await control('DELETE', 'answers');
}

/**
 * Comes back to the app, which catches up then, until the test holds. What it did before may still be
 * under way, and then a return begins nothing new.
 */
export const returnUntil = (page, test, what) =>
  until(async () => {
    await device(page, 'setAppState', 'background');
    await device(page, 'setAppState', 'active');
    // Each return asks much, and a punch would wait behind all of that.
    return until(test, what, 3000).catch(() => false);
  }, what);

/** Comes back to the app until it has met all scripted failures. */
export async function meetFailures(page) {
  const left = async () => (await control('GET', 'answers')).length;
  for (let before = await left(); before > 0; before = await left())
    await returnUntil(page, async () => (await left()) < before, 'the next failure');
}

/** Punches of one journey are moments apart. */
export async function allowQuickPunches() {
  const switches = await control('GET', 'state/attendance/switches');
  await control('PUT', 'state/attendance/switches', { ...switches, punchCooldownSeconds: 0.1 });
}

/** Everybody works all day, whenever the journey is walked. */
export async function workAllDay() {
  const settings = await control('GET', 'state/attendance/userSettings');
  for (const own of Object.values(settings)) {
    own.workingDays = [0, 1, 2, 3, 4, 5, 6];
    own.workingHoursStart = '00:00';
    own.workingHoursEnd = '24:00';
    own.workingHoursOverrides = {};
  }
  await control('PUT', 'state/attendance/userSettings', settings);
  await control('PUT', 'state/organization/holidays', []);
}

/** The phone is so far north of the office. */
export function stand(page, metres) {
  const latitude = OFFICE.latitude + metres / METRES_PER_DEGREE;
  return device(page, 'setFix', { ...OFFICE, latitude });
}

/** The same, and its location service notices. */
export async function move(page, metres) {
  await stand(page, metres);
  await device(page, 'takeSample');
}

/** How far from the office the gateway knows an employee to have been, in order of time. */
export async function positionsOf(userId) {
  const logs = await control('GET', 'state/attendance/locationLogs');
  return logs
    .filter((log) => log.userId === userId)
    .sort((a, b) => a.timestamp.localeCompare(b.timestamp))
    .map(({ lat }) => Math.round((lat - OFFICE.latitude) * METRES_PER_DEGREE));
}

export const hasArrived = (userId, metres) =>
  until(async () => (await positionsOf(userId)).includes(metres), `the position ${metres} m away`);
