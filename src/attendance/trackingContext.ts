/*
 * Decides on the phone whether and why to track, and prepares the window values for the native
 * service. The input passes through a chain of checks in which the first match settles the result,
 * so their order also determines the reported reason. Once settings are present and neither leave
 * nor an all-day mission has ended the chain, the native config is built before the remaining
 * checks and travels with every later result, including the inactive ones. Nothing is stored
 * between calls: the outcome follows from the arguments and the given instant.
 */
import { clamp } from '../core/clamp';
import type { ActiveMission } from '../gateway/endpoints/missions';
import type { SystemSettings, UserSettings } from '../gateway/endpoints/settings';
import type { TrackingResolution } from '../gateway/endpoints/tracking';
import { isFlagOn } from './settings';
import {
  buildWeeklyExtendedWindowsJson,
  complianceWindowForToday,
  DAY_MINUTES,
  effectiveWorkingDaysJs,
  extendedWindowForJsDay,
  isInsideComplianceWindow,
  isInsideExtendedTrackingWindow,
  isJsWorkingDay,
  jsDayOfWeekTehranFromDate,
  workingDaysCsvFromSettings,
} from './workingWindows';

/** What the native service is given outside missions. */
export interface NormalTrackingConfig {
  intervalMinutes: number;
  /**
   * The literal type keeps all-day missions out of this config; their result carries none.
   */
  isMission24h: false;
  windowStartMinutes: number;
  windowEndMinutes: number;
  /**
   * Numbered for the native service, one above the JavaScript day, so Saturday is 7.
   */
  workingDaysCsv: string;
  isHolidayToday: boolean;
  /**
   * Empty when no working day has a usable shift.
   */
  weeklyWindowsJson: string;
  complianceWindowStartMinutes: number;
  complianceWindowEndMinutes: number;
}

export interface LocalTrackingInput {
  /**
   * Any truthy value counts as leave, even an empty object.
   */
  activeLeave?: unknown;
  mission?: ActiveMission | null;
  settings?: UserSettings | null;
  systemSettings?: SystemSettings | null;
  isHolidayToday?: unknown;
  /**
   * Only 'exit' has an effect, and only when no mission is under way.
   */
  lastCheckType?: string | null;
  at?: Date;
}

export interface LocalTrackingContext {
  resolution: TrackingResolution;
  /**
   * Missing for leave and all-day missions, null when there are no settings.
   */
  normalTrackingConfig?: NormalTrackingConfig | null;
}

export const isMissionUnderWay = (mission: ActiveMission | null | undefined): boolean =>
  mission?.status === 'IN_PROGRESS';

/**
 * Flags must be exactly true to be set, so omitted ones end up false. An empty reason is replaced
 * by the state.
 */
export function buildResolution(
  fields: Pick<TrackingResolution, 'state' | 'trackingMode'> & Partial<TrackingResolution>,
): TrackingResolution {
  return {
    state: fields.state,
    trackingMode: fields.trackingMode,
    shouldTrack: fields.shouldTrack === true,
    shouldShowComplianceAlerts: fields.shouldShowComplianceAlerts === true,
    shouldRunForegroundService: fields.shouldRunForegroundService === true,
    shouldPersistLocation: fields.shouldPersistLocation === true,
    reason: fields.reason || fields.state,
    meta: fields.meta ?? {},
  };
}

const TRACKS = {
  shouldTrack: true,
  shouldRunForegroundService: true,
  shouldPersistLocation: true,
};

/**
 * Takes today's window and shift from the Tehran day of `at`. With no window it offers the whole
 * day, 0 to 1440, and with no shift the compliance times repeat the window. These values don't
 * decide whether to track.
 */
export function buildLocalNativeConfig(
  settings: UserSettings | null | undefined,
  systemSettings: SystemSettings | null | undefined,
  isHolidayToday: unknown,
  at: Date = new Date(),
): NormalTrackingConfig {
  const window = extendedWindowForJsDay(jsDayOfWeekTehranFromDate(at), settings, systemSettings);
  const { windowStartM, windowEndM } = window ?? { windowStartM: 0, windowEndM: DAY_MINUTES };
  const shift = complianceWindowForToday(settings, at);
  // Null or undefined gives 10 here, but an empty string becomes 0 and is then raised to 1.
  const interval = Number(settings?.locationCheckIntervalMinutes ?? 10);
  // Text that is no number would pass through the bounds as NaN, hence the separate fallback to
  // 10. Otherwise 0 becomes 1 and 600 becomes 480.
  return {
    intervalMinutes: Number.isFinite(interval) ? clamp(interval, 1, 480) : 10,
    isMission24h: false,
    windowStartMinutes: windowStartM,
    windowEndMinutes: windowEndM,
    workingDaysCsv: workingDaysCsvFromSettings(settings),
    isHolidayToday: isHolidayToday === true,
    weeklyWindowsJson: buildWeeklyExtendedWindowsJson(settings, systemSettings),
    complianceWindowStartMinutes: shift?.startM ?? windowStartM,
    complianceWindowEndMinutes: shift?.endM ?? windowEndM,
  };
}

