import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openSignedIn, requests, SARA } from './app.mjs';

const PHONE = { width: 390, height: 844 };
const IBANS = [1, 2, 3].map((digit) => `IR${String(digit).repeat(24)}`);
const sentLists = async () =>
  (await requests('/me/payment$')).map(({ body }) => body.missionShebas.map(({ value }) => value));

async function storeIbans(...values) {
  const employees = await control('GET', 'state/authentication/employees');
  const sara = employees.find(({ _id }) => _id === 'emp-sara');
  sara.missionShebas = values.map((value) => ({ value, label: '' }));
  await control('PUT', 'state/authentication/employees', employees);
}

test('adding an IBAN never drops one that the phone does not know of', async () => {
  const prepare = () => storeIbans(IBANS[0]);
  const page = await openSignedIn(SARA, { prepare, language: 'en', viewport: PHONE });
  await storeIbans(IBANS[0], IBANS[1]);
  await control('POST', 'answers', { path: '/authentication/.*/me$', status: 503, body: {} });
  await button(page, 'Settings').click();

  const field = page.getByLabel('IR + 24 digits');
  const add = async (text) => {
    await field.fill(text);
    await button(page, 'Add IBAN').click();
  };
  await page.getByText(IBANS[0]).waitFor();
  await add('ir33');
  await page.getByText('Invalid IBAN (IR + 24 digits)').waitFor();
  await add(IBANS[0].toLowerCase().replace('ir', 'ir-'));
  await page.getByText('This IBAN is already saved').waitFor();
  await add('۳'.repeat(24));
  await page.getByText('Your IBANs couldn’t be read.', { exact: true }).waitFor();
  assert.deepEqual(await sentLists(), [], 'nothing is sent without the stored list');

  await control('DELETE', 'answers');
  await button(page, 'Add IBAN').click();
  await page.getByText('IBANs saved').waitFor();
  await page.getByText(IBANS[2]).waitFor();
  await button(page, 'Remove IBAN').first().click();
  await page.getByText(IBANS[0]).waitFor({ state: 'detached' });
  assert.deepEqual(await sentLists(), [IBANS, IBANS.slice(1)]);
  assert.deepEqual(page.faults, []);
});

test('an employee reports a problem, looks for an update, changes the language and leaves', async () => {
  const page = await openSignedIn(SARA, { language: 'en', viewport: PHONE });
  await button(page, 'Settings').click();

  await button(page, 'Report a bug').click();
  await page.getByLabel('Short title').fill(' Wrong alert ');
  await page.getByLabel('Full description').fill('It warned me on a holiday.');
  await button(page, 'Attendance').click();
  await button(page, 'Submit report').click();
  await page.getByText('Attendance · ').waitFor();
  const [{ body }] = await requests('/bug-reports$');
  assert.deepEqual(body, {
    title: 'Wrong alert',
    description: 'It warned me on a holiday.',
    category: 'attendance',
    appVersion: '1.3.62',
    platform: 'android',
  });
  await device(page, 'back');

  await button(page, 'Check for updates').click();
  await page.getByText('Version 1.3.62 is the latest.').waitFor();
  await control('PUT', 'state/attendance/apkRelease', { versionCode: 1400 });
  await device(page, 'setDevice', { canInstallPackages: false });
  await button(page, 'Check for updates').click();
  await page.getByText('Latest: 1400').waitFor();
  await button(page, 'Update now').first().click();
  await page.getByText('Allow installing updates from this app').first().waitFor();
  await button(page, 'Cancel').click();

  await button(page, 'فارسی').click();
  await button(page, 'تنظیمات').click();
  await button(page, 'خروج از حساب').click();
  await button(page.getByRole('alertdialog'), 'خروج از حساب').click();
  await button(page, 'دریافت کد').waitFor();
  assert.deepEqual(page.faults, []);
});
