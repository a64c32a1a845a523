import { clamp } from '../core/clamp';
import { tehranMinuteOfDay, todayGregorianTehran } from '../core/dates';
import type { ActiveMission } from '../gateway/endpoints/missions';
import type { SystemSettings, UserSettings } from '../gateway/endpoints/settings';
import { minDistanceToAllowedWorkplacesMeters } from './geofence';
import { getLastGoodFix } from './nativeLocation';
import { isFlagOn, numberIfSet } from './settings';
import { isInTrackingWindow } from './trackingContext';
import {
  effectiveWorkingDaysJs,
  extendedWindowForJsDay,
  jsDayOfWeekTehranFromDate,
  resolveShiftMinutesForJsDayOfWeek,
} from './workingWindows';

type Settings = UserSettings | null | undefined;
type System = SystemSettings | null | undefined;
interface Day {
  isHolidayToday?: boolean;
}

export interface GoodFix {
  latitude: number;
  longitude: number;
  /** Epoch ms. */
  time: number;
}

const LONGEST_INTERVAL = 480;
const GOOD_FIX_AGE_MS = 2_700_000;
const DAY_MS = 86_400_000;

/** The value as a number, which makes null and the empty text 0, or the standard one. */
function numberOr(value: unknown, standard: number): number {
  const number = Number(value);
  return Number.isFinite(number) ? number : standard;
}

const tuned = (value: unknown, standard: number, least: number, most: number): number =>
  clamp(Math.round(numberOr(value, standard)), least, most);

export const clampInterval = (minutes: number): number => clamp(minutes, 1, LONGEST_INTERVAL);

export function computeBaseNonMissionIntervalMinutes(settings: Settings, system: System): number {
  const minutes = settings?.locationCheckIntervalMinutes ?? system?.locationCheckIntervalMinutes;
  return clampInterval(numberOr(minutes ?? 5, 5));
}

export function resolveMissionTrackingIntervalMinutes(
  mission: ActiveMission | null | undefined,
  system: System,
): number {
  const ownMinutes = numberIfSet(mission?.trackingIntervalMinutes);
  if (Number.isFinite(ownMinutes)) return clamp(ownMinutes, 5, 240);
  const minutes = parseInt(String(system?.MISSION_TRACKING_INTERVAL_MINUTES ?? '').trim(), 10);
  return Number.isNaN(minutes) ? 60 : clamp(minutes, 5, 240);
}

function isMissionTrackedAllDay(settings: Settings, system: System): boolean {
  const own = settings?.missionTracking24Hours;
  return own === null || own === undefined
    ? system?.missionTracking24Hours === true
    : isFlagOn(own);
}

function isDayOff(weekday: number, settings: Settings): boolean {
  const days = effectiveWorkingDaysJs(settings);
  return days.length > 0 && !days.includes(weekday);
}

/** Whether the tracking window opened or closes within that many minutes. */
export function isInTrackingWindowEdgeBand(
  settings: Settings,
  system: System,
  { isHolidayToday }: Day,
  bandMinutes: number,
  at: Date = new Date(),
): boolean {
  const weekday = jsDayOfWeekTehranFromDate(at);
  if (isMissionTrackedAllDay(settings, system) || isHolidayToday || !settings) return false;
  const window = isDayOff(weekday, settings)
    ? null
    : extendedWindowForJsDay(weekday, settings, system);
  if (!window) return false;
  const { windowStartM: start, windowEndM: end } = window;
  const minute = tehranMinuteOfDay(at);
  if (minute < start || minute >= end) return false;
  return minute < start + bandMinutes || minute >= end - bandMinutes;
}

/** Denser around the start and the end of work, sparser far away from every workplace. */
export function resolveAdaptiveAttendanceIntervalMinutes(
  baseMinutes: number,
  settings: Settings,
  system: System,
  day: Day,
  lastGoodFix: GoodFix | null,
  at: Date = new Date(),
): number {
  const enabled = system?.adaptiveLocationIntervalEnabled;
  if (!isFlagOn(enabled) && enabled !== 1 && enabled !== '1') return baseMinutes;

  const band = tuned(system?.adaptiveWindowEdgeMinutes, 20, 5, 120);
  if (isInTrackingWindowEdgeBand(settings, system, day, band, at)) {
    const edge = tuned(system?.adaptiveEdgeIntervalMinutes, 2, 1, 15);
    return clampInterval(Math.min(baseMinutes, edge));
  }
  if (!isInTrackingWindow(settings, system, day, at)) return baseMinutes;

  if (!lastGoodFix || at.getTime() - lastGoodFix.time > GOOD_FIX_AGE_MS) return baseMinutes;
  const { latitude, longitude } = lastGoodFix;
  const distance = minDistanceToAllowedWorkplacesMeters(latitude, longitude, settings);
  const far = tuned(system?.adaptiveFarFromOfficeMeters, 4000, 500, 100_000);
  if (distance === null || distance <= far) return baseMinutes;
  const multiplier = clamp(numberOr(system?.adaptiveAwayIntervalMultiplier, 2), 1, 4);
  return Math.max(baseMinutes, Math.min(LONGEST_INTERVAL, Math.round(baseMinutes * multiplier)));
}

export async function fetchLastGoodFixForAdaptive(): Promise<GoodFix | null> {
  try {
    const fix = await getLastGoodFix();
    const time = Number(fix?.time ?? NaN);
    const usable =
      typeof fix?.latitude === 'number' &&
      typeof fix.longitude === 'number' &&
      Number.isFinite(time);
    return usable ? { latitude: fix.latitude, longitude: fix.longitude, time } : null;
  } catch {
    return null;
  }
}

/** The interval that suits this moment and the place where the phone was last seen. */
export async function readAttendanceIntervalMinutes(
  settings: Settings,
  system: System,
  day: Day,
): Promise<number> {
  const baseMinutes = computeBaseNonMissionIntervalMinutes(settings, system);
  const lastGoodFix = await fetchLastGoodFixForAdaptive();
  return resolveAdaptiveAttendanceIntervalMinutes(baseMinutes, settings, system, day, lastGoodFix);
}

export interface NextTrackingWindow {
  /** "YYYY-MM-DDTHH:MM:00+03:30" */
  isoApprox: string;
  isToday: boolean;
}

/** When tracking opens again; null while it is open, and when it never does. */
export function getNextTrackingWindowResumeTehran(
  settings: Settings,
  system: System,
  { isHolidayToday }: Day = {},
  now: Date = new Date(),
): NextTrackingWindow | null {
  if (isMissionTrackedAllDay(settings, system)) return null;
  const hasShift = [0, 1, 2, 3, 4, 5, 6].some((day) =>
    resolveShiftMinutesForJsDayOfWeek(day, settings),
  );
  if (!hasShift) return null;

  for (let ahead = 0; ahead < 14; ahead += 1) {
    const date = new Date(now.getTime() + ahead * DAY_MS);
    const weekday = jsDayOfWeekTehranFromDate(date);
    const isToday = ahead === 0;
    if (isDayOff(weekday, settings) || (isToday && isHolidayToday)) continue;
    const window = extendedWindowForJsDay(weekday, settings, system);
    if (!window) continue;
    const minute = tehranMinuteOfDay(now);
    if (isToday && minute >= window.windowStartM) {
      if (minute < window.windowEndM) return null;
      continue;
    }
    const clock = [window.windowStartM / 60, window.windowStartM % 60]
      .map((part) => String(Math.floor(part)).padStart(2, '0'))
      .join(':');
    return { isoApprox: `${todayGregorianTehran(date)}T${clock}:00+03:30`, isToday };
  }
  return null;
}