/**
 * The phone's own decision, for when the gateway gives none. Leave wins over a mission, a mission
 * over the last punch, and hours outside the window over both.
 */
export function resolveLocalTrackingContext({
  activeLeave,
  mission,
  settings,
  systemSettings,
  isHolidayToday = false,
  lastCheckType,
  at = new Date(),
}: LocalTrackingInput): LocalTrackingContext {
  if (activeLeave) {
    return {
      resolution: buildResolution({
        state: 'leave',
        trackingMode: 'none',
        reason: 'active_leave',
      }),
    };
  }

  const onMission = isMissionUnderWay(mission);
  const missionTracking24h = isFlagOn(systemSettings?.missionTracking24Hours);
  // A resting mission leaves the three tracking flags out, and `buildResolution` turns them into
  // false.
  const missionResolution = (reason: string, tracks: boolean) =>
    buildResolution({
      ...(tracks ? TRACKS : {}),
      state: 'mission',
      trackingMode: 'mission',
      reason,
      meta: { missionId: String(mission?._id ?? ''), missionTracking24h },
    });
  // Returns ahead of the settings, day, holiday and window checks, so such a mission tracks even
  // on a day off without settings.
  if (onMission && missionTracking24h) {
    return { resolution: missionResolution('active_mission', true) };
  }

  const normalTrackingConfig = settings
    ? buildLocalNativeConfig(settings, systemSettings, Boolean(isHolidayToday), at)
    : null;
  const inactive = (reason: string): LocalTrackingContext => ({
    resolution: buildResolution({ state: 'inactive', trackingMode: 'none', reason }),
    normalTrackingConfig,
  });
  /** A mission outside its hours stays one, but rests. */
  const resting = (reason: string): LocalTrackingContext =>
    onMission
      ? { resolution: missionResolution(reason, false), normalTrackingConfig }
      : inactive(reason);

  // The switch governs attendance only; a mission goes on to the checks below without it.
  if (!onMission && !isFlagOn(systemSettings?.nonMissionLocationTrackingEnabled)) {
    return inactive('non_mission_tracking_disabled');
  }
  // Uses `inactive` rather than `resting`: with no working days there are no hours to rest outside
  // of, so even a mission ends here.
  if (effectiveWorkingDaysJs(settings).length === 0) return inactive('working_days_not_configured');
  if (!isJsWorkingDay(settings, at)) return resting('non_working_day');
  if (isHolidayToday) return resting('holiday');
  if (!isInsideExtendedTrackingWindow(settings, systemSettings, at)) {
    return resting('outside_tracking_window');
  }
  // Must stay ahead of the exit check, or checking out would stop a mission that is still under
  // way.
  if (onMission) {
    return { resolution: missionResolution('active_mission', true), normalTrackingConfig };
  }
  if (lastCheckType === 'exit') return inactive('checked_out');

  // Tracking covers the margins too, but alerts follow the shift alone: with a shift from 450,
  // minute 420 is tracked without alerts.
  const shift = complianceWindowForToday(settings, at);
  return {
    resolution: buildResolution({
      ...TRACKS,
      state: 'attendance',
      trackingMode: 'attendance',
      shouldShowComplianceAlerts: isInsideComplianceWindow(settings, at),
      reason: 'attendance_window_active',
      meta: {
        complianceWindowStartMinutes: shift?.startM,
        complianceWindowEndMinutes: shift?.endM,
      },
    }),
    normalTrackingConfig,
  };
}

/** Whether attendance tracking is due now, whatever leave, mission or last punch say. */
export function isInTrackingWindow(
  settings: UserSettings | null | undefined,
  systemSettings: SystemSettings | null | undefined,
  { isHolidayToday }: { isHolidayToday?: unknown } = {},
  at: Date = new Date(),
): boolean {
  // Leave, mission and last punch are left out on purpose, so they can't change the state. The
  // organisation's switch, working days, holiday and window still apply.
  const { resolution } = resolveLocalTrackingContext({
    settings,
    systemSettings,
    isHolidayToday: isHolidayToday === true,
    at,
  });
  return resolution.state === 'attendance';
}
