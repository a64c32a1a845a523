import { createTurns } from '../core/turns';
import { clearPendingNativeLocationLogs, getPendingNativeLocationLogs } from './nativeLocation';
import { changePendingLogs, withoutLogs, type LocationLog } from './pendingLogs';
import { queueOwner } from './queueOwner';

/** A sample of the native service, with its fields as they were stored there. */
function nativeSampleToLog(sample: Record<string, unknown>): LocationLog {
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

/**
 * The service forgets whatever the last read handed out, so nobody may read between another's read
 * and its end.
 */
const readInTurn = createTurns();

export function hasNativeSamples(): Promise<boolean> {
  return readInTurn(async () => (await getPendingNativeLocationLogs()).length > 0);
}

/** Moves the service's samples into the pending queue, which knows its owner. */
export function queueNativeSamples(): Promise<void> {
  return readInTurn(async () => {
    const owner = await queueOwner();
    const logs = (await getPendingNativeLocationLogs()).map(nativeSampleToLog);
    if (logs.length === 0) return;
    // A phone that died before the service forgot them hands them out again.
    await changePendingLogs(owner, (queue) => [...queue, ...withoutLogs(logs, queue)]);
    await clearPendingNativeLocationLogs();
  });
}
