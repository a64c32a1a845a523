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
  signIn,
  until,
  verifyFace,
} from './app.mjs';
import { FRONT_DOOR, punchesOf, reader } from './attendance.mjs';

const BABAK = '09120000013';
const FACE_CHECK = 'تأیید چهره';
const HOME = 'تنظیمات';

const press = (page, name) => button(page, name).click();
const heading = (page, name) => page.getByRole('heading', { name, exact: true }).waitFor();

const PHONE = { width: 390, height: 800 };

/** Signs Sara in with the second code, up to the heading of the next screen. */
async function firstSteps(page, { send, login, next }) {
  const [phone, code] = [page.getByRole('textbox').first(), page.getByRole('textbox').nth(1)];
  await phone.fill('0912 000 0011');
  await press(page, send);
  const sms = await until(() => control('GET', `otp?phone=${SARA}`).catch(() => null), 'the SMS');
  await code.fill(sms.code === '111111' ? '222222' : '111111');
  await press(page, login);
  await page.getByText(/^(The code is wrong|کد نادرست است)/).waitFor();
  await code.fill(sms.code);
  await press(page, login);
  await heading(page, next);
}

test('only the code of the SMS signs in', async () => {
  const page = await openApp({ language: 'en' });
  await firstSteps(page, {
    send: 'Send code',
    login: 'Login',
    next: 'Organization device setup',
  });
  await press(page, 'Sign out');
  await button(page, 'Send code').waitFor();
  assert.deepEqual(page.faults, []);
});

test('the set-up leads through the dialogs of the phone, and no token shows', async () => {
  const page = await openApp({ viewport: PHONE });
  const log = [];
  page.on('console', (message) => log.push(message.text()));
  const allow = () => press(page, 'Allow');
  const inSettings = async (role, name) => {
    await page.getByRole(role, { name, exact: true }).click();
    await press(page, 'Back to the app');
  };
  await device(page, 'setDevice', { manufacturer: 'Xiaomi' });
  await firstSteps(page, { send: 'دریافت کد', login: 'ورود', next: 'دسترسی همیشگی به موقعیت' });
  await press(page, 'ادامه');
  await allow();
  await inSettings('radio', 'All the time');

  await heading(page, 'اعلان‌ها');
  await press(page, 'ادامه');
  await allow();

  await heading(page, 'دوربین برای تأیید چهره');
  await press(page, 'ادامه');
  await press(page, 'Deny');
  await inSettings('switch', 'Camera');

  await heading(page, 'میکروفون');
  await press(page, 'اجازهٔ میکروفون');
  await allow();

  await heading(page, 'نمایش تماس ورودی');
  await button(page, 'باز کردن تنظیمات').first().click();
  await inSettings('switch', 'Velm');

  await heading(page, 'باتری بدون محدودیت');
  await press(page, 'ادامه');
  await allow();
  await press(page, 'باز کردن تنظیمات اپ');
  await press(page, 'Back to the app');

  await heading(page, 'اجرای خودکار (Auto-start)');
  await device(page, 'back');
  await press(page, 'باز کردن تنظیمات اجرای خودکار');
  await press(page, 'Back to the app');
  await press(page, 'روشن کردم، ادامه');

  await button(page, FACE_CHECK).waitFor();
  const started = async () =>
    (await device(page, 'nativeCalls')).some(({ method }) => method === 'startService');
  await until(started, 'the tracking, which waits for no face');

  await page.reload();
  await button(page, FACE_CHECK).waitFor();

  const tokens = await control('GET', 'state/authentication/accessTokens');
  const readable = await page.evaluate(() =>
    JSON.stringify([{ ...localStorage }, window.velmDevice.nativeCalls(), document.body.innerHTML]),
  );
  for (const { token } of tokens) assert.ok(!`${readable}${log}`.includes(token), 'a token shows');
  assert.deepEqual(page.faults, []);
});

