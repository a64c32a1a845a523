import { recordIfAny } from '../failures';
import type { PrintDocument } from '../printDocument';
import { service } from '../service';
import { filled, formQuery, path, uriQuery, type Filter, type Id } from '../url';
import type { MissionAccount, SettlementSummary } from './missionAccounting';
import type { TaxiExpense } from './missionExpenses';
import type { RateSnapshot } from './missionRequests';

const attendance = service('attendance');

/** In the order in which a mission passes them. */
export type MissionStatus =
  | 'SUBMITTED'
  /** Waits until the employee's other mission ends. */
  | 'APPROVED'
  | 'MANAGER_APPROVED'
  | 'IN_PROGRESS'
  | 'COMPLETED'
  | 'REAL_EXPENSE_SUBMITTED'
  | 'ACCOUNTING_SETTLED'
  | 'TAX_ARCHIVED'
  | 'REJECTED'
  | 'CANCELLED';

export interface MissionPerson {
  _id?: string;
  name?: string;
  email?: string;
  phone?: string;
  shebaMission?: string;
}
/** The whole person or only the id. */
export type MissionPersonRef = MissionPerson | string | null;

/** What the one who asked may do with a mission; the gateway decides it. */
export interface MissionActionFlags {
  canApproveManager?: boolean;
  /** Marking it viewed sends it on to the accounting expert. */
  canAccountingReview?: boolean;
  canHrForwardAdvance?: boolean;
  canDeferAdvance?: boolean;
  canConfirmPayment?: boolean;
  canApproveRealExpense?: boolean;
  canRejectRealExpense?: boolean;
  canOpsAction?: boolean;
  canPrintRequest?: boolean;
  canSubmitTaxiExpense?: boolean;
  managerApprovalExpired?: boolean;
  /** It is this person's turn, by whatever step. */
  needsMyAction?: boolean;
}

/** What grows while a mission runs. */
export interface MissionProgressFields {
  actualStartedAt?: string;
  actualEndedAt?: string;
  /** The gateway hasn't applied the start yet. */
  pendingStartEffects?: boolean;
  completionReport?: string;
  /** A manager's words, or the mark of a missed approval deadline. */
  rejectionReason?: string;
  /** The employee asks to come back early. */
  returnRequest?: { status?: string } | null;
  mealsSummary?: { breakfast?: number; lunch?: number; dinner?: number; days?: number };
  taxiExpenses?: TaxiExpense[];
  settlementSummary?: SettlementSummary;
  travelerMissionAccount?: MissionAccount;
}

/** A mission as the gateway shows it to the one who asks. Amounts are toman, instants ISO texts. */
export interface MissionRecord extends MissionActionFlags, MissionProgressFields {
  _id?: string;
  missionNumber?: string;
  status?: MissionStatus;
  missionType?: 'daily' | 'hourly';
  organizationId?: string;
  department?: string;

  originProvince?: string;
  originCity?: string;
  province?: string;
  city?: string;
  subject?: string;
  reason?: string;

  startDate?: string;
  endDate?: string;
  /** "09:00" */
  workHoursStart?: string;
  workHoursEnd?: string;
  trackingIntervalMinutes?: number | string | null;

  intercityTransportType?: string;
  accommodationType?: string;
  hasAccommodation?: boolean;
  /** What older missions say about the stay. */
  accommodation?: string;
  hasUrbanDriver?: boolean;
  urbanTransportDailyAmount?: number;
  hourlyAllowanceItems?: string[];
  hourlyEstimatedAmount?: number;
  rateSnapshot?: RateSnapshot | null;

  creatorId?: MissionPersonRef;
  /** Where `creatorId` is only an id. */
  creatorName?: string;
  managerId?: MissionPersonRef;
  accountingApproverId?: MissionPersonRef;
  ccRecipients?: { userId?: MissionPersonRef }[];
  /** Where the money goes; the creator's own IBAN when missing. */
  sheba?: string;

  /** The one who asked is copied on it. */
  isCcForMe?: boolean;
  ccViewedAt?: string | null;
}

/** The mission under way, as far as the phone's tracking and the home screen need it. */
export type ActiveMission = Pick<
  MissionRecord,
  '_id' | 'status' | 'city' | 'trackingIntervalMinutes'
>;

export interface MissionAuditEntry {
  _id?: string;
  userId?: MissionPersonRef;
  previousStatus?: MissionStatus | null;
  newStatus?: MissionStatus;
  createdAt?: string;
  note?: string;
}

export interface MissionTicketMessage {
  _id?: string;
  fromUserId?: MissionPersonRef;
  body?: string;
  createdAt?: string;
}

/** The conversation about one mission. */
export interface MissionTicketRecord {
  /** Open unless "closed". */
  status?: string;
  messages?: MissionTicketMessage[];
}

const stages = {
  cancelMission: (id: Id, reason = '') => attendance.post(path`/missions/${id}/cancel`, { reason }),
  approveMissionManager: (id: Id, nextApproverId?: Id | null) =>
    attendance.post(
      path`/missions/${id}/approve-manager`,
      nextApproverId ? { nextApproverId } : {},
    ),
  approveMissionCeo: (id: Id) => attendance.post(path`/missions/${id}/approve-ceo`),
  rejectMission: (id: Id, reason = '') => attendance.post(path`/missions/${id}/reject`, { reason }),
  confirmPayment: (id: Id, amount: Id) =>
    attendance.post<unknown, { payment?: { debtCleared?: number } }>(
      path`/missions/${id}/confirm-payment`,
      { amount: Number(amount) },
    ),
  forwardHrAdvance: (id: Id) => attendance.post(path`/missions/${id}/hr/forward-advance`),
  deferMissionAdvance: (id: Id, note = '') =>
    attendance.post(path`/missions/${id}/defer-advance`, { note }),
  completeMission: (id: Id, completionReport: string) =>
    attendance.post(path`/missions/${id}/complete`, { completionReport }),
  requestMissionReturn: (id: Id, reason = '') =>
    attendance.post(path`/missions/${id}/request-return`, { reason }),
  markMissionCcViewed: (id: Id) => attendance.post(path`/missions/${id}/cc-viewed`),
};

const ticket = {
  getMissionTicket: (id: Id) =>
    attendance.get<MissionTicketRecord | null>(path`/missions/${id}/ticket`),
  addMissionTicketMessage: (id: Id, body: string) =>
    attendance.post(path`/missions/${id}/ticket/messages`, { body }),
  closeMissionTicket: (id: Id) => attendance.post(path`/missions/${id}/ticket/close`),
};

export const missionEndpoints = {
  // Unlike the other lists, this one is sent a bare "?" for an empty filter.
  getMissions: (filter?: Filter) =>
    attendance.get<MissionRecord[]>(path`/missions`, filter && (formQuery(filter) || '?')),
  getMission: (id: Id) => attendance.get<MissionRecord>(path`/missions/${id}`),
  /** It may come with `id` in place of `_id`. */
  getMyActiveMission: () =>
    recordIfAny(
      attendance.get<(MissionRecord & { id?: string }) | null>(path`/missions/my-active`),
    ),
  getMissionAuditLog: (id: Id) =>
    attendance.get<MissionAuditEntry[]>(path`/missions/${id}/audit-log`),
  getMissionPrint: (id: Id, pageSize?: PrintDocument['pageSize'] | null) =>
    attendance.get<PrintDocument>(path`/missions/${id}/print`, uriQuery(filled({ pageSize }))),
  ...stages,
  ...ticket,
};
