import { unawaited } from '../core/unawaited';
import { api } from '../gateway/api';
import type { ActiveMission } from '../gateway/endpoints/missions';
import { getBaseUrl, getToken } from '../gateway/transport';
import { leaveToday, missionToday } from './answersOfToday';
import { checkLocationAndClockWithPosition } from './locationCheck';
import { flushPendingNativeLogs } from './locationQueue';
import {
  addLocationListener,
  isAvailable,
  scheduleNextAttendanceWake,
  setBackgroundAttendanceConfig,
  setNativeLeaveWindows,
  setNotificationState,
  setPunchSnapshot,
  setWifiAttendanceHint,
  startNativeBackgroundService,
  stopNativeBackgroundService,
  type LocationFix,
} from './nativeLocation';
import { getTrackingConfigForNative, type NativeTrackingConfig } from './nativeTrackingConfig';
import {
  clampInterval,
  readAttendanceIntervalMinutes,
  resolveMissionTrackingIntervalMinutes,
} from './samplingInterval';
import { isMissionUnderWay } from './trackingContext';
import { showAttendanceTrackingContextResumeNotification } from './trackingNotices';

/** A return to the foreground and a punch each ask for several starts in a row. */
const SAME_START_MS = 20_000;
const MINUTE_MS = 60_000;
const DEFAULT_MISSION_CHECK_MINUTES = 20;
const DEFAULT_RECHECK_MS = 600_000;

interface LeaveAndMission {
  /** Also true when the leave service can't say. */
  blocked: boolean;
  onLeave: boolean;
  missionId: string;
}

/** All that a signed-in employee's tracking remembers; sign-out begins a new one. */
interface Tracking {
  starting: Promise<void> | null;
  lastStart: { fingerprint: string; at: number } | null;
  config: NativeTrackingConfig | null;
  context: LeaveAndMission | null;
  stopListening: (() => void) | null;
}

const newTracking = (): Tracking => ({
  starting: null,
  lastStart: null,
  config: null,
  context: null,
  stopListening: null,
});

let current = newTracking();

/** False once the employee signed out, also when another one signed in since. */
const isCurrent = (tracking: Tracking): boolean => tracking === current && Boolean(getToken());

export function isTracking(): boolean {
  return current.stopListening !== null;
}

/**
 * Brings the native location service in step with what the gateway says now. A start that is under
 * way may not know of a punch that was just recorded: `anew` waits for its end.
 */
export async function startAttendanceTracking({ anew = false } = {}): Promise<void> {
  if (anew) await current.starting;
  const tracking = current;
  tracking.starting ??= start(tracking)
    .catch(() => {})
    .finally(() => {
      tracking.starting = null;
    });
  return tracking.starting;
}

async function start(tracking: Tracking): Promise<void> {
  if (!isCurrent(tracking)) return;
  await flushPendingNativeLogs();
  const config = await getTrackingConfigForNative();
  if (!isCurrent(tracking)) return;

  const fingerprint = fingerprintOf(config);
  const { lastStart } = tracking;
  if (lastStart?.fingerprint === fingerprint && Date.now() - lastStart.at < SAME_START_MS) return;

  await stop(tracking);
  // Signed out meanwhile: the service stays stopped.
  if (!isCurrent(tracking)) return;
  if (config.trackingDisabled) await idle(tracking, config);
  else await track(tracking, config, fingerprint);
}

function fingerprintOf(config: NativeTrackingConfig): string {
  const { resolution } = config;
  return JSON.stringify([
    clampInterval(config.intervalMinutes),
    config.isMission24h,
    config.windowStartMinutes,
    config.windowEndMinutes,
    config.workingDaysCsv,
    config.isHolidayToday,
    config.weeklyWindowsJson,
    resolution.shouldTrack === true,
    resolution.shouldPersistLocation === true,
    resolution.reason || resolution.state || '',
  ]);
}

async function stop(tracking: Tracking): Promise<void> {
  tracking.stopListening?.();
  tracking.stopListening = null;
  tracking.lastStart = null;
  if (isAvailable()) await stopNativeBackgroundService().catch(() => {});
}

/** The resolution is left out: an idle service must not read its flags. */
const serviceSettings = (config: NativeTrackingConfig) => ({
  ...config,
  resolution: undefined,
  intervalMinutes: clampInterval(config.intervalMinutes),
});

/** Nothing is sampled until the next window opens; the service wakes itself for that. */
async function idle(tracking: Tracking, config: NativeTrackingConfig): Promise<void> {
  tracking.config = null;
  if (!isAvailable()) return;
  setBackgroundAttendanceConfig(getBaseUrl(), getToken());
  await startNativeBackgroundService({
    ...serviceSettings(config),
    isMission24h: false,
    shouldRunForegroundService: false,
    shouldTrack: false,
    shouldPersistLocation: false,
    shouldShowComplianceAlerts: false,
    resolvedState: config.resolution.state || 'inactive',
  });
  if (isCurrent(tracking)) await scheduleNextAttendanceWake();
}

