import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  button,
  control,
  device,
  openSignedIn,
  openSignedInPhone,
  requests,
  SARA,
  until,
} from './app.mjs';

const KAVEH = '09120000016';
const REZA = '09120000019';
const ZAHRA = '09120000020';

const tile = (page, name) => page.getByText(name, { exact: true }).first().click();
/** Opens the approver desk on a phone of its own. */
async function openDesk(person) {
  const page = await openSignedInPhone(person, { language: 'en' });
  await tile(page, 'Advance');
  await page.getByRole('button', { name: /^Advance approval desk/ }).click();
  return page;
}

test('a salary advance goes from the request to the last signature', async () => {
  const page = await openSignedIn(SARA, { viewport: { width: 360, height: 640 } });
  await tile(page, 'مساعده');
  await button(page, 'مساعدهٔ جدید').click();
  await button(page, 'ثبت درخواست').click();
  await page.getByText('مبلغ معتبر وارد کنید').waitFor();
  await page.getByLabel('مبلغ (تومان)').fill('۷۰۰۰۰۰۰');
  await page.getByText('هفت میلیون تومان').waitFor();
  const lost = { times: 1, drop: 'answer' };
  await control('POST', 'answers', { method: 'POST', path: '/advance/requests$', ...lost });
  // Nor can it be asked at once whether the request arrived.
  await control('POST', 'answers', {
    method: 'GET',
    path: '/advance/requests$',
    times: 1,
    drop: true,
  });
  await button(page, 'ثبت درخواست').dblclick();
  await page.getByText(/معلوم نیست انجام شده یا نه/).waitFor();
  await button(page, 'ثبت درخواست').click();
  await page.getByRole('button', { name: /^درخواست مساعده. 1/ }).click();
  await page.getByText('در انتظار مدیر مالی').waitFor();
  const [filed, ...more] = await requests('/advance/requests$', 'POST');
  assert.deepEqual(filed.body, { amount: 7_000_000, reason: '', organizationId: 'org-karaneh' });
  assert.equal(more.length, 0, 'neither a double press nor a lost answer files it twice');

  const desk = await openDesk(REZA);
  const approve = button(desk, 'Approve').first();
  await control('POST', 'answers', { method: 'PUT', path: '/approve$', times: 1, status: 500 });
  await approve.click();
  await desk.getByText('Error').waitFor();
  // A second approval after a lost answer would be one of the next step.
  await control('POST', 'answers', { method: 'PUT', path: '/approve$', ...lost });
  await approve.click();
  // Hers comes back above the one that waits there already.
  await desk.getByText('Awaiting CEO').nth(1).waitFor();
  // The next step is the chief executive's, so an administrator has to say why.
  await button(desk, 'Admin override approve').first().click();
  await desk.getByRole('textbox', { name: 'Emergency admin override reason' }).fill('She travels');
  await button(desk, 'Admin override approve').last().click();
  const [, , override] = await until(async () => {
    const decisions = await requests('/approve$', 'PUT');
    return decisions.length === 3 && decisions;
  });
  assert.deepEqual(override.body, { forceOverride: true, overrideReason: 'She travels' });
  // Once hers is back on top, the next one is the finance manager's.
  await desk.getByRole('dialog').waitFor({ state: 'detached' });
  await desk.getByRole('button', { name: 'سارا محمدی' }).waitFor();
  await button(desk, 'Reject').nth(1).click();
  await desk.getByRole('dialog').getByRole('textbox').fill('Next month');
  await button(desk.getByRole('dialog'), 'Reject').click();
  await desk.getByRole('dialog').waitFor({ state: 'detached' });
  const [refusal] = await requests('/reject$', 'PUT');
  assert.deepEqual([refusal.status, refusal.body], [200, { reason: 'Next month' }]);

  const last = await openDesk(KAVEH);
  await last.getByRole('button', { name: 'سارا محمدی' }).click();
  await last.getByText('Full advance history for this person').waitFor();
  await button(last, 'Back').last().click();
  await button(last, 'Approve').first().click();
  await until(async () => (await requests('/approve$', 'PUT'))[3]?.status === 200);

  assert.equal(await device(page, 'pullToRefresh'), true);
  await page.getByText('تأیید شده').waitFor();

  // Somebody else decides while the desk still shows the request.
  const advances = await control('GET', 'state/finance/advances');
  const late = { ...advances[0], _id: 'late', status: 'pending_manager', reason: 'Late' };
  await control('PUT', 'state/finance/advances', [late, ...advances]);
  await device(desk, 'pullToRefresh');
  await desk.getByText('Late').waitFor();
  late.status = 'rejected';
  await control('PUT', 'state/finance/advances', [late, ...advances]);
  await button(desk, 'Approve').first().click();
  await desk.getByText('Late').waitFor({ state: 'detached' });

  await button(page, 'چاپ').first().click();
  const form = page.frameLocator('iframe').last();
  await form.getByText('۷٬۰۰۰٬۰۰۰ تومان').waitFor();
  assert.equal(await form.locator('img').count(), 4, 'everybody has signed');
  for (const phone of [page, desk, last]) assert.deepEqual(phone.faults, []);
});

