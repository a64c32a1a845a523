import { useLoad, type LoadStatus } from './useLoad';

/**
 * A list that a failure leaves empty, told beside it: what else the screen offers stays in reach.
 * Loads when the screen opens.
 */
export function useLoadedList<Item>(
  read: () => Promise<readonly Item[]>,
): LoadStatus<readonly Item[]> {
  const loaded = useLoad<{ list: readonly Item[]; error?: unknown }>(
    async () => {
      try {
        return { list: await read() };
      } catch (error) {
        return { list: [], error };
      }
    },
    { once: true },
  );
  return { ...loaded, data: loaded.data?.list, error: loaded.data?.error };
}
