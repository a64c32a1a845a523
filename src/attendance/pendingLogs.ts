import type { LocationLog } from '../gateway/endpoints/tracking';
import { settledTime, type ClockMark } from '../gateway/gatewayClock';
import { keyValueStore } from '../platform/keyValueStore';
import { changeQueues, queueKeyOf, readQueue } from './queueOwner';

const PENDING_LOGS_KEY = 'pending_location_logs';
const UNCONFIRMED_LOGS_KEY = 'velm_unconfirmed_location_logs';
const MOST_PENDING_LOGS = 4000;

/** A position that waits; its time is a stamp, with `clock`. */
export type PendingLog = LocationLog & { clock?: ClockMark };

/** Puts positions that were taken before the gateway's time was known into that time. */
export const inGatewayTimes = (logs: readonly PendingLog[]): LocationLog[] =>
  logs.map(({ clock, ...log }) =>
    clock && log.timestamp ? { ...log, timestamp: settledTime({ at: log.timestamp, clock }) } : log,
  );

/** The positions of one employee that wait for the network, also while another uses the phone. */
export async function loadPendingLogs(owner = ''): Promise<LocationLog[]> {
  return (await readQueue<LocationLog>(PENDING_LOGS_KEY, owner)).slice(-MOST_PENDING_LOGS);
}

/** The one way to store the queue: what came in since it was last read is still there. */
export function changePendingLogs(
  owner: string,
  change: (logs: LocationLog[]) => LocationLog[],
): Promise<void> {
  return changeQueues(async () => {
    const logs = change(await loadPendingLogs(owner)).slice(-MOST_PENDING_LOGS);
    const key = await queueKeyOf(PENDING_LOGS_KEY, owner);
    await keyValueStore.setItem(key, JSON.stringify(logs));
  });
}

export function appendPendingLog(log: PendingLog, owner = ''): Promise<void> {
  return changePendingLogs(owner, (logs) => [...logs, log]);
}

/** What was sent without an answer so far, and so may or may not have arrived. */
export function loadUnconfirmedLogs(owner: string): Promise<LocationLog[]> {
  return readQueue(UNCONFIRMED_LOGS_KEY, owner);
}

export function saveUnconfirmedLogs(owner: string, logs: LocationLog[]): Promise<void> {
  return changeQueues(async () => {
    const key = await queueKeyOf(UNCONFIRMED_LOGS_KEY, owner);
    if (logs.length > 0) await keyValueStore.setItem(key, JSON.stringify(logs));
    else await keyValueStore.removeItem(key);
  });
}

/** The logs less those given, one for one. */
export function withoutLogs(logs: LocationLog[], gone: readonly LocationLog[]): LocationLog[] {
  const left = gone.map((log) => JSON.stringify(log));
  return logs.filter((log) => {
    const place = left.length > 0 ? left.indexOf(JSON.stringify(log)) : -1;
    if (place >= 0) left.splice(place, 1);
    return place < 0;
  });
}

/** Oldest first; logs without a readable time come last, in their order. */
export function sortPendingLogsByTimestamp(logs: LocationLog[]): LocationLog[] {
  const timeOf = ({ timestamp }: LocationLog) => {
    const time = new Date(timestamp ?? '').getTime();
    return Number.isNaN(time) ? Infinity : time;
  };
  return logs
    .map((log) => ({ log, time: timeOf(log) }))
    .sort((a, b) => (a.time === b.time ? 0 : a.time - b.time))
    .map(({ log }) => log);
}
