/** Flags of both records count as on when they are true or the text "true". */
export type ServerFlag = boolean | string | null;

export function isFlagOn(flag: unknown): boolean {
  return flag === true || flag === 'true';
}

/** NaN for a field left empty, which `Number` would take for 0. */
export function numberIfSet(value: unknown): number {
  return value === null || value === undefined || value === '' ? NaN : Number(value);
}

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

export interface WorkplaceReference {
  _id?: string;
  name?: string;
  lat?: number | string | null;
  lng?: number | string | null;
  [field: string]: unknown;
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
  allowedWorkPlaceIds?: (string | WorkplaceReference)[] | null;
  /** False for a phone that punches by QR code. */
  hasNfcPhone?: boolean | null;
}

export function allowedWorkPlaceIds(settings: UserSettings | null | undefined): string[] {
  const places = settings?.allowedWorkPlaceIds;
  return (Array.isArray(places) ? places : [])
    .map((place) => String((typeof place === 'object' ? place?._id : place) ?? ''))
    .filter(Boolean);
}
