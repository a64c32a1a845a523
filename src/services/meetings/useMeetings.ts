import { localDayKey, shiftDayKey } from '../../core/dates';
import { useLoad } from '../../core/useLoad';

const DAYS_BACK = 30;
/** For forms, in which a day may be chosen that the list doesn't reach. */
export const ANY_DAY_AHEAD = 366;

/** From when to when one's requests are read. */
export function daysAround(daysAhead: number) {
  const today = localDayKey();
  return { from: shiftDayKey(today, -DAYS_BACK), to: shiftDayKey(today, daysAhead) };
}

/** Given back or refused, a time may be asked for once more. */
export const holdsTime = ({ status }: { status?: string }) =>
  status !== 'cancelled' && status !== 'rejected';

/** The user's own requests, the newest day first; `timeOf` gives a text that sorts by time. */
export function useMeetings<Item>(
  read: () => Promise<readonly Item[]>,
  timeOf: (item: Item) => string,
) {
  const newestFirst = (one: Item, other: Item) => (timeOf(one) < timeOf(other) ? 1 : -1);
  return useLoad<readonly Item[]>(async () => [...(await read())].sort(newestFirst), {
    once: true,
  });
}
