import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  button,
  control,
  device,
  openNotification,
  openSignedIn,
  openSignedInPhone,
  requests,
  SARA,
} from './app.mjs';
import { listening, openMission, tab } from './missions.mjs';

const HOSSEIN = '09120000014';
const KAVEH = '09120000016';
const MARYAM = '09120000018';
const ZAHRA = '09120000020';
const PHONE = { language: 'en', viewport: { width: 360, height: 640 } };

const dialog = (page) => page.getByRole('alertdialog');

test('a request passes from hand to hand until its traveller is back', async () => {
  const hossein = await listening(await openSignedIn(HOSSEIN, PHONE), 1);
  await openMission(hossein, 'emp-hossein', 'mission-118', 'Actions');

  const zahra = await listening(await openSignedInPhone(ZAHRA, PHONE), 2);
  await button(hossein, 'Approve as manager').click();
  await button(hossein, 'Settings').waitFor();
  await openNotification(zahra, 'مأموریت در انتظار حسابداری');
  await tab(zahra, 'Actions').click();

  const maryam = await listening(await openSignedInPhone(MARYAM, PHONE), 3);
  await button(zahra, 'Mark viewed (accounting manager)').click();
  await openNotification(maryam, 'پیش‌پرداخت مأموریت');
  await tab(maryam, 'Actions').click();

  const kaveh = await listening(await openSignedInPhone(KAVEH, PHONE), 4);
  await button(maryam, 'Send to accounting expert').click();
  await button(dialog(maryam), 'Confirm').click();
  // The next steps are others'.
  await tab(maryam, 'Actions').waitFor({ state: 'detached' });
  await openNotification(kaveh, 'پیش‌پرداخت مأموریت');
  await tab(kaveh, 'Actions').click();
  await button(kaveh, 'Advance payment').click();

  const sara = await listening(await openSignedInPhone(SARA, PHONE), 5);
  await kaveh.getByRole('textbox').fill('4000000');
  await control('POST', 'answers', { path: '/confirm-payment$', times: 1, drop: 'answer' });
  await button(kaveh, 'Advance payment').dblclick();
  await kaveh.getByText('Payment confirmed.').waitFor();
  await control('POST', 'answers', { path: '/ticket$', drop: true });
  await openNotification(sara, 'پیش‌پرداخت مأموریت واریز شد');
  await sara.getByText('Approved — awaiting start').waitFor();
  const paid = await requests('/confirm-payment$');
  assert.deepEqual(
    paid.map(({ body }) => body),
    [{ amount: 4_000_000 }],
  );

  await button(sara, 'Open ticket chat').click();
  await sara.getByRole('textbox').fill('Which hotel is it?');
  await button(sara, 'Send').click();
  await sara.getByRole('alert').filter({ hasText: 'Network error' }).waitFor();
  await control('DELETE', 'answers');
  await button(sara, 'Send').dblclick();
  await openNotification(zahra, 'تیکت مأموریت: سارا محمدی');
  await button(zahra, 'Open ticket chat').click();
  await zahra.getByText('Which hotel is it?').waitFor();
  await zahra.getByRole('textbox').fill('The one at the pier.');
  await button(zahra, 'Send').click();

  // The notification leads to the ticket on another screen; the one below shows it all as well.
  await openNotification(sara, 'تیکت مأموریت: زهرا رحیمی');
  await button(sara, 'Open ticket chat').click();
  await sara.getByText('The one at the pier.').waitFor();
  await sara.getByRole('textbox').fill('Thank you.');
  await button(sara, 'Send').click();
  await sara.getByText('Thank you.', { exact: true }).waitFor();
  for (let times = 0; times < 2; times += 1) await device(sara, 'back');
  await sara.getByText('Thank you.', { exact: true }).waitFor();

  await button(zahra, 'Close ticket').click();
  await button(dialog(zahra), 'Close').click();
  await zahra.getByRole('textbox').waitFor({ state: 'detached' });
  await sara.getByText('Which hotel is it?').waitFor();
  await sara.getByRole('textbox').fill('And when?');
  await button(sara, 'Send').click();
  await sara.getByRole('alert').filter({ hasText: 'The ticket is closed' }).waitFor();
  assert.equal(await sara.getByRole('textbox').inputValue(), 'And when?');

  await device(sara, 'back');
  await sara.getByText(/^3 messages/).waitFor();
  await tab(sara, 'Actions').click();
  await button(sara, 'Complete mission').click();
  await button(sara, 'Complete mission').click();
  await sara.getByText('Completion report is required to finish mission.').waitFor();
  await sara.getByRole('textbox').fill(' Twelve ponds seen. ');
  await button(sara, 'Complete mission').click();
  await tab(sara, 'Overview').click();
  await sara.getByText('Completed', { exact: true }).waitFor();
  await sara.getByText('Twelve ponds seen.', { exact: true }).waitFor();
  for (const page of [hossein, zahra, maryam, kaveh, sara]) assert.deepEqual(page.faults, []);
});
