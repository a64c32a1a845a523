import { useState } from 'react';
import { changed } from '../../core/proofs';
import type { Answer } from '../../gateway/service';
import { isSame, withEdits } from '../domain/edits';

interface RecordEdit<Data, Body> {
  /** What the form would have sent as it was opened. */
  opened: Body;
  edited: Body;
  /** The same of the record as it is in the data now; nothing when it is gone. */
  pick: (data: Data) => Body | undefined;
  send: (body: Body, data: Data) => Promise<Answer<unknown>>;
}

/**
 * Gives what makes a `write` of an edited record, for records that are written whole while
 * colleagues work on them too; `put` says how it will stand.
 */
export function useEdit() {
  // A field that went out and was put back since is a change as well: the answer may have been lost.
  const [sent] = useState(() => new Set<string>());

  return <Data, Body extends object>({ opened, edited, pick, send }: RecordEdit<Data, Body>) => {
    const untouched = Object.entries(opened).filter(
      ([name, value]) => !sent.has(name) && isSame(value, edited[name as keyof Body]),
    );
    const before = Object.fromEntries(untouched) as Partial<Body>;
    const changes = Object.keys(edited).filter((name) => !(name in before));
    const put = (now: Body): Body => withEdits(before, edited, now);
    return {
      put,
      onNewest: true as const,
      request: async (data: Data) => {
        changes.forEach((name) => sent.add(name));
        const answer = await send(put(pick(data)!), data);
        sent.clear();
        return answer;
      },
      // Saved as it was opened it is sent all the same: the gateway notes who looked through it.
      proof: changed(pick, (now) => changes.length > 0 && isSame(put(now), now)),
    };
  };
}
