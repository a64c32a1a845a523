import { service } from '../service';
import { path } from '../url';
import type { WorkPlace } from './organization';

const attendance = service('attendance');

/** Counts as on when it is true or the text "true". */
export type ServerFlag = boolean | string | null;

/** The organisation's attendance settings; any field may be missing. */
export interface SystemSettings {
  nonMissionLocationTrackingEnabled?: ServerFlag;
  missionTracking24Hours?: ServerFlag;
  trackingBeforeWorkMinutes?: number | string | null;
  trackingAfterWorkMinutes?: number | string | null;
  locationCheckIntervalMinutes?: number | string | null;
  MISSION_TRACKING_INTERVAL_MINUTES?: number | string | null;
  adaptiveLocationIntervalEnabled?: ServerFlag | number;
  adaptiveEdgeIntervalMinutes?: number | string | null;
  adaptiveWindowEdgeMinutes?: number | string | null;
  adaptiveFarFromOfficeMeters?: number | string | null;
  adaptiveAwayIntervalMultiplier?: number | string | null;
  attendanceGpsMaxAccuracyMeters?: number | string | null;
  attendanceRequireWifiWhenSsidsConfigured?: ServerFlag;
  faceVerifySessionMinutes?: number | string | null;
  inactivityReauthMinutes?: number | string | null;
  faceVerifyMaxFailures?: number | string | null;
}

/** One employee's attendance settings; any field may be missing. */
export interface UserSettings {
  /** Weekdays from 0, Sunday, to 6, Saturday. */
  workingDays?: (number | string)[] | null;
  /** "H:MM" or "HH:MM", as the end. */
  workingHoursStart?: string | null;
  workingHoursEnd?: string | null;
  /** By weekday number. */
  workingHoursOverrides?: Record<
    string,
    { start?: string | null; end?: string | null } | null
  > | null;
  trackingBeforeWorkMinutesOverride?: number | string | null;
  trackingAfterWorkMinutesOverride?: number | string | null;
  locationCheckIntervalMinutes?: number | string | null;
  missionTracking24Hours?: ServerFlag;
  /** Ids, or the workplaces themselves. */
  allowedWorkPlaceIds?: (string | WorkPlace)[] | null;
  /** False for a phone that punches by QR code. */
  hasNfcPhone?: boolean | null;
}

/** A network that the employee may join. The password goes to the phone's radio and nowhere else. */
export interface CompanyWifiNetwork {
  ssid: string;
  password: string;
  /** The configured access point; may be empty, as may the place's name and the zone. */
  bssid: string;
  placeId: string;
  placeName: string;
  zone: string;
}

export interface CompanyWifi {
  networks?: CompanyWifiNetwork[];
  configuredApCount?: number;
  connectableApCount?: number;
}

export const settingsEndpoints = {
  getMySettings: () => attendance.get<UserSettings | null>(path`/user-settings/me`),
  getMyWifiNetworks: () => attendance.get<CompanyWifi>(path`/user-settings/me/wifi-networks`),
  getSystemSettings: () => attendance.get<SystemSettings>(path`/system-settings`),
  getPublicAppUpdatePolicy: () =>
    attendance.send<{ forceUpdate?: boolean }>('GET', path`/system-settings/public/app-update`, {
      anonymous: true,
    }),
};
