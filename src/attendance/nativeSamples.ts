import { keyValueStore } from '../platform/keyValueStore';
import { clearPendingNativeLocationLogs, getPendingNativeLocationLogs } from './nativeLocation';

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

export const PENDING_LOGS_KEY = 'pending_location_logs';
export const MOST_PENDING_LOGS = 4000;

/** A sample of the native service, with its fields as they were stored there. */
export function nativeSampleToLog(sample: Record<string, unknown>): LocationLog {
  const { timestamp, lat, lng, accuracy, isMocked, altitude, workPlaceId, floorNumber } =
    sample as LocationLog;
  const { wifiSsid, wifiBSSID, batteryLevel } = sample as LocationLog;
  return {
    timestamp,
    lat,
    lng,
    accuracy,
    isMocked,
    altitude,
    workPlaceId,
    floorNumber,
    inside: sample.inside === true,
    wifiSsid: wifiSsid || undefined,
    wifiBSSID: wifiBSSID || undefined,
    batteryLevel: Number.isFinite(batteryLevel) ? batteryLevel : undefined,
  };
}

/** Moves the service's samples into the pending queue, which knows its owner. */
export async function queueNativeSamples(): Promise<void> {
  const samples = await getPendingNativeLocationLogs();
  if (samples.length === 0) return;
  const queue = parseLogs(await keyValueStore.getItem(PENDING_LOGS_KEY));
  const logs = [...queue, ...samples.map(nativeSampleToLog)].slice(-MOST_PENDING_LOGS);
  await keyValueStore.setItem(PENDING_LOGS_KEY, JSON.stringify(logs));
  await clearPendingNativeLocationLogs();
}

function parseLogs(json: string | null): LocationLog[] {
  try {
    const logs: unknown = JSON.parse(json ?? '[]');
    return Array.isArray(logs) ? logs : [];
  } catch {
    return [];
  }
}
