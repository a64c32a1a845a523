import { delivery } from '../../core/delivery';
import { currentSession } from '../../gateway/currentSession';
import { answered } from '../../gateway/failures';
import type { Answer } from '../../gateway/service';

export const isSame = (one: unknown, other: unknown): boolean =>
  JSON.stringify(one) === JSON.stringify(other);

/**
 * What the user changed since a record was opened, put upon the record as colleagues have left it
 * meanwhile. `groups` are parts of one thing: half of each would make a third.
 */
export function withEdits<Values extends object>(
  opened: Values,
  edited: Values,
  now: Values,
  groups: readonly (readonly (keyof Values)[])[] = [],
): Values {
  const changed = (Object.keys(edited) as (keyof Values)[])
    .filter((name) => !isSame(edited[name], opened[name]))
    .flatMap((name) => groups.find((group) => group.includes(name)) ?? [name]);
  return Object.assign({ ...now }, ...changed.map((name) => ({ [name]: edited[name] }))) as Values;
}

/** Whether a record says all that was sent; what is missing counts as empty. */
export const holds = (record: unknown, sent: unknown): boolean =>
  typeof sent === 'object' && sent
    ? Object.entries(sent).every(([name, value]) =>
        holds((record as Record<string, unknown> | null | undefined)?.[name], value),
      )
    : String(record ?? '') === String(sent ?? '');

const sentOver = new WeakMap<object, Set<string>>();

/**
 * For records that are written whole while others work on them: what the user changed in `record`,
 * to be put upon what stands there by then. A field that went out before and was put back since is
 * a change as well, for the answer may have been lost.
 */
export function editsOf<Kept extends object, Body extends object>(
  record: Kept,
  bodyOf: (kept: Kept) => Body,
  edited: Body,
) {
  const sent = sentOver.get(record) ?? new Set();
  const untouched = Object.entries(bodyOf(record)).filter(
    ([name, value]) => !sent.has(name) && isSame(value, edited[name as keyof Body]),
  );
  const opened = Object.fromEntries(untouched) as Body;
  const upon = (now: Kept): Body => withEdits(opened, edited, bodyOf(now));
  return {
    upon: (now: Kept): Body => {
      Object.keys(edited).forEach((name) => name in opened || sent.add(name));
      // A screen shows from now on what was read for this.
      for (const shown of [record, now]) sentOver.set(shown, sent);
      return upon(now);
    },
    /** Not before they were sent: also a save without changes goes out. */
    standIn: (now: Kept): boolean => sentOver.has(record) && holds(bodyOf(now), upon(now)),
  };
}

interface Edit<Body> {
  /** What the form would have sent as it was opened. */
  opened: Body;
  edited: Body;
  /** The same of the record as the gateway holds it now; nothing when it is gone. */
  read: () => Promise<Body | undefined>;
  /** Said of a record that is gone. */
  missing?: string;
  send: (body: Body) => Promise<Answer<unknown>>;
}

/**
 * Records are written whole, so they are read again first: others work on them too. Gives what the
 * record says now.
 */
export async function saveEdit<Body extends object>(edit: Edit<Body>): Promise<Body> {
  const session = currentSession();
  const now = await edit.read();
  if (!now) throw new Error(edit.missing);
  session.assertMine();
  const body = withEdits(edit.opened, edit.edited, now);
  await delivery()(
    () => answered(edit.send(body)),
    async () => isSame(await edit.read(), body),
  );
  return body;
}
