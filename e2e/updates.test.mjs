/*
 * Offers the simulated phone quick updates and a new app version, and checks what it installs and
 * what its changelog says. A release is written into the gateway's state, and a trip to the
 * background and back makes the app look for it. Which bundle runs is read from the page's
 * storage, since a restart replaces everything on the screen.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openApp, openSignedIn, requests, SARA, until } from './app.mjs';

/** Publishes a release and lets the phone look for it. */
async function publish(page, collection, release) {
  const before = await control('GET', `state/attendance/${collection}`);
  // The fields that the release does not name are kept from the one before.
  await control('PUT', `state/attendance/${collection}`, { ...before, ...release });
  await device(page, 'setAppState', 'background');
  await device(page, 'setAppState', 'active');
}

const runsBundle = (page, version) =>
  page.waitForFunction(
    (wanted) => Number(localStorage.getItem('simulated-bundle-version')) === wanted,
    version,
  );

test('a quick update runs only when it is the one that was signed', async () => {
  const page = await openApp({ language: 'en' });
  const apply = button(page, 'Apply and restart');
  await publish(page, 'otaRelease', {
    jsVersion: 7,
    bundleExists: true,
    bundleSignature: Buffer.alloc(64, 1).toString('base64'),
    releaseNotesEn: ['Chat: messages are sent faster.'],
  });
  await page.getByText('Chat: messages are sent faster.').waitFor();
  const downloads = () => requests('/app-ota/bundle$');
  await apply.click();
  // The download has to be seen first. The check for version 0 would otherwise pass before the
  // bundle was even fetched.
  await until(async () => (await downloads()).length > 0, 'the forged bundle');
  await apply.waitFor();
  await runsBundle(page, 0);

  // Written without merging, so the forged signature is not carried over into this release.
  await control('PUT', 'state/attendance/otaRelease', { jsVersion: 7, bundleExists: true });
  await page.reload();
  await apply.waitFor();
  await apply.click();
  await runsBundle(page, 7);
  // That the button is gone proves something only after the restarted app has asked again.
  await until(async () => (await requests('/app-release')).length > 0, 'a check after the restart');
  assert.equal(await apply.count(), 0);
  assert.deepEqual(page.faults, []);
});

test('a new app version is installed once the phone allows it', async () => {
  const page = await openApp();
  const update = button(page, 'به‌روزرسانی');
  const openSettings = button(page, 'باز کردن تنظیمات');
  await publish(page, 'apkRelease', { versionCode: 1400, versionName: '1.4.0' });
  await update.waitFor();
  await update.click();
  // The phone does not allow installs yet, so the first press leads to its settings.
  await openSettings.click();
  await device(page, 'setDevice', { canInstallPackages: true });
  await device(page, 'setAppState', 'active');
  // The install goes on by itself only if the permission came soon.
  const installer = page.getByText('Update this app?');
  await until(async () => {
    // The button can vanish between the look and the click. The short timeout and the swallowed
    // error then let the next round look for the installer again.
    if (await update.isVisible()) await update.click({ timeout: 1000 }).catch(() => {});
    return installer.isVisible();
  }, 'the installer');
  assert.deepEqual(page.faults, []);
});

test('the changelog marks what is installed and puts quick updates first', async () => {
  const release = { jsVersion: 3, releaseNotesFa: ['فقط فارسی'] };
  const prepare = () => control('PUT', 'state/attendance/otaRelease', release);
  const page = await openSignedIn(SARA, { prepare, language: 'en' });
  await button(page, 'Settings').click();
  // No quick update was ever published.
  await control('POST', 'answers', { path: '/app-ota$', status: 404 });
  await button(page, 'Check for updates').click();
  await page.getByText('Version 1.3.62 is the latest.').waitFor();
  // From here on the gateway answers with the prepared release 3 again.
  await control('DELETE', 'answers');
  await button(page, 'Version changelog').click();
  await page.getByText('Quick update 3').waitFor();
  const titles = await page
    .getByRole('heading', { name: /^(Quick update|Version) / })
    .allInnerTexts();
  // Quick updates come before app versions, and those run from the newest down.
  assert.deepEqual(titles.slice(0, 3), ['Quick update 3', 'Version 1.3.62', 'Version 1.3.61']);
  assert.equal(await page.getByText('Current', { exact: true }).count(), 1);
  assert.deepEqual(page.faults, []);
});
