import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, device, openSignedIn, SARA, until } from './app.mjs';

const SMALL = { width: 360, height: 640 };

async function openTableSoccer(options) {
  const page = await openSignedIn(SARA, options);
  await button(page, /^(Games|بازی‌ها)/).click();
  await button(page, /^(Table Soccer|فوتبال دکمه‌ای)/).click();
  return page;
}

/** Where a point of the upright frame of 360 × 620 lies on the page: the pitch fills its turned view. */
async function placeOf(page, [x, y]) {
  const screen = await page.locator('#phone-screen').boundingBox();
  const margin = Math.max(26, 0.028 * screen.width);
  const scale = Math.min((screen.width - 2 * margin) / 620, (screen.height - 4) / 360);
  return {
    x: screen.x + screen.width / 2 + (y - 310) * scale,
    y: screen.y + screen.height / 2 + (180 - x) * scale,
  };
}

/** Pulls a disc by so many pixels and lets go. */
async function pull(page, disc, [dx, dy]) {
  const { x, y } = await placeOf(page, disc);
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + dx / 2, y + dy / 2);
  await page.mouse.move(x + dx, y + dy);
  await page.mouse.up();
}

test('a shot against the computer is answered, and the way back is always open', async () => {
  const page = await openTableSoccer({ language: 'en', viewport: SMALL });
  await button(page, /^Solo vs CPU/).click();
  await button(page, 'Hard').click();
  await button(page, 'Start match').click();
  const hint = page.getByText('Touch a disc and pull back to shoot');
  await hint.waitFor();
  await pull(page, [139.68, 468.11], [2, 2]);
  assert.ok(await hint.isVisible());
  await pull(page, [139.68, 468.11], [30, 8]);
  await page.getByText('…', { exact: true }).waitFor();
  await page.getByText('CPU is thinking…').waitFor();
  await hint.waitFor();

  await pull(page, [180, 545.39], [20, 0]);
  await button(page, 'Back to menu').first().click();
  await button(page, /^Solo vs CPU/).waitFor();
  const { width, height } = await page.locator('#phone-screen').boundingBox();
  assert.ok(width < height);
  await device(page, 'back');
  await button(page, /^Table Soccer/).waitFor();
  assert.deepEqual(page.faults, []);
});

test('two on one phone play to the golden goal, and again', async () => {
  const page = await openTableSoccer({ clock: new Date(), viewport: { width: 1280, height: 900 } });
  await button(page, /^دونفره/).click();
  await button(page, 'شروع مسابقه').click();
  const hint = page.getByText('انگشتت را روی مهره بگذار، عقب بکش و رها کن');
  // The same shot from the kick-off scores for either side.
  for (let goal = 0; goal < 9; goal += 1) {
    await hint.waitFor();
    const isHome = goal % 2 === 0;
    await pull(page, [139.68, isHome ? 468.11 : 151.89], [isHome ? 130 : -130, 20]);
    await page.clock.runFor(6000);
    if (goal === 7) await page.getByText('GOLDEN GOAL').waitFor();
  }
  await page.getByText('تیم آبی برد!').waitFor();
  await page.getByText(/^⚡ .*آبی.*5-4/).waitFor();
  await button(page, 'دوباره بازی کن').click();
  await hint.waitFor();
  await button(page, 'بازگشت به منو').first().click();
  await button(page, 'هم‌رسانی آخرین گل').click();
  await button(page, 'Copy').click();
  const shared = await until(async () => (await device(page, 'shared')).at(-1));
  assert.match(shared.text, /5-4/);
  assert.deepEqual(page.faults, []);
});
