import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  button,
  control,
  device,
  openSignedIn,
  openSignedInPhone,
  pressNews,
  SARA,
  until,
} from './app.mjs';
import { hears, KAVEH, listenIn, lookAt, ongoing, openMicrophones, SMALL } from './calls.mjs';

test('two colleagues talk, leave, come back and agree on the end', async () => {
  const sara = await openSignedIn(SARA, { viewport: SMALL });
  const kaveh = await openSignedInPhone(KAVEH, { viewport: SMALL, language: 'en' });
  const both = [sara, kaveh];
  for (const page of both) await listenIn(page);

  await button(sara, /^تماس/).click();
  await button(sara, 'تماس با کاوه نوری').dblclick();
  await sara.getByText('در حال برقراری').waitFor();
  await lookAt(kaveh);
  await button(kaveh, 'Answer').dblclick();
  for (const page of both) await hears(page);
  assert.deepEqual([await ongoing(sara), await ongoing(kaveh)], [['کاوه نوری'], ['سارا محمدی']]);

  await button(sara, 'قطع میکروفون').click();
  await device(sara, 'back');
  await button(sara, 'برای بازگشت به تماس بزنید').click();
  await button(sara, 'وصل میکروفون').click();

  for (let times = 0; times < 2; times += 1) {
    await button(kaveh, 'Leave call').click();
    await until(async () => (await openMicrophones(kaveh)) === 0, 'the closed microphone');
    assert.deepEqual(await ongoing(kaveh), []);
    await button(kaveh, 'Tap to rejoin').click();
    await button(kaveh, 'Leave call').waitFor();
  }
  for (const page of both) await hears(page);

  // The strip opens the call's screen above the one that was looked away from: both close.
  await pressNews(sara, 'emp-sara', 'Page');
  await button(sara, 'برای بازگشت به تماس بزنید').click();
  await button(sara, 'خروج از تماس').click();
  await device(sara, 'back');
  await button(sara, 'برای پیوستن دوباره بزنید').click();
  for (const page of both) await hears(page);

  // On a bad line neither knows that the other one has left, and both offer to go on.
  await control('POST', 'answers', { path: '/leave$', drop: true });
  await Promise.all([button(sara, 'خروج از تماس').click(), button(kaveh, 'Leave call').click()]);
  await Promise.all([
    button(sara, 'برای پیوستن دوباره بزنید').click(),
    button(kaveh, 'Tap to rejoin').click(),
  ]);
  for (const page of both) await hears(page);

  await button(sara, 'پایان تماس').click();
  await button(sara, 'تأیید پایان').click();
  await button(kaveh, 'Confirm end').click();
  for (const page of both) {
    await until(async () => (await openMicrophones(page)) === 0, 'the closed microphone');
    assert.deepEqual([await ongoing(page), page.faults], [[], []]);
  }
});

test('a phone stops ringing when the caller gives up, and a call without a microphone is over', async () => {
  const sara = await openSignedIn(SARA, { viewport: SMALL });
  const kaveh = await openSignedInPhone(KAVEH, { viewport: SMALL, language: 'en' });
  for (const page of [sara, kaveh]) await listenIn(page);
  const rings = async () => {
    const calls = await device(kaveh, 'nativeCalls');
    return calls.findLast(({ module }) => module === 'Vibration').method === 'vibrate';
  };

  await button(sara, /^تماس/).click();
  await button(sara, 'تماس با کاوه نوری').click();
  await sara.getByText('در حال برقراری').waitFor();
  await lookAt(kaveh);
  await button(kaveh, 'Answer').waitFor();
  assert.ok(await rings());
  await device(sara, 'back');
  await button(kaveh, 'Answer').waitFor({ state: 'detached' });
  assert.ok(!(await rings()));
  assert.deepEqual(await device(kaveh, 'notifications'), []);

  await button(sara, 'تماس با کاوه نوری').click();
  await lookAt(kaveh);
  await button(kaveh, 'Decline').click();
  await sara.getByText('در حال برقراری').waitFor({ state: 'detached' });

  // A refused microphone leaves no call behind in which nobody can be heard.
  await button(sara, 'تماس با کاوه نوری').click();
  await lookAt(kaveh);
  await device(kaveh, 'setPermission', 'microphone', 'denied');
  await button(kaveh, 'Answer').click();
  await kaveh.getByText('allow Velm to use the microphone').waitFor();
  await button(sara, 'تماس با کاوه نوری').waitFor();

  await device(sara, 'setPermission', 'microphone', 'denied');
  await device(kaveh, 'setPermission', 'microphone', 'granted');
  await button(sara, 'تماس با کاوه نوری').click();
  await lookAt(kaveh);
  await button(kaveh, 'Answer').click();
  await sara.getByRole('alert').getByText('اجازهٔ استفاده از میکروفون').first().waitFor();
  await button(kaveh, 'Leave call').waitFor({ state: 'detached' });
  for (const page of [sara, kaveh]) {
    await until(async () => (await openMicrophones(page)) === 0, 'the closed microphone');
    assert.deepEqual(page.faults, []);
  }
});
