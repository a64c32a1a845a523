import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, openSignedIn, requests, until } from './app.mjs';

/** Processing and exports are open to everybody. */
const LEILA = '09120000017';
const PHONE = { viewport: { width: 360, height: 640 } };

const field = (page, name) => page.getByRole('textbox', { name, exact: true });
const loseAnswer = (method, path) =>
  control('POST', 'answers', { method, path, times: 1, delayMs: 300, drop: 'answer' });
const state = (name) => control('GET', `state/fisheries/${name}`);
const secondTruck = async () => (await state('farms'))[0].harvestPlans[0].trucks[1];
const confirm = (page, name) => page.getByRole('alert').getByRole('button', { name, exact: true });

test('a truck that waits is taken in and written down, and its cartons are looked through', async () => {
  const page = await openSignedIn(LEILA, PHONE);
  await button(page, /^شیلات/).click();
  await button(page, /^فراوری/).click();
  await button(page, /^وارنو/).click();
  await button(page, /^خرید قزل‌آلای/).click();

  await field(page, 'شمارهٔ پلمب').fill('P-1');
  await loseAnswer('POST', '/inbound-trucks$');
  await button(page, /^افزودن به فراوری/).dblclick();
  await page.getByText('کامیون به فراوری اضافه شد').waitFor();
  assert.equal((await requests('/inbound-trucks$', 'POST')).length, 1);

  await field(page, 'شمارهٔ پلمب').last().fill('P-2');
  await field(page, 'سبد پر').last().fill('۸۱');
  await button(page, /^تخلیه · تاریخ: /)
    .last()
    .click();
  await button(page, /^۱۵ |^۱۵$/)
    .first()
    .click();
  const time = field(page, 'تخلیه · ساعت').last();
  await time.fill('۷:۵');
  await button(page, /^ثبت تحویل/)
    .last()
    .click();
  await page.getByText('ساعت باید به صورت HH:MM باشد').first().waitFor();
  await time.fill('۰۷:۰۵');
  await button(page, /^ثبت تحویل/)
    .last()
    .click();
  await page.getByText('تحویل کامیون ثبت شد').waitFor();
  const { sealNo, fullBasketCount, unloadedAt } = await secondTruck();
  assert.deepEqual([sealNo, fullBasketCount], ['P-2', 81]);
  assert.match(unloadedAt, /T03:35:00/);
  assert.equal(await field(page, 'شمارهٔ پلمب').first().inputValue(), 'P-1', 'is still being typed');

  await button(page, 'بعدی').click();
  await page.getByText('16 تا 30 از 31').waitFor();
  const first = page.getByText('VA-000000427');
  await until(async () => (await first.boundingBox())?.y < 640, 'the first carton of the page');
  await page.getByPlaceholder('جستجوی جت‌پرینت یا ردیف').fill('va-۰۰۰۰۰۰۴۴۲');
  await button(page, /^حذف: .*442/).click();
  await confirm(page, 'حذف').click();
  await page.getByText('کارتنی نیست').waitFor();
  assert.equal((await state('cartons')).length, 30);
  assert.deepEqual(page.faults, []);
});

