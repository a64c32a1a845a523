/*
 * Runs `usePoll` on fake timers with work that ends only when the test answers it, and counts the
 * runs.
 */
import { act, renderHook } from '@testing-library/react';
import { usePoll } from './usePoll';

afterEach(() => jest.useRealTimers());
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('looks at once and again, never twice at a time, and anew for another key', async () => {
  jest.useFakeTimers();
  const answers: (() => void)[] = [];
  const work = jest.fn(() => new Promise<void>((resolve) => answers.push(resolve)));
  const { rerender, unmount } = renderHook(({ key }) => usePoll(work, 1000, { key }), {
    initialProps: { key: 'a' },
  });
  await pass(3500);
  expect(work).toHaveBeenCalledTimes(1);
  answers[0]?.();
  // The ticks at 1000, 2000 and 3000 found the first run unfinished; the one at 4000 starts the
  // second.
  await pass(1000);
  expect(work).toHaveBeenCalledTimes(2);
  rerender({ key: 'b' });
  // The new key starts at once, although the second run is still unanswered.
  expect(work).toHaveBeenCalledTimes(3);
  unmount();
  answers.forEach((answer) => answer());
  await pass(3000);
  expect(work).toHaveBeenCalledTimes(3);
});
