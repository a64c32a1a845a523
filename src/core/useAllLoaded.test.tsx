import { renderHook } from '@testing-library/react';
import { useAllLoaded } from './useAllLoaded';
import type { LoadStatus } from './useLoad';

const load = (state: Partial<LoadStatus<unknown>>) =>
  ({ loading: false, refreshing: false, ...state }) as LoadStatus<unknown>;
const WAITING = load({ loading: true });
const DONE = load({ data: [] });
const FAILED = load({ error: new Error('offline') });

test('opens once every load has come to an end, and tells only the failures that matter', () => {
  const { result, rerender } = renderHook(([main, other]) => useAllLoaded([main!], [other!]), {
    initialProps: [DONE, WAITING],
  });
  expect(result.current).toMatchObject({ loading: true, data: undefined });
  rerender([DONE, FAILED]);
  expect(result.current).toMatchObject({ data: true, error: undefined });
  rerender([FAILED, DONE]);
  expect(result.current).toMatchObject({ data: true, error: new Error('offline'), isOld: false });
  rerender([WAITING, DONE]);
  expect(result.current).toMatchObject({ loading: false, data: true });
});
