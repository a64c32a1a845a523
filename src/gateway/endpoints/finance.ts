import type { PrintDocument } from '../printDocument';
import { service } from '../service';
import { filled, formQuery, path, uriQuery, type Filter, type Id } from '../url';

const finance = service('finance');

export interface AdvanceRequest {
  _id?: string;
  status?: string;
}

/** How the approver desk decides in another approver's place. */
export interface AdvanceOverride {
  forceOverride?: boolean;
  overrideReason?: string;
}

export const financeEndpoints = {
  getFinanceManagers: () => finance.get(path`/managers`),
  getMyAdvanceRequests: () => finance.get<AdvanceRequest[]>(path`/advance/requests`),
  getAdvancePrint: (id: Id) => finance.get<PrintDocument>(path`/advance/requests/${id}/print`),
  getAdvanceActionRequired: () => finance.get(path`/advance/requests/action-required`),
  getAdvanceApproverMe: () => finance.get(path`/advance/approver/me`),
  getAdvanceApproverDesk: (filter?: Filter) =>
    finance.get<unknown, { report?: unknown }>(path`/advance/approver/desk`, formQuery(filter)),
  getRequesterFinanceHistory: (userId: Id, excludeId?: Id | null) =>
    finance.get(
      path`/advance/requests/requester/${userId}/history`,
      uriQuery(filled({ excludeId })),
    ),
  createAdvanceRequest: (request: object) => finance.post(path`/advance/requests`, request),
  cancelAdvanceRequest: (id: Id) => finance.delete(path`/advance/requests/${id}`),
  approveAdvanceRequest: (id: Id, options: AdvanceOverride | null = {}) =>
    finance.put(path`/advance/requests/${id}/approve`, options ?? {}),
  rejectAdvanceRequest: (id: Id, reason = '', options: AdvanceOverride | null = {}) =>
    finance.put(path`/advance/requests/${id}/reject`, { reason, ...options }),
  getTelecomQuota: () => finance.get(path`/telecom/quota`),
  getTelecomMyStatus: () => finance.get(path`/telecom/my-status`),
  getTelecomMonthPayouts: (filter?: Filter) =>
    finance.get(path`/telecom/payouts/month`, formQuery(filter)),
  markTelecomPaid: (payout: object = {}) => finance.post(path`/telecom/payouts/mark-paid`, payout),
  markTelecomPaidBulk: (payout: object = {}) =>
    finance.post(path`/telecom/payouts/mark-paid-bulk`, payout),
  unmarkTelecomPaid: (userId: Id, filter?: Filter) =>
    finance.delete(path`/telecom/payouts/${userId}`, formQuery(filter)),
  getMyTelecomRequests: (filter?: Filter) =>
    finance.get(path`/telecom/requests`, formQuery(filter)),
  getTelecomPendingReview: (filter?: Filter) =>
    finance.get(path`/telecom/requests/pending-review`, formQuery(filter)),
};
