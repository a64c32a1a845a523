import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openSignedIn, requests, SARA } from './app.mjs';
import { choose, chooseDay, tab } from './missions.mjs';

const PHONE = { language: 'en', viewport: { width: 360, height: 640 } };

async function openAllMissions() {
  const page = await openSignedIn(SARA, PHONE);
  await button(page, /^Missions/).click();
  await button(page, /^All missions/).click();
  return page;
}

const sent = (method) => requests('/missions(/mission-118)?$', method);

test('a request is changed before the manager decides, also after a cut', async () => {
  const page = await openAllMissions();
  await button(page, /^بازدید از مزرعهٔ میگو/).click();
  // The list may leave it out, which says nothing of it.
  await control('POST', 'answers', { path: '/missions$', body: { data: [] } });
  await tab(page, 'Actions').click();
  await button(page, 'Edit before manager approval').click();
  await button(page, 'City: بندر انزلی').waitFor();
  await choose(page, 'Province', 'هرمزگان');
  await button(page, 'Next').click();
  await page.getByText('Fill this in.').waitFor();
  await choose(page, 'City', 'قشم');
  await page.getByLabel('Subject').fill('Shrimp farm on Qeshm');
  await button(page, 'Next').click();
  await button(page, 'Next').click();
  await button(page, 'Direct manager: حسین احمدی').waitFor();
  await control('POST', 'answers', { method: 'PUT', path: '/mission-118$', times: 1, drop: true });
  await button(page, 'Save changes').click();
  await page.getByText(/^Network error/).waitFor();
  await button(page, 'Save changes').dblclick();
  await page.getByText('Mission changes saved.').waitFor();
  const [lost, saved, ...more] = await sent('PUT');
  assert.deepEqual([saved.body, more.length], [lost.body, 0]);
  assert.deepEqual(saved.body.ccUserIds, ['emp-leila', 'emp-narges']);
  await control('DELETE', 'answers');
  await device(page, 'back');
  await button(page, /^Shrimp farm on Qeshm/).waitFor();
  assert.deepEqual(page.faults, []);
});

test('a request that nobody looked at is sent anew, for some hours of one day', async () => {
  const page = await openAllMissions();
  await button(page, /^بازدید از کارخانهٔ خوراک/).click();
  await button(page.getByRole('alertdialog'), 'OK').click();
  await control('POST', 'answers', { path: '/mission-rates/for-place', drop: true });
  await button(page, 'Resubmit with a new time').click();
  await button(page, 'City: ساری').waitFor();
  await choose(page, 'Mission type', 'Hourly');
  await button(page, 'Next').click();
  await chooseDay(page, 'Start date', '۱۰');
  await button(page, /^First-day start time/).click();
  await page.getByLabel('Hour', { exact: true }).selectOption('00');
  await page.getByLabel('Minute', { exact: true }).selectOption('00');
  await button(page, 'OK').click();
  await page.getByText(/^00:00 is not allowed/).waitFor();
  // Without the rates nobody sees what it may claim, so the first press only shows why.
  await button(page, 'Next').click();
  await page.getByText(/^Network error/).waitFor();
  await button(page, 'Next').click();
  await button(page, 'Submit to manager').waitFor();
  await button(page, 'Back').last().click();
  await control('DELETE', 'answers');
  await button(page, 'Retry').click();
  for (const item of ['Breakfast', 'Lunch', 'Dinner', 'Supermarket']) {
    await button(page, new RegExp(`^${item} - `)).click();
  }
  await page.getByText(/^Selecting all 4 items/).waitFor();
  await button(page, 'Next').click();
  await button(page, 'Submit to manager').click();
  await page.getByText('Mission submitted to direct manager for approval.').waitFor();
  const [{ body }] = await sent('POST');
  assert.equal(body.startDate, body.endDate);
  assert.deepEqual(
    [body.workHoursStart, body.accommodationType, body.hourlyAllowanceItems],
    ['09:00', 'none', ['breakfast', 'lunch', 'dinner']],
  );
  assert.deepEqual(page.faults, []);
});
