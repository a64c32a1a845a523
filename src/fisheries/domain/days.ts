import { jalaliMonthLength, jalaliToIsoDate, shiftDayKey } from '../../core/dates';
import { toLatinDigits } from '../../core/digits';

/**
 * The Gregorian day key of a typed day, year first: 2026-10-25, also of the Jalali calendar, in any
 * digits, and as screens write it: ۱۴۰۵/۰۸/۰۳.
 */
export function readDay(typed: string): string | undefined {
  const match = /^(\d{4})([-/])(\d\d?)\2(\d\d?)$/.exec(toLatinDigits(typed).trim());
  if (!match) return undefined;
  const parts = [match[1]!, match[3]!, match[4]!].map((part) => part.padStart(2, '0'));
  const [year = 0, month = 0, date = 0] = parts.map(Number);
  if (year >= 1300 && year < 1500) {
    const exists = month >= 1 && month <= 12 && date >= 1 && date <= jalaliMonthLength(year, month);
    return exists ? jalaliToIsoDate(year, month, date) : undefined;
  }
  // A day that doesn't exist would run on into the next month.
  const day = parts.join('-');
  return shiftDayKey(day, 0) === day ? day : undefined;
}

/** The instant under which records hold a typed day. */
export function readDayInstant(typed: string): string | undefined {
  const day = readDay(typed);
  return day && `${day}T00:00:00.000Z`;
}

/** As above, or an ISO date-time; one without a zone is Tehran's. */
export function readInstant(typed: string): string | undefined {
  const [day = '', clock, ...rest] = toLatinDigits(typed).trim().split(/[T ]+/);
  if (clock === undefined) return readDayInstant(day);
  const [, time, zone = '+03:30'] =
    /^(\d\d:\d\d(?::\d\d(?:\.\d+)?)?)(Z|[+-]\d\d:\d\d)?$/.exec(clock) ?? [];
  const instant = rest.length ? NaN : Date.parse(`${readDay(day)}T${time}${zone}`);
  return Number.isNaN(instant) ? undefined : new Date(instant).toISOString();
}

/** The UTC day of what a record holds; nothing where that is no date. */
export function storedDay(stored: string | number | null | undefined): string | undefined {
  const instant = new Date(stored || NaN);
  return Number.isNaN(instant.getTime()) ? undefined : instant.toISOString().slice(0, 10);
}

/** Milliseconds since 1970, for sorting; what is no date counts as none, the oldest of all. */
export const timeOf = (stored: string | number | null | undefined): number =>
  new Date(stored || 0).getTime() || 0;