test('the SIM charge is paid for several months at once, and the employee sees it', async () => {
  const desk = await openSignedIn(ZAHRA, { viewport: { width: 360, height: 640 } });
  await tile(desk, 'شارژ و اینترنت');
  await desk.getByRole('button', { name: /^میز پرداخت ماهانه/ }).click();
  const person = desk.getByText('سارا محمدی');
  await person.waitFor();
  await button(desk, 'پرداخت شد').first().click();
  await button(desk, 'ادامه · 1 ماه').waitFor();
  const months = desk.getByRole('button', { name: / 1[345]\d\d$/ });
  await months.last().click();

  await control('POST', 'answers', { method: 'POST', path: '/mark-paid$', times: 1, drop: true });
  const confirm = async () => {
    await button(desk, 'ادامه · 2 ماه').click();
    await button(desk.getByRole('alertdialog'), 'پرداخت شد').click();
  };
  await confirm();
  await desk.getByText(/^اینترنت در دسترس نیست/).waitFor();
  // Both months were looked at, then the list: while that is under way, the next look would share it.
  await until(async () => {
    const readings = await requests('/payouts/month[?]');
    return readings.length === 3 && readings.every(({ status }) => status);
  }, 'the list after the failure');
  // Whoever was paid is off the list, even when that can't be read anew. Both months are looked at
  // before it is sent again.
  const reading = { method: 'GET', path: '/payouts/month$' };
  await control('POST', 'answers', { ...reading, times: 2, delayMs: 1 });
  await control('POST', 'answers', { ...reading, times: 1, drop: true });
  await confirm();
  await person.waitFor({ state: 'detached' });
  const [lost, paid] = await requests('/mark-paid$', 'POST');
  assert.deepEqual(paid.body, lost.body);
  assert.equal(paid.body.userId, 'emp-sara');
  assert.equal(paid.body.months.length, 2);
  await device(desk, 'back');
  await desk.getByRole('button', { name: /15 نفر در انتظار پرداخت/ }).waitFor();

  const page = await openSignedInPhone(SARA, { language: 'en' });
  await tile(page, 'Telecom');
  await page.getByText('This month’s charge was paid').waitFor();
  for (const phone of [desk, page]) assert.deepEqual(phone.faults, []);
});

test('an expense keeps what was typed while its receipt is photographed', async () => {
  const page = await openSignedIn(SARA, { language: 'en', modules: ['pettyCash'] });
  await tile(page, 'Petty Cash');
  await page.getByRole('button', { name: /^دفتر مرکزی/ }).click();
  await button(page, 'Add expense').click();
  await page.getByLabel('Amount').fill('۱۲۵۰۰۰۰');
  await button(page, 'Send').click();
  await page.getByText('Receipt photo is required.').waitFor();
  await button(page, 'Camera').click();
  await button(page, 'Take receipt photo').click();
  await page.getByRole('img', { name: 'Receipt photo' }).waitFor();
  await button(page, 'Send').click();
  // The form shows the amount too.
  await button(page, 'Send').waitFor({ state: 'detached' });
  await page.getByText(/۱٬۲۵۰٬۰۰۰ Rials/).waitFor();
  const [{ body }] = await requests('/petty-cash/expense$', 'POST');
  assert.match(body.receiptImageUrl, /^data:image\/jpeg;base64,.{100}/);
  assert.equal(body.amount, 1_250_000);
  assert.deepEqual(page.faults, []);
});
