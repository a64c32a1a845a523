import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  AMIR,
  button,
  control,
  device,
  enterCode,
  openApp,
  requests,
  SARA,
  until,
} from './app.mjs';

test('a newcomer enrols a face, is approved and unlocks the app', async () => {
  const page = await openApp({ language: 'en' });
  await enterCode(page, AMIR);
  await page.getByText('No approved face yet').waitFor();
  // Photos of this maker need no choice among previews.
  await device(page, 'setDevice', { manufacturer: 'Xiaomi' });

  // The five countdowns would take most of a minute.
  await page.clock.install();
  await button(page, 'Request Face Registration').click();
  const sent = await until(
    async () => {
      await page.clock.runFor(1000);
      return (await requests('/face/approval-request$'))[0];
    },
    'the photos',
    40_000,
  );
  assert.deepEqual(
    sent.body.files.map(({ name, type }) => [name, type]),
    Array(5).fill(['face-approval.jpg', 'image/jpeg']),
  );

  await page.getByText('Please wait for manager approval').waitFor();
  await control('POST', 'actions/decideFace', { userId: 'emp-amir', approved: true });
  await page.clock.runFor(3000);
  await button(page, 'Verify face').click();
  await button(page, 'Verify face').waitFor({ state: 'detached' });
  assert.deepEqual(page.faults, []);
});

test('only the right face opens the app, on a phone that first shows its previews', async () => {
  const page = await openApp({ language: 'en' });
  await control('POST', 'actions/faceMatch', { match: false });
  // A drawn face serves where the browser may not use its camera.
  await page.evaluate(() => {
    const refusal = new window.DOMException('', 'NotAllowedError');
    window.navigator.mediaDevices.getUserMedia = () => Promise.reject(refusal);
  });
  await enterCode(page, SARA);
  await page.getByText('Ready. Tap the button to verify.').waitFor();
  const verify = button(page, 'Verify face');
  const pressVerify = async () => {
    const sent = (await requests('/face/verify$')).length;
    await until(async () => {
      if ((await requests('/face/verify$')).length > sent) return true;
      await verify.click({ timeout: 1000 }).catch(() => undefined);
      return false;
    }, 'a check');
  };

  await verify.click();
  await button(page, '#1 0°').click();
  await page.getByText('Face does not match.', { exact: true }).waitFor();
  await page.getByText('1/4').waitFor();
  for (let i = 2; i <= 4; i++) await pressVerify();
  await button(page, 'Request Face Update').waitFor();

  await control('POST', 'actions/faceMatch', { match: true });
  await pressVerify();
  await verify.waitFor({ state: 'detached' });
  assert.equal(await page.evaluate(() => localStorage.getItem('@velm/faceVerifyFailCount')), null);
  assert.deepEqual(page.faults, []);
});

test('an enrolled employee who opens the app offline is not asked to enrol', async () => {
  const page = await openApp({ language: 'en' });
  await enterCode(page, SARA);
  const verify = button(page, 'Verify face');
  await verify.waitFor();
  await device(page, 'setOnline', false);
  await page.reload();
  await page.getByText('Your face status could not be read').waitFor();
  await button(page, 'Retry').waitFor();
  assert.equal(await button(page, 'Request Face Registration').count(), 0);
  await device(page, 'setOnline', true);
  await verify.waitFor();
  assert.deepEqual(page.faults, []);
});
