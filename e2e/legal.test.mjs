import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signatureOf } from '../standin/signature.mjs';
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

const LAWYER = '09120000023';
const SMALL = { width: 360, height: 640 };
const PAGE = {
  name: 'page.png',
  mimeType: 'image/png',
  buffer: Buffer.from(signatureOf('page').split(',')[1], 'base64'),
};

const sent = (method, path) => requests(`^/gtw/legal/api/v1${path}$`, method);
const script = (answer) => control('POST', 'answers', { times: 1, ...answer });
const openLegal = async (page) => {
  await button(page, /^(حقوقی|Legal)/).click();
  await page.getByText(/^(درخواست‌های من|Legal team inbox|کارتابل تیم حقوقی)$/).waitFor();
};
/** Presses a button that lets one choose a photo; without a file the choice is cancelled. */
const pick = async (page, name, files = []) => {
  const chooser = page.waitForEvent('filechooser');
  await button(page, name).click();
  await (await chooser).setFiles(files);
};

test('a contract goes from a spoken brief over drafts and an approval to its signature', async () => {
  const prepare = () => control('PUT', 'state/legal/contracts', []);
  const sara = await openSignedIn(SARA, { viewport: SMALL, prepare });
  const next = () => button(sara, 'ادامه');
  await openLegal(sara);
  await button(sara, 'درخواست قرارداد جدید').last().click();
  await next().click();
  await sara.getByRole('alert').getByText('عنوان را وارد کنید').waitFor();
  await sara.getByRole('textbox', { name: 'عنوان درخواست' }).fill('خرید تور پرورش');
  await button(sara, 'خرید').click();
  for (const title of ['موضوع و طرف‌ها', 'شرایط مالی', 'اجرا و استاندارد', 'تعهدات و ریسک']) {
    await next().click();
    await sara.getByRole('heading', { name: title }).waitFor();
    if (title !== 'تعهدات و ریسک') {
      for (const answer of await sara.getByRole('textbox').all()) await answer.fill('طبق توافق');
    }
  }
  await next().dblclick();

  await sara.getByRole('textbox').fill('تحویل تا پایان ماه لازم است');
  await button(sara, 'ضبط ویس برای تیم حقوقی').click();
  await button(sara, /^پایان ضبط · 0:(?!00)/).click();
  await sara.getByText('ویس پیوست شد').waitFor();
  assert.deepEqual(await sent('POST', '/contracts'), [], 'a double press on "Next" sends nothing');
  await script({ method: 'POST', path: '/contracts$', drop: true });
  await button(sara, 'ارسال به تیم حقوقی').click();
  await sara.getByText('اینترنت در دسترس نیست').waitFor();
  await script({ method: 'POST', path: '/contracts$', delayMs: 400, drop: 'answer' });
  await button(sara, 'ارسال به تیم حقوقی').dblclick();
  await sara.getByText('هنوز نسخه‌ای بارگذاری نشده').waitFor();
  const [, { body }, ...others] = await sent('POST', '/contracts');
  assert.deepEqual(others, [], 'neither a double press nor a lost answer files it twice');
  assert.match(body.briefAudioData, /^data:audio\/webm;base64,.{100}/, 'the voice outlasts a cut');

  const lawyer = await openSignedInPhone(LAWYER, { viewport: SMALL });
  const become = async (status) => {
    await button(lawyer, status).click();
    await until(async () => !(await button(lawyer, status).isVisible()), status);
  };
  await openLegal(lawyer);
  await button(lawyer, /^خرید تور پرورش · ارسال‌شده/).click();
  await button(lawyer, 'تبدیل ویس به متن').click();
  await lawyer.getByText(/^متن ویس: /).waitFor();
  await become('در حال بررسی');
  await pick(lawyer, 'بارگذاری پیش‌نویس', PAGE);
  await button(lawyer, /^v1 · پیش‌نویس/).waitFor();
  await become('پیش‌نویس آماده');

  await device(sara, 'pullToRefresh');
  await button(sara, /^v1 · پیش‌نویس/).click();
  await sara.getByRole('img', { name: 'v1 · پیش‌نویس' }).waitFor();
  assert.equal(await sara.getByText('تغییر وضعیت').count(), 0, 'only the lawyer changes it');
  await sara.getByRole('textbox').fill(' مهلت پرداخت را بیشتر کنید ');
  // Neither the answer comes back nor the look whether it has arrived.
  await script({ method: 'POST', path: '/feedback$', drop: 'answer' });
  await script({ method: 'GET', path: '/contracts/[^/]+$', drop: true });
  await button(sara, 'درخواست اصلاح').click();
  await sara.getByText('مهلت پرداخت را بیشتر کنید', { exact: true }).waitFor();
  await button(sara, 'درخواست اصلاح').click();
  await until(async () => (await sara.getByRole('textbox').inputValue()) === '', 'an empty field');
  assert.equal((await sent('POST', '/.*/feedback')).length, 1);

  await device(lawyer, 'pullToRefresh');
  await lawyer.getByText('مهلت پرداخت را بیشتر کنید').waitFor();
  await become('درخواست اصلاح');
  await pick(lawyer, 'بارگذاری پیش‌نویس', PAGE);
  await button(lawyer, /^v2 · نسخه اصلاحی/).waitFor();
  await become('پیش‌نویس آماده');
  await button(sara, 'تأیید برای امضا').click();
  await sara.getByText('پیش‌نویس تأیید شد؛ آماده چاپ و امضا').waitFor();
  await become('آماده امضا');
  await pick(lawyer, 'بارگذاری نسخهٔ امضاشده', PAGE);
  await button(lawyer, /^v3 · نسخه امضاشده/).waitFor();
  await become('امضا شده');

  await device(sara, 'back');
  await button(sara, /^خرید تور پرورش · امضا شده/).waitFor();
  for (const page of [sara, lawyer]) assert.deepEqual(page.faults, []);
});

