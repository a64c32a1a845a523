import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addDays, tehranDay, tehranInstant } from '../standin/dates.mjs';
import { button, control, openSignedIn, requests, SARA, until } from './app.mjs';

const punch = (type, daysAgo, hour) => ({
  _id: `${type}-${daysAgo}`,
  userId: 'emp-sara',
  type,
  timestamp: new Date(tehranInstant(addDays(tehranDay(), -daysAgo), hour * 60)).toISOString(),
  workPlaceId: 'place-vanak',
});

test('the report keeps to the chosen range, and shows no hours that it could not read', async () => {
  const page = await openSignedIn(SARA, { language: 'en' });
  await control('PUT', 'state/attendance/checks', [
    punch('enter', 1, 8),
    punch('exit', 1, 16),
    punch('enter', 3, 10),
    punch('enter', 20, 8),
    punch('exit', 20, 17),
  ]);
  await button(page, /^Attendance/).click();
  await button(page, /^Attendance report/).click();
  await page.getByText('No records in this range').waitFor();
  await button(page, '7 days').click();
  await page.getByText('21:59').waitFor();

  // The answer for 30 days comes after the newer one for 7.
  await control('POST', 'answers', { path: '/history$', times: 1, delayMs: 1000 });
  await button(page, '30 days').click();
  await button(page, '7 days').click();
  await until(async () => {
    const asked = await requests('/history$');
    return asked.length === 3 && asked.every(({ status }) => status === 200);
  }, 'the late answer');
  await button(page, 'Incomplete').click();
  await button(page, /Open exit/).click();
  await page.getByText('Enter', { exact: true }).waitFor();
  assert.equal(await page.getByText('21:59').count(), 1);

  await control('POST', 'answers', { path: '/history$', status: 500, body: { error: 'Down' } });
  await button(page, 'This month').click();
  await page.getByText('Down').waitFor();
  assert.equal(await page.getByText('Total time').count(), 0);
  assert.deepEqual(page.faults, []);
});
