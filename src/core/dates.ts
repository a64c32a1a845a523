import { toPersianDigits } from './digits';

/** Year, month (1 to 12) and day. */
export type CalendarDate = [year: number, month: number, day: number];

/** A day key (YYYY-MM-DD), an ISO date-time or a date object; anything empty formats as ''. */
export type DateInput = Date | string | null | undefined;

type DateBounds = { startDate: Date; endDate: Date };

export const JALALI_MONTH_NAMES = [
  { fa: 'فروردین', en: 'Farvardin' },
  { fa: 'اردیبهشت', en: 'Ordibehesht' },
  { fa: 'خرداد', en: 'Khordad' },
  { fa: 'تیر', en: 'Tir' },
  { fa: 'مرداد', en: 'Mordad' },
  { fa: 'شهریور', en: 'Shahrivar' },
  { fa: 'مهر', en: 'Mehr' },
  { fa: 'آبان', en: 'Aban' },
  { fa: 'آذر', en: 'Azar' },
  { fa: 'دی', en: 'Dey' },
  { fa: 'بهمن', en: 'Bahman' },
  { fa: 'اسفند', en: 'Esfand' },
] as const;

/** The Persian month names, index 0 for month 1. */
export const JALALI_MONTHS: readonly string[] = JALALI_MONTH_NAMES.map((name) => name.fa);

/** Weekday initials from Saturday to Friday. */
export const JALALI_WEEKDAYS: readonly string[] = ['ش', 'ی', 'د', 'س', 'چ', 'پ', 'ج'];

const DAY_MS = 86400000;

// The arithmetic calendar repeats every 33 years. From a cycle's start every fourth year is a leap
// year, except the last one. 1375 began such a cycle, on 20 March 1996.
const CYCLE_YEARS = 33;
const CYCLE_DAYS = 12053;
const CYCLE_START_YEAR = 1375;
const CYCLE_START_DAY = Date.UTC(1996, 2, 20) / DAY_MS;

const floorDiv = (a: number, b: number) => Math.floor(a / b);
const pad = (value: number) => String(value).padStart(2, '0');
const joinDate = ([year, month, day]: CalendarDate, separator: string) =>
  `${year}${separator}${pad(month)}${separator}${pad(day)}`;

/** Days since 1 January 1970; out-of-range months and days run on. */
function gregorianDayNumber(year: number, month: number, day: number): number {
  // Unlike Date.UTC this takes the years 0 to 99 as they are.
  return new Date(0).setUTCFullYear(year, month - 1, day) / DAY_MS;
}

function jalaliDayNumber(year: number, month: number, day: number): number {
  const years = year - CYCLE_START_YEAR;
  const cycles = floorDiv(years, CYCLE_YEARS);
  const yearInCycle = years - cycles * CYCLE_YEARS;
  const dayOfYear = (month < 7 ? (month - 1) * 31 : 186 + (month - 7) * 30) + day - 1;
  return (
    CYCLE_START_DAY +
    cycles * CYCLE_DAYS +
    yearInCycle * 365 +
    floorDiv(yearInCycle + 3, 4) +
    dayOfYear
  );
}

export function gregorianToJalali(year: number, month: number, day: number): CalendarDate {
  const days = gregorianDayNumber(year, month, day) - CYCLE_START_DAY;
  const cycles = floorDiv(days, CYCLE_DAYS);
  const dayInCycle = days - cycles * CYCLE_DAYS;
  const fourYears = floorDiv(dayInCycle, 1461);
  const dayInFour = dayInCycle % 1461;
  // The first of the four years is the long one.
  const yearInFour = dayInFour > 365 ? floorDiv(dayInFour - 1, 365) : 0;
  const dayOfYear = yearInFour > 0 ? (dayInFour - 1) % 365 : dayInFour;
  const jalaliYear = CYCLE_START_YEAR + cycles * CYCLE_YEARS + fourYears * 4 + yearInFour;
  return dayOfYear < 186
    ? [jalaliYear, 1 + floorDiv(dayOfYear, 31), 1 + (dayOfYear % 31)]
    : [jalaliYear, 7 + floorDiv(dayOfYear - 186, 30), 1 + ((dayOfYear - 186) % 30)];
}

export function jalaliToGregorian(
  year: number | string,
  month: number | string,
  day: number | string,
): CalendarDate {
  const date = new Date(jalaliDayNumber(Number(year), Number(month), Number(day)) * DAY_MS);
  return [date.getUTCFullYear(), date.getUTCMonth() + 1, date.getUTCDate()];
}

