/*
 * Pins down the physics and the rules of a match with exact figures. The physics tests strip a
 * match to one or two bodies, so that each number follows from a single effect; the later ones
 * play whole shots, goals and kick-offs through the engine's functions in the order a match calls
 * them.
 */
import {
  applyShotToDisc,
  ballOf,
  completeGoalRestart,
  registerGoal,
  returnStrandedBall,
  stepPhysics,
  type TableSoccerMatchState,
} from './engine';
import { finishTurn, roll, startedMatch } from './matchFixture';

/** A started match with only the ball, rolling, and the disc that shoots. */
function lonelyBall(ball: { x: number; y: number; vx?: number; vy?: number }) {
  // Setting the phase by hand lets `stepPhysics` move the ball without a shot. The disc stays
  // first, as in a full match.
  const match = startedMatch();
  const keeper = match.bodies[0]!;
  match.bodies = [keeper, { ...ballOf(match)!, ...ball }];
  match.phase = 'simulating';
  return match;
}

/**
 * Goals may follow each other without a kick-off, because `registerGoal` doesn't look at the
 * phase.
 */
const score = (match: TableSoccerMatchState, team: 'home' | 'away', times: number) => {
  for (let goal = 0; goal < times; goal += 1) registerGoal(match, team);
};

// Other figures here, even in the last digit, mean that two phones would see two matches.
test.each([
  ['disc-5', 1, -3, 14, 255, 219.44610354668623, 90.16866278935393],
  ['disc-6', -1, -4, 9.3, 214, 110.02891667672588, 156.4510601201183],
])('%s sends the ball to exactly the same place', (disc, dx, dy, power, steps, x, y) => {
  const match = startedMatch();
  expect(applyShotToDisc(match, disc, dx, dy, power)).toBe(true);
  expect(roll(match)).toEqual({ steps, goal: null });
  // Compares without rounding; `toBeCloseTo` would let a difference in the last digits pass.
  expect(ballOf(match)).toMatchObject({ x, y });
});

test('a body slides until it is slower than the stop threshold', () => {
  const match = startedMatch();
  // Moves the side walls out of reach. The slide then adds up to (14 - 0.12) / 0.015, about 925.3,
  // and 14 × 0.985^n first falls below 0.12 at n = 315.
  match.field = { ...match.field, x: -5000, width: 10000 };
  match.bodies = [{ ...match.bodies[0]!, x: 0 }];
  applyShotToDisc(match, 'disc-2', 1, 0, 14);
  expect(roll(match).steps).toBe(315);
  expect(match.bodies[0]?.x).toBeCloseTo(925.3, 1);
});

test('a side wall gives a disc back with less speed', () => {
  const match = startedMatch();
  match.bodies = [{ ...match.bodies[0]!, x: 33 }];
  applyShotToDisc(match, 'disc-2', -1, 0, 10);
  stepPhysics(match);
  expect(match.bodies[0]).toMatchObject({ x: 32 });
  // The wall acts before friction: 10 × 0.72 × 0.985 = 7.092.
  expect(match.bodies[0]?.vx).toBeCloseTo(7.092, 10);
});

test('head-on, the ball takes over most of the speed, and together they keep it all', () => {
  const match = lonelyBall({ x: 180, y: 300 });
  // One step brings the disc to y 325, 25 from the ball and so within the reach of 31. Friction
  // has already cut its speed to 9.85 when they collide.
  Object.assign(match.bodies[0]!, { x: 180, y: 335, vy: -10 });
  stepPhysics(match);
  const [disc, ball] = match.bodies;
  expect(ball!.vy).toBeCloseTo(-10 * 0.985 * 0.88, 10);
  expect(disc!.vy + ball!.vy).toBeCloseTo(-9.85, 10);
});

test('the ball scores only when it lies deep behind the line, the edge of the mouth included', () => {
  // 63.84 is half the mouth. The ball must get to y 9 or less, where all of it lies 10 beyond the
  // line at 30; the first step only takes it to 15.
  const match = lonelyBall({ x: 180 - 63.84, y: 20, vy: -5 });
  expect(stepPhysics(match).goal).toBeNull();
  expect(roll(match).goal).toBe('home');
  expect(ballOf(match)!.y).toBeLessThanOrEqual(9);
  expect(roll(lonelyBall({ x: 180, y: 600, vy: 12 })).goal).toBe('away');
  expect(roll(lonelyBall({ x: 110, y: 60, vy: -12 })).goal).toBeNull();
});

// The end lines are at 30 and 590. From 8 beyond them, at 22 and 598, the ball returns to touch
// the line from inside; at 22.1 it stays.
test.each([
  [22, 41],
  [9.5, 41],
  [598, 579],
  [22.1, 22.1],
  [310, 310],
])('a ball that rests at y %d stands at %d for the next shot', (y, then) => {
  const match = lonelyBall({ x: 150, y });
  expect(returnStrandedBall(match)).toBe(y !== then);
  expect(ballOf(match)).toMatchObject({ x: 150, y: then });
});

test('shots out of turn change nothing', () => {
  const match = startedMatch();
  expect(applyShotToDisc(match, 'disc-7', 0, 1, 5)).toBe(false);
  expect(applyShotToDisc(match, 'disc-99', 0, 1, 5)).toBe(false);
  expect(applyShotToDisc(match, 'disc-2', 0, -1, 5)).toBe(true);
  // Refused although it is a home disc: the shot before it has ended the aiming.
  expect(applyShotToDisc(match, 'disc-3', 0, -1, 5)).toBe(false);
  expect(match.stats.shots).toEqual({ home: 1, away: 0 });
  finishTurn(match, roll(match).goal);
  expect(match).toMatchObject({ phase: 'aiming', turn: 'away', selectedId: null });
});

test('after a goal the side that conceded kicks off, from its own formation', () => {
  const match = startedMatch({ homeFormationId: 'wide', awayFormationId: 'flat' });
  // The engine moves the bodies in place, so without a deep copy the last check would compare them
  // with themselves.
  const kickOff = structuredClone(match.bodies);
  applyShotToDisc(match, 'disc-5', 0, -1, 14);
  roll(match);
  registerGoal(match, 'home');
  expect(match).toMatchObject({ phase: 'goal', lastGoal: 'home' });
  completeGoalRestart(match);
  expect(match).toMatchObject({ phase: 'aiming', turn: 'away', lastGoal: null });
  expect(match.bodies).toEqual(kickOff);
});

test('at 4–4 the next goal is golden and ends the match', () => {
  const match = startedMatch();
  score(match, 'home', 4);
  score(match, 'away', 3);
  expect(match.goldenGoal).toBe(false);
  // Makes it 4–4 but isn't golden itself: only a goal scored from 4–4 is.
  registerGoal(match, 'away');
  expect(match).toMatchObject({ goldenGoal: true, phase: 'goal', winner: null });
  registerGoal(match, 'home');
  expect(match).toMatchObject({ goldenGoal: false, phase: 'finished', winner: 'home' });
  expect(match.stats.goals.at(-1)).toEqual({ team: 'home', home: 5, away: 4, golden: true });
});
