import { announcedFileName, cleanFileName, downloadFile, headerOf } from '../downloads';
import {
  imagePart,
  uploadFace,
  type FaceCropOption,
  type FaceImages,
  type ImageFile,
} from '../faceUpload';
import { service, THINKING_TIMEOUT_MS } from '../service';
import { authorization, type UploadProgress } from '../transport';
import { filled, formQuery, instantQuery, path, uriQuery, type Filter, type Id } from '../url';

const attendance = service('attendance');

interface Period {
  from?: string | null;
  to?: string | null;
}

const periodQuery = ({ from, to }: Period = {}) => formQuery(filled({ from, to }));

const face = {
  getFaceStatus: <T>() => attendance.get<T>(path`/face/status`),
  syncFaceEnrollment: <T>() => attendance.post<T>(path`/face/status/sync`),
  verifyFace: <T = { match?: boolean }>(
    images: FaceImages,
    onProgress?: UploadProgress | null,
    crop?: FaceCropOption,
  ) => uploadFace<T>({ kind: 'verify', path: path`/face/verify`, images, onProgress, crop }),
  requestFaceApproval: <T>(
    images: FaceImages,
    reason?: string,
    onProgress?: UploadProgress | null,
    crop?: FaceCropOption,
  ) =>
    uploadFace<T>({
      kind: 'approval',
      path: path`/face/approval-request`,
      images,
      reason,
      onProgress,
      crop,
    }),
  getMyFaceApprovalRequest: <T>() => attendance.get<T>(path`/face/approval-request/my`),
  clearFaceSession: () => attendance.post<unknown>(path`/face/session/clear`).catch(() => null),
};

const settings = {
  getMySettings: <T>() => attendance.get<T>(path`/user-settings/me`),
  getMyWifiNetworks: <Network>() =>
    attendance.get<{ networks?: Network[] }>(path`/user-settings/me/wifi-networks`),
  getSystemSettings: <T>() => attendance.get<T>(path`/system-settings`),
  getPublicAppUpdatePolicy: <T>() =>
    attendance.send<T>('GET', path`/system-settings/public/app-update`, { anonymous: true }),
};

const presence = {
  getMyTodayChecks: <T>() => attendance.get<T>(path`/location-checks/me`),
  getMyCheckHistory: <T>(period?: Period) =>
    attendance.get<T>(path`/location-checks/me/history`, periodQuery(period)),
  getMyAttendanceRecords: <T>(period?: Period) =>
    attendance.get<T>(path`/me/records`, periodQuery(period)),
  getMyAttendanceSummary: <T>({ year, month }: { year?: Id | null; month?: Id | null } = {}) =>
    attendance.get<T>(path`/me/summary`, formQuery(filled({ year, month }))),
  recordLocationCheck: <T>(check: object) => attendance.post<T>(path`/location-checks`, check),
  recordManualLocationCheck: <T>(check: object) =>
    attendance.post<T>(path`/location-checks/manual`, check),
  recordNfcLocationCheck: <T>(punch: object) =>
    attendance.post<T>(path`/location-checks/nfc`, punch),
  recordQrLocationCheck: <T>(punch: object) => attendance.post<T>(path`/location-checks/qr`, punch),
  recordLocationLogs: <T>(logs: readonly object[]) =>
    attendance.post<T>(path`/location-logs`, { logs }),
  reportLocationGpsIssue: <T>(report: object = {}) =>
    attendance.post<T>(path`/location-logs/me/gps-issue`, report),
  getMyPendingLocationPings: <T>() => attendance.get<T>(path`/location-pings/me/pending`),
  completeLocationPing: <T>(pingId: Id, answer: object = {}) =>
    attendance.post<T>(path`/location-pings/${pingId}/complete`, answer),
  getMyLatestLocationLog: <T>() => attendance.get<T>(path`/location-logs/me/latest`),
  getMyLocationLogsDay: <T>(day?: string | null) =>
    attendance.get<T>(
      path`/location-logs/me/day`,
      uriQuery(filled({ date: (day ?? '').trim().slice(0, 10) })),
    ),
};

