import type { LocationLog } from '../gateway/endpoints/tracking';
import { createTaskQueue, singleFlight } from '../gateway/taskQueue';
import { api } from '../gateway/api';
import { currentSession, type Session } from '../gateway/currentSession';
import { GatewayError, getToken } from '../gateway/transport';
import { hasNativeSamples, queueNativeSamples } from './nativeSamples';
import {
  appendPendingLog,
  changePendingLogs,
  loadPendingLogs,
  loadUnconfirmedLogs,
  saveUnconfirmedLogs,
  sortPendingLogsByTimestamp,
  withoutLogs,
} from './pendingLogs';
import { queueOwner } from './queueOwner';
import { persistsLocations } from './trackingState';

const BATCH_SIZE = 200;

/** Whose positions a piece of work handles. */
export interface PositionOwner {
  id: string;
  session: Session;
}

/** Null while nobody is signed in. */
export async function currentPositionOwner(): Promise<PositionOwner | null> {
  const session = currentSession();
  return getToken() ? { id: await queueOwner(), session } : null;
}

/** Two requests at once would carry the same positions. */
const sendInTurn = createTaskQueue();

/**
 * Sends queued logs and takes them out once they arrived. They are noted before they go: when the
 * answer never comes, the next turn finds out whether they arrived.
 */
function send(
  owner: PositionOwner,
  choose: (queue: LocationLog[]) => LocationLog[],
): Promise<boolean> {
  return sendInTurn(async () => {
    if (!owner.session.stillMine()) return false;
    await settleUnconfirmed(owner);
    const logs = choose(await loadPendingLogs(owner.id));
    if (logs.length === 0) return false;
    await saveUnconfirmedLogs(owner.id, logs).catch(() => {});

    if (!owner.session.stillMine()) return false;
    const { success } = await api.recordLocationLogs(logs);
    if (!success) return false;
    await changePendingLogs(owner.id, (queue) => withoutLogs(queue, logs));
    await saveUnconfirmedLogs(owner.id, []);
    return true;
  });
}

async function settleUnconfirmed(owner: PositionOwner): Promise<void> {
  const sent = await loadUnconfirmedLogs(owner.id);
  if (sent.length === 0) return;
  const latest = await api.getMyLatestLocationLog().catch((error: unknown) => {
    // A gateway that refuses to say must not keep the queue from moving.
    if (error instanceof GatewayError) return undefined;
    throw error;
  });
  if (!owner.session.stillMine()) return;
  const instantOf = (log?: LocationLog | null) => new Date(log?.timestamp ?? '').getTime();
  if (instantOf(latest?.data) === instantOf(sent.at(-1))) {
    await changePendingLogs(owner.id, (queue) => withoutLogs(queue, sent));
  }
  await saveUnconfirmedLogs(owner.id, []);
}

/**
 * Records one position: kept first, as the phone may die or lose its network while sending, then
 * sent behind the older ones.
 */
export async function recordLocationLog(
  owner: PositionOwner,
  log: LocationLog,
  olderSent?: Promise<void>,
): Promise<void> {
  const kept = await appendPendingLog(log, owner.id).then(
    () => true,
    () => false,
  );
  const text = JSON.stringify(log);
  try {
    await olderSent;
    await send(owner, (queue) =>
      // A flush may have sent it by now.
      kept ? queue.filter((queued) => JSON.stringify(queued) === text).slice(0, 1) : [log],
    );
  } catch {
    // The next flush sends it.
  }
}

/** Sends every position that waits on this phone. */
export const flushPending = singleFlight(() => sendPending().catch(() => {}));

async function sendPending(): Promise<void> {
  const owner = await currentPositionOwner();
  if (!owner) return;
  const queued = await loadPendingLogs(owner.id);
  if (queued.length === 0 && !(await hasNativeSamples().catch(() => false))) return;

  const persists = await persistsLocations();
  if (persists && owner.session.stillMine()) await queueNativeSamples().catch(() => {});
  await changePendingLogs(owner.id, sortPendingLogsByTimestamp);
  if (!persists) return;
  while (await send(owner, (queue) => sortPendingLogsByTimestamp(queue).slice(0, BATCH_SIZE)));
}

/** Sends the positions that the native service took by itself. */
export async function flushPendingNativeLogs(): Promise<void> {
  if (getToken() && (await hasNativeSamples().catch(() => false))) await flushPending();
}
