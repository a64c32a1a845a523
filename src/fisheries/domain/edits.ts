import { delivery } from '../../core/delivery';
import { changed } from '../../core/proofs';
import { currentSession } from '../../gateway/currentSession';
import { answered } from '../../gateway/failures';
import type { Answer } from '../../gateway/service';

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/**
 * What the user changed since a record was opened, put upon the record as colleagues have left it
 * meanwhile. The fields of a group belong together: half of each would make a third thing.
 */
export function withEdits<Values extends object>(
  opened: Values,
  edited: Values,
  now: Values,
  groups: readonly (readonly (keyof Values)[])[] = [],
): Values {
  const names = (Object.keys(edited) as (keyof Values)[])
    .filter((name) => !isSame(edited[name], opened[name]))
    .flatMap((name) => groups.find((group) => group.includes(name)) ?? [name]);
  return Object.assign({ ...now }, ...names.map((name) => ({ [name]: edited[name] }))) as Values;
}

interface RecordEdit<Data, Body> {
  /** What the form would have sent as it was opened. */
  opened: Body;
  edited: Body;
  /** The same of the record as it is in the data now; nothing when it is gone. */
  pick: (data: Data) => Body | undefined;
  send: (body: Body, data: Data) => Promise<Answer<unknown>>;
}

/** For `write`: an edit of a record that is written whole while colleagues work on it too. */
export function editOf<Data, Body extends object>({
  opened,
  edited,
  pick,
  send,
}: RecordEdit<Data, Body>) {
  const put = (now: Body) => withEdits(opened, edited, now);
  // Saved as it was opened it is sent all the same: the gateway notes who looked through it.
  const isEdited = !isSame(opened, edited);
  return {
    onNewest: true as const,
    request: (data: Data) => send(put(pick(data)!), data),
    proof: changed(pick, (now) => isEdited && isSame(put(now), now)),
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
