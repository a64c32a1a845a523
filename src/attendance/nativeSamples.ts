import type { LocationLog } from '../gateway/endpoints/tracking';
import { createTaskQueue } from '../gateway/taskQueue';
import { clearPendingNativeLocationLogs, getPendingNativeLocationLogs } from './nativeLocation';
import { changePendingLogs, withoutLogs } from './pendingLogs';
import { queueOwner } from './queueOwner';

/** A sample of the native service, with its fields as they were stored there. */
function nativeSampleToLog(sample: Record<string, unknown>): LocationLog {
  const log = sample as LocationLog;
  return {
    timestamp: log.timestamp,
    lat: log.lat,
    lng: log.lng,
    accuracy: log.accuracy,
    isMocked: log.isMocked,
    altitude: log.altitude,
    workPlaceId: log.workPlaceId,
    floorNumber: log.floorNumber,
    inside: log.inside === true,
    wifiSsid: log.wifiSsid || undefined,
    wifiBSSID: log.wifiBSSID || undefined,
    batteryLevel: Number.isFinite(log.batteryLevel) ? log.batteryLevel : undefined,
  };
}

/**
 * The service forgets whatever the last read handed out, so nobody may read between another's read
 * and its end.
 */
const readInTurn = createTaskQueue();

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
