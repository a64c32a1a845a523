import { idOf } from './idOf';
import { listOf } from './listOf';

/** What the data say of a write whose answer was lost. */
export type Verdict =
  | 'done'
  | 'notDone'
  /** It has gone another way meanwhile: somebody else decided, or a deadline passed. */
  | 'overtaken'
  /** It can't be seen any more. Right after this write that is its own doing, else a colleague's. */
  | 'gone'
  /** They can't tell. */
  | 'untold';

/** How the data that a screen shows tell what became of a write. */
export interface Proof<Data> {
  /** `before`: what they said before the first try, where that is known. */
  judge: (now: Data, before: Data | undefined) => Verdict;
  /** Of a new record: what was filled in, by which one write is told from the next. */
  content?: string;
  /** Others leave the same trace, so what surely hasn't arrived isn't looked for once more. */
  isGuess?: boolean;
  /** Of a new record that has arrived. */
  findId?: (now: Data, before: Data | undefined) => string;
}

/**
 * A step on a record's way, such as an approval: `isDone` asks for what this press wants, with its
 * amount and its author where the record tells them. Done otherwise or gone, it was overtaken;
 * `gone` says what else it means that the record can't be seen any more.
 */
export const decided = <Data, Kept>(
  pick: (data: Data) => Kept | undefined,
  isDone: (kept: Kept) => boolean,
  gone: Verdict = 'overtaken',
): Proof<Data> => ({
  judge: (now, before) => {
    const kept = pick(now);
    if (kept !== undefined && isDone(kept)) return 'done';
    const former = before === undefined ? undefined : pick(before);
    if (former === undefined || standingOf(former) === standingOf(kept)) return 'notDone';
    return kept === undefined ? gone : 'overtaken';
  },
});

const standingOf = (kept: unknown): unknown =>
  typeof kept === 'object' && kept ? ((kept as { status?: unknown }).status ?? '') : kept;

/** A record that is written over, whatever others do to it meanwhile. */
export const changed = <Data, Kept>(
  pick: (data: Data) => Kept | undefined,
  isDone: (kept: Kept) => boolean,
): Proof<Data> => ({
  judge: (now) => {
    const kept = pick(now);
    if (kept === undefined) return 'overtaken';
    return isDone(kept) ? 'done' : 'notDone';
  },
});

/** Who files the same once more after this wants another one. */
const isOver = (kept: { status?: unknown }): boolean =>
  ['cancelled', 'rejected'].includes(String(kept.status).toLowerCase());

/** A new record: there is one with this content that wasn't there before. */
export const added = <Data, Kept extends object, Content>(
  list: (data: Data) => readonly Kept[] | undefined,
  content: Content,
  isSame: (kept: Kept, content: Content) => boolean,
): Proof<Data> => {
  const alikeIn = (data: Data) =>
    listOf(list(data)).filter((one) => !isOver(one) && isSame(one, content));
  const find = (now: Data, before: Data | undefined) => {
    const alike = alikeIn(now);
    if (before === undefined) return alike[0];
    const known = new Set(listOf(list(before)).map(idOf));
    if (alike.some(idOf)) return alike.find((one) => !known.has(idOf(one)));
    return alike[alikeIn(before).length];
  };
  return {
    content: JSON.stringify(content) ?? '',
    judge: (now, before) => {
      if (!find(now, before)) return 'notDone';
      return before === undefined ? 'untold' : 'done';
    },
    findId: (now, before) => idOf(find(now, before)),
  };
};

/** A removal: the record is gone, whoever was faster. */
export const removed = <Data>(pick: (data: Data) => unknown): Proof<Data> => ({
  judge: (now) => (pick(now) === undefined ? 'done' : 'notDone'),
});

/** For the few writes that leave nothing to read behind. */
export const untold: Proof<unknown> = { judge: () => 'untold' };
