/*
 * Tests RunnerGame against a mocked gateway, with fake timers and a hand-driven frame clock. The
 * helpers bring a game through its countdown, play it for a given time and put an obstacle in its
 * way to end the run. Time moves just when a test moves it, so scores and late answers come in a
 * known order. Because play is synchronous, promises go on at the next awaited step, mostly
 * settle.
 */
import { Outcome } from '../../core/outcomes';
import { api } from '../../gateway/api';
import { RunnerGame } from './RunnerGame';
import { speedForScore } from './world';

jest.mock('../../gateway/api', () => ({
  api: {
    startRunnerRun: jest.fn(),
    submitRunnerScore: jest.fn(),
    getRunnerMyStats: jest.fn(),
    getRunnerLeaderboard: jest.fn(),
  },
}));

const startRun = jest.mocked(api.startRunnerRun);
const submitScore = jest.mocked(api.submitRunnerScore);
const LOST = new Error('lost');

/**
 * The frame callback that is waiting, if there is one. Cancelling clears it, which is how play
 * notices that a run has ended.
 */
let onFrame: ((now: number) => void) | undefined;
/**
 * Runs on from test to test. That does no harm, as the game measures from the first frame of each
 * run.
 */
let now = 0;

beforeEach(() => {
  jest.useFakeTimers();
  // A fixed value makes whatever draws on chance come out the same each time.
  jest.spyOn(Math, 'random').mockReturnValue(0.999);
  jest.spyOn(global, 'requestAnimationFrame').mockImplementation((next) => {
    onFrame = next;
    return 1;
  });
  jest.spyOn(global, 'cancelAnimationFrame').mockImplementation(() => (onFrame = undefined));
  // The reset also drops one-time answers a former test left unused; the default is then set anew.
  startRun.mockReset().mockResolvedValue({ data: { runId: 'run' } });
  submitScore.mockReset();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * Advancing by nothing still lets waiting promises go on.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

/**
 * The second start must change nothing. Three steps of 700 ms make 2100, so at 2099 the countdown
 * still stands and one more millisecond starts the run.
 */
async function begin(game = new RunnerGame({ width: 360, height: 540 })) {
  game.start();
  game.start();
  await jest.advanceTimersByTimeAsync(2099);
  expect(game.state().phase).toBe('countdown');
  await jest.advanceTimersByTimeAsync(1);
  expect(game.state().phase).toBe('running');
  return game;
}

/** Plays for so long on a display of so many frames a second. */
function play(milliseconds: number, framesPerSecond = 60) {
  // Moves the timers and the frame clock by the same amount, so that score and obstacles keep pace
  // with each other. The loop ends early when the run does.
  const end = now + milliseconds;
  while (onFrame && now < end) {
    now += 1000 / framesPerSecond;
    jest.advanceTimersByTime(1000 / framesPerSecond);
    onFrame(now);
  }
}

/**
 * On the 360 by 540 stage the block stands at x 90 and y 428. At 60 frames a second, 20 ms come to
 * two frames; a run's first frame counts no time as passed, so the second is needed.
 */
function hitSomething({ world }: RunnerGame) {
  const { width, height } = world.stage;
  const block = { id: 1, x: width / 4, y: height - 112, width: 34, height: 40 };
  world.obstacles.push({ ...block, variant: 'block' });
  play(20);
}

// The test holds on to the obstacle it pushed and reads how far its x has moved. Frames and steps
// needn't end together, so the two ways may differ by less than twice the speed at score 10.
test('a faster display brings the obstacles no faster', async () => {
  const ways = [];
  for (const framesPerSecond of [60, 120]) {
    const game = await begin();
    const far = { id: 1, x: 5000, y: 0, width: 34, height: 40, variant: 'block' as const };
    game.world.obstacles.push(far);
    play(1000, framesPerSecond);
    ways.push(5000 - far.x);
    game.stop();
  }
  expect(Math.abs(ways[0]! - ways[1]!)).toBeLessThan(2 * speedForScore(10));
});

// A minute away must add nothing. The second back in front is worth ten points, with one more
// allowed for.
test('behind another app neither the obstacles nor the score go on', async () => {
  const game = await begin();
  play(1000);
  const { score } = game.state();
  expect(score).toBeGreaterThanOrEqual(9);
  game.setInFront(false);
  play(60_000);
  expect(game.state().score).toBe(score);
  game.setInFront(true);
  play(1000);
  expect(game.state().score).toBeLessThanOrEqual(score + 11);
});

// Both answers of the first run are held back until the second is running. Its best and rank still
// count then, but its praise must not show. The second run gets no id of its own, so a null in its
// submission proves that 'first' wasn't taken over.
test('late answers of a run neither name the next one nor praise it', async () => {
  const answers: (() => void)[] = [];
  startRun.mockImplementationOnce(
    () => new Promise((resolve) => answers.push(() => resolve({ data: { runId: 'first' } }))),
  );
  submitScore.mockImplementationOnce(
    () =>
      new Promise((resolve) =>
        answers.push(() => resolve({ data: { bestScore: 10, rank: 2, isNewBest: true } })),
      ),
  );
  const game = await begin();
  play(1000);
  hitSomething(game);
  expect(game.state()).toMatchObject({ phase: 'over', saving: true });
  await settle();
  expect(submitScore.mock.calls[0]![2]).toBeNull();

  game.reset();
  startRun.mockResolvedValueOnce({});
  await begin(game);
  answers.forEach((answer) => answer());
  await settle();
  expect(game.state()).toMatchObject({ best: 10, rank: 2, isNewBest: false, saving: false });

  submitScore.mockResolvedValueOnce({ data: {} });
  play(500);
  hitSomething(game);
  await settle();
  expect(submitScore.mock.calls[1]![2]).toBeNull();
});

// The middle column is added to the score reached to make the best score read back after the lost
// answer. Equal means saved, lower means not saved, and higher leaves it unknown.
test.each([
  ['it was saved', 0, { saveFailure: undefined, isNewBest: true }],
  ['it was not', -1, { saveFailure: LOST, isNewBest: false }],
  ['a better one hides it', 1, { saveFailure: expect.any(Outcome), isNewBest: false }],
])('the best score tells of a lost answer: %s', async (_case, above, told) => {
  const game = await begin();
  play(500);
  submitScore.mockRejectedValueOnce(LOST);
  hitSomething(game);
  const bestScore = game.state().score + above;
  // Still in time: hitSomething is synchronous, so nothing awaited in the save has gone on yet.
  jest.mocked(api.getRunnerMyStats).mockResolvedValueOnce({ data: { bestScore }, myRank: 3 });
  await settle();
  expect(game.state()).toMatchObject({ ...told, saving: false, best: bestScore, rank: 3 });
});

// The block is hit within two frames, before the first 100 ms tick, so the score is still 0. The
// second run has a score but is stopped and not ended, so it isn't sent either.
test('a run that ends at once is not sent, nor one that is left', async () => {
  const game = await begin();
  hitSomething(game);
  expect(game.state()).toMatchObject({ phase: 'over', score: 0, saving: false });
  game.reset();
  await begin(game);
  play(1000);
  game.stop();
  await settle();
  expect(submitScore).not.toHaveBeenCalled();
});
