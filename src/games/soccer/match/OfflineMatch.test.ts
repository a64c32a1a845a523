/*
 * Plays whole matches through the drag handlers against a fake clock and checks the match that
 * results. A helper starts a game and hands out the running match, its discs and the ball; the
 * tests then pull discs, let time pass and read phase, turn and score. The match object changes in
 * place, so a reference taken at the start stays current until another start. Some tests write
 * turn, score or ball position directly to reach a situation without playing up to it.
 */
import { GOAL_PAUSE_MS, PHASE, TEAM } from '../rules/geometry';
import { OfflineMatch } from './OfflineMatch';

const BALANCED = { homeFormationId: 'balanced', awayFormationId: 'balanced' };

function begin(mode: 'solo' | 'local') {
  const aim = { current: { show: jest.fn(), hide: jest.fn() } };
  const onThinking = jest.fn();
  const play = new OfflineMatch({ aim, onThinking });
  play.start(mode, BALANCED, 'medium');
  const match = play.feed.match!;
  const discOf = (team: string) => match.bodies.find((body) => body.team === team)!;
  const ball = match.bodies.at(-1)!;
  return { play, match, aim, onThinking, discOf, ball, drag: play.drag };
}

// The game reads Date.now and waits on timers and animation frames, so they must follow the fake
// clock for the waits below to be exact.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a pulled disc flies the other way, and the turn passes once all has come to rest', () => {
  const { match, drag, discOf, aim } = begin('local');
  const disc = discOf('home');
  const { x, y } = disc;
  drag.onDragStart(disc.id);
  // Five units are too short to aim with, so the aim is shown as null; the 40 below are enough.
  drag.onDragMove(disc.id, x, y + 5);
  expect(aim.current.show).toHaveBeenLastCalledWith(null);
  drag.onDragMove(disc.id, x + 40, y);
  expect(aim.current.show).toHaveBeenLastCalledWith(expect.objectContaining({ touchX: x + 40 }));
  drag.onDragEnd(disc.id, x + 40, y);
  expect(match.phase).toBe(PHASE.SIMULATING);
  jest.advanceTimersByTime(300);
  expect(disc.x).toBeLessThan(x - 50);
  jest.advanceTimersByTime(10_000);
  expect(match).toMatchObject({
    phase: PHASE.AIMING,
    turn: TEAM.AWAY,
    stats: { shots: { home: 1 } },
  });
});

test('a pull that was taken back shoots nothing', () => {
  const { match, drag, discOf } = begin('solo');
  const { id, x, y } = discOf('home');
  drag.onDragStart(id);
  drag.onDragMove(id, x, y + 60);
  drag.onDragMove(id, x, y + 2);
  drag.onDragEnd(id, x, y + 2);
  expect(match).toMatchObject({ phase: PHASE.AIMING, turn: TEAM.HOME, selectedId: null });
});

test('a pull that began too early aims as soon as the turn has come', () => {
  const { match, drag, discOf, aim } = begin('solo');
  const { id, x, y } = discOf('home');
  match.turn = TEAM.AWAY;
  drag.onDragStart(id);
  drag.onDragMove(id, x, y + 40);
  expect(aim.current.show).not.toHaveBeenCalled();
  match.turn = TEAM.HOME;
  // The finger went down in the other side's turn; the first move after the change is enough to
  // select the disc, without a second touch.
  drag.onDragMove(id, x, y + 50);
  expect(match.selectedId).toBe(id);
  expect(aim.current.show).toHaveBeenLastCalledWith(expect.objectContaining({ touchY: y + 50 }));
});

test('a pull that a new match interrupted is forgotten', () => {
  const { play, drag, discOf } = begin('local');
  const { id, x, y } = discOf('home');
  drag.onDragStart(id);
  drag.onDragMove(id, x, y + 90);
  play.start('local', BALANCED, 'medium');
  // Start and end lie on the disc's own centre, so only a remembered pull of 90 could fire a shot
  // here.
  drag.onDragStart(id);
  drag.onDragEnd(id, x, y);
  expect(play.feed.match).toMatchObject({ phase: PHASE.AIMING, turn: TEAM.HOME });
});

