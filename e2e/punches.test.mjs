import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  AMIR,
  button,
  control,
  device,
  enterCode,
  openApp,
  openSignedIn,
  requests,
  SARA,
  signIn,
  until,
  verifyFace,
} from './app.mjs';
import {
  FRONT_DOOR,
  hasArrived,
  punchesOf,
  reader,
  sendWaiting,
  signOutFromAfar,
  stand,
  workAllDay,
} from './attendance.mjs';

/** As if the punches so far had been made three minutes earlier, so that the next is not too soon. */
async function letTheCooldownPass(page) {
  const checks = await control('GET', 'state/attendance/checks');
  for (const check of checks) {
    check.timestamp = new Date(Date.parse(check.timestamp) - 180_000).toISOString();
  }
  await control('PUT', 'state/attendance/checks', checks);
  await page.reload();
  await page.getByText('My tasks today').waitFor();
  await reader(page);
}

test('a tag held before the face check is punched after it, and once though the answer was lost', async () => {
  const page = await openApp({ language: 'en' });
  await enterCode(page, SARA);
  await button(page, 'Verify face').waitFor();
  await reader(page);
  await device(page, 'holdTag', FRONT_DOOR);
  await page.getByText('Verify your face; then').waitFor();
  assert.deepEqual(await punchesOf('emp-sara'), []);
  await verifyFace(page);
  await until(async () => (await punchesOf('emp-sara')).length === 1, 'the first punch');

  await letTheCooldownPass(page);
  await button(page, /^Attendance/).click();
  await page.getByText('At work').waitFor();
  // The gateway records the punch, but the phone loses the network before it hears of that.
  await control('POST', 'answers', { path: '/nfc$', times: 1, delayMs: 5000 });
  await device(page, 'holdTag', FRONT_DOOR);
  await until(async () => (await requests('/nfc$')).length === 2, 'the second punch');
  await device(page, 'setOnline', false);
  await page.getByText('Saved offline').waitFor();
  await until(async () => (await punchesOf('emp-sara')).length === 2, 'its record');
  await sendWaiting(page, 1);
  await page.getByText('Outside work').waitFor();
  assert.equal((await punchesOf('emp-sara')).length, 2);
  assert.deepEqual(page.faults, []);
});

test('a held tag changes the status on the attendance screen and at home', async () => {
  const page = await openSignedIn(SARA, { prepare: workAllDay, language: 'en' });
  await button(page, /^Attendance\. .*No check-in recorded today yet/).click();
  await page.getByText('No enter/exit today').waitFor();
  await reader(page);
  await device(page, 'holdTag', FRONT_DOOR);
  await page.getByText('At work', { exact: true }).waitFor();
  await device(page, 'back');
  const present = button(page, /^Attendance\. .*دفتر مرکزی ونک · /);
  await present.waitFor();

  // Without a network, what was known of the day stands.
  await device(page, 'setOnline', false);
  await device(page, 'pullToRefresh');
  await page.getByText('Could not load the dashboard').waitFor();
  assert.ok(await present.isVisible());
  await device(page, 'setOnline', true);
  await present.click();

  await stand(page, 3000);
  await button(page, /^Refresh status/).click();
  await hasArrived('emp-sara', 3000);
  await page.getByText('At work', { exact: true }).waitFor({ state: 'hidden' });
  assert.deepEqual(page.faults, []);
});

test('a punch made offline waits for its owner while somebody else uses the phone', async () => {
  const page = await openSignedIn(SARA, { language: 'en' });
  await reader(page);
  await device(page, 'setOnline', false);
  await device(page, 'holdTag', FRONT_DOOR);
  await page.getByText('Saved offline').waitFor();
  await device(page, 'setOnline', true);
  await signOutFromAfar(page);

  await enterCode(page, AMIR);
  await reader(page);
  await signOutFromAfar(page);
  await signIn(page, SARA);
  await until(async () => (await punchesOf('emp-sara')).length === 1, "Sara's punch");
  assert.deepEqual(await punchesOf('emp-amir'), []);
  await until(async () => (await requests('/nfc$')).every(({ status }) => status), 'every answer');
  const taken = (await requests('/nfc$')).filter(({ status }) => status === 200);
  assert.equal(taken.length, 1);
  assert.deepEqual(page.faults, []);
});

test('a scanned door code is punched and closes the scanner', async () => {
  const prepare = async () => {
    const settings = await control('GET', 'state/attendance/userSettings');
    settings['emp-sara'].hasNfcPhone = false;
    await control('PUT', 'state/attendance/userSettings', settings);
  };
  const page = await openSignedIn(SARA, { prepare });
  await button(page, /^حضور و غیاب/).click();
  await button(page, /^ورود و خروج با QR/).click();
  await device(page, 'showQr', 'https://example.org');
  await page.getByRole('alert').filter({ hasText: 'این QR کد حضور Velm نیست' }).waitFor();
  const [{ workPlaceId, qrToken }] = await control('GET', 'state/attendance/qrCodes');
  const code = `velm-att:v1:${workPlaceId}:${qrToken}`;
  const refusal = { status: 403, body: { reason: 'wifi_required' } };
  await control('POST', 'answers', { path: '/qr$', times: 1, ...refusal });
  await button(page, 'اسکن دوباره').click();
  // Held up until it is read: the wrong code may still have been in the picture.
  await until(async () => {
    await device(page, 'showQr', code);
    return page.getByRole('alert').filter({ hasText: 'به وای‌فای شرکت وصل شوید' }).isVisible();
  }, 'the refusal');
  // Still in front of the camera, it isn't punched again by itself.
  await until(async () => !(await device(page, 'device')).shownCode, 'the camera');
  assert.equal((await requests('/qr$')).length, 1);
  await button(page, 'اسکن دوباره').click();
  await until(async () => {
    await device(page, 'showQr', code);
    return page.getByText('در محل کار', { exact: true }).isVisible();
  }, 'the punch');
  assert.equal((await punchesOf('emp-sara')).length, 1);
  assert.deepEqual(page.faults, []);
});
