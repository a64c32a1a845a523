import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  button,
  control,
  device,
  enterCode,
  openApp,
  openSignedIn,
  requests,
  SARA,
  showFace,
  signIn,
  until,
  verifyFace,
} from './app.mjs';

const MANAGER = '09120000014';
const PHONE = { width: 390, height: 844 };

/** A day with something to tell; the gateway takes its time to tell it. */
async function scriptDay(delayMs) {
  await control('DELETE', 'answers');
  const answers = {
    '/tracking-state$': { resolution: { state: 'attendance' } },
    '/unread-counts$': { inbox: 3, cc: 1 },
    '/missions/my-active$': { _id: 'mission-1', city: 'Shiraz' },
  };
  for (const [path, data] of Object.entries(answers)) {
    await control('POST', 'answers', { path, body: { data }, delayMs });
  }
}

const allAnswered = (path) =>
  until(async () => {
    const sent = await requests(path);
    return sent.length > 0 && sent.every(({ status }) => status !== null);
  }, path);

test('home opens with its dashboard in place, and shows it to its owner only', async () => {
  const page = await openApp({ language: 'en' });
  await scriptDay(0);
  await enterCode(page, SARA);
  await button(page, 'Verify face').waitFor();
  await allAnswered('/unread-counts$');
  await allAnswered('/tracking-state$');

  await scriptDay(2000);
  await verifyFace(page);
  const card = button(page, /^Attendance\. .*Mission: Shiraz/);
  const place = await card.boundingBox();
  assert.ok(await page.getByText('4 unread letters').isVisible());
  await allAnswered('/unread-counts$');
  await allAnswered('/tracking-state$');
  assert.deepEqual(await card.boundingBox(), place);

  await control('DELETE', 'answers');
  await control('POST', 'tokens', { expire: 'all' });
  await device(page, 'setAppState', 'background');
  await device(page, 'setAppState', 'active');
  await button(page, 'Send code').waitFor();
  await control('POST', 'answers', { path: '/(my-active|unread-counts)$', delayMs: 2000 });
  await signIn(page, MANAGER);
  await button(page, /^Attendance\./).waitFor();
  assert.equal(await page.getByText('Shiraz').count(), 0);
  assert.deepEqual(page.faults, []);
});

test('the face check is answered before the dashboard, however long that takes', async () => {
  const page = await openApp({ language: 'en' });
  await control('POST', 'answers', { method: 'GET', path: '/gtw/', hold: true });
  await enterCode(page, SARA);
  // A phone opens one connection fewer than this browser.
  await page.evaluate(() => void fetch('/gtw/leave/api/v1/my-active'));
  await showFace(page);
  assert.deepEqual(page.faults, []);
});

test('the user arranges the home screen, and it stays so', async () => {
  const page = await openSignedIn(SARA, { language: 'en', viewport: PHONE });
  const sections = async () => {
    await page.getByText('My tasks today').waitFor();
    return (await page.getByRole('heading').allTextContents()).slice(2);
  };
  const [first, second, third, ...rest] = await sections();

  await button(page, 'Settings').click();
  await button(page, 'Customize services').click();
  await button(page, 'Down').first().click();
  await button(page, 'Hide').nth(2).click();
  await button(page, 'Show').waitFor();
  await page.reload();
  assert.deepEqual(await sections(), [second, first, ...rest]);

  await button(page, 'Settings').click();
  await button(page, 'Customize services').click();
  await button(page, 'Reset to default').click();
  await button(page.getByRole('alertdialog'), 'Reset to default').click();
  await page.getByText('Default layout restored').waitFor();
  await page.reload();
  assert.deepEqual(await sections(), [first, second, third, ...rest]);
  assert.deepEqual(page.faults, []);
});

test('a pull with the mouse loads again and opens nothing; a click opens', async () => {
  const page = await openSignedIn(SARA, { language: 'en', viewport: PHONE });
  await allAnswered('/unread-counts$');
  const loads = (await requests('/unread-counts$')).length;
  const card = button(page, /^Attendance\./);
  const { x, y } = await card.boundingBox();
  await page.mouse.move(x + 80, y + 10);
  await page.mouse.down();
  await page.mouse.move(x + 80, y + 140, { steps: 8 });
  await page.mouse.up();
  await until(async () => (await requests('/unread-counts$')).length > loads, 'another load');
  assert.equal(await page.evaluate(() => String(window.getSelection())), '');
  assert.ok(await card.isVisible());
  await card.click();
  await card.waitFor({ state: 'hidden' });
  assert.deepEqual(page.faults, []);
});
