import { service } from '../service';
import { filled, formQuery, path, uriQuery, type Filter, type Id } from '../url';

const finance = service('finance');

/** How the approver desk decides in another approver's place. */
export interface AdvanceOverride {
  forceOverride?: boolean;
  overrideReason?: string;
}

export const financeEndpoints = {
  getFinanceManagers: <T>() => finance.get<T>(path`/managers`),
  getMyAdvanceRequests: <T>() => finance.get<T>(path`/advance/requests`),
  getAdvancePrint: <T>(id: Id) => finance.get<T>(path`/advance/requests/${id}/print`),
  getAdvanceActionRequired: <T>() => finance.get<T>(path`/advance/requests/action-required`),
  getAdvanceApproverMe: <T>() => finance.get<T>(path`/advance/approver/me`),
  getAdvanceApproverDesk: <T, Report>(filter?: Filter) =>
    finance.get<T, { report?: Report }>(path`/advance/approver/desk`, formQuery(filter)),
  getRequesterFinanceHistory: <T>(userId: Id, excludeId?: Id | null) =>
    finance.get<T>(
      path`/advance/requests/requester/${userId}/history`,
      uriQuery(filled({ excludeId })),
    ),
  createAdvanceRequest: <T>(request: object) => finance.post<T>(path`/advance/requests`, request),
  cancelAdvanceRequest: <T>(id: Id) => finance.delete<T>(path`/advance/requests/${id}`),
  approveAdvanceRequest: <T>(id: Id, options: AdvanceOverride | null = {}) =>
    finance.put<T>(path`/advance/requests/${id}/approve`, options ?? {}),
  rejectAdvanceRequest: <T>(id: Id, reason = '', options: AdvanceOverride | null = {}) =>
    finance.put<T>(path`/advance/requests/${id}/reject`, { reason, ...options }),
  getTelecomQuota: <T>() => finance.get<T>(path`/telecom/quota`),
  getTelecomMyStatus: <T>() => finance.get<T>(path`/telecom/my-status`),
  getTelecomMonthPayouts: <T>(filter?: Filter) =>
    finance.get<T>(path`/telecom/payouts/month`, formQuery(filter)),
  markTelecomPaid: <T>(payout: object = {}) =>
    finance.post<T>(path`/telecom/payouts/mark-paid`, payout),
  markTelecomPaidBulk: <T>(payout: object = {}) =>
    finance.post<T>(path`/telecom/payouts/mark-paid-bulk`, payout),
  unmarkTelecomPaid: <T>(userId: Id, filter?: Filter) =>
    finance.delete<T>(path`/telecom/payouts/${userId}`, formQuery(filter)),
  getMyTelecomRequests: <T>(filter?: Filter) =>
    finance.get<T>(path`/telecom/requests`, formQuery(filter)),
  getTelecomPendingReview: <T>(filter?: Filter) =>
    finance.get<T>(path`/telecom/requests/pending-review`, formQuery(filter)),
};
