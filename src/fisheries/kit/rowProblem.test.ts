/*
 * Takes one list through three renders to show that the error follows the current problem at once,
 * while the revealed place waits for a new `reveal`.
 */
import { renderHook } from '@testing-library/react';
import { flawAt, useRowProblem, type RowProblem } from './rowProblem';

const first: RowProblem = { key: 'a', field: 'tons', text: 'common.error' };
const next: RowProblem = { key: 'b', field: 'price', text: 'common.error' };

test('once the first problem is mended the next one shows, but only a save moves the page there', () => {
  const { result, rerender } = renderHook(
    ({ reveal, problem }) => useRowProblem({ error: 'wrong', reveal }, problem),
    { initialProps: { reveal: 1, problem: first } },
  );
  expect(flawAt('tons', result.current('a'))).toEqual({ error: 'wrong', reveal: 1 });
  // The problem is now in row b but `reveal` is still 1, so b gets the error alone.
  rerender({ reveal: 1, problem: next });
  expect(flawAt('price', result.current('b'))).toEqual({ error: 'wrong', reveal: undefined });
  expect(flawAt('tons', result.current('a')).error).toBeUndefined();
  // Only the change from 1 to 2 makes the hook take b as the place to reveal.
  rerender({ reveal: 2, problem: next });
  expect(flawAt('price', result.current('b'))).toEqual({ error: 'wrong', reveal: 2 });
});
