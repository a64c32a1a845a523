import { recordIfAny } from '../failures';
import { service, type Answer } from '../service';
import { filled, formQuery, path, uriQuery, type Filter, type Id } from '../url';

const leave = service('leave');

/** A leave that runs now. */
export interface ActiveLeave {
  _id?: string;
  from?: string;
  to?: string;
}

/** A part of today that is leave. */
export interface LeaveWindow {
  from: string;
  to: string;
}

export interface LeavePerson {
  _id: string;
  name?: string;
  email?: string;
  phone?: string;
}

/** An id, or the person it belongs to. */
export type LeavePersonField = string | LeavePerson;

/** "annual" means whole days, whatever their category. */
export type LeaveType = 'annual' | 'hourly';
export type LeaveCategory = 'entitlement' | 'sick' | 'unpaid' | 'daldal';

export interface LeaveRequest {
  _id: string;
  userId?: LeavePersonField;
  type?: string;
  /** Entitlement when absent. */
  category?: string;
  /** Whole days: the first and the last one, as day keys or instants. Hours: two instants. */
  from?: string;
  to?: string;
  reason?: string;
  status?: string;
  managerId?: LeavePersonField;
  successorId?: LeavePersonField;
  /** A word of the gateway, not of a person. */
  rejectReason?: string;
  /** The step that let the request expire. */
  autoRejectedStage?: string;
}

export interface NewLeaveRequest {
  from: string;
  to: string;
  type: LeaveType;
  category: string;
  managerId: string;
  successorId?: string;
  reason?: string;
}

export interface RelatedLeaves {
  active?: LeaveRequest[];
  upcoming?: LeaveRequest[];
  awaitingNext?: LeaveRequest[];
  pending?: LeaveRequest[];
}

/** The leaves that the user has a part in, by that part. */
export interface LeaveRelated {
  asRequester?: RelatedLeaves;
  asSuccessor?: RelatedLeaves;
  asManager?: RelatedLeaves;
}

/** A balance split into whole units. */
export interface LeaveBalanceParts {
  days?: number;
  hours?: number;
  minutes?: number;
  /** The whole balance; negative when overdrawn. */
  totalMinutes?: number;
  negative?: boolean;
}

/** The month's leave quota. */
export interface LeaveQuotaMonthly {
  daysPerMonth?: number | null;
  daysUsedInMonth?: number | null;
  /** Negative when overdrawn. */
  daysRemainingInMonth?: number | null;
  hoursPerDay?: number | null;
  remainingLabelFa?: string;
  remainingLabelEn?: string;
  usedLabelFa?: string;
  usedLabelEn?: string;
  remainingParts?: LeaveBalanceParts | null;
  usedParts?: LeaveBalanceParts | null;
  /** What was earned this month, and what is left from earlier ones. */
  thisMonthLabelFa?: string;
  thisMonthLabelEn?: string;
  remainingThisMonthDays?: number | null;
  carryLabelFa?: string;
  carryLabelEn?: string;
  remainingCarryDays?: number | null;
  monthHistory?: LeaveMonth[];
}

export interface LeaveMonth {
  key: string;
  labelFa?: string;
  labelEn?: string;
  remainingLabelFa?: string;
  remainingLabelEn?: string;
  remainingThisMonthDays?: number | null;
  remainingDays?: number | null;
}

/** The leave form opens without these lists rather than not at all. */
const listOrNone = <T>(answer: Promise<Answer<T[]>>) =>
  answer.catch((): Answer<T[]> => ({ data: [] }));

export const leaveEndpoints = {
  getMyActiveLeave: () =>
    recordIfAny(leave.get<ActiveLeave | null, { windowsToday?: LeaveWindow[] }>(path`/my-active`)),
  getLeaveManagers: () => listOrNone(leave.get<LeavePerson[]>(path`/managers`)),
  getLeaveSuccessors: () => listOrNone(leave.get<LeavePerson[]>(path`/successors`)),
  getLeaveQuota: (year?: Id | null) => leave.get(path`/quota`, uriQuery(filled({ year }))),
  getLeaveQuotaMonthly: () => leave.get<LeaveQuotaMonthly>(path`/quota/monthly`),
  getMyLeaveRequests: (filter?: Filter) =>
    leave.get<LeaveRequest[]>(path`/requests`, formQuery(filter)),
  getLeaveActionRequiredRequests: () => leave.get<LeaveRequest[]>(path`/requests/action-required`),
  getLeaveManagerTeam: () => leave.get(path`/requests/manager-team`),
  getLeaveRelated: () => leave.get<LeaveRelated>(path`/requests/related`),
  getLeaveAdminRequests: (filter?: Filter) =>
    leave.get<LeaveRequest[]>(path`/admin/requests`, formQuery(filter)),
  createLeaveRequest: (request: NewLeaveRequest) => leave.post(path`/requests`, request),
  cancelMyLeaveRequest: (id: Id) => leave.delete(path`/requests/${id}`),
  endLeaveEarly: (id: Id) => leave.post(path`/requests/${id}/end-early`),
  approveLeaveRequest: (id: Id) => leave.put(path`/requests/${id}/approve`),
  rejectLeaveRequest: (id: Id, reason = '') => leave.put(path`/requests/${id}/reject`, { reason }),
  reopenLeaveToApprover: (id: Id) => leave.post(path`/requests/${id}/reopen-to-approver`),
};
