import { service, type Answer } from '../service';
import { filled, formQuery, path, uriQuery, type Filter, type Id } from '../url';

const leave = service('leave');

/** The leave form opens without these lists rather than not at all. */
const listOrNone = <T>(answer: Promise<Answer<T[]>>) =>
  answer.catch((): Answer<T[]> => ({ data: [] }));

export const leaveEndpoints = {
  getMyActiveLeave: <T>() => leave.get<T | null>(path`/my-active`),
  getLeaveManagers: <T>() => listOrNone(leave.get<T[]>(path`/managers`)),
  getLeaveSuccessors: <T>() => listOrNone(leave.get<T[]>(path`/successors`)),
  getLeaveQuota: <T>(year?: Id | null) => leave.get<T>(path`/quota`, uriQuery(filled({ year }))),
  getLeaveQuotaMonthly: <T>() => leave.get<T>(path`/quota/monthly`),
  getMyLeaveRequests: <T>(filter?: Filter) => leave.get<T>(path`/requests`, formQuery(filter)),
  getLeaveActionRequiredRequests: <T>() => leave.get<T>(path`/requests/action-required`),
  getLeaveManagerTeam: <T>() => leave.get<T>(path`/requests/manager-team`),
  getLeaveRelated: <T>() => leave.get<T>(path`/requests/related`),
  getLeaveAdminRequests: <T>(filter?: Filter) =>
    leave.get<T>(path`/admin/requests`, formQuery(filter)),
  createLeaveRequest: <T>(request: object) => leave.post<T>(path`/requests`, request),
  cancelMyLeaveRequest: <T>(id: Id) => leave.delete<T>(path`/requests/${id}`),
  endLeaveEarly: <T>(id: Id) => leave.post<T>(path`/requests/${id}/end-early`),
  approveLeaveRequest: <T>(id: Id) => leave.put<T>(path`/requests/${id}/approve`),
  rejectLeaveRequest: <T>(id: Id, reason = '') =>
    leave.put<T>(path`/requests/${id}/reject`, { reason }),
  reopenLeaveToApprover: <T>(id: Id) => leave.post<T>(path`/requests/${id}/reopen-to-approver`),
};
