import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  AMIR,
  button,
  control,
  device,
  openSignedIn,
  openSignedInPhone,
  requests,
  SARA,
  until,
} from './app.mjs';

const SUCCESSOR = '09120000016';
const MANAGER = '09120000014';
const HR = '09120000018';
const SMALL = { width: 360, height: 640 };
const HOUR = 3_600_000;

const sent = (method, path) => requests(`^/gtw/leave/api/v1${path}$`, method);
const choose = async (page, field, person) => {
  await button(page, new RegExp(`^${field}: `)).click();
  await button(page, person).click();
};

/** The form moves down when that comes. */
const balance = (page) => page.getByText(/^(ماندهٔ استحقاقی این ماه|Entitlement balance)/).waitFor();

test('a leave goes from the request over three people to its early end', async () => {
  const english = { language: 'en', viewport: SMALL };
  const prepare = () => control('PUT', 'state/leave/requests', []);
  const sara = await openSignedIn(SARA, { ...english, prepare });
  await button(sara, /^Leave/).click();
  await button(sara, /^New request/).click();
  await balance(sara);
  await button(sara, 'Submit request').click();
  await sara.getByText('Selecting a successor is required.').waitFor();
  await choose(sara, 'Successor', 'کاوه نوری');
  await choose(sara, 'Direct manager', 'حسین احمدی');
  await sara.getByRole('textbox', { name: 'Reason (optional)' }).fill('A trip');

  const lost = { times: 1, delayMs: 400, drop: 'answer' };
  await control('POST', 'answers', { method: 'POST', path: '/requests$', ...lost });
  await button(sara, 'Submit request').dblclick();
  await sara.getByText('Leave request submitted and pending approval.').waitFor();
  await button(sara, /^Pending successor approval\. 1\./).click();
  await button(sara, 'Delete request').waitFor();
  assert.equal(
    (await sent('POST', '/requests')).length,
    1,
    'neither a double press nor a lost answer files it twice',
  );

  for (const person of [SUCCESSOR, MANAGER, HR]) {
    const approver = await openSignedInPhone(person, english);
    await button(approver, /^Leave/).click();
    await button(approver, /^Needs your action\. 1\./).click();
    await approver.getByText('سارا محمدی').first().waitFor();
    await control('POST', 'answers', { method: 'PUT', path: '/approve$', ...lost });
    await button(approver, 'Approve').click();
    await approver.getByText('Leave approved').waitFor();
    await until(async () => !(await button(approver, 'Approve').isVisible()));
    assert.deepEqual(approver.faults, []);
  }

  await device(sara, 'pullToRefresh');
  await control('POST', 'answers', { path: '/end-early$', ...lost });
  await button(sara, 'End early').click();
  await sara.getByRole('alertdialog').getByRole('button', { name: 'End early' }).click();
  await until(async () => !(await button(sara, 'End early').isVisible()), 'the end of the leave');
  const [leave] = await control('GET', 'state/leave/requests');
  assert.equal(leave.status, 'approved');
  assert.ok(Math.abs(Date.parse(leave.to) - Date.now()) < HOUR);
  assert.deepEqual(sara.faults, []);
});

test('a double press approves one leave, and not the next one as well', async () => {
  const page = await openSignedIn(MANAGER, {
    language: 'en',
    prepare: async () => {
      const [leave] = await control('GET', 'state/leave/requests');
      const waiting = ['1', '2', '3'].map((_id) => ({ ...leave, _id }));
      await control('PUT', 'state/leave/requests', waiting);
    },
  });
  await button(page, /^Leave/).click();
  await button(page, /^Needs your action\. 3\./).click();
  await button(page, 'Approve')
    .first()
    .evaluate(async (pressed) => {
      const { x, y } = pressed.getBoundingClientRect();
      const underFinger = () => document.elementFromPoint(x + 20, y + 20);
      const frame = () => new Promise(window.requestAnimationFrame);
      while (!pressed.contains(underFinger())) await frame();
      underFinger().click();
      while (pressed.isConnected) await frame();
      underFinger().click();
    });
  await button(page, 'Reject').nth(1).waitFor();
  assert.equal((await sent('PUT', '/requests/./approve')).length, 1);
  await button(page, 'Approve').first().click();
  await until(async () => (await sent('PUT', '/requests/./approve')).length === 2);
  assert.deepEqual(page.faults, []);
});

