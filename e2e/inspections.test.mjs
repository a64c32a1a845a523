import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, openSignedIn, openSignedInPhone, requests, SARA, until } from './app.mjs';

const NIMA = '09120000024';
const SMALL = { width: 360, height: 640 };
const INSPECTIONS = '/farms/farm-1/inspections$';

const field = (page, name) => page.getByRole('textbox', { name, exact: true });
const loseAnswer = (path) =>
  control('POST', 'answers', { method: 'POST', path, times: 1, delayMs: 400, drop: 'answer' });

async function openInspections(page) {
  await button(page, /^(Fisheries|شیلات)/).click();
  await button(page, /^(Farms|مزرعه‌ها)/).click();
  await button(page, /چشمه‌سار/).click();
  await button(page, /^(Inspections|بازرسی‌ها)/).click();
}

async function choose(page, name, choice) {
  await button(page, name).click();
  await button(page, choice).click();
}

test('an inspection at the pond is recorded once, as typed, and approved by the office', async () => {
  const page = await openSignedIn(SARA, { viewport: SMALL });
  await openInspections(page);
  await button(page, 'افزودن').click();
  const save = button(page, 'ثبت بازرسی');
  await choose(page, /^ارجاع به بازرس/, 'سارا محمدی');
  await choose(page, /^نوع محصول/, 'قزل‌آلای سالمونی');
  await until(async () => {
    // The map hears nothing before it is drawn.
    await page
      .locator('iframe')
      .last()
      .click({ position: { x: 60, y: 120 } });
    return (await requests('/geo/reverse$')).length > 0;
  }, 'the picked place');
  await field(page, 'تناژ تقریبی این محصول (تن)').fill('۲٫۵');
  await field(page, 'دمای آب (درجه)').fill('۱۲,۵');
  await button(page, 'افزودن نمونه').click();
  await field(page, 'وزن کل ماهی (گرم)').fill('۱۱۲۰');
  await field(page, 'رنگ').fill('۲۷');
  await save.click();
  await page.getByText('دمای آب باید عدد معتبر باشد').waitFor();
  assert.deepEqual(await requests(INSPECTIONS, 'POST'), []);

  await field(page, 'دمای آب (درجه)').fill('۱۲٫۵');
  await loseAnswer(INSPECTIONS);
  await save.dblclick();
  await page.getByText('ذخیره شد').waitFor();
  const [{ body }, ...more] = await requests(INSPECTIONS, 'POST');
  assert.deepEqual(more, [], 'neither a double press nor a lost answer records it twice');
  const { species, estimatedTons, waterTempC, inspectorId, location, dissections } = body;
  assert.deepEqual(
    [species, estimatedTons, waterTempC, inspectorId],
    ['salmon_trout', 2.5, 12.5, 'emp-sara'],
  );
  assert.notDeepEqual(location, { lat: 36.31, lng: 52.36 }, 'the place that was picked');
  assert.deepEqual(dissections, [{ totalWeightGrams: 1120, meatColor: '27' }]);

  // Without a map key the place is typed.
  await control('POST', 'answers', { path: '/config$', body: { data: {} } });
  const office = await openSignedInPhone(NIMA, { viewport: SMALL, language: 'en' });
  await openInspections(office);
  await button(office, /^Purchase inspection · Salmon trout .*Pending/).click();
  await office.getByText('12.5', { exact: true }).waitFor();
  await button(office, 'Edit').click();
  await loseAnswer('/review$');
  await button(office, 'Approve report').dblclick();
  await office.getByText('Farm saved').waitFor();
  await button(office, 'Approve report').waitFor({ state: 'hidden' });
  await field(office, 'Water temp (°C)').fill('');
  await field(office, 'Lat').fill('36.5');
  await button(office, 'Save changes').click();
  await button(office, 'Save changes').waitFor({ state: 'detached' });
  await office.getByText('Approved').last().waitFor();
  assert.equal((await requests('/review$')).length, 1);
  const [{ body: corrected }] = await requests('/inspections/[^/]+$', 'PUT');
  assert.deepEqual(
    [corrected.estimatedTons, corrected.waterTempC, corrected.location.lat],
    [2.5, undefined, 36.5],
  );
  assert.deepEqual([...page.faults, ...office.faults], []);
});

test('an inspection that a colleague has deleted counts as deleted', async () => {
  const page = await openSignedIn(NIMA, { viewport: SMALL });
  await openInspections(page);
  const shown = button(page, /^حذف بازرسی: /);
  await shown.first().click();
  const farms = await control('GET', 'state/fisheries/farms');
  farms[0].inspections.shift();
  await control('PUT', 'state/fisheries/farms', farms);
  await button(page.getByRole('alert'), 'حذف').click();
  await page.getByText('ذخیره شد', { exact: true }).waitFor();
  await until(
    async () => (await shown.count()) === farms[0].inspections.length,
    'the shorter list',
  );
  assert.deepEqual(page.faults, []);
});