const missionChoices = {
  getMissionAssignableUsers: <T>(purpose?: string) =>
    attendance.get<T>(path`/missions/assignable-users`, uriQuery(filled({ purpose }))),
  getMissionOrganizationOptions: <T>() => attendance.get<T>(path`/missions/organization-options`),
  getMissionRateOptions: <T>() => attendance.get<T>(path`/mission-rates/options`),
  getMissionRateForPlace: <T>(province?: string | null, city?: string | null) =>
    attendance.get<T>(
      path`/mission-rates/for-place`,
      formQuery({ province: province ?? '', city: city ?? '' }),
    ),
};

const missions = {
  // Unlike the other lists, this one is sent a bare "?" for an empty filter.
  getMissions: <T>(filter?: Filter) =>
    attendance.get<T>(path`/missions`, filter && (formQuery(filter) || '?')),
  createMission: <T>(mission: object) => attendance.post<T>(path`/missions`, mission),
  getMission: <T>(id: Id) => attendance.get<T>(path`/missions/${id}`),
  updateMission: <T>(id: Id, mission: object) => attendance.put<T>(path`/missions/${id}`, mission),
  submitMission: <T>(id: Id) => attendance.post<T>(path`/missions/${id}/submit`),
  cancelMission: <T>(id: Id, reason = '') =>
    attendance.post<T>(path`/missions/${id}/cancel`, { reason }),
  approveMissionManager: <T>(id: Id, nextApproverId?: Id | null) =>
    attendance.post<T>(
      path`/missions/${id}/approve-manager`,
      nextApproverId ? { nextApproverId } : {},
    ),
  approveMissionCeo: <T>(id: Id) => attendance.post<T>(path`/missions/${id}/approve-ceo`),
  rejectMission: <T>(id: Id, reason = '') =>
    attendance.post<T>(path`/missions/${id}/reject`, { reason }),
  confirmPayment: <T>(id: Id, amount: Id) =>
    attendance.post<T>(path`/missions/${id}/confirm-payment`, { amount: Number(amount) }),
  forwardHrAdvance: <T>(id: Id) => attendance.post<T>(path`/missions/${id}/hr/forward-advance`),
  deferMissionAdvance: <T>(id: Id, note = '') =>
    attendance.post<T>(path`/missions/${id}/defer-advance`, { note }),
  completeMission: <T>(id: Id, completionReport: unknown) =>
    attendance.post<T>(path`/missions/${id}/complete`, { completionReport }),
  requestMissionReturn: <T>(id: Id, reason = '') =>
    attendance.post<T>(path`/missions/${id}/request-return`, { reason }),
  markMissionCcViewed: <T>(id: Id) => attendance.post<T>(path`/missions/${id}/cc-viewed`),
  getMissionAuditLog: <T>(id: Id) => attendance.get<T>(path`/missions/${id}/audit-log`),
  getMyActiveMission: <T>() => attendance.get<T | null>(path`/missions/my-active`),
  getTrackingState: <T>(appState: string | null = 'foreground') =>
    attendance.get<T>(path`/missions/tracking-state`, uriQuery(filled({ appState }))),
};

const missionExpenses = {
  getMissionPrint: <T>(id: Id, pageSize?: 'a4' | 'a5' | null) =>
    attendance.get<T>(path`/missions/${id}/print`, uriQuery(filled({ pageSize }))),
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
  addMissionTaxiExpense: <T>(id: Id, expense: object = {}) =>
    attendance.post<T>(path`/missions/${id}/taxi-expenses`, expense),
  reviewMissionTaxiExpense: <T>(id: Id, expenseId: Id, review: object = {}) =>
    attendance.post<T>(path`/missions/${id}/taxi-expenses/${expenseId}/review`, review),
  async uploadMissionReceipt<T = { url?: string }>(
    id: Id,
    image: ImageFile | null | undefined,
    category = 'receipt',
  ) {
    if (!image?.uri) throw new Error('Invalid image');
    const uri = /^[a-z]+:/i.test(image.uri) ? image.uri : `file://${image.uri}`;
    return attendance.send<T>('POST', path`/missions/${id}/receipts/upload`, {
      headers: authorization(),
      body: [imagePart(uri, image, 'receipt.jpg'), { name: 'category', value: category }],
      timeoutMs: THINKING_TIMEOUT_MS,
    });
  },
};

