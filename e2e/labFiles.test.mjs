import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openSignedIn, requests, until } from './app.mjs';

test('the laboratory’s files are found, read, added to and saved', async () => {
  const page = await openSignedIn(undefined, { viewport: { width: 360, height: 640 } });
  const entry = (name) => button(page, new RegExp(`^${name}\\. `));
  const add = async (way) => {
    await button(page, 'افزودن').first().click();
    await button(page, way).click();
  };
  await button(page, /^شیلات/).click();
  await button(page, /^آزمایشگاه شیلات/).click();
  await entry('عکس‌ها').waitFor();

  // Uploads go where the screen is, also when the next folder didn't open.
  await control('POST', 'answers', { path: 'lab-files$', times: 1, status: 500 });
  await entry('عکس‌ها').click();
  await page.getByText('بارگذاری ناموفق بود').waitFor();
  await button(page, 'افزودن').first().click();
  await page.getByText('آپلود در: آزمایشگاه').waitFor();
  await device(page, 'back');

  // A slow file that was left must not come back over the next one.
  const slow = { path: 'lab-files/download', times: 1, delayMs: 1500 };
  await entry('گزارش‌ها').click();
  await entry('۱۴۰۵').click();
  await control('POST', 'answers', slow);
  await entry('report-S-1400.pdf').click();
  await device(page, 'back');
  await button(page, 'پوشهٔ بالاتر').click();
  await entry('روش نمونه‌برداری.docx').click();
  const viewer = page.frameLocator('iframe');
  await viewer.getByText('از هر استخر پنج ماهی', { exact: false }).waitFor();
  await until(async () => (await requests('lab-files/download')).every(({ status }) => status));
  await viewer.getByText('روش نمونه‌برداری').waitFor();
  await device(page, 'back');

  await button(page, 'آزمایشگاه').click();
  await add(/^پوشهٔ جدید/);
  const name = page.getByRole('textbox', { name: 'پوشهٔ جدید' });
  await name.fill('خالی');
  await button(page, 'ذخیره').click();
  await page.getByText('فایل یا پوشه‌ای با این نام هست.').waitFor();
  await control('POST', 'answers', { path: 'lab-files/(mkdir|upload)', times: 2, drop: 'answer' });
  await name.fill('پاییز');
  await button(page, 'ذخیره').click();
  await entry('پاییز').click();
  await page.getByText('این پوشه خالی است').waitFor();

  const chooser = page.waitForEvent('filechooser');
  await add(/^فایل دیگر/);
  await button(page.frameLocator('iframe'), 'انتخاب فایل‌ها').click();
  const file = { name: 'وزن.csv', mimeType: 'text/csv', buffer: Buffer.from('کد,وزن\nS-1,2') };
  const other = { name: 'یادداشت.txt', mimeType: 'text/plain', buffer: Buffer.from('دما') };
  await (await chooser).setFiles([file, other]);
  await entry(other.name).waitFor();
  await entry('وزن.csv').click();
  await viewer.getByRole('cell', { name: 'S-1' }).waitFor();
  await button(page, 'دانلود').last().click();
  await page.getByText('در پوشهٔ دانلودها ذخیره شد').waitFor();
  const [saved] = await device(page, 'downloads');
  assert.deepEqual(
    [saved.folder, saved.name, saved.size],
    ['VelmLab', file.name, file.buffer.length],
  );
  assert.equal((await requests('lab-files/upload')).length, 2);
  assert.deepEqual(page.faults, []);
});

test('a PDF is drawn by the phone, and by the viewer where the phone can’t', async () => {
  const page = await openSignedIn(undefined, { language: 'en' });
  await button(page, /^Fisheries\b/)
    .first()
    .click();
  // What a search has found stays when the folder's own list comes late.
  await control('POST', 'answers', { path: 'lab-files$', hold: true });
  await button(page, /^Fisheries laboratory/).click();
  await page.getByRole('textbox').fill('report');
  await page.getByRole('textbox').press('Enter');
  const report = button(page, /^report-S-1400\.pdf/);
  await report.waitFor();
  await control('DELETE', 'answers');
  await control('POST', 'tokens', { expire: 'access' });
  await report.click();
  await page.waitForFunction(() => document.querySelectorAll('[role=dialog] img').length === 3);
  await device(page, 'back');
  await device(page, 'setDevice', { missingModules: ['LabPdfModule'] });
  await report.click();
  await page.frameLocator('iframe').locator('canvas').nth(2).waitFor();
});
