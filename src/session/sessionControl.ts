import { claimQueuesFor, keepQueuesFor } from '../attendance/queueOwner';
import { setBackgroundAttendanceConfig } from '../attendance/nativeLocation';
import { LANGUAGE_KEY } from '../core/i18n';
import { failureMessage } from '../core/failureText';
import type { SessionUser } from '../gateway/endpoints/authentication';
import { createTaskQueue, singleFlight } from '../gateway/taskQueue';
import { api } from '../gateway/api';
import { beginSession, currentSession } from '../gateway/currentSession';
import { setAccountLockedHandler } from '../gateway/service';
import { clearStoredSession, saveSession } from '../gateway/sessionStore';
import {
  getBaseUrl,
  getRefreshToken,
  getToken,
  logoutAuth,
  refreshSession,
  setRefreshToken,
  setSessionExpiredHandler,
  setToken,
} from '../gateway/transport';
import { closeAlerts } from '../platform/alert';
import { onAppStateChange } from '../platform/appState';
import { keyValueStore } from '../platform/keyValueStore';
import { createFaceGuard } from './faceGuard';
import { registerFaceSessionLockHandler } from './faceLock';
import { takeStoredSession } from './storedSession';
import { removeFaceBypass, removeFaceSession } from './faceSession';
import { registerGameplayAuthHandlers } from './gameplaySession';
import { collectNativeQueues, endAttendanceAtSignOut } from './punchHandover';
import {
  cancelRefreshTokenExpiryReminder,
  scheduleRefreshTokenExpiryReminder,
} from './refreshReminder';
import { sessionUserId } from './sessionUser';

export interface SessionState {
  user: SessionUser | null;
  /** The stored session is still being restored. */
  loading: boolean;
  faceVerified: boolean;
  /** The gateway marked the account locked. */
  locked: boolean;
}

export const SIGNED_OUT: SessionState = {
  user: null,
  loading: false,
  faceVerified: false,
  locked: false,
};

export type LoginAnswer = Awaited<ReturnType<typeof api.loginWithOtp>>;

