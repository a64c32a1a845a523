import { createTaskQueue } from './taskQueue';
import { secureStore } from '../platform/secureStore';

/** The session as it outlives the app's process. */
export interface StoredSession {
  token: string | null;
  refreshToken: string | null;
  /** When the refresh token runs out, exactly as the gateway sent it. */
  refreshExpiresAt: string | null;
}

/** In the order in which they are written. */
const KEYS: Record<keyof StoredSession, string> = {
  token: 'velmAuthToken',
  refreshToken: 'velmRefreshToken',
  refreshExpiresAt: 'velmRefreshExpiresAt',
};

const FIELDS = Object.keys(KEYS) as (keyof StoredSession)[];

// One operation after the other: a sign-out must not be overtaken by a write that began before it.
const inTurn = createTaskQueue();

export function loadSession(): Promise<StoredSession> {
  return inTurn(async () => ({
    token: await secureStore.getItem(KEYS.token),
    refreshToken: await secureStore.getItem(KEYS.refreshToken),
    refreshExpiresAt: await secureStore.getItem(KEYS.refreshExpiresAt),
  }));
}

/**
 * Stores the given fields in their order and leaves the others as they are; null removes one.
 * Nothing more is written once `isCurrent` says that the session has ended meanwhile.
 */
export function saveSession(
  session: Partial<StoredSession>,
  isCurrent: () => boolean = () => true,
): Promise<void> {
  return inTurn(async () => {
    for (const field of FIELDS) {
      const value = session[field];
      if (value === undefined) continue;
      if (!isCurrent()) return;
      if (value === null) await secureStore.removeItem(KEYS[field]);
      else await secureStore.setItem(KEYS[field], value);
    }
  });
}

export function clearStoredSession(): Promise<void> {
  return saveSession({ token: null, refreshToken: null, refreshExpiresAt: null });
}
