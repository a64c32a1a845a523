import {
  formatDateTimeJalali,
  getMissionWindowBoundsGregorian,
  isoDateToJalali,
  localDayKey,
} from '../../core/dates';
import type { i18n as I18n, Translate } from '../../core/i18n';
import { readClock } from '../clock';
import { hasValidSheba, type MissionDraft } from './draft';
import { MAX_HOURLY_ITEMS } from './options';

const LEAD_MS = 15 * 60_000;

/** The days on which a mission may lie: the running Jalali month and the next. */
export interface MissionWindow {
  first: string;
  last: string;
}

export function missionWindow(now: Date = new Date()): MissionWindow {
  const { startDate, endDate } = getMissionWindowBoundsGregorian(now);
  return { first: localDayKey(startDate), last: localDayKey(endDate) };
}

/** Takes the day as it was chosen: on a phone west of Greenwich its instant is the day before. */
const isInWindow = (day: string, { first, last }: MissionWindow): boolean =>
  first <= day && day <= last;

const jalaliMonth = (day: string): string => String(isoDateToJalali(day)?.slice(0, 2));

/** The phone's own moment of a day and a time; nine o'clock for an unreadable time. */
export function combineLocalStartDateTime(day: string, time: string): Date | undefined {
  const [year, month, date] = day.split('-').map(Number);
  const [hours, minutes] = readClock(time) ?? [9, 0];
  if (!year || month === undefined || date === undefined) return undefined;
  const moment = new Date(year, month - 1, date, hours, minutes);
  return Number.isNaN(moment.getTime()) ? undefined : moment;
}

interface Words {
  t: Translate;
  language: (typeof I18n)['language'];
}

const isBlank = (text: string): boolean => !text.trim();
const isHourly = ({ missionType }: MissionDraft): boolean => missionType === 'hourly';
const clocksOf = ({ workHoursStart, workHoursEnd }: MissionDraft): string[] => [
  workHoursStart,
  workHoursEnd,
];

const lacksPlace = (draft: MissionDraft): boolean =>
  !draft.department ||
  [draft.originProvince, draft.originCity, draft.province, draft.city, draft.subject].some(isBlank);

const lacksTime = (draft: MissionDraft): boolean =>
  !draft.startDate || !draft.endDate || (isHourly(draft) && clocksOf(draft).some(isBlank));

function clockFault(draft: MissionDraft, t: Translate): string | undefined {
  if (!isHourly(draft)) return undefined;
  const clocks = clocksOf(draft).map((text) => text.trim());
  if (!clocks.every(readClock)) return t('missionCreate.timeFormatError');
  return clocks.includes('00:00') ? t('missionCreate.midnightNotAllowedError') : undefined;
}

export const isDestinationComplete = (draft: MissionDraft): boolean =>
  Boolean(draft.organizationId) && !lacksPlace(draft);
export const isTimeComplete = ({ startDate, endDate }: MissionDraft): boolean =>
  Boolean(startDate && endDate);
export const isApprovalComplete = ({ managerId, reason }: MissionDraft): boolean =>
  Boolean(managerId) && !isBlank(reason);

/** Why the first step can't be left, in the user's language; undefined when it can. */
export function destinationFault(draft: MissionDraft, t: Translate): string | undefined {
  if (!draft.organizationId) return t('missionCreate.organizationRequiredError');
  return lacksPlace(draft) ? t('missionCreate.stepDestinationError') : undefined;
}

/** The same for the second step. */
export function timeFault(draft: MissionDraft, t: Translate): string | undefined {
  if (lacksTime(draft)) return t('missionCreate.stepTimeError');
  if (!hasValidSheba(draft)) return t('missionCreate.shebaInvalidError');
  return (
    clockFault(draft, t) ??
    (draft.endDate < draft.startDate ? t('missionCreate.endAfterStartError') : undefined)
  );
}

function startTooSoon(draft: MissionDraft, now: Date, { t, language }: Words): string | undefined {
  if (!isHourly(draft)) return undefined;
  const earliest = new Date(now.getTime() + LEAD_MS);
  const start = combineLocalStartDateTime(draft.startDate, draft.workHoursStart);
  if (start && start >= earliest) return undefined;
  const minTime = language === 'fa' ? formatDateTimeJalali(earliest) : earliest.toLocaleString();
  return t('missionCreate.startTooSoonError', { minTime });
}

function daysFault(draft: MissionDraft, now: Date, t: Translate): string | undefined {
  const { startDate, endDate } = draft;
  const window = missionWindow(now);
  if (!isInWindow(startDate, window) || !isInWindow(endDate, window)) {
    return t('missionCreate.currentMonthOnlyError');
  }
  if (jalaliMonth(startDate) !== jalaliMonth(endDate)) return t('missionCreate.sameMonthOnlyError');
  if (endDate < startDate) return t('missionCreate.endAfterStartError');
  if (!isHourly(draft)) return undefined;
  if (startDate !== endDate) return t('missionCreate.hourlySingleDayError');
  return draft.hourlyAllowanceItems.length > MAX_HOURLY_ITEMS
    ? t('missionCreate.hourlyAllItemsNotAllowedError')
    : undefined;
}

/** Why the request can't be sent, in the user's language; undefined when it can. */
export function requestFault(
  draft: MissionDraft,
  words: Words,
  now: Date = new Date(),
): string | undefined {
  const { t } = words;
  if (!draft.organizationId) return t('missionCreate.organizationRequiredError');
  if (lacksPlace(draft) || lacksTime(draft) || !isApprovalComplete(draft)) {
    return t('missionCreate.fillAllError');
  }
  if (!hasValidSheba(draft)) return t('missionCreate.shebaInvalidError');
  return clockFault(draft, t) ?? startTooSoon(draft, now, words) ?? daysFault(draft, now, t);
}
