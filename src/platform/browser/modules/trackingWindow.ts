/** The settings of the location service that decide when it takes a sample. */
export interface TrackingWindows {
  isMission24h: boolean;
  windowStartMinutes: number;
  windowEndMinutes: number;
  /** Weekdays from 1 = Sunday to 7 = Saturday; empty means every day. */
  workingDaysCsv: string;
  isHolidayToday: boolean;
  /** A [start, end] of its own for a weekday. */
  weeklyWindowsJson: string;
}

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;
const TEHRAN_OFFSET_MS = 210 * MINUTE_MS;

function windowOf(windows: TrackingWindows, weekday: number): readonly [number, number] | null {
  const days = windows.workingDaysCsv.split(',').map(Number).filter(Boolean);
  if (days.length > 0 && !days.includes(weekday)) return null;
  const weekly = parseWeekly(windows.weeklyWindowsJson)[weekday];
  return weekly ?? [windows.windowStartMinutes, windows.windowEndMinutes];
}

function parseWeekly(json: string): Record<string, [number, number] | undefined> {
  try {
    return (JSON.parse(json || '{}') ?? {}) as Record<string, [number, number]>;
  } catch {
    return {};
  }
}

function tehranDay(at: number): { start: number; weekday: number } {
  const day = Math.floor((at + TEHRAN_OFFSET_MS) / DAY_MS);
  // The first day of the epoch was a Thursday.
  return { start: day * DAY_MS - TEHRAN_OFFSET_MS, weekday: ((day + 4) % 7) + 1 };
}

export function isInsideWindow(windows: TrackingWindows, at: number): boolean {
  if (windows.isMission24h) return true;
  if (windows.isHolidayToday) return false;
  const { start, weekday } = tehranDay(at);
  const window = windowOf(windows, weekday);
  const minute = (at - start) / MINUTE_MS;
  return window !== null && minute >= window[0] && minute < window[1];
}

/** When the next window opens after `at`, within a week; null when none does. */
export function nextWindowStart(windows: TrackingWindows, at: number): number | null {
  for (let ahead = 0; ahead <= 7; ahead += 1) {
    const { start, weekday } = tehranDay(at + ahead * DAY_MS);
    const window = windowOf(windows, weekday);
    if (!window || (ahead === 0 && windows.isHolidayToday)) continue;
    const opens = start + window[0] * MINUTE_MS;
    if (opens > at) return opens;
  }
  return null;
}