test('a session is renewed while it can be, and ends when it is revoked', async () => {
  const page = await openApp();
  await signIn(page);
  // Closed meanwhile: a reload could cut off the app's own renewal.
  const address = page.url();
  await page.goto(new URL('/_standin/', address).href);
  await control('POST', 'tokens', { expire: 'access' });
  await control('DELETE', 'requests');
  await page.goto(address);
  await button(page, HOME).waitFor();
  assert.equal((await requests('/refresh$')).length, 1);

  await control('POST', 'tokens', { expire: 'all' });
  await device(page, 'setAppState', 'background');
  await device(page, 'setAppState', 'active');
  await button(page, 'دریافت کد').waitFor();
  const stored = () => page.evaluate(() => Object.keys(localStorage).join());
  await until(async () => !/velmAuthToken|velmFaceVerified/.test(await stored()), 'clean storage');
  assert.deepEqual(page.faults, []);
});

test('a phone that starts without a network stays signed in', async () => {
  const page = await openApp();
  await signIn(page);
  await device(page, 'setOnline', false);
  await page.reload();
  await button(page, HOME).waitFor();

  await device(page, 'setOnline', true);
  await control('DELETE', 'requests');
  await device(page, 'setAppState', 'background');
  await device(page, 'setAppState', 'active');
  await until(async () => (await requests('/authentication/api/v1/me$')).length, 'the user record');
  await button(page, HOME).waitFor();
  assert.deepEqual(page.faults, []);
});

test('a locked account gets no further than the notice', async () => {
  const page = await openApp();
  await enterCode(page, BABAK);
  await page.getByText('حساب قفل شده است', { exact: true }).waitFor();
  await press(page, 'خروج از حساب');
  await button(page, 'دریافت کد').waitFor();

  await enterCode(page, SARA);
  await button(page, FACE_CHECK).waitFor();
  assert.deepEqual(page.faults, []);
});

/** Ends the face session, as an hour does. */
async function lock(page) {
  await page.evaluate(() => localStorage.setItem('velmFaceVerifiedUntil', '1'));
  await device(page, 'setAppState', 'background');
  await device(page, 'setAppState', 'active');
  await button(page, 'Verify face').waitFor();
}

test('the lock takes open questions away, and one about a leave comes back', async () => {
  const page = await openSignedIn(SARA, { language: 'en' });
  const lockWithQuestion = async () => {
    await lock(page);
    assert.equal(await page.getByRole('alert').or(page.getByRole('alertdialog')).count(), 0);
  };
  for (const name of [/^Fisheries\b/, /^Farms\./, /چشمه‌سار/, /^Inspections/, /^Delete/]) {
    await button(page, name).first().click();
  }
  await page.getByRole('alert').waitFor();
  await lockWithQuestion();
  await verifyFace(page);

  const refusal = { status: 409, body: { reason: 'early_leave_exit', message: 'Leaving early?' } };
  await control('POST', 'answers', { path: '/location-checks/nfc$', times: 2, ...refusal });
  await reader(page);
  await device(page, 'holdTag', FRONT_DOOR);
  const question = page.getByRole('alertdialog').filter({ hasText: 'Leaving early?' });
  await question.waitFor();
  await lockWithQuestion();
  await verifyFace(page);
  await button(question, 'تأیید').click();
  await until(async () => (await punchesOf('emp-sara')).length === 1, 'the punch');
  assert.deepEqual(page.faults, []);
});

test('what is being written outlasts the lock, but not being left', async () => {
  const page = await openSignedIn(SARA, { language: 'en' });
  const text = page.getByRole('textbox', { name: 'Body' });
  const begin = () => button(page, 'New letter').click();
  await button(page, /^Letters/).click();
  await begin();
  await text.fill('Half a letter');
  await lock(page);
  await verifyFace(page);
  await page.getByText(/^What you were writing is still there/).waitFor();
  await button(page, /^Letters/).click();
  await begin();
  assert.equal(await text.inputValue(), 'Half a letter');
  await device(page, 'back');
  await begin();
  assert.equal(await text.inputValue(), '');
  assert.deepEqual(page.faults, []);
});
