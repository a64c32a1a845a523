/*
 * Tests the computer's player at its three levels: which shot it picks, that simulating leaves the
 * match untouched, and that whole matches come to an end. Where a level draws lots, Math.random is
 * replaced so that the outcome is fixed. Whole matches go through `play`, which picks, applies and
 * rolls out one shot after another.
 */
import { applyAiShot, pickAiShot, simulateShot } from './computer';
import { ballOf, type TableSoccerMatchState } from './engine';
import type { AiDifficulty } from './geometry';
import { finishTurn, roll, startedMatch } from './matchFixture';

const draw = (...numbers: number[]) => {
  const random = jest.spyOn(Math, 'random');
  // Each number serves one call, in order; after the last, the real Math.random answers again.
  for (const number of numbers) random.mockReturnValueOnce(number);
};
afterEach(() => jest.restoreAllMocks());

function awayToMove() {
  const match = startedMatch();
  match.turn = 'away';
  return match;
}

function play(match: TableSoccerMatchState, levelOf: (turn: string) => AiDifficulty) {
  let turns = 0;
  // The limit keeps a match without a winner from looping forever; callers expect fewer turns than
  // this.
  while (!match.winner && turns < 3000) {
    const { turn } = match;
    expect(applyAiShot(match, pickAiShot(match, turn, levelOf(turn)), turn)).toBe(true);
    finishTurn(match, roll(match).goal);
    turns += 1;
  }
  return turns;
}

test('medium takes the best shot: a forward behind the ball', () => {
  draw(0.15);
  const shot = pickAiShot(awayToMove());
  expect(shot?.discId).toBe('disc-10');
  expect(shot?.power).toBeCloseTo(13.65, 2);
});

test('now and then medium aims a little off, and never harder', () => {
  draw(0.15);
  const meant = pickAiShot(awayToMove())!;
  // A first draw of 0.1 makes medium err where 0.15 did not. With the two 1s after it, the shot
  // turns by 0.06 radians and keeps 92% of its power.
  draw(0.1, 1, 1);
  const shot = pickAiShot(awayToMove())!;
  const turned = Math.atan2(shot.dy, shot.dx) - Math.atan2(meant.dy, meant.dx);
  expect(turned).toBeCloseTo(0.06, 10);
  expect(shot.power).toBeCloseTo(0.92 * meant.power, 10);
});

test('easy also takes the fourth best', () => {
  draw(0.99, 0.5, 0);
  expect(pickAiShot(awayToMove(), 'away', 'easy')?.discId).toBe('disc-7');
});

test('hard takes the goal that it sees, and leaves the match as it was', () => {
  const match = awayToMove();
  Object.assign(ballOf(match)!, { x: 180, y: 400 });
  // The disc stands 50 behind the ball on the same x, and the next line removes the home side, so
  // the way is clear.
  Object.assign(match.bodies[9]!, { x: 180, y: 350 });
  match.bodies = match.bodies.filter(({ team, id }) => team === 'away' || id === match.ballId);
  // A deep copy, since a shallow one would share the bodies and change along with them.
  const before = structuredClone(match);
  const shot = pickAiShot(match, 'away', 'hard')!;
  expect(simulateShot(match, shot.discId, shot.dx, shot.dy, shot.power)).toEqual({
    score: 2000,
    goal: 'away',
  });
  expect(match).toEqual(before);
});

test('with all discs far off, the nearest still goes for the ball', () => {
  const match = awayToMove();
  Object.assign(ballOf(match)!, { x: 30, y: 575 });
  expect(pickAiShot(match)?.discId).toBe('disc-10');
});

test('nobody plays out of turn', () => {
  const match = startedMatch();
  // A valid shot for home, so the refusal below can only be due to the side that tries to play it.
  const shot = pickAiShot(match, 'home');
  expect(pickAiShot(match, 'away')).toBeNull();
  expect(applyAiShot(match, shot, 'away')).toBe(false);
  expect(match.selectedId).toBeNull();
});

// Hard draws no random numbers: this match is the same on every phone, to the last digit.
test('a whole match ends exactly as it always did', () => {
  const match = startedMatch({ awayFormationId: 'flat' });
  expect(play(match, () => 'hard')).toBe(27);
  expect(match.stats.goals.map(({ team }) => team).join(' ')).toBe(
    'home away home away home away home away home',
  );
  // Compared without tolerance: even reordering a sum in the physics or in the choice of shots can
  // change the last digits.
  expect(ballOf(match)).toMatchObject({ x: 193.58304550221416, y: 8.276928338085861 });
});

test('matches end, however badly they are played', () => {
  let seed = 1;
  jest.spyOn(Math, 'random').mockImplementation(() => {
    // A Lehmer generator gives the same sequence on every run. Its modulus is prime, so the seed
    // never becomes 0, and the products stay small enough to be exact.
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647;
  });
  // The seed runs on from match to match, so the twenty don't repeat the same draws.
  for (let match = 0; match < 20; match += 1) {
    expect(play(startedMatch(), (turn) => (turn === 'home' ? 'easy' : 'medium'))).toBeLessThan(
      3000,
    );
  }
});
