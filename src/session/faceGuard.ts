import {
  clearNativeFaceVerifiedUntil,
  setNativeFaceVerifiedUntil,
} from '../attendance/nativeLocation';
import { painted } from '../core/painted';
import { api } from '../gateway/api';
import { createSessions } from '../gateway/currentSession';
import { getToken } from '../gateway/transport';
import { closeAlerts } from '../platform/alert';
import { currentAppState, type AppStateName } from '../platform/appState';
import { noteFaceCheckPassed, noteFaceLock } from './faceLock';
import {
  getCachedFaceVerifySessionMinutes,
  isRunning,
  MINUTE_MS,
  readFaceSession,
  readInactivityLimitMs,
  refreshFaceVerifySessionMinutesFromServer,
  removeFaceSession,
  resolveFaceVerifySessionMs,
  storeFaceActivity,
  storeFaceSession,
  storeFaceSessionFlag,
} from './faceSession';
import { deferFaceVerificationDuringGameplay, isGameplaySessionActive } from './gameplaySession';
import { resumePunchesAfterFaceCheck } from './punchHandover';

const CHECK_EVERY_MS = 60_000;

/** Grants, keeps alive and ends the face session; `publish` hears whether it is granted. */
export function createFaceGuard(publish: (faceVerified: boolean) => void) {
  let granted = false;
  // A late answer that belongs to an earlier face session must not touch the one of now.
  const sessions = createSessions();
  let appState: AppStateName = currentAppState();
  let wasInBackground = false;
  let timer: ReturnType<typeof setInterval> | undefined;

  function setGranted(value: boolean) {
    granted = value;
    noteFaceLock(!granted);
    clearInterval(timer);
    if (granted && getToken()) {
      timer = setInterval(() => {
        if (appState === 'active') void checkFaceSessionExpiry();
      }, CHECK_EVERY_MS);
    }
    publish(granted);
  }

  /** Forgets the granted state without touching what is stored. */
  function revoke() {
    sessions.begin();
    setGranted(false);
    clearNativeFaceVerifiedUntil();
  }

  async function restore(): Promise<void> {
    const stored = await readFaceSession();
    let { until } = stored;
    if (stored.verified && !(Number.isFinite(until) && until > 0)) {
      until = Date.now() + (await resolveFaceVerifySessionMs());
      await storeFaceSession(until);
    }
    if (!isRunning(until) || !getToken()) {
      revoke();
      return;
    }
    setNativeFaceVerifiedUntil(until);
    if (!stored.lastActivity) await storeFaceActivity().catch(() => {});
    setGranted(true);
  }

  async function onFaceVerified(): Promise<void> {
    if (!getToken()) return;
    noteFaceCheckPassed();
    const session = sessions.current();
    const persist = async (minutes: number, note: string) => {
      if (!session.stillMine()) return;
      const until = Date.now() + minutes * MINUTE_MS;
      await storeFaceSession(until);
      if (!session.stillMine()) return;
      setNativeFaceVerifiedUntil(until);
      console.log(`[auth.face] ${note}`, { minutes, until });
    };

    setGranted(true);
    // The app is drawn first: the employee waits for that.
    await painted();
    try {
      await persist(await getCachedFaceVerifySessionMinutes(), 'persisted session from cache');
      void (async () => {
        const minutes = await refreshFaceVerifySessionMinutesFromServer();
        if (minutes) await persist(minutes, 'updated session from server');
      })().catch((error) => logFailure('server refresh', error));
    } catch (error) {
      if (session.stillMine()) await storeFaceSessionFlag().catch(() => {});
      logFailure('storage fallback', error);
    }
    if (!session.stillMine()) return;
    resumePunchesAfterFaceCheck();
    await storeFaceActivity().catch(() => {});
  }

  function lockFaceSession(): void {
    // Whoever holds the phone by now must not answer for the employee who was asked.
    if (granted) closeAlerts();
    revoke();
    wasInBackground = false;
    void removeFaceSession().catch(() => {});
    void api.clearFaceSession();
  }

  function requireFaceVerification(): void {
    if (isGameplaySessionActive()) deferFaceVerificationDuringGameplay();
    else lockFaceSession();
  }

  async function checkFaceSessionExpiry(): Promise<void> {
    if (!getToken() || !granted) return;
    try {
      const { until } = await readFaceSession();
      if (until > 0 && Number.isFinite(until) && !isRunning(until)) {
        requireFaceVerification();
        return;
      }
      const limit = await readInactivityLimitMs();
      const { lastActivity } = await readFaceSession();
      if (!granted || !(lastActivity > 0) || !Number.isFinite(lastActivity)) return;
      if (Date.now() - lastActivity >= limit) requireFaceVerification();
    } catch {
      // The next check reads again.
    }
  }

  async function bumpFaceSessionActivity(): Promise<void> {
    if (getToken() && granted) await storeFaceActivity().catch(() => {});
  }

  function noteAppState(state: AppStateName): void {
    appState = state;
    if (!getToken()) return;
    if (state === 'background') wasInBackground = true;
    if (state === 'active' && wasInBackground) {
      wasInBackground = false;
      void checkFaceSessionExpiry();
    }
  }

  return {
    restore,
    revoke,
    onFaceVerified,
    lockFaceSession,
    requireFaceVerification,
    bumpFaceSessionActivity,
    noteAppState,
    stop: () => clearInterval(timer),
  };
}

function logFailure(step: string, error: unknown) {
  console.log(`[auth.face] onFaceVerified ${step} error=`, (error as Error)?.message);
}
