import { clamp } from '../core/clamp';
import { api } from '../gateway/api';
import { getToken } from '../gateway/transport';
import { keyValueStore } from '../platform/keyValueStore';

/**
 * The face session as it stands on the phone. Punches read it straight from storage, so they and
 * the gate agree after a restart too.
 */
const VERIFIED_KEY = 'velmFaceVerified';
const VERIFIED_UNTIL_KEY = 'velmFaceVerifiedUntil';
const LAST_ACTIVITY_KEY = 'velmLastFaceActivityAt';
const SESSION_MINUTES_KEY = 'velmFaceVerifySessionMinutes';
/** Left by earlier versions. */
const BYPASS_KEY = 'velmFaceBypass';

const SESSION_MINUTES = 60;
const INACTIVITY_MINUTES = 90;
const LONGEST_MINUTES = 1440;
export const MINUTE_MS = 60_000;

export interface StoredFaceSession {
  /** Epoch ms; 0 when none is stored. */
  until: number;
  verified: boolean;
  /** Epoch ms; 0 when none is stored. */
  lastActivity: number;
}

export async function readFaceSession(): Promise<StoredFaceSession> {
  const stored = await keyValueStore.getMany([VERIFIED_KEY, VERIFIED_UNTIL_KEY, LAST_ACTIVITY_KEY]);
  return {
    until: Number(stored[VERIFIED_UNTIL_KEY] ?? 0),
    verified: stored[VERIFIED_KEY]?.toLowerCase() === 'true',
    lastActivity: Number(stored[LAST_ACTIVITY_KEY] ?? 0),
  };
}

/** Whether the gateway would take a punch now, as far as the phone knows. */
export async function isLocalFaceSessionActive(): Promise<boolean> {
  if (!getToken()) return false;
  const { until } = await readFaceSession().catch(() => ({ until: 0 }));
  return isRunning(until);
}

export function isRunning(until: number): boolean {
  return Number.isFinite(until) && until > Date.now();
}

/** Both at once: a flag left without its end would open a full session at the next start. */
export function storeFaceSession(until: number): Promise<void> {
  return keyValueStore.setMany({ [VERIFIED_UNTIL_KEY]: String(until), [VERIFIED_KEY]: 'true' });
}

export function storeFaceSessionFlag(): Promise<void> {
  return keyValueStore.setItem(VERIFIED_KEY, 'true');
}

export function storeFaceActivity(): Promise<void> {
  return keyValueStore.setItem(LAST_ACTIVITY_KEY, String(Date.now()));
}

export function removeFaceSession(): Promise<void> {
  return keyValueStore.removeMany([VERIFIED_KEY, VERIFIED_UNTIL_KEY, LAST_ACTIVITY_KEY]);
}

export function removeFaceBypass(): Promise<void> {
  return keyValueStore.removeItem(BYPASS_KEY);
}

function normalizeMinutes(value: unknown, fallback: number): number {
  const minutes = value === undefined || value === null ? NaN : Number(value);
  if (!Number.isFinite(minutes)) return fallback;
  return clamp(Math.floor(minutes), 1, LONGEST_MINUTES);
}

export function normalizeSessionMinutes(value: unknown): number {
  return normalizeMinutes(value, SESSION_MINUTES);
}

export function normalizeInactivityMinutes(value: unknown): number {
  return normalizeMinutes(value, INACTIVITY_MINUTES);
}

export async function getCachedFaceVerifySessionMinutes(): Promise<number> {
  const stored = await keyValueStore.getItem(SESSION_MINUTES_KEY).catch(() => null);
  return normalizeSessionMinutes(stored);
}

/** The organisation's minutes, kept for the next time; undefined when they can't be read. */
export async function refreshFaceVerifySessionMinutesFromServer(): Promise<number | undefined> {
  try {
    const { data } = await api.getSystemSettings();
    const minutes = normalizeSessionMinutes(data?.faceVerifySessionMinutes);
    await keyValueStore.setItem(SESSION_MINUTES_KEY, String(minutes));
    return minutes;
  } catch {
    return undefined;
  }
}

export async function resolveFaceVerifySessionMs(): Promise<number> {
  const minutes =
    (await refreshFaceVerifySessionMinutesFromServer()) ??
    (await getCachedFaceVerifySessionMinutes());
  return minutes * MINUTE_MS;
}

/** How long the phone may lie unused before the face is asked for again. */
export async function readInactivityLimitMs(): Promise<number> {
  const answer = await api.getSystemSettings().catch(() => undefined);
  return normalizeInactivityMinutes(answer?.data?.inactivityReauthMinutes) * MINUTE_MS;
}
