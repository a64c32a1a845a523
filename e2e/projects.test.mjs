import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openSignedIn, requests, SARA, until } from './app.mjs';

const SMALL = { width: 360, height: 640 };
const TROUT = '/project-management/api/v1/cards/card-trout$';

test('an export card keeps what is typed, however its answers come', async () => {
  const page = await openSignedIn(SARA, { viewport: SMALL, modules: ['projects'] });
  await button(page, /^پروژه‌ها/).click();
  await button(page, 'اعلان‌ها').waitFor();
  await button(page, 'اعلان‌ها').click();
  await button(page, /گزارش فروش آذر/).waitFor();
  await until(async () => (await requests('notifications/read')).length === 1, 'the mark');
  await button(page, 'بستن').click();
  await button(page, /^صادرات قزل‌آلا/).click();
  await button(page, 'قزل‌آلای منجمد، روسیه').click();

  const title = page.getByRole('textbox', { name: 'عنوان' });
  await title.fill('قزل‌آلای منجمد، عمان');
  await page.getByRole('tab', { name: 'گردش کار' }).click();
  const quota = page.getByRole('textbox', { name: 'سهمیهٔ صادرات (کیلوگرم)' });
  await quota.click();
  await quota.fill('');
  const saved = async (count, value) => {
    await until(async () => {
      const all = (await requests(TROUT, 'PUT')).filter(({ status }) => status === 200);
      return all.length >= count && all.at(-1).body.export.licenseQuotaKg === value;
    }, `a save of "${value}"`);
  };
  await saved(1, '');
  await control('POST', 'answers', { method: 'PUT', path: TROUT, times: 1, delayMs: 1500 });
  await quota.pressSequentially('۱۲٫');
  await saved(2, '12.');
  await quota.pressSequentially('۵');
  await saved(3, '12.5');
  assert.equal(await quota.inputValue(), '12.5');
  // The late save went alone, and the newest text after it.
  assert.ok((await requests(TROUT, 'PUT')).length <= 4);

  await page.getByRole('tab', { name: 'جزئیات' }).click();
  assert.equal(await title.inputValue(), 'قزل‌آلای منجمد، عمان');
  const readCards = () => control('GET', 'state/project-management/cards');
  const trout = (cards) => cards.find(({ _id }) => _id === 'card-trout');
  const changed = await readCards();
  trout(changed).export.labResult = 'accepted';
  await control('PUT', 'state/project-management/cards', changed);
  await button(page, 'ذخیرهٔ تغییرات').dblclick();
  await page.getByText('ذخیره شد').waitFor();
  const { title: stored, export: block } = trout(await readCards());
  assert.equal(stored, 'قزل‌آلای منجمد، عمان');
  assert.equal(block.licenseQuotaKg, 12.5);
  assert.equal(block.labResult, 'accepted', 'a colleague fills in the next stage meanwhile');

  // A refresh that waits for a save takes nothing back that is typed meanwhile.
  await page.getByRole('tab', { name: 'گردش کار' }).click();
  await control('POST', 'answers', { method: 'PUT', path: TROUT, times: 1, delayMs: 1500 });
  await quota.fill('1');
  await device(page, 'pullToRefresh');
  await quota.fill('14');
  await saved(1, '14');
  assert.equal(await quota.inputValue(), '14');

  await page.getByRole('tab', { name: 'نظرها' }).click();
  await control('POST', 'answers', { method: 'POST', path: 'comments$', times: 1, drop: 'answer' });
  await page.getByRole('textbox').fill('رسید');
  await button(page, 'ارسال').dblclick();
  await until(async () => (await page.getByRole('textbox').inputValue()) === '', 'the comment');
  assert.equal(await page.getByText('رسید', { exact: true }).count(), 1);
  assert.equal((await requests('card-trout/comments$')).length, 1);
  await device(page, 'back');
  await button(page, 'قزل‌آلای منجمد، عمان').waitFor();
  assert.deepEqual(page.faults, []);
});

