import {
  createContext,
  useContext,
  useLayoutEffect,
  useMemo,
  useState,
  type ReactNode,
} from 'react';
import type { SessionUser } from '../gateway/endpoints/authentication';
import { isKnownSignedOut } from './storedSession';
import { createSession, SIGNED_OUT, type LoginAnswer, type SessionState } from './sessionControl';

export interface Auth extends SessionState {
  /** Fails with the message that the login screen shows. */
  login(phone: string, otp: string): Promise<LoginAnswer>;
  logout(): Promise<void>;
  /** Reads the user record again; null when that failed. */
  refreshUser(): Promise<SessionUser | null>;
  /** Starts a face session and completes a punch that waited for it. */
  onFaceVerified(): Promise<void>;
  /** Ends the face session, after the running game if there is one. */
  requireFaceVerification(): void;
  bumpFaceSessionActivity(): Promise<void>;
}

const AuthContext = createContext<Auth | null>(null);

export function useAuth(): Auth {
  const auth = useContext(AuthContext);
  if (!auth) throw new Error('useAuth must be used inside AuthProvider');
  return auth;
}

export function AuthProvider({ children }: { children: ReactNode }) {
  const [state, setState] = useState<SessionState>(() => ({
    ...SIGNED_OUT,
    loading: !isKnownSignedOut(),
  }));
  const [session] = useState(() =>
    createSession((change) => setState((before) => changed(before, change))),
  );
  // Before the first paint, so that a signed-out phone opens on the login screen, not a spinner.
  useLayoutEffect(() => session.start(), [session]);

  const auth = useMemo(() => ({ ...session, ...state }), [session, state]);
  return <AuthContext.Provider value={auth}>{children}</AuthContext.Provider>;
}

/** The same record when nothing is new, so that nothing is drawn again. */
function changed(before: SessionState, change: Partial<SessionState>): SessionState {
  const after = { ...before, ...change };
  const names = Object.keys(after) as (keyof SessionState)[];
  return names.some((name) => after[name] !== before[name]) ? after : before;
}
