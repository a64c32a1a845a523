import { formatDateJalali, tehranDayAndClock } from '../core/dates';

/** "۱۴۰۵/۰۹/۲۶" in Persian, "2026-12-17" in English; empty for no date. */
export const displayDate = (value: string | null | undefined, language: string): string =>
  language === 'en' ? (tehranDayAndClock(value)?.day ?? '') : formatDateJalali(value);
