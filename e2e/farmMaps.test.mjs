import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, openSignedIn } from './app.mjs';

const CHOICE = 'velm_fisheries_map_style_v3';

test('farms stand on a map that finds another source when one is dead', async () => {
  const page = await openSignedIn(undefined, { viewport: { width: 360, height: 640 } });
  await control('POST', 'answers', { path: '^/maps/imagery-1', status: 503 });
  const map = page.frameLocator('iframe');
  const tiles = (source) => map.locator(`img[src*="/maps/${source}/"]`).first();
  const choose = async (layer) => {
    await map.getByRole('button', { name: 'لایه‌ها' }).click();
    await map.getByRole('menuitemradio', { name: layer }).click();
  };
  await button(page, /^شیلات/).click();
  await button(page, /^مزرعه‌ها/).click();
  await tiles('neshan').waitFor();
  await choose(/^ماهواره/);
  await tiles('imagery-2').waitFor();
  assert.equal(await page.evaluate((key) => localStorage.getItem(key), CHOICE), 'satellite');

  await button(page, 'تمام‌صفحه').click();
  const whole = page.getByRole('dialog').frameLocator('iframe');
  await whole.locator('img[src*="/maps/imagery-2/"]').first().waitFor();
  await button(page, 'بستن').click();
  await map.locator('.leaflet-marker-icon').first().waitFor();
  assert.deepEqual(page.faults, []);
});
