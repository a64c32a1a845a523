/*
 * Checks on fake timers that the ball glides while pieces roll, that a newer state takes over from
 * where the ball is, and that a state at rest is shown at once.
 */
import { createMatch, type TableSoccerMatchState } from '../rules/engine';
import { CANONICAL_FIELD, PHASE, type Phase } from '../rules/geometry';
import { glideTo } from './glideTo';
import { MatchFeed } from './MatchFeed';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('rolling pieces glide from state to state, and stand at once where they rest', () => {
  const ballAt = (x: number, phase: Phase): TableSoccerMatchState => {
    const match = { ...createMatch(CANONICAL_FIELD), phase };
    match.bodies.at(-1)!.x = x;
    return match;
  };
  const feed = new MatchFeed(ballAt(100, PHASE.AIMING));
  const ballX = () => feed.bodies.at(-1)!.x;
  glideTo(feed, ballAt(150, PHASE.SIMULATING));
  expect(ballX()).toBe(100);
  // With frames 16 ms apart, the first only sets the start, so 32 of 50 ms have passed by now and
  // the ball is near 132.
  jest.advanceTimersByTime(48);
  const onTheWay = ballX();
  expect(onTheWay).toBeGreaterThan(110);
  expect(onTheWay).toBeLessThan(150);
  glideTo(feed, ballAt(200, PHASE.SIMULATING));
  expect(ballX()).toBe(onTheWay);
  jest.advanceTimersByTime(100);
  expect(ballX()).toBe(200);
  glideTo(feed, ballAt(210, PHASE.AIMING));
  expect(ballX()).toBe(210);
});
