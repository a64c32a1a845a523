import { service } from '../service';
import { filled, path, uriQuery, type Id } from '../url';
import type { LeaveWindow } from './leave';

const attendance = service('attendance');

/** Whether and how the phone tracks now. */
export interface TrackingResolution {
  state: 'leave' | 'inactive' | 'attendance' | 'mission';
  shouldTrack: boolean;
  trackingMode: 'none' | 'attendance' | 'mission';
  shouldShowComplianceAlerts: boolean;
  shouldRunForegroundService: boolean;
  shouldPersistLocation: boolean;
  reason: string;
  meta: Record<string, unknown>;
}

/** When and how often the phone is tracked; any field may be missing. */
export interface WindowConfig {
  intervalMinutes?: number;
  isMission24h?: boolean;
  /** Minutes of the Tehran day, as all windows here. */
  windowStartMinutes?: number;
  windowEndMinutes?: number;
  /** Weekdays from 1, Sunday, to 7, Saturday. */
  workingDaysCsv?: string;
  isHolidayToday?: boolean;
  weeklyWindowsJson?: string;
  complianceWindowStartMinutes?: number;
  complianceWindowEndMinutes?: number;
}

/** The gateway's decision whether and how the phone tracks. */
export interface TrackingState {
  resolution?: Partial<TrackingResolution> | null;
  /** Counts where there is no resolution. */
  state?: string;
  /** During a mission. */
  trackingConfig?: WindowConfig | null;
  /** Outside missions. */
  normalTrackingConfig?: WindowConfig | null;
  isHolidayToday?: boolean;
  leaveWindowsToday?: LeaveWindow[];
}

/** One position as the gateway stores it; a field without a value is left out. */
export interface LocationLog {
  /** ISO text. */
  timestamp?: string;
  lat?: number | null;
  lng?: number | null;
  accuracy?: number;
  isMocked?: boolean;
  altitude?: number;
  workPlaceId?: string;
  floorNumber?: unknown;
  inside?: boolean;
  wifiSsid?: string;
  wifiBSSID?: string;
  batteryLevel?: number;
}

/** A question of the gateway for the phone's position. */
export interface LocationPing {
  _id?: string;
}

export const trackingEndpoints = {
  getTrackingState: (appState: string | null = 'foreground') =>
    attendance.get<TrackingState>(path`/missions/tracking-state`, uriQuery(filled({ appState }))),
  recordLocationLogs: (logs: readonly LocationLog[]) =>
    attendance.post(path`/location-logs`, { logs }),
  reportLocationGpsIssue: (report: LocationLog = {}) =>
    attendance.post(path`/location-logs/me/gps-issue`, report),
  getMyPendingLocationPings: () => attendance.get<LocationPing[]>(path`/location-pings/me/pending`),
  completeLocationPing: (pingId: Id, answer: LocationLog = {}) =>
    attendance.post(path`/location-pings/${pingId}/complete`, answer),
  getMyLatestLocationLog: () => attendance.get<LocationLog | null>(path`/location-logs/me/latest`),
  getMyLocationLogsDay: (day?: string | null) =>
    attendance.get<LocationLog[]>(
      path`/location-logs/me/day`,
      uriQuery(filled({ date: (day ?? '').trim().slice(0, 10) })),
    ),
};
