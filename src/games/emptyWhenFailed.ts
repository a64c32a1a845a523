import type { LoadStatus } from '../core/useLoad';

/** A game's list that couldn't be had is drawn as an empty one, below the reason and "Retry". */
export function emptyWhenFailed<Item>(
  list: LoadStatus<readonly Item[]>,
): LoadStatus<readonly Item[]> {
  return list.data || list.error === undefined ? list : { ...list, data: [] };
}
