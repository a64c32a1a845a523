import { localDayKey, shiftDayKey } from '../../core/dates';
import { delivery } from '../../core/delivery';
import { useLoad } from '../../core/useLoad';
import { answered } from '../../gateway/failures';
import type { Id } from '../../gateway/url';

const DAYS_BACK = 30;

/** The days whose requests are listed. */
export function listedDays(daysAhead: number) {
  const today = localDayKey();
  return { from: shiftDayKey(today, -DAYS_BACK), to: shiftDayKey(today, daysAhead) };
}

interface Meeting {
  _id?: string;
  status?: string;
}

interface MeetingSource<Item> {
  read: () => Promise<readonly Item[]>;
  /** The day and the time as texts, which sort as they follow one another. */
  timeOf: (item: Item) => string;
  cancel: (id: Id) => Promise<object>;
}

/** The user's own requests, the newest day first. */
export function useMeetings<Item extends Meeting>({ read, timeOf, cancel }: MeetingSource<Item>) {
  const newestFirst = (one: Item, other: Item) => (timeOf(one) < timeOf(other) ? 1 : -1);
  const list = useLoad(async () => [...(await read())].sort(newestFirst), { once: true });
  return {
    list,
    /** Counts as done, too, when only its answer was lost. */
    cancel: async (id: string) => {
      const isCancelled = ({ _id, status }: Item) => _id === id && status === 'cancelled';
      try {
        await delivery()(
          () => answered(cancel(id)),
          async () => (await read()).some(isCancelled),
        );
        list.setData((items) =>
          items.map((item) => (item._id === id ? { ...item, status: 'cancelled' } : item)),
        );
      } finally {
        // Refused, it has been decided meanwhile.
        void list.reload();
      }
    },
  };
}
