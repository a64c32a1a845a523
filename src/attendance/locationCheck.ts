import { api } from '../gateway/api';
import { stampOf } from '../gateway/gatewayClock';
import { currentSession, type Session } from '../gateway/currentSession';
import type { AttendanceCheck } from '../gateway/endpoints/attendance';
import type { WorkPlace } from '../gateway/endpoints/organization';
import type { SystemSettings, UserSettings } from '../gateway/endpoints/settings';
import type { LocationLog, TrackingResolution } from '../gateway/endpoints/tracking';
import { getToken } from '../gateway/transport';
import {
  checksToday,
  missionToday,
  settingsToday,
  systemSettingsToday,
  workPlacesToday,
} from './answersOfToday';
import { readDeviceSignals, type DeviceSignals } from './deviceSignals';
import { buildGeofenceOptionsFromSystemSettings, pickInsideWorkplace } from './geofence';
import { currentPositionOwner, flushPending, recordLocationLog } from './locationQueue';
import type { PendingLog } from './pendingLogs';
import { getPositionFromNative, setNotificationState, type LocationFix } from './nativeLocation';
import { syncPunchSnapshotToNative } from './punchSnapshot';
import { allowedWorkPlaceIds } from './settings';
import { parseTodayChecksPayload } from './todayChecks';
import { resolveTrackingLocally } from './trackingState';
import {
  placeMatchesDeviceBssid,
  placeOfPunch,
  shouldHoldStickyWifiPresence,
} from './wifiPresence';

const SAME_SPOT_MS = 45_000;

interface Memory {
  session: Session;
  spot: string;
  spotAt: number;
  /** When the phone last saw an access point of the workplace it counts in. */
  lastMacMatchAt: number | null;
}

const newMemory = (session: Session): Memory => ({
  session,
  spot: '',
  spotAt: 0,
  lastMacMatchAt: null,
});
let memory = newMemory(currentSession());

interface Position {
  lat: number | null;
  lng: number | null;
  accuracy?: number;
  altitude?: number;
  isMocked?: boolean;
}

const finite = (value: number | null | undefined): number | undefined =>
  Number.isFinite(value) ? (value as number) : undefined;

function positionOf(fix: LocationFix | null): Position {
  const { latitude, longitude, accuracy, altitude, isMock } = fix?.coords ?? {};
  const known = Number.isFinite(latitude) && Number.isFinite(longitude);
  return {
    lat: known ? latitude! : null,
    lng: known ? longitude! : null,
    accuracy: finite(accuracy),
    altitude: finite(altitude),
    isMocked: isMock,
  };
}

/** A phone lying on a desk reports the same spot again and again. */
function isSameSpot({ lat, lng }: Position): boolean {
  const spot = `${(lat ?? 0).toFixed(5)},${(lng ?? 0).toFixed(5)}`;
  const now = Date.now();
  if (spot === memory.spot && now - memory.spotAt < SAME_SPOT_MS) return true;
  memory.spot = spot;
  memory.spotAt = now;
  return false;
}

async function dataOf<T, Standard>(
  answer: Promise<{ data?: T }>,
  standard: Standard,
): Promise<NonNullable<T> | Standard> {
  try {
    return (await answer).data ?? standard;
  } catch {
    return standard;
  }
}

