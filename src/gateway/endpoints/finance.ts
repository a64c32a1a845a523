import type { PrintDocument } from '../printDocument';
import { service } from '../service';
import { filled, formQuery, path, uriQuery, type Filter, type Id } from '../url';

const finance = service('finance');

/** In the order in which an advance passes them; `pending_hr` is an older name of `pending_expert`. */
export type AdvanceStatus =
  | 'pending_manager'
  | 'pending_ceo'
  | 'pending_expert'
  | 'pending_hr'
  | 'approved'
  | 'paid'
  | 'settled'
  | 'rejected';

export interface AdvancePerson {
  _id?: string;
  name?: string;
  email?: string;
  phone?: string;
}

interface PastAdvance {
  _id?: string;
  /** Toman, as everywhere with advances. */
  amount?: number;
  status?: AdvanceStatus;
  createdAt?: string;
}

export interface AdvanceSummary {
  count?: number;
  approved?: number;
  rejected?: number;
  pending?: number;
  approvedAmount?: number;
}

/** A salary advance that an employee asks for. */
export interface AdvanceRequest extends PastAdvance {
  /** Whole for those who decide. */
  userId?: AdvancePerson | string;
  reason?: string;
  organizationId?: string;
  /** The requester's other advances, for those who decide. */
  requesterHistory?: { summary?: AdvanceSummary; advances?: PastAdvance[] };
}

export interface NewAdvance {
  amount: number;
  reason: string;
  organizationId?: string;
}

/** Which steps the employee decides, and whether the approver desk is open to them. */
export interface AdvanceApproverRights {
  canAccess?: boolean;
  /** May decide every step, the steps of others with a reason. */
  isAdmin?: boolean;
  isFinanceManager?: boolean;
  isCeo?: boolean;
  isExpert?: boolean;
}

export interface AdvanceDeskQuery {
  tab: 'queue' | 'history' | 'people';
  page: number;
  pageSize: number;
  status?: AdvanceStatus | 'pending';
  q?: string;
  minAmount?: number;
  maxAmount?: number;
}

/** One requester on the approver desk. */
export interface AdvanceDeskPerson {
  userId?: string;
  user?: AdvancePerson;
  count?: number;
  pendingCount?: number;
  approvedCount?: number;
  rejectedCount?: number;
  totalAmount?: number;
}

export interface AdvanceDeskReport {
  totalCount?: number;
  /** What waits for the one who asks; `pendingCount` where it is missing. */
  queueCount?: number | null;
  pendingCount?: number;
  pendingAmount?: number;
  totalAmount?: number;
}

export interface RequesterAdvanceHistory {
  user?: AdvancePerson;
  summary?: AdvanceSummary & { pendingAmount?: number };
  advances?: AdvanceRequest[];
}

/** How the approver desk decides in another approver's place. */
export interface AdvanceOverride {
  forceOverride?: boolean;
  overrideReason?: string;
}

export interface TelecomMonth {
  jalaliYear?: number;
  jalaliMonth?: number;
  /** Toman. */
  amount?: number;
  paid?: boolean;
  paidAt?: string;
  isCurrent?: boolean;
}

/** The employee's own internet and SIM allowance. */
export interface TelecomMyStatus {
  current?: TelecomMonth;
  history?: TelecomMonth[];
}

export interface PayoutMonth {
  year: number;
  month: number;
}

export interface TelecomPayout {
  userId?: string;
  name?: string;
  phone?: string;
  amount?: number;
  paid?: boolean;
}

/** Everybody's allowance of one month, for those who pay it. */
export interface TelecomMonthPayouts {
  jalaliYear?: number;
  jalaliMonth?: number;
  summary?: { unpaidCount?: number; paidCount?: number; unpaidAmount?: number };
  rows?: TelecomPayout[];
  /** For which a payment may be recorded. */
  selectableMonths?: PayoutMonth[];
}

interface PaidMonths {
  months: PayoutMonth[];
}

export const financeEndpoints = {
  getFinanceManagers: () => finance.get(path`/managers`),
  getMyAdvanceRequests: () => finance.get<AdvanceRequest[]>(path`/advance/requests`),
  getAdvancePrint: (id: Id) => finance.get<PrintDocument>(path`/advance/requests/${id}/print`),
  getAdvanceActionRequired: () =>
    finance.get<AdvanceRequest[]>(path`/advance/requests/action-required`),
  getAdvanceApproverMe: () => finance.get<AdvanceApproverRights>(path`/advance/approver/me`),
  /** The tab "people" answers with people, the others with advances. */
  getAdvanceApproverDesk: (query?: AdvanceDeskQuery) =>
    finance.search<AdvanceRequest[] | AdvanceDeskPerson[], { report?: AdvanceDeskReport | null }>(
      path`/advance/approver/desk`,
      { ...query },
      formQuery,
    ),
  getRequesterFinanceHistory: (userId: Id, excludeId?: Id | null) =>
    finance.get<RequesterAdvanceHistory>(
      path`/advance/requests/requester/${userId}/history`,
      uriQuery(filled({ excludeId })),
    ),
  createAdvanceRequest: (request: NewAdvance) => finance.post(path`/advance/requests`, request),
  cancelAdvanceRequest: (id: Id) => finance.delete(path`/advance/requests/${id}`),
  approveAdvanceRequest: (id: Id, options: AdvanceOverride | null = {}) =>
    finance.put(path`/advance/requests/${id}/approve`, options ?? {}),
  rejectAdvanceRequest: (id: Id, reason = '', options: AdvanceOverride | null = {}) =>
    finance.put(path`/advance/requests/${id}/reject`, { reason, ...options }),
  getTelecomQuota: () => finance.get(path`/telecom/quota`),
  getTelecomMyStatus: () => finance.get<TelecomMyStatus>(path`/telecom/my-status`),
  /** Without a month the gateway chooses the one that is paid now. */
  getTelecomMonthPayouts: (month?: Partial<PayoutMonth>) =>
    finance.get<TelecomMonthPayouts>(path`/telecom/payouts/month`, formQuery({ ...month })),
  markTelecomPaid: (payout: PaidMonths & { userId: string | null }) =>
    finance.post(path`/telecom/payouts/mark-paid`, payout),
  markTelecomPaidBulk: (payout: PaidMonths & { userIds: string[] }) =>
    finance.post(path`/telecom/payouts/mark-paid-bulk`, payout),
  unmarkTelecomPaid: (userId: Id, month?: Partial<PayoutMonth>) =>
    finance.delete(path`/telecom/payouts/${userId}`, formQuery({ ...month })),
  getMyTelecomRequests: (filter?: Filter) =>
    finance.get(path`/telecom/requests`, formQuery(filter)),
  getTelecomPendingReview: (filter?: Filter) =>
    finance.get(path`/telecom/requests/pending-review`, formQuery(filter)),
};
