import { localDayKey, tehranDayAndClock, tehranInstant } from '../core/dates';
import type { Problems } from '../core/useDraft';
import type { LeaveRequest, LeaveType, NewLeaveRequest } from '../gateway/endpoints/leave';
import type { LeavePrefill } from './routes';

export interface LeaveDraft {
  type: LeaveType;
  category: string;
  successorId: string;
  managerId: string;
  fromDate: string;
  toDate: string;
  fromTime: string;
  toTime: string;
  reason: string;
}

/** Filling in the form takes a moment, so a start may have passed by as much. */
const GRACE_MS = 120_000;

export function draftOf({ leaveType, leaveCategory, ...rest }: LeavePrefill = {}): LeaveDraft {
  const today = localDayKey();
  return {
    type: leaveType === 'hourly' ? 'hourly' : 'annual',
    category: leaveCategory || 'entitlement',
    successorId: rest.successorId ?? '',
    managerId: rest.managerId ?? '',
    fromDate: rest.fromDate || today,
    toDate: rest.toDate || today,
    fromTime: rest.fromTime || '09:00',
    toTime: rest.toTime || '17:00',
    reason: rest.reason ?? '',
  };
}

/** The organisation's rule. With any other leave the gateway expects no successor. */
export const needsSuccessor = ({ type, category }: LeaveDraft) =>
  type === 'annual' && category === 'entitlement';

export function problemsOf(draft: LeaveDraft, now: number = Date.now()): Problems<LeaveDraft> {
  const { fromDate, toDate } = draft;
  return {
    successorId: needsSuccessor(draft) && !draft.successorId && 'leave.successorRequired',
    managerId: !draft.managerId && 'leave.managerRequired',
    fromDate: !fromDate && 'leave.dateRangeError',
    toDate: !toDate && 'leave.dateRangeError',
    ...(fromDate && toDate && (draft.type === 'hourly' ? hourProblems : dayProblems)(draft, now)),
  };
}

const dayProblems = ({ fromDate, toDate }: LeaveDraft): Problems<LeaveDraft> => ({
  toDate: toDate < fromDate && 'leave.endAfterStartError',
});

function hourProblems(draft: LeaveDraft, now: number): Problems<LeaveDraft> {
  if (draft.fromDate !== draft.toDate) return { toDate: 'leave.hourlySameDayError' };
  const { from, to } = hoursOf(draft);
  if (Number.isNaN(from)) return { fromTime: 'leave.timeFormatError' };
  if (Number.isNaN(to)) return { toTime: 'leave.timeFormatError' };
  return {
    fromTime: from <= now - GRACE_MS && 'leave.hourlyFutureOnlyError',
    toTime: to <= from && 'leave.timeOrderError',
  };
}

const hoursOf = ({ fromDate, toDate, fromTime, toTime }: LeaveDraft) => ({
  from: tehranInstant(fromDate, fromTime),
  to: tehranInstant(toDate, toTime),
});

/** What is sent of a draft without problems. */
export function requestOf(draft: LeaveDraft): NewLeaveRequest {
  const { type, category, managerId, successorId, fromDate, toDate } = draft;
  const hours = type === 'hourly' && hoursOf(draft);
  return {
    from: hours ? new Date(hours.from).toISOString() : fromDate,
    to: hours ? new Date(hours.to).toISOString() : toDate,
    type,
    category,
    managerId,
    successorId: needsSuccessor(draft) ? successorId : undefined,
    reason: draft.reason.trim() || undefined,
  };
}

/** The gateway may keep whole days as instants. */
export function isFiledAs(filed: LeaveRequest, request: NewLeaveRequest): boolean {
  const kept = tehranDayAndClock(filed.from);
  const asked = tehranDayAndClock(request.from);
  return (
    filed.type === request.type &&
    (filed.category || 'entitlement') === request.category &&
    kept?.day === asked?.day &&
    (request.type === 'annual' || kept?.clock === asked?.clock)
  );
}
