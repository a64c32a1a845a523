/*
 * Plays the two games from their menus: the runner by one person, table soccer by two on separate
 * phones. The runner test takes over the page's clock and randomness, so a run ends when the test
 * lets time pass and not by chance. The soccer tests empty the stored challenges or tournaments
 * before signing in, then drop answers to see that an action already carried out shows as done and
 * isn't repeated. Moves of the second player reach the first through the gateway.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  button,
  control,
  device,
  openSignedIn,
  openSignedInPhone,
  requests,
  SARA,
  until,
} from './app.mjs';

const NARGES = '09120000015';
const KAVEH = '09120000016';
const SMALL = { width: 360, height: 640 };

test('a run keeps its own score, whatever comes late from the one before', async () => {
  const page = await openSignedIn(SARA, { language: 'en', viewport: SMALL, clock: new Date() });
  await button(page, /^Games/).click();
  await button(page, /^Endless Runner/).click();
  // Playwright can pause the clock only at a time it hasn't passed, so a minute ahead leaves room
  // for what has already run. From here on, time in the page moves just by `runFor`.
  await page.clock.pauseAt(Date.now() + 60_000);
  // An obstacle comes as soon as one may.
  await page.evaluate(() => (Math.random = () => 0));
  const over = page.getByText('Game Over');
  const run = async () => {
    // Presses count a moment after the button has come.
    await page.clock.runFor(1000);
    await button(page, 'Start').click();
    await page.clock.runFor(2500);
    await button(page, 'Tap anywhere to jump').waitFor();
    // It has to know its id before it ends.
    await until(async () => (await requests('/runner/start$')).every(({ status }) => status));
  };

  // Holds back the first run's score until the answers are deleted, which happens in the middle of
  // the second run.
  await control('POST', 'answers', { path: '/runner/score$', hold: true });
  await run();
  await page.clock.runFor(4000);
  await over.waitFor();
  await page.getByText('Saving score...').waitFor();
  // The second press would start the next run unasked.
  await button(page, 'Play Again').dblclick();
  await run();
  await device(page, 'setAppState', 'background');
  // The same four seconds ended the first run. In the background they must pass without moving the
  // obstacle, and the game goes on when the app is active again.
  await page.clock.runFor(4000);
  await device(page, 'setAppState', 'active');
  assert.ok(await over.isHidden(), 'the obstacle stood still meanwhile');
  // Lets the first score through while the second run is under way. The wait below makes sure it
  // has been answered before the second run ends.
  await control('DELETE', 'answers');
  await until(async () => (await requests('/runner/score$')).every(({ status }) => status === 200));
  // This answer belongs to the second run alone, so seeing 500 shows that the late answer to the
  // first run didn't take its place.
  const answer = { data: { bestScore: 500, rank: 1, isNewBest: false } };
  await control('POST', 'answers', { path: '/runner/score$', times: 1, body: answer });
  await page.clock.runFor(4000);
  await over.waitFor();
  await page.getByText('Personal best: 500').waitFor();
  await until(async () => (await requests('/runner/score$')).every(({ status }) => status === 200));
  assert.ok(await page.getByText('New best!').isHidden());

  const sent = (await requests('/runner/score$')).map(({ body }) => body);
  // Counts run ids rather than requests, so a score sent again for the same run is allowed.
  assert.equal(new Set(sent.map(({ runId }) => runId)).size, 2);
  for (const { score } of sent) assert.ok(score > 5 && score < 25, `score ${score}`);
  await button(page, 'Leaderboard').last().click();
  await page.getByText('کاوه نوری').waitFor();
  assert.deepEqual(page.faults, []);
});

test('a colleague is challenged once, hears of it and accepts', async () => {
  // Starts without challenges, so the pending one seen later and the "(1)" on the other phone can
  // only come from this test.
  const prepare = () => control('PUT', 'state/games/challenges', []);
  const sara = await openSignedIn(SARA, { language: 'en', viewport: SMALL, prepare });
  await openTableSoccer(sara);
  await button(sara, 'Colleague challenges').click();
  await sara.getByRole('textbox').fill(' کاوه ');
  await button(sara, 'Search').click();
  // The answer is late enough for the second press to fall before it, and then it is lost. The
  // page has to find out that the challenge exists instead of reporting an error.
  const late = { method: 'POST', path: '/challenges$', delayMs: 700, drop: 'answer' };
  await control('POST', 'answers', late);
  await button(sara, /Challenge$/).dblclick();
  await sara.getByText('pending').waitFor();
  await button(sara, /Challenge$/).waitFor({ state: 'hidden' });
  assert.ok(await sara.getByText(/^Network error/).isHidden(), 'a challenge that was made');
  assert.equal((await requests('/challenges$', 'POST')).length, 1);

  const kaveh = await openSignedInPhone(KAVEH, { viewport: SMALL });
  await openTableSoccer(kaveh);
  await button(kaveh, 'چالش (1)').click();
  const [alert] = await device(kaveh, 'notifications');
  assert.equal(alert.body, 'یک چالش تازه داری!');
  await control('POST', 'answers', { path: '/respond$', times: 1, drop: 'answer' });
  await button(kaveh, 'قبول').click();
  await kaveh.getByText('انتخاب ترکیب').waitFor();

  // The second press would leave table soccer.
  await button(sara, 'Back').dblclick();
  await button(sara, 'Colleague challenges').click();
  await sara.getByText('accepted').waitFor();
  assert.deepEqual([...sara.faults, ...kaveh.faults], []);
});

test('a tournament is set up, joined, started and won', async () => {
  const prepare = () => control('PUT', 'state/games/tournaments', []);
  const narges = await openSignedIn(NARGES, { viewport: SMALL, prepare });
  await openTableSoccer(narges);
  await button(narges, 'تورنمنت‌ها').click();
  await button(narges, 'تورنمنت جدید').click();
  await narges.getByLabel('نام تورنمنت').fill('جام کرانه');
  await narges.getByLabel('حداقل بازیکن').fill('۲');
  const tournaments = '/tournaments$';
  await control('POST', 'answers', { method: 'POST', path: tournaments, times: 1, drop: 'answer' });
  await button(narges, 'ذخیره').click();
  await button(narges, /^جام کرانه/).waitFor();
  const [{ body }] = await requests(tournaments, 'POST');
  // The "۲" typed as the minimum goes out as the number 2. The maximum wasn't touched, so 16 is
  // what the form starts with.
  assert.deepEqual(body, { title: 'جام کرانه', minPlayers: 2, maxPlayers: 16 });
  await button(narges, 'ثبت‌نام').click();
  await narges.getByText('1 از 2 نفر', { exact: false }).waitFor();

  const sara = await openSignedInPhone(SARA, { language: 'en', viewport: SMALL });
  await openTableSoccer(sara);
  await button(sara, 'Tournaments').click();
  await control('POST', 'answers', { path: '/join$', times: 1, drop: 'answer' });
  await button(sara, 'Join').dblclick();
  // The second of two players fills the minimum, which makes the tournament ready although the
  // answer to joining was lost.
  await sara.getByText(/^Ready to start/).waitFor();
  await button(sara, 'Join').waitFor({ state: 'hidden' });
  assert.ok(await sara.getByText(/^Network error/).isHidden(), 'a place that was given');
  // The player who just joined isn't offered the start. The one who set up the tournament presses
  // it next.
  assert.ok(await button(sara, 'Start bracket').isHidden());

  await button(narges, 'شروع مسابقه‌ها').click();
  await narges.getByText('مسابقهٔ بعدی تو').waitFor();
  // The stored list was emptied beforehand, so its first entry is the tournament made here. Its id
  // ties the finished match to it.
  const [{ _id: tournamentId }] = await control('GET', 'state/games/tournaments');
  // The home player wins 3 to 1. With two players that one match decides the tournament, so the
  // home player becomes champion.
  const score = { home: 3, away: 1 };
  const players = { home: 'emp-sara', away: 'emp-narges' };
  const match = { ...players, score, tournamentId, matchKey: '1-1' };
  await control('POST', 'actions/finishSoccerMatch', match);
  await button(narges, /^جام کرانه/).click();
  await narges.getByText(/^قهرمان: .*سارا محمدی/).waitFor();
  assert.deepEqual([...sara.faults, ...narges.faults], []);
});

/**
 * Expects the page to be on the home screen, and takes either language because the players' phones
 * differ in it.
 */
async function openTableSoccer(page) {
  await button(page, /^(Games|بازی)/).click();
  await button(page, /^(Table Soccer|فوتبال دکمه‌ای)/).click();
}