const missionAccounting = {
  getMissionAccountingAssignees: <T>() => attendance.get<T>(path`/missions/accounting/assignees`),
  getMissionAccountingLedger: <T>(
    filter: { employeeId?: Id | null; year?: Id | null; month?: Id | null } = {},
  ) =>
    attendance.get<T>(
      path`/missions/accounting/ledger`,
      formQuery({
        employeeId: filter.employeeId || undefined,
        year: filter.year || undefined,
        month: filter.month || undefined,
      }),
    ),
  settleMissionAccounting: <T>(settlement: object = {}) =>
    attendance.post<T>(path`/missions/accounting/settle`, settlement),
};

const missionTicket = {
  getMissionTicket: <T>(id: Id) => attendance.get<T>(path`/missions/${id}/ticket`),
  addMissionTicketMessage: <T>(id: Id, body: string) =>
    attendance.post<T>(path`/missions/${id}/ticket/messages`, { body }),
  closeMissionTicket: <T>(id: Id) => attendance.post<T>(path`/missions/${id}/ticket/close`),
};

const inbox = {
  getPagePresentUsers: <T>() => attendance.get<T>(path`/page-requests/present-users`),
  createPageRequest: <T>(page: { toUserId: Id; mode: 'come_to_me' | 'where_are_you' }) =>
    attendance.post<T>(path`/page-requests`, page),
  getPageInbox: <T>(filter?: Filter) =>
    attendance.get<T>(path`/page-requests/inbox`, formQuery(filter)),
  markPageRequestRead: <T>(id: Id) => attendance.patch<T>(path`/page-requests/${id}/read`),
  getUnifiedInbox: <T>(filter?: { since?: Id }) =>
    attendance.get<T, { meta?: { nextSince?: Id } }>(path`/inbox/pending`, formQuery(filter)),
  markUnifiedInboxRead: <T>(marks: object) => attendance.post<T>(path`/inbox/read`, marks),
};

const pettyCash = {
  getMyPettyCashAccounts: <T>() => attendance.get<T>(path`/petty-cash/accounts`),
  getPettyCashAccount: <T>(id: Id) => attendance.get<T>(path`/petty-cash/accounts/${id}`),
  getPettyCashTransactions: <T>(id: Id) =>
    attendance.get<T>(path`/petty-cash/accounts/${id}/transactions`),
  addPettyCashExpense: <T>(expense: object) =>
    attendance.post<T>(path`/petty-cash/expense`, expense),
};

const calls = {
  callRegisterToken: <T>(token: string, platform: string) =>
    attendance.post<T>(path`/call/register-token`, { token, platform }),
  callIncoming: <T>() => attendance.get<T | null>(path`/call/incoming`),
  callInvite: <T>(toUserId: Id, options: { mediaType?: string; conversationId?: Id | null } = {}) =>
    attendance.post<T>(path`/call/invite`, {
      toUserId,
      mediaType: options.mediaType ?? 'audio',
      conversationId: options.conversationId || undefined,
    }),
  callIceServers: <T>() => attendance.get<T>(path`/call/ice-servers`),
  callAccept: <T>(callId: Id) => attendance.post<T>(path`/call/${callId}/accept`),
  callReject: <T>(callId: Id) => attendance.post<T>(path`/call/${callId}/reject`),
  callEnd: <T>(callId: Id) => attendance.post<T>(path`/call/${callId}/end`),
  callLeave: <T>(callId: Id) => attendance.post<T>(path`/call/${callId}/leave`),
  callRejoin: <T>(callId: Id) => attendance.post<T>(path`/call/${callId}/rejoin`),
  callRequestEnd: <T>(callId: Id) => attendance.post<T>(path`/call/${callId}/request-end`),
  callStatus: <T>(callId: Id) => attendance.get<T>(path`/call/${callId}/status`),
  callSignals: async <Signal>(callId: Id, after?: Id | null) =>
    attendance.get<Signal[]>(path`/call/${callId}/signals`, instantQuery('after', after)),
  callSignal: <T>(callId: Id, signalType: string, payload: unknown) =>
    attendance.post<T>(path`/call/signal`, { callId, signalType, payload }),
};

export const attendanceEndpoints = {
  ...face,
  ...settings,
  ...presence,
  ...missionChoices,
  ...missions,
  ...missionExpenses,
  ...missionAccounting,
  ...missionTicket,
  ...inbox,
  ...pettyCash,
  ...calls,
};
