/*
 * Follows the app through its starts and restarts: after a change of language, from pressed
 * notifications, on return from the background and after logging out. The title of the page tells
 * which screen is shown, and the simulated phone tells what the app left behind outside the page.
 * Reloads check that a state was stored and not merely shown.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, device, openSignedIn, pressNews, requests, SARA, until } from './app.mjs';

/** The navigator gives the page the title of the shown screen. */
const shows = (page, title) =>
  until(async () => (await page.title()) === title, `the screen "${title}"`);

test('a change of language builds the app anew, and stays', async () => {
  const page = await openSignedIn();
  await button(page, 'تنظیمات').click();
  await shows(page, 'تنظیمات');
  await button(page, 'English').click();
  // The settings were open, but the app built anew starts at its home screen.
  await shows(page, 'Velm');
  await button(page, 'Settings').waitFor();
  // The choice has to reach both the phone and the gateway.
  assert.equal((await device(page, 'nativeState')).appLanguage, 'en');
  assert.equal((await requests('/language$')).at(-1).body.language, 'en');

  await page.reload();
  await button(page, 'Settings').waitFor();
  assert.deepEqual(page.faults, []);
});

test('pressed notifications open their screens, and back leads home', async () => {
  const page = await openSignedIn(SARA, { language: 'en' });
  // The first look only notes where the list stands.
  await until(async () => (await requests('/notifications/api/v1/wait$')).length, 'the long poll');
  // The app takes presses only once its first screen has settled.
  await until(async () => {
    await pressNews(page, 'emp-sara', 'Page');
    return (await page.title()) === 'Page';
  }, 'the pressed page');
  await pressNews(page, 'emp-sara', 'DesktopPairing', { code: 'ABCD2345' });
  await shows(page, 'Connect Windows');
  await page.getByText('ABCD2345').waitFor();

  // Boards are for the desktop: the screen stays. Anything unknown leads home.
  await pressNews(page, 'emp-sara', 'Projects');
  await shows(page, 'Connect Windows');
  // One step back shows the page below, so the ignored press has put nothing on top of the pairing
  // screen.
  await device(page, 'back');
  await shows(page, 'Page');
  await pressNews(page, 'emp-sara', 'Nowhere');
  await shows(page, 'Velm');
  await device(page, 'back');
  // Going back from the lowest screen sends the app to the background. Another home below would
  // have kept it active.
  assert.equal((await device(page, 'device')).appState, 'background', 'no second home below');
  assert.deepEqual(page.faults, []);
});

test('the app looks after itself on return, and ends at the login', async () => {
  const page = await openSignedIn(SARA, { language: 'en' });
  // With nothing changed in between, a return must leave the home screen usable.
  await device(page, 'setAppState', 'background');
  await device(page, 'setAppState', 'active');
  await button(page, 'Settings').waitFor();

  await device(page, 'setAppState', 'background');
  // The permission is taken away while the app is in the background, so the app can notice it only
  // on its return, when it has to block the home screen.
  await device(page, 'setPermission', 'location', 'denied');
  await device(page, 'setAppState', 'active');
  await button(page, 'Settings').waitFor({ state: 'detached' });
  await device(page, 'setAppState', 'background');
  await device(page, 'grantAll');
  await device(page, 'setAppState', 'active');
  await button(page, 'Settings').click();

  await button(page, 'Log out').click();
  await button(page.getByRole('alertdialog'), 'Log out').click();
  await button(page, 'Send code').waitFor();
  // A session that was still stored would open the home screen again here.
  await page.reload();
  await button(page, 'Send code').waitFor();
  assert.deepEqual(page.faults, []);
});
