import { storedDay, timeOf } from './days';

/** Records that belong together, by a key that depends on them alone. */
interface Round<Item> {
  id: string;
  items: Item[];
  /** The latest of their times. */
  time: string | undefined;
}

/** The newest round first; each holds its records in the order of the list. */
export function groupRounds<Item>(
  items: readonly Item[],
  keyOf: (item: Item) => string,
  timeIn: (item: Item) => string | undefined,
): Round<Item>[] {
  const rounds = new Map<string, Round<Item>>();
  for (const item of items) {
    const id = keyOf(item);
    const time = timeIn(item);
    const round = rounds.get(id);
    if (!round) rounds.set(id, { id, items: [item], time });
    else {
      round.items.push(item);
      if (timeOf(time) > timeOf(round.time)) round.time = time;
    }
  }
  return [...rounds.values()].sort((a, b) => timeOf(b.time) - timeOf(a.time));
}

/** The hour in UTC, which older records without a round were made in together. */
export function dayBucket(time: string | number | null | undefined): string {
  return storedDay(time) ? new Date(time!).toISOString().slice(0, 13) : 'none';
}

export const newRoundId = (prefix: 'cr' | 'lr'): string =>
  `${prefix}_${Date.now().toString(36)}_${Math.random().toString(36).slice(2, 8)}`;
