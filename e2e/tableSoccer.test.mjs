/*
 * Plays Table Soccer on a single phone, against the computer and between two people. The page's
 * clock is moved by hand where a phase is too short to be caught or a goal would take too long to
 * wait for. The hint marks the moment when a disc may be pulled, so it is awaited before a turn is
 * played.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, device, openSignedIn, SARA, until } from './app.mjs';
import { pullDisc } from './soccerBoard.mjs';

const SMALL = { width: 360, height: 640 };

async function openTableSoccer(options) {
  const page = await openSignedIn(SARA, options);
  await button(page, /^(Games|بازی‌ها)/).click();
  await button(page, /^(Table Soccer|فوتبال دکمه‌ای)/).click();
  return page;
}

test('a shot against the computer is answered, and the way back is always open', async () => {
  const page = await openTableSoccer({ language: 'en', viewport: SMALL, clock: new Date() });
  await button(page, /^Solo vs CPU/).click();
  await button(page, 'Hard').click();
  await button(page, 'Start match').click();
  const hint = page.getByText('Touch a disc and pull back to shoot');
  await hint.waitFor();
  // A pull of not quite 3 pixels is too short for a shot, and the turn stays with the player.
  await pullDisc(page, [139.68, 468.11], [-2, 2]);
  assert.ok(await hint.isVisible());
  // Time stands still from here on, so the short texts after the shot cannot pass unseen.
  await page.clock.pauseAt(Date.now() + 60_000);
  await pullDisc(page, [139.68, 468.11], [-8, 30]);
  await page.getByText('…', { exact: true }).waitFor();
  // Each round lets 300 ms pass and then looks, which finds the computer's turn without running
  // past it.
  await until(async () => {
    await page.clock.runFor(300);
    return page.getByText('CPU is thinking…').isVisible();
  }, 'the computer');
  await page.clock.resume();
  await hint.waitFor();

  await pullDisc(page, [180, 545.39], [0, 20]);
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
    // The away disc mirrors the home one along the field: 468.11 and 151.89 add up to its length
    // of 620. The pull is turned round with it.
    await pullDisc(page, [139.68, isHome ? 468.11 : 151.89], [-20, isHome ? 130 : -130]);
    await page.clock.runFor(6000);
    if (goal === 7) await page.getByText('GOLDEN GOAL').waitFor();
  }
  await page.getByText('تیم آبی برد!').waitFor();
  await page.getByText(/^⚡ .*آبی.*5-4/).waitFor();
  await button(page, 'دوباره بازی کن').click();
  await hint.waitFor();
  await button(page, 'بازگشت به منو').first().click();
  await button(page, 'اشتراک‌گذاری آخرین گل').click();
  await button(page, 'Copy').click();
  // As long as nothing was shared the last entry is undefined, and the wait goes on.
  const shared = await until(async () => (await device(page, 'shared')).at(-1));
  assert.match(shared.text, /5-4/);
  assert.deepEqual(page.faults, []);
});