/** The session itself; `publish` takes what the screens see of it. */
export function createSession(publish: (change: Partial<SessionState>) => void) {
  const face = createFaceGuard((faceVerified) => publish({ faceVerified }));
  /** Only the token is known of the user: the gateway was out of reach, or told no more. */
  let userUnread = false;
  /** The end of a sign-out must not wipe the sign-in that follows it, nor the other way round. */
  const inTurn = createTaskQueue();

  async function restore(isCancelled: () => boolean): Promise<void> {
    void removeFaceBypass().catch(() => {});
    try {
      const stored = await takeStoredSession();
      if (isCancelled() || !stored.token) return;
      setToken(stored.token);
      setRefreshToken(stored.refreshToken);
      if (stored.refreshExpiresAt) void scheduleRefreshTokenExpiryReminder(stored.refreshExpiresAt);
      setBackgroundAttendanceConfig(getBaseUrl(), stored.token);
      // What the start told the gateway was nobody's.
      void sendLanguage().catch(() => {});
      await face.restore();
      if (isCancelled()) return;
      const user = await restoreUser();
      userUnread = !sessionUserId(user);
      if (!isCancelled() && getToken()) publish({ user, locked: isLocked(user) });
    } catch {
      forgetTokens();
      face.revoke();
      publish({ user: null });
    } finally {
      if (!isCancelled()) publish({ loading: false });
    }
  }

  /** Null when the session is over; a phone that is merely offline stays signed in. */
  async function restoreUser(): Promise<SessionUser | null> {
    let failure: unknown;
    try {
      return await readUser();
    } catch (error) {
      failure = error;
    }
    if (getRefreshToken()) {
      try {
        await renewTokens();
        return await readUser();
      } catch (error) {
        const message = (failureMessage(error) || failureMessage(failure)).toLowerCase();
        if (!SESSION_OVER.test(message)) return placeholderUser();
      }
    }
    forgetTokens();
    face.revoke();
    endAttendanceAtSignOut();
    setBackgroundAttendanceConfig('', '');
    await removeStoredSession().catch(() => {});
    return null;
  }

  async function login(phone: string, otp: string): Promise<LoginAnswer> {
    const answer = await api.loginWithOtp(phone, otp);
    const { token } = answer;
    if (!token) throw new Error(answer.error ?? answer.message ?? 'Login failed');
    await inTurn(() => signIn({ ...answer, token }, phone));
    return answer;
  }

  async function signIn(answer: LoginAnswer & { token: string }, phone: string): Promise<void> {
    const { token, refreshToken, refreshExpiresAt } = answer;
    const user = answer.data ?? answer.user ?? { token };
    await claimQueuesFor(sessionUserId(user) || phone, collectNativeQueues);

    userUnread = !sessionUserId(user);
    setToken(token);
    setRefreshToken(refreshToken);
    face.revoke();
    setBackgroundAttendanceConfig(getBaseUrl(), token);
    publish({
      user,
      locked: Boolean(answer.locked ?? answer.data?.locked ?? answer.user?.locked),
    });
    if (refreshExpiresAt) void scheduleRefreshTokenExpiryReminder(refreshExpiresAt);
    void sendLanguage().catch(() => {});
    // A phone that can't store it stays signed in until the app is closed.
    await Promise.allSettled([
      saveSession({
        token,
        refreshToken: refreshToken ?? null,
        refreshExpiresAt: refreshExpiresAt ?? null,
      }),
      removeFaceSession(),
    ]);
  }

  /** Calls that overlap share one sign-out. */
  const logout = singleFlight(() => inTurn(signOut));

  async function signOut(): Promise<void> {
    beginSession();
    closeAlerts();
    endAttendanceAtSignOut();
    void cancelRefreshTokenExpiryReminder();
    // Sent before the tokens go: the gateway has to know whose face session ends.
    void api.clearFaceSession();
    // Not waited for: a slow gateway would leave the screens to whoever takes the phone next.
    void logoutAuth();
    face.revoke();
    publish({ user: null, locked: false });
    setBackgroundAttendanceConfig('', '');
    await removeStoredSession();
  }

  async function refreshUser(): Promise<SessionUser | null> {
    if (!getToken()) return null;
    const session = currentSession();
    const answer = await api.getMe().catch(() => undefined);
    if (!answer?.data || !session.stillMine()) return null;
    userUnread = false;
    publish({ user: answer.data, locked: isLocked(answer.data) });
    return answer.data;
  }

  function readMissingUser(): void {
    if (userUnread) void refreshUser();
  }

  async function refreshSessionSilently(): Promise<boolean> {
    if (!getRefreshToken()) return false;
    try {
      await renewTokens();
      setBackgroundAttendanceConfig(getBaseUrl(), getToken());
      return true;
    } catch {
      return false;
    }
  }

  /** Restores the stored session and listens until the returned function is called. */
  function start(): () => void {
    let cancelled = false;
    setSessionExpiredHandler(() => {
      // Requests that waited together each report the end of the same session.
      if (getToken()) void logout().catch(() => {});
    });
    setAccountLockedHandler(() => {
      // The return to the app looks whether it has been unlocked.
      userUnread = true;
      publish({ locked: true });
    });
    registerFaceSessionLockHandler(face.requireFaceVerification);
    registerGameplayAuthHandlers({
      applyDeferredFaceVerification: face.lockFaceSession,
      refreshSessionSilently,
      bumpFaceSessionActivity: face.bumpFaceSessionActivity,
    });
    const stopListening = onAppStateChange((state) => {
      face.noteAppState(state);
      if (state === 'active') readMissingUser();
    });
    void restore(() => cancelled);
    return () => {
      cancelled = true;
      stopListening();
      face.stop();
      setSessionExpiredHandler(null);
      setAccountLockedHandler(null);
      registerFaceSessionLockHandler(null);
      registerGameplayAuthHandlers(null);
    };
  }

  return {
    start,
    login,
    logout,
    refreshUser,
    onFaceVerified: () => {
      readMissingUser();
      return face.onFaceVerified();
    },
    requireFaceVerification: face.requireFaceVerification,
    bumpFaceSessionActivity: face.bumpFaceSessionActivity,
  };
}

const SESSION_OVER = /invalid or expired refresh|no_refresh_token|unauthorized|not authorized/;

const isLocked = (user: SessionUser | null): boolean => Boolean(user?.locked);

const placeholderUser = (): SessionUser => ({ token: getToken() ?? undefined });

function forgetTokens() {
  setToken(null);
  setRefreshToken(null);
}

async function readUser(): Promise<SessionUser> {
  const { data } = await api.getMe();
  if (!data) return placeholderUser();
  const id = sessionUserId(data);
  if (id) await keepQueuesFor(id).catch(() => {});
  return data;
}

/** The gateway client keeps and stores the new tokens itself. */
async function renewTokens(): Promise<void> {
  const { refreshExpiresAt } = await refreshSession();
  if (refreshExpiresAt) void scheduleRefreshTokenExpiryReminder(refreshExpiresAt);
}

async function removeStoredSession(): Promise<void> {
  await Promise.all([clearStoredSession(), removeFaceSession()]);
}

async function sendLanguage(): Promise<void> {
  const language = await keyValueStore.getItem(LANGUAGE_KEY);
  await api.setUserLanguage(language === 'en' ? 'en' : 'fa');
}