test('the lawyer opens the version pressed last, and takes a contract to court', async () => {
  const prepare = async () => {
    const [contract] = await control('GET', 'state/legal/contracts');
    const second = { ...contract.versions[0], _id: 'second', version: 2 };
    const changed = { ...contract, status: 'signed', versions: [...contract.versions, second] };
    await control('PUT', 'state/legal/contracts', [changed]);
    const files = await control('GET', 'state/legal/files');
    await control('PUT', 'state/legal/files', { ...files, second: signatureOf('second') });
  };
  const lawyer = await openSignedIn(LAWYER, { language: 'en', viewport: SMALL, prepare });
  await openLegal(lawyer);
  await button(lawyer, /Signed/).click();

  await script({ path: '/version-feed-1/file$', delayMs: 1200 });
  await button(lawyer, /^v1 · Draft/).click();
  await button(lawyer, /^v2 · Draft/).click();
  await lawyer.getByRole('img', { name: 'v2 · Draft' }).waitFor();
  await until(async () => (await sent('GET', '/.*/version-feed-1/file'))[0].status);
  assert.equal(await lawyer.getByRole('img', { name: 'v1 · Draft' }).count(), 0);

  // What is done stands, whatever becomes of the look at it.
  await script({ method: 'GET', path: '/contracts/contract-feed$', status: 500 });
  await button(lawyer, 'In court').dblclick();
  await lawyer.getByText('Saved').waitFor();
  await lawyer.getByText('Litigation is active').waitFor();
  assert.equal((await sent('POST', '/.*/status')).length, 1, 'a double press changes it once');

  await button(lawyer, 'Hearings').click();
  await lawyer.getByRole('textbox', { name: 'Item title' }).fill('First hearing');
  await pick(lawyer, 'Add to case');
  await lawyer.getByText('First hearing', { exact: true }).waitFor();
  await lawyer.getByRole('textbox', { name: 'Item title' }).fill('Ruling on paper');
  await pick(lawyer, 'Add to case', PAGE);
  await lawyer.getByText('Ruling on paper', { exact: true }).waitFor();
  const items = (await sent('POST', '/.*/court/hearings')).map(({ body }) => body);
  assert.deepEqual(items[0], { title: 'First hearing', note: '' });
  assert.match(items[1].fileData, /^data:image\/jpeg;base64,/);
  assert.deepEqual(lawyer.faults, []);
});
