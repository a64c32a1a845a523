import type { WindowConfig } from '../gateway/endpoints/tracking';
import { unawaited } from '../core/unawaited';
import { nativeModule, onNativeEvent } from '../platform/nativeModules';
import type { BackgroundLocationModule, RawFix } from '../platform/nativeModuleTypes';

/** One position fix as the app uses it. */
export interface LocationFix {
  coords: {
    latitude: number;
    longitude: number;
    /** Metres. */
    altitude: number | null;
    /** Metres. */
    accuracy: number | null;
    isMock: boolean;
  };
  /** Epoch ms. */
  timestamp: number;
}

export interface NativeServiceSettings extends WindowConfig {
  shouldRunForegroundService?: boolean;
  shouldTrack?: boolean;
  shouldPersistLocation?: boolean;
  shouldShowComplianceAlerts?: boolean;
  resolvedState?: string;
  resolution?: { state?: string; shouldShowComplianceAlerts?: boolean };
}

export type PunchType = 'enter' | 'exit';

export type NotificationState =
  '' | 'leave' | 'mission' | 'mission_at_company' | 'mission_away' | 'at_work' | 'outside';

const service = () => nativeModule('BackgroundLocationModule');

let cachedLastCheckType: PunchType | '' = '';

export function isAvailable(): boolean {
  return Boolean(service());
}

export function addLocationListener(handler: (fix: LocationFix) => void): () => void {
  return onNativeEvent('BackgroundLocation', (raw) => handler(toLocationFix(raw)));
}

export async function getPositionFromNative(): Promise<LocationFix> {
  const module = service();
  if (!module?.getCurrentLocation) throw new Error('Native location not available');
  return toLocationFix(await module.getCurrentLocation());
}

export function toLocationFix(raw: RawFix): LocationFix {
  return {
    coords: {
      latitude: raw.latitude,
      longitude: raw.longitude,
      altitude: raw.altitude ?? null,
      accuracy: raw.accuracy ?? null,
      isMock: raw.isMock === true,
    },
    timestamp: new Date(raw.timestamp ?? 0).getTime() || Date.now(),
  };
}

export async function startNativeBackgroundService(
  settings: NativeServiceSettings,
): Promise<unknown> {
  const module = service();
  if (!module) throw new Error('Native module not available');
  const { resolution, windowStartMinutes = 0, windowEndMinutes = 1440 } = settings;
  return module.startService(
    settings.intervalMinutes ?? 10,
    settings.isMission24h ?? false,
    windowStartMinutes,
    windowEndMinutes,
    settings.workingDaysCsv ?? '',
    settings.isHolidayToday === true,
    settings.weeklyWindowsJson ?? '',
    settings.complianceWindowStartMinutes ?? windowStartMinutes,
    settings.complianceWindowEndMinutes ?? windowEndMinutes,
    settings.shouldRunForegroundService !== false,
    settings.shouldTrack !== false,
    settings.shouldPersistLocation !== false,
    settings.shouldShowComplianceAlerts === true || resolution?.shouldShowComplianceAlerts === true,
    settings.resolvedState ?? resolution?.state ?? '',
  );
}

export async function stopNativeBackgroundService(): Promise<unknown> {
  const module = service();
  if (!module) throw new Error('Native module not available');
  return module.stopService();
}

/** Tells the service something that it keeps for its own work; nobody waits for the answer. */
function tell(call: (module: BackgroundLocationModule) => unknown): void {
  const module = service();
  if (module) unawaited(() => call(module));
}

type MaybeText = string | null | undefined;

/** Two empty texts make the service forget both. */
export function setBackgroundAttendanceConfig(baseUrl?: MaybeText, token?: MaybeText): void {
  tell((module) => module.setBackgroundAttendanceConfig?.(baseUrl ?? '', token ?? ''));
}

export function setTrackingScheduleConfig(baseUrl?: MaybeText, token?: MaybeText): void {
  tell((module) => module.setTrackingScheduleConfig?.(baseUrl ?? '', token ?? ''));
}

export function setNativeFaceVerifiedUntil(epochMs: number): void {
  const until = Number(epochMs);
  tell((module) => module.setFaceVerifiedUntil?.(Number.isFinite(until) && until > 0 ? until : 0));
}

export function clearNativeFaceVerifiedUntil(): void {
  tell((module) =>
    module.clearFaceVerifiedUntil
      ? module.clearFaceVerifiedUntil()
      : module.setFaceVerifiedUntil?.(0),
  );
}

export function setAppLanguage(language: string): void {
  tell((module) => module.setAppLanguage?.(language === 'en' ? 'en' : 'fa'));
}

/** The last punch, with its Tehran day as "YYYY-MM-DD". */
export function setPunchSnapshot(type?: MaybeText, tehranDay?: MaybeText): void {
  const word = type?.toLowerCase();
  cachedLastCheckType = word === 'enter' || word === 'exit' ? word : '';
  tell((module) => module.setPunchSnapshot?.(type ?? '', tehranDay ?? ''));
}

/** The last punch told to the service, for when the gateway can't say; empty at start. */
export function getCachedLastCheckType(): PunchType | '' {
  return cachedLastCheckType;
}

export function setNotificationState(state?: NotificationState | null): void {
  tell((module) => module.setNotificationState?.(state ?? ''));
}

export function setNativeLeaveWindows(windows: unknown): Promise<unknown> {
  const json = JSON.stringify(Array.isArray(windows) ? windows : []);
  try {
    return Promise.resolve(service()?.setLeaveWindowsJson?.(json));
  } catch {
    return Promise.resolve();
  }
}

export async function setWifiAttendanceHint(hint?: object | null): Promise<unknown> {
  return service()?.setWifiAttendanceHint?.(JSON.stringify(hint ?? {}));
}

export async function requestFetchNow(): Promise<unknown> {
  return service()?.requestFetchNow?.();
}

export async function scheduleNextAttendanceWake(): Promise<unknown> {
  return service()?.scheduleNextAttendanceWake?.();
}

export async function getLastGoodFix() {
  return (await service()?.getLastGoodFix?.()) || null;
}

/** The samples that the service took while nobody could send them. */
export async function getPendingNativeLocationLogs(): Promise<Record<string, unknown>[]> {
  return (await service()?.getPendingNativeLocationLogs?.()) || [];
}

/** Removes the samples that the last read handed out. */
export async function clearPendingNativeLocationLogs(): Promise<unknown> {
  return service()?.clearPendingNativeLocationLogs?.();
}