export function isJalaliLeap(year: number): boolean {
  return jalaliMonthLength(year, 12) === 30;
}

export function jalaliMonthLength(year: number, month: number): number {
  if (month < 12) return month < 7 ? 31 : 30;
  return jalaliDayNumber(year + 1, 1, 1) - jalaliDayNumber(year, 12, 1);
}

/** The weekday of the month's first day, 0 for Saturday to 6 for Friday. */
export function jalaliMonthFirstWeekday(year: number, month: number): number {
  const weekday = new Date(jalaliDayNumber(year, month, 1) * DAY_MS).getUTCDay();
  return (weekday + 1) % 7;
}

export function jalaliToIsoDate(year: number, month: number, day: number): string {
  return joinDate(jalaliToGregorian(year, month, day), '-');
}

/** Takes the date as written, also of a date-time: not its Tehran day. */
export function isoDateToJalali(value: unknown): CalendarDate | null {
  const match = /^(\d{4})-(\d{2})-(\d{2})/.exec(String(value ?? ''));
  return match && gregorianToJalali(Number(match[1]), Number(match[2]), Number(match[3]));
}

type TehranMoment = { date: CalendarDate; clock: string };

let tehranFormat: Intl.DateTimeFormat | undefined;

/** The calendar date and the 24-hour clock of an instant in Tehran. */
function tehranMoment(instant: Date): TehranMoment {
  // Building a formatter costs far more than using it, so the first use builds the only one.
  tehranFormat ??= new Intl.DateTimeFormat('en-US', {
    timeZone: 'Asia/Tehran',
    calendar: 'gregory',
    numberingSystem: 'latn',
    hourCycle: 'h23',
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
    hour: '2-digit',
    minute: '2-digit',
  });
  const parts: Partial<Record<Intl.DateTimeFormatPartTypes, string>> = {};
  for (const { type, value } of tehranFormat.formatToParts(instant)) parts[type] = value;
  return {
    date: [Number(parts.year), Number(parts.month), Number(parts.day)],
    // Some engines call midnight 24 all the same.
    clock: `${pad(Number(parts.hour) % 24)}:${pad(Number(parts.minute))}`,
  };
}

function readMoment(input: DateInput): TehranMoment | null {
  if (!input) return null;
  if (input instanceof Date) return Number.isNaN(input.getTime()) ? null : tehranMoment(input);
  const text = String(input).trim();
  // A bare day stands for noon UTC, which is that same day in Tehran.
  const instant = new Date(/^\d{4}-\d{2}-\d{2}$/.test(text) ? `${text}T12:00:00.000Z` : text);
  return Number.isNaN(instant.getTime()) ? null : tehranMoment(instant);
}

const jalaliText = (date: CalendarDate) =>
  toPersianDigits(joinDate(gregorianToJalali(...date), '/'));

/** "۱۴۰۳/۰۱/۰۱" */
export function formatDateJalali(input: DateInput): string {
  const moment = readMoment(input);
  return moment ? jalaliText(moment.date) : '';
}

/** "2024/03/20" */
export function formatDateGregorian(input: DateInput): string {
  const moment = readMoment(input);
  return moment ? joinDate(moment.date, '/') : '';
}

/** "۱۴۰۳/۰۱/۰۱، ۰۰:۳۰" */
export function formatDateTimeJalali(input: DateInput): string {
  const moment = readMoment(input);
  return moment ? `${jalaliText(moment.date)}، ${toPersianDigits(moment.clock)}` : '';
}

/** "۱۴۰۳/۰۱/۰۱" in Persian, "2024/03/20" in English. */
export function formatDate(input: DateInput, language: string): string {
  return language === 'en' ? formatDateGregorian(input) : formatDateJalali(input);
}

/** "۱۴۰۳/۰۱/۰۱، ۰۰:۳۰" in Persian, "2024/03/20, 00:30" in English. */
export function formatDateTime(input: DateInput, language: string): string {
  if (language !== 'en') return formatDateTimeJalali(input);
  const moment = readMoment(input);
  return moment ? `${joinDate(moment.date, '/')}, ${moment.clock}` : '';
}

/** "۱۴۰۳/۰۱/۰۱" in Persian, "Mar 20" in English. */
export function formatShortDate(input: DateInput, language: string): string {
  return language === 'en' ? englishDay(input) : formatDateJalali(input);
}

