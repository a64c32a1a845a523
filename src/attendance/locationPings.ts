import { singleFlight } from '../gateway/taskQueue';
import { api } from '../gateway/api';
import { getToken } from '../gateway/transport';
import { readDeviceSignals } from './deviceSignals';
import { getPositionFromNative } from './nativeLocation';

/** Answers the gateway's open questions for the phone's position. */
export const runPendingLocationPingResponses = singleFlight(async () => {
  if (!getToken()) return;
  try {
    const { data: pings } = await api.getMyPendingLocationPings();
    if (!Array.isArray(pings) || pings.length === 0) return;
    const { coords } = await getPositionFromNative();
    const answer = {
      lat: coords.latitude,
      lng: coords.longitude,
      accuracy: Number.isFinite(coords.accuracy) ? coords.accuracy! : undefined,
      isMocked: coords.isMock,
      ...(await readDeviceSignals()),
    };
    for (const { _id: id } of pings) {
      if (id) await api.completeLocationPing(String(id), answer).catch(() => {});
    }
  } catch {
    // The questions stay open until the next look.
  }
});