test('what was typed arrives when its screen is left, and is there when that is opened again', async () => {
  const page = await openSignedIn(SARA, { viewport: SMALL, modules: ['projects'] });
  await button(page, /^پروژه‌ها/).click();
  await button(page, /^صادرات قزل‌آلا/).click();
  const card = button(page, 'قزل‌آلای منجمد، روسیه');
  const quota = page.getByRole('textbox', { name: 'سهمیهٔ صادرات (کیلوگرم)' });
  await card.click();
  await page.getByRole('tab', { name: 'گردش کار' }).click();
  await control('POST', 'answers', { method: 'PUT', path: TROUT, times: 1, delayMs: 2000 });
  await quota.fill('17');
  await quota.fill('1750');
  await device(page, 'back');
  await card.click();
  await page.getByRole('tab', { name: 'گردش کار' }).click();
  assert.equal(await quota.inputValue(), '1750');
  await device(page, 'back');

  const inventory = button(page, /^مانده:/);
  await inventory.click();
  await button(page, 'افزودن مجوز').click();
  await page.getByRole('textbox', { name: 'شمارهٔ مجوز' }).fill('A-1');
  await page.getByRole('textbox', { name: 'تاریخ مجوز' }).fill('۱۴۰۵/۰۹/۲۶');
  await page.getByRole('textbox', { name: 'مقدار (کیلوگرم)' }).last().fill('100');
  const late = { method: 'POST', path: 'license-entries$', times: 1, delayMs: 2000 };
  await control('POST', 'answers', late);
  await button(page, 'ثبت مجوز').click();
  await button(page, 'بستن').click();
  await inventory.click();
  const note = page.getByRole('textbox', { name: 'توضیح' });
  await note.fill('از انبار');
  await page.getByText('5,100 کیلوگرم').waitFor();
  assert.equal(await note.inputValue(), 'از انبار');
  assert.equal((await requests('license-entries$'))[0].body.licensedAt, '1405/09/26');
  assert.equal(await page.getByRole('textbox', { name: 'شمارهٔ مجوز' }).inputValue(), '');
  assert.deepEqual(page.faults, []);
});

test('what is still being sent when a board is left stands there when it is opened again', async () => {
  const page = await openSignedIn(SARA, { viewport: SMALL, modules: ['projects'] });
  await button(page, /^پروژه‌ها/).click();
  const answerLate = (path) =>
    control('POST', 'answers', { method: 'POST', path, times: 1, delayMs: 2000 });

  const board = button(page, /^کارهای دفتر/);
  await board.click();
  await answerLate('/cards$');
  await page.getByRole('textbox', { name: 'عنوان کار جدید…' }).first().fill('خرید کاغذ');
  await page.keyboard.press('Enter');
  await device(page, 'back');
  await board.click();
  await page.getByText('در حال انجام').waitFor();
  assert.equal(await button(page, 'خرید کاغذ').count(), 1);

  // A card opens without its board, and its title is put back after a save without an answer.
  const PRINTER = 'تعمیر چاپگر طبقهٔ دوم';
  const path = '/cards/card-printer$';
  const title = page.getByRole('textbox', { name: 'عنوان' });
  const storedTitle = async () => {
    const cards = await control('GET', 'state/project-management/cards');
    return cards.find(({ _id }) => _id === 'card-printer').title;
  };
  await control('POST', 'answers', { path: '/boards/board-office$', drop: true });
  await button(page, PRINTER).click();
  await title.fill('تعمیر چاپگر');
  await control('POST', 'answers', { method: 'PUT', path, times: 1, drop: 'answer' });
  await control('POST', 'answers', { method: 'GET', path, drop: true });
  await button(page, 'ذخیرهٔ تغییرات').click();
  await page.getByText('معلوم نیست').waitFor();
  assert.equal(await storedTitle(), 'تعمیر چاپگر');
  await control('DELETE', 'answers');
  await title.fill(PRINTER);
  await button(page, 'ذخیرهٔ تغییرات').click();
  await page.getByText('ذخیره شد').waitFor();
  assert.equal(await storedTitle(), PRINTER);
  await device(page, 'back');
  await device(page, 'back');

  const licenses = button(page, 'ثبت مجوز دامپزشکی');
  await licenses.click();
  await button(page, 'افزودن مجوز').click();
  await page.getByRole('textbox', { name: 'مقدار (کیلوگرم)' }).fill('100');
  await answerLate('license-entries$');
  await button(page, 'ثبت مجوز').click();
  await device(page, 'back');
  await licenses.click();
  await button(page, 'افزودن مجوز').waitFor();
  assert.ok(await page.getByText('5,100 کیلوگرم').isVisible());
  assert.deepEqual(page.faults, []);
});