/** "۱۴۰۳/۰۱/۰۱، ۰۰:۳۰" in Persian, "Mar 20, 12:30 AM" in English. */
export function formatShortDateTime(input: DateInput, language: string): string {
  if (language !== 'en') return formatDateTimeJalali(input);
  return englishMinute(input);
}

/** Writes instants as English does, in Tehran; "" for none. */
export function englishFormat(options: Intl.DateTimeFormatOptions): (input: DateInput) => string {
  let format: Intl.DateTimeFormat | undefined;
  return (input) => {
    const instant = new Date(input ?? '');
    if (Number.isNaN(instant.getTime())) return '';
    format ??= new Intl.DateTimeFormat('en-US', { timeZone: 'Asia/Tehran', ...options });
    return format.format(instant);
  };
}

const DAY = { month: 'short', day: 'numeric' } as const;
const englishDay = englishFormat(DAY);
const englishMinute = englishFormat({ ...DAY, hour: '2-digit', minute: '2-digit' });

/** "۰۹:۰۵" */
export function formatTimeTehranShort(input: DateInput): string {
  const moment = readMoment(input);
  return moment ? toPersianDigits(moment.clock) : '';
}

/** An instant as the fields of a form hold it: "2024-03-20" and "09:05", both in Tehran. */
export function tehranDayAndClock(input: DateInput): { day: string; clock: string } | undefined {
  const moment = readMoment(input);
  return moment ? { day: joinDate(moment.date, '-'), clock: moment.clock } : undefined;
}

/** The instant of a Tehran day's clock time; NaN for a time that isn't one. */
export const tehranInstant = (dayKey: string, clock = '00:00'): number =>
  Date.parse(`${dayKey}T${clock}:00+03:30`);

/** "07:05" */
export function formatDeadlineClock(hour?: number | null, minute?: number | null): string {
  return `${pad(hour ?? 0)}:${pad(minute ?? 0)}`;
}

/** Minutes since midnight in Tehran. */
export function tehranMinuteOfDay(instant: Date = new Date()): number {
  const [hours, minutes] = tehranMoment(instant).clock.split(':');
  return Number(hours) * 60 + Number(minutes);
}

/** The day key of the instant's day in Tehran. */
export function todayGregorianTehran(instant: Date = new Date()): string {
  return joinDate(tehranMoment(instant).date, '-');
}

/** The day key of the instant's day on the phone's own calendar. */
export function localDayKey(instant: Date = new Date()): string {
  return joinDate([instant.getFullYear(), instant.getMonth() + 1, instant.getDate()], '-');
}

/** The day key so many days later, or earlier for a negative number. */
export function shiftDayKey(dayKey: string, days: number): string {
  const [year = 0, month = 1, day = 1] = dayKey.split('-').map(Number);
  return new Date(Date.UTC(year, month - 1, day + days)).toISOString().slice(0, 10);
}

const WEEKDAY_NAMES = [
  ['یکشنبه', 'Sunday'],
  ['دوشنبه', 'Monday'],
  ['سه‌شنبه', 'Tuesday'],
  ['چهارشنبه', 'Wednesday'],
  ['پنجشنبه', 'Thursday'],
  ['جمعه', 'Friday'],
  ['شنبه', 'Saturday'],
] as const;

/** "شنبه" in Persian, "Saturday" in English; empty for no day. */
export function weekdayName(dayKey: string, language: string): string {
  const names = WEEKDAY_NAMES[new Date(dayKey).getUTCDay()];
  return names?.[language === 'en' ? 1 : 0] ?? '';
}

/** The bounds at noon of the device's own zone: callers read their local year, month and day. */
function monthBounds(instant: Date, months: number): DateBounds {
  const [year, month] = gregorianToJalali(...tehranMoment(instant).date);
  const lastMonth = month + months - 1;
  const [endYear, endMonth] = lastMonth > 12 ? [year + 1, lastMonth - 12] : [year, lastMonth];
  const localNoon = ([y, m, d]: CalendarDate) => new Date(y, m - 1, d, 12);
  return {
    startDate: localNoon(jalaliToGregorian(year, month, 1)),
    endDate: localNoon(jalaliToGregorian(endYear, endMonth, jalaliMonthLength(endYear, endMonth))),
  };
}

/** The first and the last day of the Jalali month that holds the instant's Tehran day. */
export function getCurrentJalaliMonthBoundsGregorian(instant: Date = new Date()): DateBounds {
  return monthBounds(instant, 1);
}

/** From the first day of that month to the last day of the next one. */
export function getMissionWindowBoundsGregorian(instant: Date = new Date()): DateBounds {
  return monthBounds(instant, 2);
}
