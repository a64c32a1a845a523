/*
 * Builds the attendance report: a preset becomes a range of days, the range is fetched together
 * with the month's summary, and the punches are grouped into days with their presence. Statistics
 * and the filter then work on those days without asking the gateway again. Day keys are YYYY-MM-DD
 * texts, so comparing them as text puts them in date order. Days begin and end by Tehran's clock,
 * at +03:30.
 */
import {
  getCurrentJalaliMonthBoundsGregorian,
  isoDateToJalali,
  todayGregorianTehran,
} from '../core/dates';
import { api } from '../gateway/api';
import type { AttendanceCheck, MonthSummary } from '../gateway/endpoints/attendance';
import { calculatePresenceMinutes, isPunch, punchesInOrder } from './presence';
import { tehranYmdFromDate } from './punchSnapshot';
import { parseTodayChecksPayload, type ParsedTodayChecks } from './todayChecks';

export type RangePreset = 'today' | '7d' | '30d' | 'month' | 'custom';
export type DayFilter = 'all' | 'present' | 'incomplete';

/** Day keys, both ends included. */
export interface DayRange {
  from: string;
  to: string;
}

export interface AttendanceReport extends ParsedTodayChecks {
  range: DayRange;
  /** Of the current Jalali month, whatever the range. */
  month: MonthSummary | null;
  /** Why that couldn't be read. */
  monthFailure?: unknown;
  /** Epoch ms. */
  loadedAt: number;
}

export interface ReportDay {
  day: string;
  /** Oldest first. */
  checks: AttendanceCheck[];
  /**
   * Can hold a fraction of a minute.
   */
  minutes: number;
  /** Ends with an entry that has no exit. */
  incomplete: boolean;
  firstEnterAt?: string;
  lastExitAt?: string;
}

/**
 * Fits the day arithmetic because that runs in UTC, where no day is shorter or longer.
 */
const DAY_MS = 86_400_000;
/** A day with less counts as absent: a tag touched twice by mistake. */
const SHORTEST_PRESENCE_MINUTES = 0.5;

export function rangeForPreset(
  preset: RangePreset,
  customFrom: string,
  customTo: string,
  now: Date = new Date(),
): DayRange {
  const today = todayGregorianTehran(now);
  if (preset === 'today') return { from: today, to: today };
  // Today is one of the seven, so 2024-03-03 goes back 6 days to 2024-02-26.
  if (preset === '7d') return { from: daysBefore(today, 6), to: today };
  if (preset === '30d') return { from: daysBefore(today, 29), to: today };
  if (preset === 'month') {
    const { startDate, endDate } = getCurrentJalaliMonthBoundsGregorian(now);
    // The end may lie ahead of today: on 2025-01-03 the range runs to 2025-01-19.
    return { from: calendarDay(startDate), to: calendarDay(endDate) };
  }
  // An empty limit stands for today, and sorting puts swapped limits right: 2025-01-10 and
  // 2025-01-05 give a range from the 5th to the 10th.
  const [from = today, to = today] = [customFrom || today, customTo || today].sort();
  return { from, to };
}

/** The day that the date shows in the phone's own zone. */
function calendarDay(date: Date): string {
  // The local date is rebuilt as a UTC one before it is written out. Converted directly, midnight
  // of 21 December at +03:30 would come out as the 20th.
  const day = new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()));
  return day.toISOString().slice(0, 10);
}

function daysBefore(day: string, count: number): string {
  return new Date(Date.parse(day) - count * DAY_MS).toISOString().slice(0, 10);
}

export const isToday = ({ from, to }: DayRange, now: number) =>
  from === to && to === todayGregorianTehran(new Date(now));

export async function fetchAttendanceReport(range: DayRange): Promise<AttendanceReport> {
  const now = Date.now();
  const [year, month] = isoDateToJalali(todayGregorianTehran(new Date(now))) ?? [];
  // Failed punches fail the whole report. A failed summary is turned into a value instead, so the
  // punches still show, with month null and the reason kept beside it.
  const [checks, summary] = await Promise.all([
    isToday(range, now) ? api.getMyTodayChecks() : api.getMyCheckHistory(range),
    api.getMyAttendanceSummary({ year, month }).then(
      ({ data }) => ({ month: data ?? null }),
      (monthFailure: unknown) => ({ month: null, monthFailure }),
    ),
  ]);
  return {
    ...parseTodayChecksPayload(checks.data),
    range,
    ...summary,
    loadedAt: Date.now(),
  };
}

/** The days that hold a punch, newest first. */
export function reportDays(
  { checks, lastGlobalCheck, powerOutages }: ParsedTodayChecks,
  now: number,
): ReportDay[] {
  const today = todayGregorianTehran(new Date(now));
  const groups = new Map<string, AttendanceCheck[]>();
  // Taken oldest first, so each group is in order simply by appending; the first entry and last
  // exit below rely on that.
  for (const check of punchesInOrder(checks)) {
    const day = tehranYmdFromDate(check.timestamp);
    const group = groups.get(day);
    if (group) group.push(check);
    else groups.set(day, [check]);
  }
  // Keys of a Map are unique, so the comparison needs no case for equal days. Only today runs up
  // to now and takes the last global check and the outages into account; an earlier day ends at
  // 23:59:59, which closes an entry left open.
  return [...groups]
    .sort(([a], [b]) => (a < b ? 1 : -1))
    .map(([day, punches]) => ({
      day,
      checks: punches,
      minutes: calculatePresenceMinutes(punches, {
        dayStart: `${day}T00:00:00+03:30`,
        ...(day === today
          ? { now, openEnterBeforeDay: lastGlobalCheck, powerOutages }
          : { now: `${day}T23:59:59+03:30` }),
      }),
      incomplete: dayIsIncomplete(punches),
      firstEnterAt: punches.find(({ type }) => type === 'enter')?.timestamp,
      lastExitAt: punches.findLast(({ type }) => type === 'exit')?.timestamp,
    }));
}

/**
 * Sorts for itself, so the checks may come in any order. Without a punch there is no last one, and
 * the day isn't incomplete.
 */
export function dayIsIncomplete(checks: readonly AttendanceCheck[]): boolean {
  return punchesInOrder(checks).at(-1)?.type === 'enter';
}

/**
 * Punches are counted from the checks and not from the days, so one with an unreadable moment is
 * still included.
 */
export function reportStatistics(days: readonly ReportDay[], checks: readonly AttendanceCheck[]) {
  return {
    daysPresent: days.filter(({ minutes }) => minutes > SHORTEST_PRESENCE_MINUTES).length,
    totalMinutes: days.reduce((total, { minutes }) => total + minutes, 0),
    incomplete: days.filter(({ incomplete }) => incomplete).length,
    punches: checks.filter(isPunch).length,
  };
}

/**
 * Except for "incomplete", the caller gets the very same array back, not a copy.
 */
export function filterDays(days: ReportDay[], filter: DayFilter): ReportDay[] {
  // A day is listed only for its punches, so "present" keeps them all.
  return filter === 'incomplete' ? days.filter(({ incomplete }) => incomplete) : days;
}
