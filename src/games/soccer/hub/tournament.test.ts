import { hasJoined, isTournamentManager, requestOf } from './tournament';

test.each([
  ['0', '', 4, 16],
  ['', '0', 4, 16],
  ['x', '2', 4, 4],
  ['1', '32', 2, 32],
  ['-3', '8 or so', 2, 8],
  ['20', '10', 20, 10],
])('players typed as "%s" and "%s"', (minPlayers, maxPlayers, least, most) => {
  expect(requestOf({ title: ' Cup ', minPlayers, maxPlayers })).toEqual({
    title: 'Cup',
    minPlayers: least,
    maxPlayers: most,
  });
});

test('the role word that counts decides who manages tournaments', () => {
  expect(isTournamentManager({ role: 'ceo' })).toBe(true);
  expect(isTournamentManager({ roleSlug: 'user', role: 'admin' })).toBe(false);
  expect(isTournamentManager({ role: 'Admin' })).toBe(false);
  expect(isTournamentManager(null)).toBe(false);
});

test('players are known by their id, also by one sent as a number', () => {
  const tournament = { _id: 'cup', participants: [{ userId: 7 }] };
  expect(hasJoined(tournament, { id: '7' })).toBe(true);
  expect(hasJoined(tournament, { id: '8' })).toBe(false);
});
