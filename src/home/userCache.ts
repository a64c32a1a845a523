import type { SessionUser } from '../gateway/endpoints/authentication';
import { sessionUserId } from '../session/sessionUser';

let ownerId = '';
let session = 0;

/**
 * What home keeps in memory belongs to one person: after a sign-out or for another user none of it
 * is shown. A restored session may learn its user's id only later.
 */
export function keepHomeDataFor(user: SessionUser | null | undefined): void {
  const id = sessionUserId(user);
  if (user && (!id || !ownerId || id === ownerId)) {
    ownerId ||= id;
    return;
  }
  ownerId = id;
  session += 1;
}

/** Counts the changes of user. */
export const homeSession = () => session;

/** Keeps the last loaded value for as long as its user stays. */
export function createUserCache<Value>() {
  let kept: { value: Value; at: number; session: number } | null = null;
  return {
    read(maxAgeMs: number): Value | null {
      if (kept?.session !== session) kept = null;
      return kept && Date.now() - kept.at <= maxAgeMs ? kept.value : null;
    },
    async load(fetchValue: () => Promise<Value>): Promise<Value> {
      const startedIn = session;
      const value = await fetchValue();
      // An answer for the user before must not reach the next one.
      if (startedIn === session) kept = { value, at: Date.now(), session };
      return value;
    },
  };
}
