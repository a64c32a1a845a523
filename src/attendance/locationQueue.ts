import type { LocationLog } from '../gateway/endpoints/tracking';
import { knowsGatewayTime } from '../gateway/gatewayClock';
import { createTaskQueue, singleFlight } from '../gateway/taskQueue';
import { api } from '../gateway/api';
import { currentSession, type Session } from '../gateway/currentSession';
import { failureKindOf } from '../gateway/failures';
import { getToken } from '../gateway/transport';
import { hasNativeSamples, queueNativeSamples } from './nativeSamples';
import {
  appendPendingLog,
  changePendingLogs,
  inGatewayTimes,
  loadPendingLogs,
  loadUnconfirmedLogs,
  saveUnconfirmedLogs,
  sortPendingLogsByTimestamp,
  withoutLogs,
  type PendingLog,
} from './pendingLogs';
import { isLikelyNetworkError, LONGEST_BLOCK_MS } from './punchFailure';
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
    await settleTimes(owner);
    const queue: readonly PendingLog[] = await loadPendingLogs(owner.id);
    // One that has come in since may still go by the phone's clock.
    const logs = choose(queue.filter(({ clock }) => !clock));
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

/** Any answer of the gateway tells its time. */
async function settleTimes(owner: PositionOwner): Promise<void> {
  const queue: readonly PendingLog[] = await loadPendingLogs(owner.id);
  if (!queue.some(({ clock }) => clock)) return;
  if (!knowsGatewayTime()) await api.getMyLatestLocationLog();
  if (owner.session.stillMine()) await changePendingLogs(owner.id, inGatewayTimes);
}

async function settleUnconfirmed(owner: PositionOwner): Promise<void> {
  const sent = await loadUnconfirmedLogs(owner.id);
  const last = sent.at(-1);
  if (!last) return;
  const arrived = await hasArrived(last);
  if (!owner.session.stillMine()) return;
  if (arrived) await changePendingLogs(owner.id, (queue) => withoutLogs(queue, sent));
  await saveUnconfirmedLogs(owner.id, []);
}

/** Fails while the gateway can't say. */
async function hasArrived(log: LocationLog): Promise<boolean> {
  try {
    const { data } = await api.getMyLatestLocationLog();
    return Date.parse(data?.timestamp ?? '') === Date.parse(log.timestamp ?? '');
  } catch (error) {
    // A gateway that refuses to say must not keep the queue from moving.
    if (isLikelyNetworkError(error)) throw error;
    return false;
  }
}

/**
 * Records one position: kept first, as the phone may die or lose its network while sending, then
 * sent behind the older ones.
 */
export async function recordLocationLog(
  owner: PositionOwner,
  log: PendingLog,
  olderSent?: Promise<void>,
): Promise<void> {
  const kept = await appendPendingLog(log, owner.id).then(
    () => true,
    () => false,
  );
  try {
    await olderSent;
    if (kept) await sendAll(owner);
    else await send(owner, () => inGatewayTimes([log]));
  } catch {
    // The next flush sends it.
  }
}

/** The times of those that the gateway doesn't take now. They wait for the next start of the app. */
const passedOver = new Set<string | undefined>();

const inTurn = (queue: LocationLog[]): LocationLog[] =>
  sortPendingLogsByTimestamp(queue).filter(({ timestamp }) => !passedOver.has(timestamp));

/**
 * In their order, as the gateway is asked for the latest when an answer is lost. One that it refuses
 * is looked for by halves and left out, unless it refuses the newest as well: then all of them wait.
 */
async function sendAll(owner: PositionOwner): Promise<void> {
  /** Smaller while the one that is refused is looked for. */
  let size = BATCH_SIZE;
  let takesOthers = false;
  for (;;) {
    let batch: LocationLog[] = [];
    try {
      if (!(await send(owner, (queue) => (batch = inTurn(queue).slice(0, size))))) return;
      if (!takesOthers) size = BATCH_SIZE;
    } catch (error) {
      if (!isInTheWay(batch, error)) throw error;
      takesOthers ||= await send(owner, (queue) => inTurn(queue).slice(-1));
      if (!takesOthers) return;
      size = Math.ceil(batch.length / 2);
      if (batch.length > 1) continue;
      if (isInvalid(error)) await changePendingLogs(owner.id, (queue) => withoutLogs(queue, batch));
      else passedOver.add(batch[0]?.timestamp);
      takesOthers = false;
    }
  }
}

/** Refused for what it says. Any other refusal may be gone at the next try. */
const isInvalid = (error: unknown): boolean =>
  !isLikelyNetworkError(error) &&
  [400, 422].includes(Number((error as { status?: unknown }).status));

function isInTheWay([oldest]: LocationLog[], error: unknown): boolean {
  if (!oldest || failureKindOf(error) !== 'refused') return false;
  const age = Date.now() - Date.parse(oldest.timestamp ?? '');
  return !isLikelyNetworkError(error) || age > LONGEST_BLOCK_MS;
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
  await sendAll(owner);
}

/** Sends the positions that the native service took by itself. */
export async function flushPendingNativeLogs(): Promise<void> {
  if (getToken() && (await hasNativeSamples().catch(() => false))) await flushPending();
}
