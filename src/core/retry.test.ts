/*
 * Checks which failures count as passing ones, and when retryTransient tries again. The fake clock
 * starts at 0, so the recorded times of the calls show the pauses directly.
 */
import { isTransientServiceError, retryTransient } from './retry';

test.each([
  [{ status: 503 }, true],
  [{ status: '502', message: 'Bad gateway' }, true],
  [new Error('Request timeout. Check network and try again.'), true],
  [new Error('Network error. Check connection and try again.'), true],
  ['Service UNAVAILABLE', true],
  [{ status: 500, message: 'Internal error' }, false],
  [{ status: 401 }, false],
  [undefined, false],
])('tells whether %j is likely to pass', (error, transient) => {
  expect(isTransientServiceError(error)).toBe(transient);
});

describe('retryTransient', () => {
  beforeEach(() => {
    jest.useFakeTimers({ now: 0 });
  });
  afterEach(() => {
    jest.useRealTimers();
  });

  async function run(failures: unknown[], options?: Parameters<typeof retryTransient>[1]) {
    const startedAt: number[] = [];
    // The rejection is turned into a value at once, because the result is awaited only after the
    // timers have run and would otherwise be an unhandled rejection until then.
    const result = retryTransient(async () => {
      startedAt.push(Date.now());
      // The n-th call throws the n-th failure, and the first call beyond the list succeeds.
      if (failures.length >= startedAt.length) throw failures[startedAt.length - 1];
      return 'done';
    }, options).catch((error: unknown) => error);
    await jest.runAllTimersAsync();
    return { result: await result, startedAt };
  }

  // The number tells the failures apart, so a test can see which one came out.
  const failure = (number: number) => ({ status: 503, number });

  test('gives the first success after growing pauses', async () => {
    // The pauses are 350 and 2 × 350, so the third call starts at 350 + 700 = 1050.
    expect(await run([failure(1), failure(2)])).toEqual({
      result: 'done',
      startedAt: [0, 350, 1050],
    });
  });

  test('gives the last failure when the tries are used up', async () => {
    expect(await run([1, 2, 3, 4, 5].map(failure))).toEqual({
      result: failure(5),
      startedAt: [0, 350, 1050, 2100, 3500],
    });
    // Even with no attempts allowed the operation runs once, as the limit is only looked at after
    // a failure.
    expect((await run([failure(1)], { attempts: 0 })).result).toEqual(failure(1));
  });

  test('passes any other failure on at once', async () => {
    expect(await run([failure(1), { status: 500 }])).toEqual({
      result: { status: 500 },
      startedAt: [0, 350],
    });
  });
});