test('a request that nobody looked at is filed again, refused, and returned by HR', async () => {
  const sara = await openSignedIn(SARA, { viewport: SMALL });
  await button(sara, /^مرخصی/).click();
  await button(sara, /^درخواست‌های من/).click();
  await button(sara, 'ثبت دوبارهٔ مرخصی').click();
  await button(sara, 'جانشین: کاوه نوری').waitFor();
  await balance(sara);
  assert.equal(await sara.getByRole('textbox', { name: 'توضیح' }).inputValue(), 'اسباب‌کشی');
  await button(sara, 'استعلاجی').click();
  await button(sara, 'ثبت درخواست').click();
  await button(sara, 'حذف درخواست').waitFor();
  const [{ body }] = await sent('POST', '/requests');
  assert.deepEqual([body.category, body.successorId], ['sick', undefined]);

  const manager = await openSignedInPhone(MANAGER, { viewport: SMALL });
  const unread = { method: 'GET', path: '/requests/action-required$|/admin/requests$' };
  await control('POST', 'answers', { ...unread, drop: true });
  await button(manager, /^مرخصی/).click();
  const retry = button(manager, /^اینترنت در دسترس نیست/);
  await retry.waitFor();
  await button(manager, /^نیازمند اقدام شما\. [^\d]/).click();
  await retry.last().waitFor();
  await control('DELETE', 'answers');
  await retry.last().click();
  await button(manager, 'رد').first().click();
  await manager.getByRole('textbox').fill('  تیم در آن روزها کم است ');
  await control('POST', 'answers', { path: '/requests/related$', times: 1, status: 500 });
  await control('POST', 'answers', { method: 'PUT', path: '/reject$', times: 1, drop: true });
  const confirm = manager.getByRole('dialog').getByRole('button', { name: 'رد', exact: true });
  await confirm.click();
  await manager.getByRole('dialog').getByText('اینترنت در دسترس نیست').waitFor();
  await control('POST', 'answers', { method: 'PUT', path: '/reject$', times: 1, drop: 'answer' });
  await confirm.click();
  await manager.getByText('مرخصی رد شد').waitFor();
  const refused = await sent('PUT', '/requests/.*/reject');
  assert.equal(refused.at(-1).body.reason, 'تیم در آن روزها کم است', 'the reason outlasts a cut');

  const hr = await openSignedInPhone(HR, { viewport: SMALL });
  await button(hr, /^مرخصی/).click();
  await button(hr, /^نیازمند اقدام شما/).click();
  await button(hr, 'بازگرداندن به کارتابل تأییدکننده').last().click();
  await hr
    .getByRole('alertdialog')
    .getByRole('button', { name: /^بازگرداندن/ })
    .click();
  await hr.getByText('به کارتابل تأییدکننده برگشت.').waitFor();
  const statuses = (await control('GET', 'state/leave/requests')).map(({ status }) => status);
  assert.deepEqual(statuses, ['rejected', 'pending_manager', 'pending_manager']);
  for (const page of [sara, manager, hr]) assert.deepEqual(page.faults, []);
});

test('without a signature nothing is sent, and the form waits while one is drawn', async () => {
  const amir = await openSignedIn(AMIR, { viewport: SMALL });
  await button(amir, /^مرخصی/).click();
  await button(amir, /^درخواست جدید/).click();
  await amir.getByText('امضای شما ثبت نشده').waitFor();
  await balance(amir);
  await choose(amir, 'جانشین', 'سارا محمدی');
  await button(amir, 'ثبت درخواست').click();
  await amir.getByRole('alertdialog').getByRole('button', { name: 'ثبت امضا' }).click();
  await amir.getByText('ذخیرهٔ امضا').waitFor();
  // The form would take the answer to a question that is still under way.
  await until(async () => {
    const [, second] = await requests('/settings/signature$');
    return second?.status;
  }, 'the look at the former signature');
  await control('PUT', 'state/correspondence/signatures', {
    'emp-amir': 'data:image/png;base64,A',
  });
  await device(amir, 'back');
  await choose(amir, 'مدیر مستقیم', 'حسین احمدی');
  await until(async () => !(await amir.getByText('امضای شما ثبت نشده').isVisible()));
  await button(amir, 'ثبت درخواست').click();
  await button(amir, /^در انتظار تأیید جانشین\. 1/).waitFor();
  assert.deepEqual(amir.faults, []);
});