test('the computer answers after a moment, unless the player has left', () => {
  const { play, match, drag, discOf, onThinking } = begin('solo');
  const shoot = () => {
    const { id, x, y } = discOf('home');
    drag.onDragStart(id);
    drag.onDragEnd(id, x + 9, y);
  };
  const untilThinking = () => {
    // The turn changes in the frame that ends the roll, and the computer begins to think in that
    // same frame.
    while (match.turn === TEAM.HOME) jest.advanceTimersByTime(16);
  };
  shoot();
  untilThinking();
  expect(onThinking).toHaveBeenLastCalledWith(true);
  // The computer shoots 650 to 1000 ms after it began: at 600 it can't have shot yet, and at 600 +
  // 420 = 1020 it must have.
  jest.advanceTimersByTime(600);
  expect(match.phase).toBe(PHASE.AIMING);
  shoot();
  expect(match.stats.shots.home).toBe(1);
  jest.advanceTimersByTime(420);
  expect(match.stats.shots.away).toBe(1);

  while (match.turn === TEAM.AWAY) jest.advanceTimersByTime(16);
  shoot();
  untilThinking();
  play.stop();
  jest.advanceTimersByTime(5000);
  expect(match.stats.shots.away).toBe(1);
});

test('after a goal the other side kicks off, and the fifth goal ends the match', () => {
  const { match, drag, discOf, ball } = begin('local');
  match.score.home = 3;
  const scoreGoal = () => {
    // No physics runs while a side aims, so the ball keeps this speed unused until the disc's shot
    // starts the frames.
    Object.assign(ball, { x: 180, y: 40, vy: -14 });
    const { id, x, y } = discOf('home');
    drag.onDragStart(id);
    drag.onDragEnd(id, x, y + 9);
    while (match.phase === PHASE.SIMULATING) jest.advanceTimersByTime(16);
  };
  scoreGoal();
  expect(match).toMatchObject({ phase: PHASE.GOAL, score: { home: 4 } });
  jest.advanceTimersByTime(GOAL_PAUSE_MS);
  expect(match).toMatchObject({ phase: PHASE.AIMING, turn: TEAM.AWAY });
  expect(ball).toMatchObject({ x: 180, y: 310 });
  match.turn = TEAM.HOME;
  scoreGoal();
  jest.advanceTimersByTime(60_000);
  expect(match).toMatchObject({ phase: PHASE.FINISHED, winner: TEAM.HOME });
});

test('a ball that rests where no disc reaches it comes back on the field', () => {
  const { match, drag, discOf, ball } = begin('local');
  Object.assign(ball, { x: 180, y: 14 });
  const { id, x, y } = discOf('home');
  drag.onDragStart(id);
  drag.onDragEnd(id, x + 9, y);
  while (match.phase === PHASE.SIMULATING) jest.advanceTimersByTime(16);
  expect(ball).toMatchObject({ x: 180, y: 41 });
  expect(match).toMatchObject({ turn: TEAM.AWAY, score: { home: 0, away: 0 } });
});

test('a long gap between two frames moves the pieces on by three steps at most', () => {
  const frames: FrameRequestCallback[] = [];
  // push returns the new length, which serves as the request id; a frame runs only when the test
  // calls it.
  jest.spyOn(globalThis, 'requestAnimationFrame').mockImplementation((run) => frames.push(run));
  const { drag, discOf } = begin('local');
  const disc = discOf('home');
  const { id, x, y } = disc;
  drag.onDragStart(id);
  drag.onDragEnd(id, x + 200, y);
  // The first frame only notes the time. The second comes 2000 ms later but counts as 50, which is
  // three steps of 1000 / 60 at most.
  frames.at(-1)!(1000);
  expect(disc.x).toBe(x);
  frames.at(-1)!(3000);
  expect(x - disc.x).toBeGreaterThan(14);
  expect(x - disc.x).toBeLessThanOrEqual(42);
  jest.restoreAllMocks();
});
