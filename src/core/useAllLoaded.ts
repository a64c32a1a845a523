import { useState } from 'react';
import type { LoadStatus } from './useLoad';

/**
 * Several loads as one, for a screen that shows what each of them brought: `data` is there once all
 * have been answered or have failed, and stays. Only a failure of the first ones is told.
 */
export function useAllLoaded(
  main: readonly LoadStatus<unknown>[],
  others: readonly LoadStatus<unknown>[],
): LoadStatus<true> {
  const loads = [...main, ...others];
  const [opened, setOpened] = useState(false);
  const isOpen = opened || loads.every(({ loading }) => !loading);
  if (isOpen && !opened) setOpened(true);
  return {
    data: isOpen || undefined,
    error: main.find(({ error }) => error !== undefined)?.error,
    isOld: main.some(({ data, error }) => data !== undefined && error !== undefined),
    loading: !isOpen,
    // The first data may come only now, after a failure.
    refreshing: loads.some(({ refreshing, loading }) => refreshing || (isOpen && loading)),
    refresh: async () => void (await Promise.all(loads.map(({ refresh }) => refresh()))),
    reload: async () => void (await Promise.all(loads.map(({ reload }) => reload()))),
    loadMore: async () => {},
    nextPage: undefined,
  };
}
