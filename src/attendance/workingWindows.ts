import { clamp } from '../core/clamp';
import { tehranMinuteOfDay, todayGregorianTehran } from '../core/dates';
import type { SystemSettings, UserSettings } from '../gateway/endpoints/settings';
import { numberIfSet } from './settings';

// Times of day are minutes after midnight in Tehran; weekdays run from 0, Sunday, to 6, Saturday.

type Settings = UserSettings | null | undefined;
type System = SystemSettings | null | undefined;

export interface Shift {
  startM: number;
  endM: number;
}

export interface ExtendedWindow {
  windowStartM: number;
  windowEndM: number;
}

export const DAY_MINUTES = 1440;
const WEEKDAYS = [0, 1, 2, 3, 4, 5, 6];

export function jsDayOfWeekTehranFromDate(at: Date): number {
  return new Date(`${todayGregorianTehran(at)}T00:00:00Z`).getUTCDay();
}

/** The native service counts weekdays from 1, Sunday. */
export const jsDayToJavaCalendarDow = (weekday: number): number => weekday + 1;

/** "7:30" as minutes; null for anything else. */
export function parseMinutesFromMidnight(text: unknown): number | null {
  const match = typeof text === 'string' && /^(\d{1,2}):(\d{2})$/.exec(text.trim());
  return match ? Number(match[1]) * 60 + Number(match[2]) : null;
}

export function normalizeWorkingHoursOverrides(
  settings: Settings,
): NonNullable<UserSettings['workingHoursOverrides']> {
  const overrides = settings?.workingHoursOverrides;
  const isRecord = typeof overrides === 'object' && !Array.isArray(overrides);
  return isRecord ? { ...overrides } : {};
}

function shiftBetween(start: unknown, end: unknown): Shift | null {
  const startM = parseMinutesFromMidnight(start);
  const endM = parseMinutesFromMidnight(end);
  return startM !== null && endM !== null && endM > startM ? { startM, endM } : null;
}

/** A faulty override counts for nothing; hours that run past midnight are no shift. */
export function resolveShiftMinutesForJsDayOfWeek(
  weekday: number,
  settings: Settings,
): Shift | null {
  const override = normalizeWorkingHoursOverrides(settings)[String(weekday)];
  return (
    shiftBetween(override?.start, override?.end) ??
    shiftBetween(settings?.workingHoursStart, settings?.workingHoursEnd)
  );
}

function margin(own: unknown, organisation: unknown, standard: number): number {
  const ownMinutes = numberIfSet(own);
  if (Number.isFinite(ownMinutes)) return clamp(Math.round(ownMinutes), 0, 300);
  const minutes = Number(organisation);
  return Number.isFinite(minutes) && minutes >= 0 ? Math.min(minutes, 480) : standard;
}

export function effectiveTrackingBeforeMinutes(settings: Settings, system: System): number {
  const own = settings?.trackingBeforeWorkMinutesOverride;
  return margin(own, system?.trackingBeforeWorkMinutes, 60);
}

export function effectiveTrackingAfterMinutes(settings: Settings, system: System): number {
  const own = settings?.trackingAfterWorkMinutesOverride;
  return margin(own, system?.trackingAfterWorkMinutes, 120);
}

/** The weekday's shift with the margins in which the phone is tracked too. */
export function extendedWindowForJsDay(
  weekday: number,
  settings: Settings,
  system: System,
): ExtendedWindow | null {
  const shift = resolveShiftMinutesForJsDayOfWeek(weekday, settings);
  if (!shift) return null;
  return {
    windowStartM: Math.max(0, shift.startM - effectiveTrackingBeforeMinutes(settings, system)),
    windowEndM: Math.min(DAY_MINUTES, shift.endM + effectiveTrackingAfterMinutes(settings, system)),
  };
}

export function effectiveWorkingDaysJs(settings: Settings): number[] {
  const days = settings?.workingDays;
  return Array.isArray(days) ? days.map(Number).filter((day) => day >= 0 && day <= 6) : [];
}

export function isJsWorkingDay(settings: Settings, at: Date = new Date()): boolean {
  return effectiveWorkingDaysJs(settings).includes(jsDayOfWeekTehranFromDate(at));
}

export function workingDaysCsvFromSettings(settings: Settings): string {
  return effectiveWorkingDaysJs(settings).map(jsDayToJavaCalendarDow).join(',');
}

/** The windows of all working days by native weekday, as JSON; empty when there are none. */
export function buildWeeklyExtendedWindowsJson(settings: Settings, system: System): string {
  const workingDays = effectiveWorkingDaysJs(settings);
  const windows: Record<number, [number, number]> = {};
  for (const day of WEEKDAYS) {
    const window = workingDays.includes(day) && extendedWindowForJsDay(day, settings, system);
    if (window) windows[jsDayToJavaCalendarDow(day)] = [window.windowStartM, window.windowEndM];
  }
  return Object.keys(windows).length > 0 ? JSON.stringify(windows) : '';
}

export function isInsideExtendedTrackingWindow(
  settings: Settings,
  system: System,
  at: Date = new Date(),
): boolean {
  if (!isJsWorkingDay(settings, at)) return false;
  const window = extendedWindowForJsDay(jsDayOfWeekTehranFromDate(at), settings, system);
  const minute = tehranMinuteOfDay(at);
  return window !== null && minute >= window.windowStartM && minute < window.windowEndM;
}

/** The shift proper of the instant's weekday, working day or not. */
export function complianceWindowForToday(settings: Settings, at: Date = new Date()): Shift | null {
  return resolveShiftMinutesForJsDayOfWeek(jsDayOfWeekTehranFromDate(at), settings);
}

export function isInsideComplianceWindow(settings: Settings, at: Date = new Date()): boolean {
  const shift = complianceWindowForToday(settings, at);
  const minute = tehranMinuteOfDay(at);
  return shift !== null && minute >= shift.startM && minute < shift.endM;
}
