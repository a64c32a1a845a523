import assert from 'node:assert/strict';
import { test } from 'node:test';
import { control, device, enterCode, openApp, SARA } from './app.mjs';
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
  await hasArrived('emp-sara', 3000);
  await hasArrived('emp-sara', 4000);

  // A restarted app looks where it is, so a place may stand twice, but no moment does.
  assert.deepEqual([...new Set(await positionsOf('emp-sara'))], [0, 1000, 2000, 3000, 4000]);
  const logs = await control('GET', 'state/attendance/locationLogs');
  assert.equal(new Set(logs.map(({ timestamp }) => timestamp)).size, logs.length);
  assert.deepEqual(page.faults, []);
});
