/*
 * Plays matches between pages that are signed in as different employees, first from a challenge
 * and then in a room with a spectator. A page shoots only after it has been told that it is its
 * turn, so the order of the shots also shows that each one reached the other side. What the app
 * sent is counted in the gateway's log, which tells a repeated message from one that the screen
 * shows once.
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
import { pullDisc } from './soccerBoard.mjs';

const KAVEH = '09120000016';
const NIMA = '09120000024';
const SMALL = { width: 360, height: 640 };
/**
 * Matches the start of the hint in both languages, since the two players of a match use different
 * ones.
 */
const YOUR_TURN = /^(Touch a disc and pull back|انگشتت را روی مهره)/;

async function openTableSoccer(page) {
  await button(page, /^(Games|بازی)/).click();
  await button(page, /^(Table Soccer|فوتبال دکمه‌ای)/).click();
}

/**
 * Waits for at least so many messages and then returns all that were logged. A caller that wants
 * an exact number has to compare the length itself.
 */
const sent = async (event, count) => {
  const messages = () => requests(`/games/socket.io/${event}$`);
  await until(async () => (await messages()).length >= count, `${count} times ${event}`);
  return (await messages()).map(({ body }) => body);
};

/** Moves the left or right disc before the own goal by a little. */
async function shoot(page, disc = 'left') {
  await page.getByText(YOUR_TURN).waitFor();
  // The discs stand 40 to either side of the middle, which is 180 in a frame 360 wide.
  await pullDisc(page, [disc === 'left' ? 140 : 220, 468], [0, 10]);
}

test('an accepted challenge is played through a lost line, until one of the two leaves', async () => {
  const sara = await openSignedIn(SARA, { language: 'en', viewport: SMALL });
  await openTableSoccer(sara);
  await button(sara, 'Challenges (1)').click();
  await button(sara, 'Accept').click();
  await button(sara, 'Start match').click();
  await sara.getByText('Finding an opponent…').waitFor();
  const kaveh = await openSignedInPhone(KAVEH, { viewport: SMALL });
  await openTableSoccer(kaveh);
  await button(kaveh, 'چالش با همکارها').click();
  await button(kaveh, 'ورود به مسابقه').click();
  await button(kaveh, 'شروع مسابقه').click();

  await shoot(sara);
  await shoot(kaveh);
  // Kaveh's shot has to arrive before the line is cut, or Sara would have no turn to use.
  await sara.getByText(YOUR_TURN).waitFor();
  await device(sara, 'setOnline', false);
  await sara.getByText('Connection error').waitFor();
  // The shot waits for the line.
  await pullDisc(sara, [220, 468], [0, 10]);
  assert.ok(await sara.getByText('Connection error').isVisible());
  await device(sara, 'setOnline', true);
  // Kaveh gets his turn only through the shot that was held back. Sara's first, his own and this
  // one make three, so a fourth would mean that one was sent twice.
  await kaveh.getByText(YOUR_TURN).waitFor();
  assert.equal((await sent('shot', 3)).length, 3);

  await button(kaveh, 'بازگشت به منو').first().click();
  await sara.getByText('Opponent disconnected').waitFor();
  await button(sara, /^Find opponent/).click();
  // The access token runs out just before the match is asked for, and joining the queue has to
  // succeed all the same.
  await control('POST', 'tokens', { expire: 'access' });
  await button(sara, 'Start match').click();
  await sent('join_queue', 1);
  assert.deepEqual([...sara.faults, ...kaveh.faults], []);
});

test('a room is opened once, keeps its guest, is watched, and plays again', async () => {
  const sara = await openSignedIn(SARA, { viewport: SMALL });
  await openTableSoccer(sara);
  await button(sara, 'بازی با همکار دلخواه').click();
  await button(sara, 'شروع مسابقه').click();
  const search = sara.getByRole('textbox', { name: 'جستجوی همکار' });
  await search.fill('کاوه');
  await search.press('Enter');
  await button(sara, /^کاوه/).waitFor();
  // The second press of the double click must not open another room, which the count of
  // create_room below checks.
  await button(sara, 'اتاق باز (هر کسی با کد)').dblclick();
  const code = await sara.getByText(/^[A-Z2-9]{6}$/).textContent();
  assert.equal((await sent('create_room', 1)).length, 1);
  // The guest comes while the lineup is being picked.
  await button(sara, 'انتخاب ترکیب').click();

  const kaveh = await openSignedInPhone(KAVEH, { language: 'en', viewport: SMALL });
  await openTableSoccer(kaveh);
  await button(kaveh, 'Play with a specific person').click();
  await button(kaveh, 'Start match').click();
  // A space in front and small letters are accepted: " abc234" opens the room ABC234.
  await kaveh.getByLabel('Room code').fill(` ${code.toLowerCase()}`);
  await button(kaveh, 'Join').click();
  await sara.getByText(YOUR_TURN).waitFor();

  const nima = await openSignedInPhone(NIMA, { language: 'en', viewport: SMALL });
  await openTableSoccer(nima);
  await button(nima, 'Watch match').click();
  // This code has the form of a real one, so it is refused because no such room exists and not for
  // its spelling.
  await nima.getByLabel('Room code').fill('AAAAAA');
  await button(nima, 'Watch').click();
  await nima.getByText('Room not found').waitFor();
  await nima.getByLabel('Room code').fill(code);
  await button(nima, 'Watch').click();
  await nima.getByText('Spectating · 1 watching').waitFor();
  await shoot(sara);
  await kaveh.getByText(YOUR_TURN).waitFor();

  const payload = { winner: 'away', score: { home: 2, away: 5 } };
  const event = 'match_finished';
  // The end of the match is sent to Kaveh alone, so only his page is asked for the result.
  await control('POST', 'actions/gamesEmit', { userId: 'emp-kaveh', event, payload });
  await kaveh.getByText('Red team wins!').waitFor();
  await button(kaveh, 'Play again').click();
  await kaveh.getByText('Rematch unavailable').waitFor();
  assert.deepEqual([...sara.faults, ...kaveh.faults, ...nima.faults], []);
});
