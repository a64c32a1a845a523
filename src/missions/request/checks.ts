import {
  formatDateTimeJalali,
  getMissionWindowBoundsGregorian,
  isoDateToJalali,
  localDayKey,
} from '../../core/dates';
import { i18n } from '../../core/i18n';
import { notFilledIn, type Problems } from '../../core/useDraft';
import { readClock } from '../clock';
import { hasValidSheba, type MissionDraft } from './draft';
import { MAX_HOURLY_ITEMS } from './options';

const LEAD_MS = 15 * 60_000;

/** What each step of the form asks for, in the order in which it stands there. */
export const STEP_FIELDS = [
  ['organizationId', 'originProvince', 'originCity', 'province', 'city', 'subject', 'department'],
  ['startDate', 'endDate', 'workHoursStart', 'workHoursEnd', 'hourlyAllowanceItems', 'customSheba'],
  ['managerId', 'reason'],
] as const satisfies readonly (readonly (keyof MissionDraft)[])[];

/** The days on which a mission may lie: the running Jalali month and the next. */
export interface MissionWindow {
  first: string;
  last: string;
}

export function missionWindow(now: Date = new Date()): MissionWindow {
  const { startDate, endDate } = getMissionWindowBoundsGregorian(now);
  return { first: localDayKey(startDate), last: localDayKey(endDate) };
}

const jalaliMonth = (day: string): string => String(isoDateToJalali(day)?.slice(0, 2));

/** The phone's own moment of a day and a time; nine o'clock for an unreadable time. */
export function combineLocalStartDateTime(day: string, time: string): Date | undefined {
  const [year, month, date] = day.split('-').map(Number);
  const [hours, minutes] = readClock(time) ?? [9, 0];
  if (!year || month === undefined || date === undefined) return undefined;
  const moment = new Date(year, month - 1, date, hours, minutes);
  return Number.isNaN(moment.getTime()) ? undefined : moment;
}

export const isComplete = (draft: MissionDraft, fields: readonly (keyof MissionDraft)[]) =>
  fields.every((name) => String(draft[name]).trim());

export function problemsOf(draft: MissionDraft, now: Date = new Date()): Problems<MissionDraft> {
  const missing = (name: keyof MissionDraft) => !isComplete(draft, [name]) && notFilledIn;
  return {
    organizationId: !draft.organizationId && 'missionCreate.organizationRequiredError',
    originProvince: missing('originProvince'),
    originCity: missing('originCity'),
    province: missing('province'),
    city: missing('city'),
    subject: missing('subject'),
    department: missing('department'),
    ...dayProblems(draft, missionWindow(now)),
    ...(draft.missionType === 'hourly' && hourProblems(draft, now)),
    customSheba: !hasValidSheba(draft) && 'missionCreate.shebaInvalidError',
    managerId: missing('managerId'),
    reason: missing('reason'),
  };
}

/** Takes the days as they were chosen: on a phone west of Greenwich their instants lie before. */
function dayProblems(
  { startDate, endDate }: MissionDraft,
  { first, last }: MissionWindow,
): Problems<MissionDraft> {
  const problemOf = (day: string) => {
    if (!day) return notFilledIn;
    return (day < first || day > last) && 'missionCreate.currentMonthOnlyError';
  };
  const [start, end] = [problemOf(startDate), problemOf(endDate)];
  if (start || end) return { startDate: start, endDate: end };
  if (jalaliMonth(startDate) !== jalaliMonth(endDate)) {
    return { endDate: 'missionCreate.sameMonthOnlyError' };
  }
  return { endDate: endDate < startDate && 'missionCreate.endAfterStartError' };
}

function hourProblems(draft: MissionDraft, now: Date): Problems<MissionDraft> {
  const { startDate, workHoursStart, workHoursEnd, hourlyAllowanceItems } = draft;
  const problemOf = (clock: string) => {
    if (!readClock(clock.trim())) return 'missionCreate.timeFormatError';
    return clock.trim() === '00:00' && 'missionCreate.midnightNotAllowedError';
  };
  const earliest = new Date(now.getTime() + LEAD_MS);
  const start = combineLocalStartDateTime(startDate, workHoursStart);
  const isTooSoon = start !== undefined && start < earliest;
  return {
    workHoursStart:
      problemOf(workHoursStart) ||
      (isTooSoon &&
        ((t) => t('missionCreate.startTooSoonError', { minTime: momentText(earliest) }))),
    workHoursEnd:
      problemOf(workHoursEnd) ||
      (workHoursEnd.trim() <= workHoursStart.trim() && 'leave.timeOrderError'),
    hourlyAllowanceItems:
      hourlyAllowanceItems.length > MAX_HOURLY_ITEMS &&
      'missionCreate.hourlyAllItemsNotAllowedError',
  };
}

const momentText = (moment: Date) =>
  i18n.language === 'fa' ? formatDateTimeJalali(moment) : moment.toLocaleString();
