import { localDayKey, shiftDayKey } from '../../core/dates';
import { useLoad } from '../../core/useLoad';

const DAYS_BACK = 30;
const DAYS_AHEAD = 366;

/** From when to when one's requests are read: to the last day that can be booked. */
export function listedDays() {
  const today = localDayKey();
  return { from: shiftDayKey(today, -DAYS_BACK), to: shiftDayKey(today, DAYS_AHEAD) };
}

/** Given back or refused, a time may be asked for once more. */
export const holdsTime = ({ status }: { status?: string }) =>
  status !== 'cancelled' && status !== 'rejected';

/** The user's own requests, the newest day first; `timeOf` gives a text that sorts by time. */
export function useMeetings<Item>(
  read: () => Promise<readonly Item[]>,
  timeOf: (item: Item) => string,
) {
  const newestFirst = (one: Item, other: Item) =>
    Number(timeOf(one) < timeOf(other)) - Number(timeOf(one) > timeOf(other));
  return useLoad<readonly Item[]>(async () => [...(await read())].sort(newestFirst), {
    once: true,
  });
}
