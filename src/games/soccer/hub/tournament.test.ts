/*
 * Checks how typed player numbers are judged and turned into a request, and how managers and
 * participants are recognised.
 */
import { hasJoined, isTournamentManager, problemsOf, requestOf } from './tournament';

test.each([
  ['۱', '3', ['minPlayers', 'maxPlayers']],
  ['x', '4', ['minPlayers']],
  ['2', '8 or 9', ['maxPlayers']],
  ['۲', '۳۲', [], 2, 32],
  ['', ' ', [], 4, 16],
])('players typed as "%s" and "%s" are wrong in %j', (least, most, wrong, ...players) => {
  const draft = { title: ' Cup ', minPlayers: least, maxPlayers: most };
  const problems = Object.entries(problemsOf(draft));
  // Keeps the names of fields with a problem, in the order `problemsOf` returns them.
  expect(problems.flatMap(([field, problem]) => (problem ? field : []))).toEqual(wrong);
  // Rows with wrong fields list no expected numbers, so there is no request to compare.
  if (wrong.length > 0) return;
  const [minPlayers, maxPlayers] = players;
  expect(requestOf(draft)).toEqual({ title: 'Cup', minPlayers, maxPlayers });
});

test('the role word that counts decides who manages tournaments', () => {
  expect(isTournamentManager({ role: 'ceo' })).toBe(true);
  // `roleSlug` outranks `role`, so 'user' wins over 'admin' here.
  expect(isTournamentManager({ roleSlug: 'user', role: 'admin' })).toBe(false);
  expect(isTournamentManager({ role: 'Admin' })).toBe(false);
  expect(isTournamentManager(null)).toBe(false);
});

test('players are known by their id, also by one sent as a number', () => {
  const tournament = { _id: 'cup', participants: [{ userId: 7 }] };
  expect(hasJoined(tournament, { id: '7' })).toBe(true);
  expect(hasJoined(tournament, { id: '8' })).toBe(false);
});
