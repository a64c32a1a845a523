import { announcedFileName, cleanFileName, downloadFile, headerOf } from '../downloads';
import { imagePart, type ImageFile } from '../faceUpload';
import type { PrintDocument } from '../printDocument';
import { service, THINKING_TIMEOUT_MS } from '../service';
import { authorization } from '../transport';
import { filled, formQuery, path, uriQuery, type Filter, type Id } from '../url';

const attendance = service('attendance');

/** The mission under way. */
export interface ActiveMission {
  _id?: string;
  status?: string;
  city?: string;
  trackingIntervalMinutes?: number | string | null;
}

const missionChoices = {
  getMissionAssignableUsers: (purpose?: string) =>
    attendance.get(path`/missions/assignable-users`, uriQuery(filled({ purpose }))),
  getMissionOrganizationOptions: () => attendance.get(path`/missions/organization-options`),
  getMissionRateOptions: () => attendance.get(path`/mission-rates/options`),
  getMissionRateForPlace: (province?: string | null, city?: string | null) =>
    attendance.get(
      path`/mission-rates/for-place`,
      formQuery({ province: province ?? '', city: city ?? '' }),
    ),
};

const missions = {
  // Unlike the other lists, this one is sent a bare "?" for an empty filter.
  getMissions: (filter?: Filter) =>
    attendance.get(path`/missions`, filter && (formQuery(filter) || '?')),
  createMission: (mission: object) => attendance.post(path`/missions`, mission),
  getMission: (id: Id) => attendance.get(path`/missions/${id}`),
  updateMission: (id: Id, mission: object) => attendance.put(path`/missions/${id}`, mission),
  submitMission: (id: Id) => attendance.post(path`/missions/${id}/submit`),
  cancelMission: (id: Id, reason = '') => attendance.post(path`/missions/${id}/cancel`, { reason }),
  approveMissionManager: (id: Id, nextApproverId?: Id | null) =>
    attendance.post(
      path`/missions/${id}/approve-manager`,
      nextApproverId ? { nextApproverId } : {},
    ),
  approveMissionCeo: (id: Id) => attendance.post(path`/missions/${id}/approve-ceo`),
  rejectMission: (id: Id, reason = '') => attendance.post(path`/missions/${id}/reject`, { reason }),
  confirmPayment: (id: Id, amount: Id) =>
    attendance.post(path`/missions/${id}/confirm-payment`, { amount: Number(amount) }),
  forwardHrAdvance: (id: Id) => attendance.post(path`/missions/${id}/hr/forward-advance`),
  deferMissionAdvance: (id: Id, note = '') =>
    attendance.post(path`/missions/${id}/defer-advance`, { note }),
  completeMission: (id: Id, completionReport: unknown) =>
    attendance.post(path`/missions/${id}/complete`, { completionReport }),
  requestMissionReturn: (id: Id, reason = '') =>
    attendance.post(path`/missions/${id}/request-return`, { reason }),
  markMissionCcViewed: (id: Id) => attendance.post(path`/missions/${id}/cc-viewed`),
  getMissionAuditLog: (id: Id) => attendance.get(path`/missions/${id}/audit-log`),
  getMyActiveMission: () => attendance.get<ActiveMission | null>(path`/missions/my-active`),
};

const missionExpenses = {
  getMissionPrint: (id: Id, pageSize?: 'a4' | 'a5' | null) =>
    attendance.get<PrintDocument>(path`/missions/${id}/print`, uriQuery(filled({ pageSize }))),
  async downloadMissionTravelExpenseXlsx(id: Id): Promise<{ path: string; filename: string }> {
    const download = await downloadFile({
      service: 'attendance',
      path: path`/missions/${id}/travel-expenses.xlsx`,
      fileName: `travel-expense-${cleanFileName(String(id))}-${Date.now()}.xlsx`,
    });
    return {
      path: download.uri,
      filename:
        announcedFileName(headerOf(download, 'content-disposition')) || 'travel-expense.xlsx',
    };
  },
  addMissionTaxiExpense: (id: Id, expense: object = {}) =>
    attendance.post(path`/missions/${id}/taxi-expenses`, expense),
  reviewMissionTaxiExpense: (id: Id, expenseId: Id, review: object = {}) =>
    attendance.post(path`/missions/${id}/taxi-expenses/${expenseId}/review`, review),
  async uploadMissionReceipt(id: Id, image: ImageFile | null | undefined, category = 'receipt') {
    if (!image?.uri) throw new Error('Invalid image');
    const uri = /^[a-z]+:/i.test(image.uri) ? image.uri : `file://${image.uri}`;
    return attendance.send('POST', path`/missions/${id}/receipts/upload`, {
      headers: authorization(),
      body: [imagePart(uri, image, 'receipt.jpg'), { name: 'category', value: category }],
      timeoutMs: THINKING_TIMEOUT_MS,
    });
  },
};

const missionAccounting = {
  getMissionAccountingAssignees: () => attendance.get(path`/missions/accounting/assignees`),
  getMissionAccountingLedger: (
    filter: { employeeId?: Id | null; year?: Id | null; month?: Id | null } = {},
  ) =>
    attendance.get(
      path`/missions/accounting/ledger`,
      formQuery({
        employeeId: filter.employeeId || undefined,
        year: filter.year || undefined,
        month: filter.month || undefined,
      }),
    ),
  settleMissionAccounting: (settlement: object = {}) =>
    attendance.post(path`/missions/accounting/settle`, settlement),
};

const missionTicket = {
  getMissionTicket: (id: Id) => attendance.get(path`/missions/${id}/ticket`),
  addMissionTicketMessage: (id: Id, body: string) =>
    attendance.post(path`/missions/${id}/ticket/messages`, { body }),
  closeMissionTicket: (id: Id) => attendance.post(path`/missions/${id}/ticket/close`),
};

export const missionEndpoints = {
  ...missionChoices,
  ...missions,
  ...missionExpenses,
  ...missionAccounting,
  ...missionTicket,
};
