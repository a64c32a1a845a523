import { service } from '../service';
import { filled, formQuery, path, type Id, type Path } from '../url';

const attendance = service('attendance');

/** One recorded punch. */
export interface AttendanceCheck {
  _id?: string;
  /** "enter", "exit", or a kind of check that is no punch. */
  type?: string;
  timestamp?: string;
  source?: string;
  receivedAt?: string;
  /** An id, or the workplace itself. */
  workPlaceId?: string | { _id?: string; name?: string; code?: string } | null;
}

export interface PowerOutage {
  startAt?: string;
  endAt?: string;
  graceMinutesAfterEnd?: number | string | null;
}

/** The punches of a day or a range; older gateways send the bare list. */
export type Checks =
  | AttendanceCheck[]
  | {
      /** Newest first. */
      checks?: AttendanceCheck[];
      /** The employee's latest punch, maybe of an earlier day. */
      lastGlobalCheck?: AttendanceCheck | null;
      powerOutages?: PowerOutage[];
    };

export interface MonthSummary {
  year?: number;
  month?: number;
  daysPresent?: number | null;
  totalHours?: number | null;
}

/** A punch by tag or by code, with what speaks for where the phone is. */
export interface NewPunch {
  nfcUid?: string;
  workPlaceId?: string;
  qrToken?: string;
  lat?: number;
  lng?: number;
  wifiSsid?: string;
  wifiBSSID?: string;
  /** When it was made, for one that had to wait. */
  occurredAt?: string;
  confirmEarlyLeaveExit?: boolean;
  confirmEndLeaveOnEnter?: boolean;
}

/** What was punched and where, beside the recorded punch. */
export interface PunchPlace {
  type?: string;
  nfcLabel?: string;
  qrLabel?: string;
  workPlaceName?: string;
}

interface Period {
  from?: string | null;
  to?: string | null;
}

const periodQuery = ({ from, to }: Period = {}) => formQuery(filled({ from, to }));

const recordPunch = (at: Path, punch: NewPunch) =>
  attendance.send<AttendanceCheck & PunchPlace, { meta?: PunchPlace }>('POST', at, {
    body: JSON.stringify(punch),
    // It is kept until one has come, whoever holds the phone by then.
    outlivesSession: true,
  });

export const attendanceEndpoints = {
  getMyTodayChecks: () => attendance.get<Checks>(path`/location-checks/me`),
  getMyCheckHistory: (period?: Period) =>
    attendance.get<Checks>(path`/location-checks/me/history`, periodQuery(period)),
  getMyAttendanceRecords: (period?: Period) =>
    attendance.get(path`/me/records`, periodQuery(period)),
  getMyAttendanceSummary: ({ year, month }: { year?: Id | null; month?: Id | null } = {}) =>
    attendance.get<MonthSummary>(path`/me/summary`, formQuery(filled({ year, month }))),
  recordLocationCheck: (check: object) => attendance.post(path`/location-checks`, check),
  recordManualLocationCheck: (check: object) =>
    attendance.post(path`/location-checks/manual`, check),
  recordNfcLocationCheck: (punch: NewPunch) => recordPunch(path`/location-checks/nfc`, punch),
  recordQrLocationCheck: (punch: NewPunch) => recordPunch(path`/location-checks/qr`, punch),
};