async function track(
  tracking: Tracking,
  config: NativeTrackingConfig,
  fingerprint: string,
): Promise<void> {
  tracking.config = config;
  if (!isAvailable()) return;
  const { resolution, wifiAttendanceHint } = config;
  setBackgroundAttendanceConfig(getBaseUrl(), getToken());
  if (wifiAttendanceHint) await setWifiAttendanceHint(wifiAttendanceHint).catch(() => {});
  if (!isCurrent(tracking)) return;
  await startNativeBackgroundService({
    ...serviceSettings(config),
    shouldRunForegroundService: resolution.shouldRunForegroundService !== false,
    shouldTrack: resolution.shouldTrack !== false,
    shouldPersistLocation: resolution.shouldPersistLocation !== false,
    shouldShowComplianceAlerts: resolution.shouldShowComplianceAlerts === true,
    resolvedState: resolution.state ?? '',
  });
  if (!isCurrent(tracking)) return;
  setNotificationState(config.isMission24h ? 'mission' : '');
  tracking.lastStart = { fingerprint, at: Date.now() };
  tracking.stopListening = addLocationListener(fixHandler(config));
}

/** A mission is sampled at its own pace, however often the service reports. */
function fixHandler(config: NativeTrackingConfig): (fix: LocationFix) => void {
  if (!config.isMission24h) {
    return (fix) => unawaited(() => checkLocationAndClockWithPosition(fix));
  }
  const pauseMs = (config.intervalMinutes || DEFAULT_MISSION_CHECK_MINUTES) * MINUTE_MS;
  let lastCheckAt = 0;
  let checking = false;
  const check = async (fix: LocationFix) => {
    if (checking || Date.now() - lastCheckAt < pauseMs) return;
    checking = true;
    try {
      await checkLocationAndClockWithPosition(fix);
      lastCheckAt = Date.now();
    } catch {
      // The next fix is checked in its place.
    }
    checking = false;
  };
  return (fix) => void check(fix);
}

/** Restarts tracking when a leave or a mission began or ended since the last look. */
export async function refreshAttendanceTrackingIfLeaveOrMissionChanged(): Promise<void> {
  const tracking = current;
  if (!getToken()) {
    tracking.context = null;
    return;
  }
  const [leave, mission] = await Promise.all([
    leaveToday.read().catch(() => null),
    missionToday.read().catch(() => null),
  ]);
  if (!isCurrent(tracking)) return;
  void setNativeLeaveWindows(leave?.windowsToday).catch(() => {});

  const before = tracking.context;
  const onLeave = Boolean(leave?.data);
  const now: LeaveAndMission = {
    blocked: !leave || onLeave,
    onLeave,
    missionId: mission ? missionIdOf(mission.data) : (before?.missionId ?? ''),
  };
  if (JSON.stringify(now) === JSON.stringify(before)) return;
  tracking.context = now;
  await startAttendanceTracking();

  const leaveEnded = Boolean(before?.onLeave && leave && !now.onLeave);
  const missionEnded = Boolean(before?.missionId && !now.missionId);
  const { config } = tracking;
  const tracksAgain = config && config.resolution.shouldTrack !== false;
  if (isCurrent(tracking) && tracksAgain) {
    await showAttendanceTrackingContextResumeNotification({ leaveEnded, missionEnded });
  }
}

const missionIdOf = (mission: ActiveMission | null | undefined): string =>
  isMissionUnderWay(mission) ? String(mission?._id ?? '') : '';

export function stopTrackingOnLogout(): void {
  const ending = current;
  current = newTracking();
  void stop(ending);
  // The next employee's tracking must not rest on this one's exit.
  setPunchSnapshot('', '');
}

/** How often the attendance screen looks by itself while nothing tracks. */
export async function getIntervalMs(): Promise<number> {
  try {
    const [mission, mine, system] = await Promise.all([
      api.getMyActiveMission().catch(() => null),
      api.getMySettings().catch(() => null),
      api.getSystemSettings().catch(() => null),
    ]);
    const settings = mine?.data ?? null;
    const systemSettings = system?.data ?? {};
    if (isMissionUnderWay(mission?.data)) {
      return resolveMissionTrackingIntervalMinutes(mission?.data, systemSettings) * MINUTE_MS;
    }
    return (await readAttendanceIntervalMinutes(settings, systemSettings, {})) * MINUTE_MS;
  } catch {
    return DEFAULT_RECHECK_MS;
  }
}
