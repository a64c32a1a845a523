import { loadSession, type StoredSession } from '../gateway/sessionStore';

interface Look {
  session: Promise<StoredSession>;
  signedOut: boolean;
}

let first: Look | null = null;

/** Reads the store while the first screen is still being built: most often nobody has to wait. */
export function startReadingSession(): void {
  const look: Look = { session: loadSession(), signedOut: false };
  first = look;
  look.session.then(
    ({ token }) => {
      look.signedOut = !token;
    },
    () => {},
  );
}

export const isKnownSignedOut = (): boolean => first?.signedOut ?? false;

/** The session to restore. The first look serves once; what the store holds may change after it. */
export function takeStoredSession(): Promise<StoredSession> {
  const session = first?.session ?? loadSession();
  first = null;
  return session;
}
