import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, openSignedIn, requests, SARA, until } from './app.mjs';

const ELHAM = '09120000025';
const SMALL = { width: 360, height: 640 };
const LIST = '/fisheries/api/v1/farms$';

const script = (answer) => control('POST', 'answers', { path: LIST, ...answer });

test('the hub shows no figure that it has not, and the shops to those who run them', async () => {
  const page = await openSignedIn(ELHAM, {
    language: 'en',
    viewport: SMALL,
    prepare: () => control('POST', 'answers', { path: '/dashboard$', times: 1, drop: true }),
  });
  await button(page, /^Fisheries\./).click();
  await button(page, 'Retry').waitFor();
  await button(page, /^Farms\. —\./).waitFor();
  await button(page, 'Retry').click();
  await button(page, /^Farms\. 40\./).waitFor();
  await button(page, /^Shops\. \d+\./).waitFor();

  await control('POST', 'answers', { path: '/dashboard$', times: 1, drop: true });
  await button(page, /^Reports\./).click();
  await page.getByText('Overdue').first().waitFor();
  assert.equal(await page.getByText('—', { exact: true }).count(), 4);
  assert.equal(await page.getByText('No open harvest plans').count(), 0);
  await button(page, 'Retry').click();
  await button(page, /^مزرعهٔ چشمه‌سار/)
    .first()
    .waitFor();
  assert.deepEqual(page.faults, []);
});

test('any of 5,000 farms is found as one types, whatever becomes of the answers', async () => {
  const prepare = () => control('POST', 'actions/fillFarms', { count: 5000 });
  const page = await openSignedIn(SARA, { viewport: SMALL, prepare });
  await button(page, /^شیلات\./).click();
  await button(page, /^مزرعه‌ها\. /).click();
  const farm = (name) => button(page, new RegExp(`^${name}\\. `));
  await page.getByText('5000 مزرعه').waitFor();
  const search = page.getByRole('textbox', { name: 'جستجو' });

  // What is there already answers at once, and an older answer never comes after a newer one.
  await script({ times: 1, delayMs: 3000 });
  await search.fill('سپید');
  await farm('مزرعهٔ زلال‌رود').waitFor({ state: 'hidden' });
  await until(async () => (await requests(LIST)).length === 2, 'the first search');
  await search.fill('ساحل ۴۲');
  await farm('مزرعهٔ ساحل ۴۲').waitFor();
  await until(async () => (await requests(LIST)).every(({ status }) => status !== null));
  await page.waitForTimeout(300);
  assert.equal(await farm('مزرعهٔ سپیدآب').count(), 0);

  await script({ times: 1, drop: true });
  await search.fill('هراز');
  const retry = button(page, 'تلاش مجدد');
  await retry.waitFor();
  assert.equal(await farm('مزرعهٔ ساحل ۴۲').count(), 0);
  await retry.click();
  await farm('مزرعهٔ هراز').waitFor();

  await search.fill('');
  // The rows above it are still being drawn, and move it.
  await button(page, 'نمایش بیشتر (30/5000)').press('Enter');
  await button(page, 'نمایش بیشتر (60/5000)').waitFor();
  assert.deepEqual(page.faults, []);
});

test('a farm is registered once, and its tonnage is asked for next', async () => {
  const page = await openSignedIn(SARA, { viewport: SMALL });
  await button(page, /^شیلات\./).click();
  await button(page, 'مزرعهٔ جدید').click();
  const field = (name) => page.getByRole('textbox', { name, exact: true });
  await field('نام مزرعه').fill('مزرعهٔ کلوری');
  await field('نام مالک').fill('رضا کلوری');
  await field('شهر').fill('خلخال');
  await button(page, /^منبع آب/).click();
  await button(page, 'چشمه').click();

  await script({ method: 'POST', times: 1, drop: 'answer', delayMs: 500 });
  const save = button(page, 'ثبت مزرعه');
  await save.dblclick();
  await page.getByText('محصول 1').waitFor();
  const sent = await requests(LIST, 'POST');
  assert.equal(sent.length, 1);
  assert.deepEqual(sent[0].body, {
    name: 'مزرعهٔ کلوری',
    ownerName: 'رضا کلوری',
    ownerPhone: '',
    province: '',
    city: 'خلخال',
    waterSource: 'spring',
    ponds: [],
  });

  const tons = field('تناژ تخمینی (تن)');
  await tons.fill('۲,۵');
  await button(page, 'ثبت تخمین').click();
  await page.getByText('تناژ تخمینی باید عدد معتبر باشد').waitFor();
  await tons.fill('۲٫۵');
  await control('POST', 'answers', {
    method: 'POST',
    path: '/tonnage-estimates$',
    times: 1,
    drop: 'answer',
  });
  await button(page, 'ثبت تخمین').dblclick();
  await page.getByText('مزرعهٔ کلوری').first().waitFor();
  const estimates = await requests('/tonnage-estimates$', 'POST');
  assert.deepEqual(
    estimates.map(({ body }) => body.lines[0].estimatedTons),
    [2.5],
  );

  const back = button(page, 'بازگشت');
  await back.last().click();
  await button(page, /^مزرعه‌ها\. /).click();
  const farm = button(page, /^مزرعهٔ کلوری\. رضا کلوری\. خلخال\. 1 از 5 مرحله/);
  await farm.waitFor();
  await control('POST', 'answers', { method: 'DELETE', path: '/farms/', times: 1, drop: 'answer' });
  await button(page, 'حذف مزرعه').first().click();
  const question = page.getByRole('alert');
  await question.getByRole('textbox').fill('DELETE');
  await question.getByRole('button', { name: 'حذف' }).click();
  await page.getByText('مزرعه حذف شد').waitFor();
  await farm.waitFor({ state: 'hidden' });
  assert.deepEqual(page.faults, []);
});