test('settings and receipts keep what a colleague wrote, and a lost answer is no failure', async () => {
  const page = await openSignedIn(LEILA, PHONE);
  await button(page, /^شیلات/).click();
  await button(page, /^فراوری/).click();
  await button(page, /^وارنو/).click();
  await field(page, 'درصد گلیز').fill('۴٫۵');
  const [factory, ...others] = await state('factories');
  const changed = [{ ...factory, bodyLossPercent: 20 }, ...others];
  await control('PUT', 'state/fisheries/factories', changed);
  await loseAnswer('PUT', '/factories/factory-1$');
  await button(page, 'ذخیرهٔ تنظیمات').click();
  await page.getByText('تنظیمات ذخیره شد').waitFor();
  const [{ glazePercent, bodyLossPercent }] = await state('factories');
  assert.deepEqual([glazePercent, bodyLossPercent], [4.5, 20]);

  await button(page, /^خرید قزل‌آلای/).click();
  await field(page, 'شمارهٔ پلمب').fill('P-9');
  const farms = await state('farms');
  farms[0].harvestPlans[0].trucks[0].emptyBasketCount = 77;
  await control('PUT', 'state/fisheries/farms', farms);
  await loseAnswer('PUT', '/inbound-trucks/');
  await button(page, /^ثبت تحویل/).click();
  await page.getByText('تحویل کامیون ثبت شد').waitFor();
  const [truck] = (await state('farms'))[0].harvestPlans[0].trucks;
  assert.deepEqual([truck.sealNo, truck.emptyBasketCount], ['P-9', 77]);
});

test('a shipment is created once and goes on to customs', async () => {
  const page = await openSignedIn(LEILA, PHONE);
  await button(page, /^شیلات/).click();
  await button(page, /^صادرات/).click();
  await button(page, /^محمولهٔ جدید/).click();
  await field(page, 'عنوان محموله').fill('فیلهٔ قزل‌آلا، کازان');
  await field(page, 'سورت 1').fill('A');
  await field(page, 'وزن خالص (کیلوگرم)').fill('۱٬۲۵۰٫۵');
  await field(page, 'راننده').fill('جواد سلیمانی');
  await field(page, 'پلاک').fill('۱۲ ب ۳۴۵ ۶۷');
  const appointment = field(page, 'نوبت گمرک');
  await appointment.fill('۱۴۰۵/۱۳/۰۱');
  await button(page, 'ثبت محموله و بسته‌بندی').click();
  await page.getByText(/^نوبت گمرک را مثل/).waitFor();
  await appointment.fill('۱۴۰۵-۰۸-۱۰');
  await loseAnswer('POST', '/exports$');
  await control('POST', 'answers', { method: 'PUT', path: '/exports/', times: 1, status: 500 });
  await button(page, 'ثبت محموله و بسته‌بندی').dblclick();
  await button(page, 'ذخیره').click();
  await until(async () => (await state('exports'))[0].customsAppointmentAt, 'the appointment');
  const [created] = await state('exports');
  assert.equal((await requests('/exports$', 'POST')).length, 1);
  assert.equal(created.customsAppointmentAt, '2026-11-01T00:00:00.000Z');
  assert.equal(created.totalNetKg, 1250.5);

  await button(page, /^فیلهٔ قزل‌آلا، کازان/).click();
  await field(page, 'شمارهٔ پلمب').fill('RU-1');
  await button(page, 'ثبت پلمب').click();
  await until(async () => (await state('exports'))[0].sealNumber === 'RU-1', 'the seal');
  // A list that leaves the seal's number out doesn't tell whether its correction has arrived.
  await field(page, 'شمارهٔ پلمب').fill('RU-2');
  const data = (await state('exports')).map((one) => ({ ...one, sealNumber: undefined }));
  await control('POST', 'answers', { method: 'GET', path: '/exports$', body: { data } });
  await control('POST', 'answers', { method: 'PUT', path: '/exports/', times: 1, drop: true });
  await button(page, 'ثبت پلمب').click();
  await page.getByText('اینترنت در دسترس نیست').waitFor();
  await button(page, 'ثبت پلمب').click();
  await until(async () => (await state('exports'))[0].sealNumber === 'RU-2', 'the correction');
  await control('DELETE', 'answers');
  await loseAnswer('PUT', '/exports/');
  await button(page, 'ورود به گمرک').click();
  await button(page, /^فیلهٔ قزل‌آلا، کازان.*در گمرک$/).waitFor();
  const [shipped] = await state('exports');
  assert.deepEqual([shipped.sealNumber, shipped.status], ['RU-2', 'customs_arrived']);
  assert.deepEqual(page.faults, []);
});
