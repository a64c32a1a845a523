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
}

/** The leave form opens without these lists rather than not at all. */
const listOrNone = <T>(answer: Promise<Answer<T[]>>) =>
  answer.catch((): Answer<T[]> => ({ data: [] }));

export const leaveEndpoints = {
  getMyActiveLeave: () =>
    leave.get<ActiveLeave | null, { windowsToday?: LeaveWindow[] }>(path`/my-active`),
  getLeaveManagers: () => listOrNone(leave.get<unknown[]>(path`/managers`)),
  getLeaveSuccessors: () => listOrNone(leave.get<unknown[]>(path`/successors`)),
  getLeaveQuota: (year?: Id | null) => leave.get(path`/quota`, uriQuery(filled({ year }))),
  getLeaveQuotaMonthly: () => leave.get<LeaveQuotaMonthly>(path`/quota/monthly`),
  getMyLeaveRequests: (filter?: Filter) => leave.get(path`/requests`, formQuery(filter)),
  getLeaveActionRequiredRequests: () => leave.get(path`/requests/action-required`),
  getLeaveManagerTeam: () => leave.get(path`/requests/manager-team`),
  getLeaveRelated: () => leave.get(path`/requests/related`),
  getLeaveAdminRequests: (filter?: Filter) => leave.get(path`/admin/requests`, formQuery(filter)),
  createLeaveRequest: (request: object) => leave.post(path`/requests`, request),
  cancelMyLeaveRequest: (id: Id) => leave.delete(path`/requests/${id}`),
  endLeaveEarly: (id: Id) => leave.post(path`/requests/${id}/end-early`),
  approveLeaveRequest: (id: Id) => leave.put(path`/requests/${id}/approve`),
  rejectLeaveRequest: (id: Id, reason = '') => leave.put(path`/requests/${id}/reject`, { reason }),
  reopenLeaveToApprover: (id: Id) => leave.post(path`/requests/${id}/reopen-to-approver`),
};
