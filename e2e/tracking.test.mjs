import assert from 'node:assert/strict';
import { test } from 'node:test';
import { control, device, enterCode, openApp, SARA, until } from './app.mjs';

const OFFICE = { latitude: 35.7575, longitude: 51.41, accuracy: 12 };

/** Everybody works all day, whenever the journey is walked. */
async function workAllDay() {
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

const positions = () => control('GET', 'state/attendance/locationLogs');
const move = async (page, metres) => {
  await device(page, 'setFix', { ...OFFICE, latitude: OFFICE.latitude + metres / 111_190 });
  await device(page, 'takeSample');
};

const hasArrived = (metres) =>
  until(async () => {
    const latitude = OFFICE.latitude + metres / 111_190;
    return (await positions()).some(({ lat }) => Math.abs(lat - latitude) < 1e-6);
  }, `the position ${metres} m away`);
const tracks = (page) =>
  until(async () => (await device(page, 'nativeState')).service.settings?.shouldTrack, 'tracking');

test('each position arrives once: sent, cut off, and taken in the background', async () => {
  const page = await openApp({ language: 'en' });
  await workAllDay();
  await enterCode(page, SARA);
  await tracks(page);
  await hasArrived(0);

  // The gateway has the position, but the app dies before it hears so.
  await control('POST', 'answers', { path: '/location-logs$', times: 1, delayMs: 5000 });
  await move(page, 1000);
  await hasArrived(1000);
  await page.reload();
  await tracks(page);
  await move(page, 2000);
  await hasArrived(2000);

  await device(page, 'setAppState', 'background');
  await move(page, 3000);
  await device(page, 'setAppState', 'active');
  await move(page, 4000);
  await hasArrived(3000);
  await hasArrived(4000);

  const places = (await positions()).map(({ lat }) => Math.round((lat - OFFICE.latitude) * 111.19));
  assert.deepEqual([...new Set(places)], [0, 1, 2, 3, 4]);
  const times = (await positions()).map(({ timestamp }) => timestamp);
  assert.equal(new Set(times).size, times.length);
  assert.deepEqual(page.faults, []);
});
