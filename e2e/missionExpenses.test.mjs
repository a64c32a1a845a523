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
import { listening, openMission, PHOTO } from './missions.mjs';

const ZAHRA = '09120000020';
const VIEWPORT = { width: 360, height: 640 };

const filed = async () =>
  (await requests('/taxi-expenses$')).map(({ body }) => [
    body.amount,
    body.invoiceImageUrls.length,
  ]);

/** Fills in one ride of the form, all but its photos. */
async function fillIn(page, index, amount) {
  const field = (name) => page.getByLabel(name, { exact: true }).nth(index);
  await field('مبلغ (تومان)').fill(amount);
  await button(page, 'آژانس').nth(index).click();
  await field('مبدأ').fill('هتل');
  await field('مقصد').fill('بندر انزلی');
  await field('نام راننده').fill('رحیم صفری');
}

test('rides are filed once each, with their receipts, and decided on', async () => {
  const page = await listening(await openSignedIn(SARA, { viewport: VIEWPORT }), 1);
  await openMission(page, 'emp-sara', 'mission-109', 'هزینه‌ها');
  await button(page, 'ثبت هزینهٔ رفت‌وآمد').click();
  await fillIn(page, 0, '۱۲۰۰۰۰');
  await button(page, 'ارسال هزینه‌ها').click();
  await page.getByRole('alert').filter({ hasText: 'عکس فاکتور الزامی است' }).waitFor();
  await button(page, 'دوربین').click();
  // The first photo doesn't get through.
  await control('POST', 'answers', { path: '/receipts/upload$', times: 1, status: 500 });
  const shutter = button(page, 'از فاکتور عکس بگیرید');
  await shutter.click();
  await page.getByText('خطا').waitFor();
  await shutter.click();
  await button(page, 'حذف عکس').waitFor();

  await button(page, '+ افزودن ردیف').click();
  await fillIn(page, 1, '۸۵۰۰۰');
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'گالری').click();
  await (await chooser).setFiles([PHOTO, PHOTO]);
  await until(async () => (await button(page, 'حذف عکس').count()) === 3);

  // The first ride arrives, but nobody hears of it.
  await control('POST', 'answers', { path: '/taxi-expenses$', times: 1, drop: 'answer' });
  const submit = button(page, 'ارسال هزینه‌ها');
  await submit.dblclick();
  await page.getByText('هزینه‌های رفت‌وآمد ارسال شد').waitFor();
  await submit.waitFor({ state: 'detached' });
  assert.deepEqual(await filed(), [
    [120_000, 1],
    [85_000, 2],
  ]);

  const phone = { language: 'en', viewport: VIEWPORT };
  const zahra = await listening(await openSignedInPhone(ZAHRA, phone), 2);
  await openMission(zahra, 'emp-zahra', 'mission-109', 'Expenses');
  await zahra.getByLabel('Review note (optional)').last().fill('Which farm was it?');
  await button(zahra, 'Reject').last().click();
  await zahra.getByText('Taxi expense rejected').waitFor();
  await device(page, 'pullToRefresh');
  await page.getByText('Which farm was it?').waitFor();

  await button(zahra, 'Download travel expense Excel').click();
  await button(zahra, 'Save to this computer').click();
  await zahra.getByText('File saved to Downloads.').waitFor();
  const [file] = await device(zahra, 'downloads');
  assert.match(file.name, /^هزینهٔ رفت‌وآمد بندر انزلی_M-1405-109\.xlsx$/);
  for (const each of [page, zahra]) assert.deepEqual(each.faults, []);
});

test('a mission request is previewed on both papers, printed and shared', async () => {
  const phone = { language: 'en', viewport: VIEWPORT };
  const page = await listening(await openSignedIn(ZAHRA, phone), 1);
  await openMission(page, 'emp-zahra', 'mission-112', 'Overview');
  await button(page, 'Print mission request').click();
  const preview = page.frameLocator('iframe').last();
  await preview.getByText('M-1405-112').waitFor();
  await button(page, 'A5').click();
  await until(async () => (await requests('/print$')).at(-1)?.query.pageSize === 'a5');
  await preview.getByText('M-1405-112').waitFor();

  await button(page, 'Print').click();
  await button(page, 'Cancel').click();
  await button(page, 'Share').click();
  await button(page.getByRole('alertdialog'), 'Close').click();
  await button(page, 'Share').click();
  await button(page, 'Save to this computer').click();
  const shared = await until(async () => (await device(page, 'shared'))[0]);
  assert.deepEqual(
    [shared.title, shared.name],
    ['Mission request (A5)', 'mission-mission-112-a5.pdf'],
  );
  await button(page, 'Close').click();
  await button(page, 'Print mission request').waitFor();
  assert.deepEqual(page.faults, []);
});
