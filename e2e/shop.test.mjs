import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, openSignedIn, openSignedInPhone, requests, SARA, until } from './app.mjs';

const OFFICE = '09120000024';
const SHOP = '09120000025';
const SMALL = { width: 360, height: 640 };

/** Loses the answer to the next request, after the work is done. */
const loseAnswer = (method, path) =>
  control('POST', 'answers', { method, path, times: 1, delayMs: 300, drop: 'answer' });
const farm = async () => (await control('GET', 'state/fisheries/farms'))[0];

async function openAssets(page) {
  await button(page, /^(شیلات|Fisheries)/).click();
  await button(page, /^(مزرعه‌ها|Farms)/).click();
  await button(page, /چشمه‌سار/).click();
  await button(page, /^(دارایی‌ها|Assets)/).click();
}

test('assets go to the shop while an inspector edits them, and the shop decides', async () => {
  const inspector = await openSignedIn(SARA, { viewport: SMALL });
  await openAssets(inspector);
  await button(inspector, 'ویرایش دارایی‌ها: مورد 3').click();
  const typed = inspector.getByRole('textbox', { name: 'مقدار (تن)' });
  await typed.nth(2).fill('۹');

  const office = await openSignedInPhone(OFFICE, { viewport: SMALL, language: 'en' });
  await openAssets(office);
  await button(office, /^Send to shop/).click();
  await office.getByRole('textbox', { name: 'Price' }).fill('۳۴۵٬۰۰۰');
  await button(office, /^Fish color/).click();
  await button(office, '27').click();
  await loseAnswer('POST', '/send-to-shop$');
  await button(office, 'Confirm send to shop').dblclick();
  await office.getByText('Sent to shop', { exact: true }).first().waitFor();
  await until(async () => !(await button(office, /^Send to shop/).count()), 'the line as sent');
  const [{ body }, ...more] = await requests('/send-to-shop$', 'POST');
  assert.deepEqual([body, more], [{ price: 345000, colorScale: 27 }, []]);

  await button(inspector, 'افزودن مورد').click();
  await typed.last().fill('۱٫۵');
  await button(inspector, 'سفید').last().click();
  await loseAnswer('PUT', '/farms/farm-1$');
  await button(inspector, 'ذخیرهٔ دارایی‌ها').dblclick();
  await inspector.getByText(/^ذخیره شد، به‌جز تغییر شما در مورد 3/).waitFor();
  await inspector.getByText('مورد 4').waitFor();
  const { lines } = (await farm()).inventory;
  assert.deepEqual(
    lines.map(({ amountTons, sentToShop }) => [amountTons, sentToShop]),
    [
      [1.2, true],
      [2.4, true],
      [0.75, true],
      [1.5, false],
    ],
    'what went to the shop stays as it was, and the new line is there once',
  );

  const shop = await openSignedInPhone(SHOP, { viewport: SMALL });
  await button(shop, /^شیلات/).click();
  await button(shop, /^فروشگاه/).click();
  await shop.getByText('345000 تومان').waitFor();
  await button(shop, /^معلق: /)
    .first()
    .click();
  const confirm = (name) => shop.getByRole('alert').getByRole('button', { name, exact: true });
  await confirm('معلق').click();
  await button(shop, /معلق\..*345000/).click();
  await shop.getByText('تصمیم نهایی').waitFor();
  await button(shop, /^رد: /).click();
  await control('POST', 'answers', { method: 'POST', path: '/decision$', times: 1, status: 500 });
  await confirm('رد').click();
  await shop.getByText('ذخیره ناموفق بود').waitFor();
  await shop.getByText('تصمیم نهایی').waitFor();
  await button(shop, /^تأیید: /).click();
  await confirm('تأیید').click();
  await until(async () => (await farm()).shopShipments.at(-1).decision === 'approved');
  await button(shop, 'بازگشت').last().click();
  await button(shop, /تأیید\..*345000/).waitFor();
  for (const page of [inspector, office, shop]) assert.deepEqual(page.faults, []);
});