/** Places one fix, records it and tells the native service what its notification should show. */
export async function checkLocationAndClockWithPosition(fix: LocationFix | null): Promise<void> {
  const owner = await currentPositionOwner();
  if (!owner) return;
  // What the last employee's phone saw says nothing about the next one.
  if (!memory.session.stillMine()) memory = newMemory(owner.session);
  const position = positionOf(fix);
  // Not later: on a bad network the answers below take their time.
  const { at: timestamp, clock } = stampOf();
  // Only the sending waits for it: on a bad network the fix would be old by then, or gone with the app.
  const olderSent = flushPending();
  if (isSameSpot(position)) return;

  const [state, workPlaces, settings, systemSettings, todayChecks] = await Promise.all([
    dataOf(api.getTrackingState('foreground'), null),
    dataOf(workPlacesToday.read(), []),
    dataOf(settingsToday.read(), null),
    dataOf(systemSettingsToday.read(), {}),
    dataOf(checksToday.read(), null),
  ]);
  const resolution = state?.resolution ?? (await resolveLocally(settings, systemSettings));
  const onMission = resolution.state === 'mission';
  if (resolution.shouldPersistLocation !== true) {
    if (resolution.state === 'leave') setNotificationState('leave');
    else if (resolution.reason === 'checked_out' || !onMission) setNotificationState('');
    return;
  }
  if (onMission) setNotificationState('mission');

  const { checks, lastGlobalCheck } = parseTodayChecksPayload(todayChecks);
  // A failed read says nothing about the last punch.
  if (todayChecks) syncPunchSnapshotToNative(checks, lastGlobalCheck);
  const allowedIds = allowedWorkPlaceIds(settings);
  const places = workPlaces.filter(({ _id }) => allowedIds.includes(String(_id)));
  const signals = await readDeviceSignals();
  const workPlaceId = locate(position, signals, places, systemSettings, lastGlobalCheck);
  const inside = workPlaceId !== undefined;

  const log: PendingLog = {
    timestamp,
    clock,
    ...position,
    workPlaceId,
    inside,
    ...signals,
  };
  if (onMission) setNotificationState(inside ? 'mission_at_company' : 'mission_away');
  else if (!position.isMocked) setNotificationState(inside ? 'at_work' : 'outside');
  await recordLocationLog(owner, log, olderSent);
}

async function resolveLocally(
  settings: UserSettings | null,
  systemSettings: SystemSettings,
): Promise<TrackingResolution> {
  const mission = await dataOf(missionToday.read(), null);
  return (await resolveTrackingLocally(settings, systemSettings, mission)).resolution;
}

/** The workplace the sample counts in, also when only the open punch and the Wi-Fi speak for it. */
function locate(
  { lat, lng, accuracy, isMocked }: Position,
  { wifiSsid, wifiBSSID }: DeviceSignals,
  places: WorkPlace[],
  systemSettings: SystemSettings,
  lastGlobalCheck: AttendanceCheck | null,
): string | undefined {
  const options = buildGeofenceOptionsFromSystemSettings(systemSettings);
  const picked = pickInsideWorkplace(
    lat,
    lng,
    accuracy,
    isMocked,
    wifiSsid,
    wifiBSSID,
    places,
    options,
  )?.workPlaceId;

  const openEnter = lastGlobalCheck?.type === 'enter' ? lastGlobalCheck : null;
  const enteredPlace = placeOfPunch(openEnter, places);
  const seenPlace = openEnter
    ? enteredPlace
    : places.find(({ _id }) => picked !== undefined && String(_id) === picked);
  const now = Date.now();
  if (placeMatchesDeviceBssid(seenPlace, wifiBSSID)) memory.lastMacMatchAt = now;

  if (picked !== undefined || !enteredPlace) return picked;
  const { lastMacMatchAt } = memory;
  const holds = shouldHoldStickyWifiPresence({ openEnter, places, wifiBSSID, lastMacMatchAt, now });
  return holds ? String(enteredPlace._id) : undefined;
}

/** The same with a fix taken now; without one only the Wi-Fi can place the sample. */
export async function checkLocationAndClock(): Promise<void> {
  if (!getToken()) return;
  const fix = await getPositionFromNative().catch(() => null);
  await checkLocationAndClockWithPosition(fix).catch(() => {});
}

/** Lets the managers know, by `report`, that the position of this moment is wrong. */
export async function reportGpsDisturbanceAtCurrentFix(
  report: (issue: LocationLog) => Promise<unknown>,
): Promise<void> {
  if (!getToken()) return;
  const { coords, timestamp } = await getPositionFromNative();
  await report({
    lat: coords.latitude,
    lng: coords.longitude,
    accuracy: coords.accuracy ?? undefined,
    altitude: finite(coords.altitude),
    timestamp: new Date(timestamp).toISOString(),
    isMocked: coords.isMock,
  });
}
