import { useState } from 'react';
import type { LoadStatus } from './useLoad';

/**
 * For a list whose `useLoad` has a key: while what was newly chosen is awaited, the data of before
 * stay on the screen.
 */
export function useFormer<Data, Loaded extends LoadStatus<Data>>(
  loaded: Loaded & LoadStatus<Data>,
): Loaded {
  const { data, loading } = loaded;
  const [before, setBefore] = useState<Data>();
  if (!loading && data !== before) setBefore(data);
  return loading && before ? { ...loaded, data: before, refreshing: true } : loaded;
}
