import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  control,
  device,
  enterCode,
  openApp,
  openSignedIn,
  requests,
  SARA,
  until,
} from './app.mjs';
import { hasArrived, move, positionsOf, tracks, workAllDay } from './attendance.mjs';

test('each position arrives once: sent, cut off, and taken in the background', async () => {
  const page = await openApp({ language: 'en' });
  await workAllDay();
  await enterCode(page, SARA);
  await tracks(page);
  await hasArrived('emp-sara', 0);

  // The gateway has the position, but the app dies before it hears so.
  await control('POST', 'answers', { path: '/location-logs$', times: 1, delayMs: 5000 });
  await move(page, 1000);
  await hasArrived('emp-sara', 1000);
  await page.reload();
  await tracks(page);
  await move(page, 2000);
  await hasArrived('emp-sara', 2000);

  await device(page, 'setAppState', 'background');
  await move(page, 3000);
  await device(page, 'setAppState', 'active');
  await move(page, 4000);
  await hasArrived('emp-sara', 4000);
  // A sending that was under way may have looked into the service's store before; the next fix sends it.
  await move(page, 4000);
  await hasArrived('emp-sara', 3000);

  // A restarted app looks where it is, so a place may stand twice, but no moment does.
  assert.deepEqual([...new Set(await positionsOf('emp-sara'))], [0, 1000, 2000, 3000, 4000]);
  const logs = await control('GET', 'state/attendance/locationLogs');
  assert.equal(new Set(logs.map(({ timestamp }) => timestamp)).size, logs.length);
  assert.deepEqual(page.faults, []);
});

test('tracking goes on within a minute of the end of a leave', async () => {
  const hour = (offset) => new Date(Date.now() + offset * 3_600_000).toISOString();
  const leave = { _id: 'leave-1', userId: 'emp-sara', status: 'approved', type: 'hourly' };
  const prepare = async () => {
    await workAllDay();
    await control('PUT', 'state/leave/requests', [{ ...leave, from: hour(-1), to: hour(1) }]);
  };
  const page = await openSignedIn(SARA, { prepare, language: 'en', clock: new Date() });
  const isTracked = async () =>
    (await device(page, 'nativeState')).service.settings?.shouldTrack === true;
  // Several readers ask for the leave at the start, and each has to know it before it ends.
  let asked = 0;
  await until(async () => {
    const before = asked;
    // What the app asked before the sign-in was cut off by it.
    const log = (await requests('.')).filter(
      ({ bearer, path }) => bearer && !path.endsWith('/wait'),
    );
    asked = log.length;
    await new Promise((resolve) => setTimeout(resolve, 1000));
    return asked === before && log.every(({ status }) => status !== null);
  }, 'the end of all first requests');
  assert.equal(await isTracked(), false);
  await control('PUT', 'state/leave/requests', []);
  await page.clock.fastForward(60_000);
  await until(isTracked, 'tracking');
  const shown = await until(async () => {
    const all = await device(page, 'notifications');
    return all.length > 0 && all;
  }, 'word of it');
  assert.deepEqual(
    shown.map(({ title }) => title),
    ['Attendance tracking updated'],
  );
  assert.deepEqual(page.faults, []);
});
