import {
  englishFormat,
  formatDate,
  formatDateTimeJalali,
  tehranDayAndClock,
  tehranInstant,
} from '../core/dates';
import type { TextKey, Translate } from '../core/i18n';
import { idOf } from '../core/idOf';
import { colors } from '../core/theme';
import type {
  LeaveCategory,
  LeavePerson,
  LeavePersonField,
  LeaveRequest,
} from '../gateway/endpoints/leave';
import { CLOCK_ERROR_MS, gatewayTime } from '../gateway/gatewayClock';
import type { LeavePrefill } from './routes';

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;
const NOTHING = '—';

interface StatusLook {
  label: TextKey;
  color: string;
}

const PENDING: StatusLook = { label: 'leave.statusPending', color: colors.systemOrange };

const STATUSES = new Map<string | undefined, StatusLook>([
  ['pending', PENDING],
  ['pending_successor', { label: 'leave.statusPendingSuccessor', color: colors.systemTeal }],
  ['pending_manager', { label: 'leave.statusPendingManager', color: colors.systemOrange }],
  ['pending_hr', { label: 'leave.statusPendingHr', color: colors.systemBlue }],
  ['approved', { label: 'leave.statusApproved', color: colors.systemGreen }],
  ['rejected', { label: 'leave.statusRejected', color: colors.systemRed }],
  ['cancelled', { label: 'leave.statusCancelled', color: colors.systemOrange }],
]);

export const statusOf = ({ status }: LeaveRequest): StatusLook => STATUSES.get(status) ?? PENDING;

export const isPending = ({ status }: LeaveRequest) =>
  ['pending_successor', 'pending_manager', 'pending_hr', 'pending'].includes(String(status));

/** Whether a request has been approved at the step at which it stood before. */
export const hasPassed = (before: LeaveRequest, now: LeaveRequest) =>
  now.status !== before.status && (isPending(now) || now.status === 'approved');

export const CATEGORIES: readonly { id: LeaveCategory; label: TextKey }[] = [
  { id: 'entitlement', label: 'leave.categoryEntitlement' },
  { id: 'sick', label: 'leave.categorySick' },
  { id: 'unpaid', label: 'leave.categoryUnpaid' },
  { id: 'daldal', label: 'leave.categoryDaldal' },
];

export function categoryLabel({ category }: LeaveRequest): TextKey {
  const known = CATEGORIES.find(({ id }) => id === category?.toLowerCase());
  return known?.label ?? 'leave.categoryEntitlement';
}

const isHourly = ({ type }: LeaveRequest) => type === 'hourly';

/** "Sick leave · Daily" */
export function titleOf(request: LeaveRequest, t: Translate): string {
  const type = t(isHourly(request) ? 'leave.typeHourly' : 'leave.typeDaily');
  return `${t(categoryLabel(request))} · ${type}`;
}

export const personName = (person?: LeavePersonField): string =>
  (typeof person === 'object' ? nameOf(person) : person) || NOTHING;

/** For places where an id would be no help. */
export const knownPersonName = (person?: LeavePersonField): string =>
  typeof person === 'object' ? personName(person) : NOTHING;

export const nameOf = (person: LeavePerson | null): string =>
  person?.name || person?.email || person?.phone || '';

const isDayKey = (value: string) => /^\d{4}-\d{2}-\d{2}$/.test(value);

/** NaN when the request doesn't tell. */
const startOf = ({ from = '' }: LeaveRequest) =>
  isDayKey(from) ? tehranInstant(from) : Date.parse(from);

/** A bare last day belongs to the leave until its midnight. */
export const endOf = ({ to = '' }: LeaveRequest) =>
  isDayKey(to) ? tehranInstant(to) + DAY_MS : Date.parse(to);

export function durationOf(request: LeaveRequest, t: Translate): string {
  const length = endOf(request) - startOf(request);
  if (!(length > 0)) return NOTHING;
  return isHourly(request)
    ? t('leave.quantityHours', { n: Math.round((length / HOUR_MS) * 10) / 10 })
    : t('leave.quantityDays', { n: Math.max(1, Math.round(length / DAY_MS)) });
}

/** The first or the last moment, as precise as the kind of leave needs it. */
export function momentOf(request: LeaveRequest, which: 'from' | 'to', language: string): string {
  const value = request[which];
  if (!value) return NOTHING;
  if (!isHourly(request)) return formatDate(value, language);
  return (language === 'en' ? shortEnglishMoment(value) : formatDateTimeJalali(value)) || NOTHING;
}

/** "3/20/24, 9:30 AM" */
const shortEnglishMoment = englishFormat({
  year: '2-digit',
  month: 'numeric',
  day: 'numeric',
  hour: 'numeric',
  minute: '2-digit',
});

/** One that the gateway has just ended is over, though its time is only known roughly. */
export const canEndEarly = (request: LeaveRequest, now: number = gatewayTime()) =>
  request.status === 'approved' && endOf(request) > now + CLOCK_ERROR_MS;

/** One that hasn't begun is cancelled. */
export const endedEarly = (request: LeaveRequest, now: number = gatewayTime()): LeaveRequest =>
  startOf(request) > now
    ? { ...request, status: 'cancelled' }
    : { ...request, to: new Date(now).toISOString() };

/** Nobody looked at it in time, so the gateway rejected it by itself. */
export const wasForgotten = ({ status, rejectReason }: LeaveRequest) =>
  status === 'rejected' &&
  ['auto_expired_unreviewed_request', 'auto_rejected_not_reviewed_before_start'].includes(
    String(rejectReason),
  );

/** What the form starts from when a forgotten request is filed again. */
export function prefillOf(request: LeaveRequest): LeavePrefill {
  const from = tehranDayAndClock(request.from);
  const to = tehranDayAndClock(request.to);
  return {
    leaveType: request.type,
    leaveCategory: request.category,
    reason: request.reason ?? '',
    managerId: idOf(request.managerId),
    successorId: idOf(request.successorId),
    fromDate: from?.day,
    toDate: to?.day,
    fromTime: from?.clock,
    toTime: to?.clock,
  };
}
