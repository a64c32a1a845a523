/*
 * Signs an employee up for two sessions at once, withdraws one signup and then recovers from a
 * failed refresh. Prepared answers hold or drop what the gateway says, which makes each state last
 * long enough to be checked. They are set before the press that they are meant for.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addDays, tehranDay } from '../standin/dates.mjs';
import { button, control, device, openSignedIn, requests, SARA, until } from './app.mjs';

const SMALL = { width: 360, height: 640 };
const PLACES = '/sport/api/v1/sessions/.*/register$';

test('two signups run side by side, each once, and one is withdrawn', async () => {
  const tomorrow = { dateKey: addDays(tehranDay(), 1), capacity: 5, registrants: [] };
  // The order counts: the first button belongs to volleyball and the last to futsal.
  const sessions = [
    { ...tomorrow, _id: 'volleyball', sportType: 'volleyball' },
    { ...tomorrow, _id: 'futsal', sportType: 'futsal' },
  ];
  const prepare = () => control('PUT', 'state/sport/sessions', sessions);
  const page = await openSignedIn(SARA, { language: 'en', viewport: SMALL, prepare });
  await button(page, /^Sport\./).click();
  const signUp = button(page, 'Sign up');
  await signUp.last().waitFor();

  // Both answers are held until the prepared ones are deleted, so the two signups are under way
  // together while the buttons are checked.
  await control('POST', 'answers', { method: 'POST', path: PLACES, hold: true });
  await signUp.first().dblclick();
  await signUp.last().dblclick();
  assert.ok((await signUp.first().isDisabled()) && (await signUp.last().isDisabled()));
  await control('DELETE', 'answers');
  const withdraw = button(page, 'Cancel signup');
  await until(async () => (await withdraw.count()) === 2, 'both signups');
  // The id is the last part but one: ".../sessions/futsal/register" gives "futsal". Two entries
  // for four clicks show that each signup went out once.
  const sent = (await requests(PLACES)).map(({ path }) => path.split('/').at(-2));
  assert.deepEqual(sent, ['volleyball', 'futsal']);

  // The withdrawal reaches the gateway but its answer is lost, so the app has to find out by
  // itself that it worked.
  await control('POST', 'answers', { method: 'DELETE', path: PLACES, times: 1, drop: 'answer' });
  await withdraw.first().click();
  const question = page.getByRole('alertdialog');
  await question.getByRole('button', { name: 'Cancel signup' }).click();
  await page.getByText('Cancelled').waitFor();
  assert.deepEqual([await signUp.count(), await withdraw.count()], [1, 1]);
  // Whether it has arrived was looked up, then the list: the refresh would share what is under way.
  await until(async () => {
    const log = await requests('/sport/');
    const since = log.slice(log.findIndex(({ method }) => method === 'DELETE') + 1);
    return since.length === 2 && since.every(({ status }) => status);
  }, 'the list after the withdrawal');

  // The refresh fails once, and the retry has to bring back the list with the signup that is left.
  await control('POST', 'answers', { method: 'GET', path: '/sport/', times: 1, drop: true });
  await device(page, 'pullToRefresh');
  await button(page, /Retry$/).click();
  await withdraw.waitFor();
  assert.deepEqual(page.faults, []);
});
