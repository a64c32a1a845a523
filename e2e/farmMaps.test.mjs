import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openSignedIn, requests, until } from './app.mjs';

const CHOICE = 'velm_fisheries_map_style_v3';

test('farms stand on a map that outlives its sources, and get their place there', async () => {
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
  // Many stand close together: the last lies on top.
  await whole.locator('.leaflet-marker-icon').last().click({ force: true });

  await button(page, 'مشاهدهٔ شناسنامهٔ کامل').click();
  const picker = page.frameLocator('iframe').last();
  await picker.locator('.leaflet-marker-icon').waitFor();
  // Until the page has been seen, the browser drops a tap on it.
  await page.locator('iframe').last().scrollIntoViewIfNeeded();
  await picker
    .locator('#map')
    .evaluate(
      () => new Promise((seen) => window.requestAnimationFrame(() => setTimeout(seen, 100))),
    );
  const marker = await picker.locator('.leaflet-marker-icon').boundingBox();
  await device(page, 'setOnline', false);
  await picker.locator('#map').click({ position: { x: 60, y: 60 } });
  await page.getByText(/معلوم نیست انجام شده یا نه/).waitFor();
  await until(async () => {
    const shown = await picker.locator('.leaflet-marker-icon').boundingBox();
    return shown?.x === marker.x && shown.y === marker.y;
  }, 'the marker at its former place');
  await device(page, 'setOnline', true);
  await picker.locator('#map').click({ position: { x: 150, y: 100 } });
  await page.getByText('ذخیره شد').waitFor();
  const saved = (await requests('/farms/[^/]+$')).filter(({ method }) => method === 'PUT');
  assert.equal(saved.length, 1);
  const { lat, lng } = saved[0].body.location;
  const place = `${lat.toFixed(5)} · ${lng.toFixed(5)}`;
  await page.getByText(place).waitFor();
  assert.deepEqual(page.faults, []);
});
