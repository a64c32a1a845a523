import { unawaited } from '../core/unawaited';
import { createTaskQueue } from '../gateway/taskQueue';
import { api } from '../gateway/api';
import { currentSession } from '../gateway/currentSession';
import type { NewPunch } from '../gateway/endpoints/attendance';
import { getToken } from '../gateway/transport';
import { currentAppState, onAppStateChange } from '../platform/appState';
import { keyValueStore } from '../platform/keyValueStore';
import { nativeModule } from '../platform/nativeModules';
import { isLikelyNetworkError, NO_FACE_SESSION, reasonOf } from './punchFailure';
import { changeQueues, queueKeyOf, queueOwner, readQueue } from './queueOwner';

export type PunchChannel = 'nfc' | 'qr';
export type PunchBody = NewPunch;

/** A punch that waits for the network. */
export interface OfflinePunch {
  id: string;
  channel: PunchChannel;
  /** The request as it was to be sent, with `occurredAt`. */
  body: PunchBody;
  /** ISO text, as `queuedAt`. */
  occurredAt: string;
  queuedAt: string;
}

export interface UnsentPunch {
  channel?: unknown;
  body: PunchBody;
  occurredAt?: string;
}

type PunchGateway = Pick<typeof api, 'recordNfcLocationCheck' | 'recordQrLocationCheck'>;
interface Replay {
  flushed: number;
  remaining: number;
}

type CountListener = (count: number) => void;

const QUEUE_KEY = 'velm_pending_nfc_qr_punches';
const MOST_PUNCHES = 40;

const REPLAY_EVERY_MS = 45_000;
/** From then on a punch that the gateway fails on no longer holds up those behind it. */
const LONGEST_BLOCK_MS = 24 * 3_600_000;

const listeners = new Set<CountListener>();
const importInTurn = createTaskQueue();
/** Handed over by the phone's service, which has forgotten them, and not yet stored. */
const drained: { punches: UnsentPunch[]; owner: string }[] = [];
let replaying: Promise<Replay> | null = null;
let stopSync: (() => void) | null = null;

/**
 * Keeps a punch for the employee who made it: `owner` when somebody else may have signed in since.
 * Answers how many wait.
 */
export function enqueueOfflinePunch(punch: UnsentPunch, owner?: string): Promise<number> {
  return append([punch], owner);
}

async function append(punches: UnsentPunch[], owner = ''): Promise<number> {
  const entries = punches.filter(({ body }) => isObject(body)).map(toEntry);
  if (entries.length === 0) return 0;
  return changeQueues(async () => {
    // Enter or exit follows from the order, and the phone's own service hands its punches in late.
    const queue = [...(await readPunches(owner)), ...entries].sort(byTime);
    await savePunches(queue, owner);
    return queue.length;
  });
}

function toEntry({ channel, body, occurredAt }: UnsentPunch): OfflinePunch {
  const now = new Date().toISOString();
  const happenedAt = String(occurredAt || body.occurredAt || now);
  return {
    id: `${Date.now()}-${Math.random().toString(36).slice(2, 8).padEnd(6, '0')}`,
    channel: channel === 'qr' ? 'qr' : 'nfc',
    body: { ...body, occurredAt: happenedAt },
    occurredAt: happenedAt,
    queuedAt: now,
  };
}

const readPunches = (owner = '') => readQueue<OfflinePunch>(QUEUE_KEY, owner);

async function savePunches(queue: OfflinePunch[], owner: string): Promise<void> {
  const kept = queue.slice(-MOST_PUNCHES);
  const key = await queueKeyOf(QUEUE_KEY, owner);
  await keyValueStore.setItem(key, JSON.stringify(kept));
  if (key !== QUEUE_KEY) return;
  for (const listener of [...listeners]) tell(listener, kept.length);
}

function tell(listener: CountListener, count: number): void {
  try {
    listener(count);
  } catch {
    // One broken listener must not stop a punch from being kept.
  }
}

/** Takes over the punches that the phone's NFC service kept; answers how many. */
export function importNativeOfflinePunches(): Promise<number> {
  return importInTurn(async () => {
    const nfc = nativeModule('NfcAttendanceModule');
    if (!nfc?.drainOfflinePunches) return 0;
    const owner = await queueOwner();
    const items: unknown = await nfc.drainOfflinePunches().catch(() => []);
    drained.push({ owner, punches: (Array.isArray(items) ? items : []).flatMap(readNativePunch) });
    let imported = 0;
    for (let next = drained[0]; next; next = drained[0]) {
      await append(next.punches, next.owner);
      drained.shift();
      imported += next.punches.length;
    }
    return imported;
  });
}

function readNativePunch(item: unknown): UnsentPunch[] {
  if (!isObject(item)) return [];
  const body = isObject(item.body) ? item.body : item;
  if (!body.nfcUid && !body.qrToken) return [];
  const channel = item.channel === 'qr' || body.qrToken ? 'qr' : 'nfc';
  return [{ channel, body, occurredAt: String(item.occurredAt ?? '') }];
}

/** Sends what waits, oldest first, until one can't be sent now. */
export async function flushOfflinePunches(gateway: PunchGateway = api): Promise<Replay> {
  if (!getToken()) return { flushed: 0, remaining: 0 };
  if (replaying) return { flushed: 0, remaining: await getPendingPunchCount() };
  replaying = replay(gateway).finally(() => {
    replaying = null;
  });
  return replaying;
}

/** The same, and also waits for a replay that is already under way. */
export async function sendWaitingPunches(): Promise<void> {
  await (replaying ?? flushOfflinePunches());
}

async function replay(gateway: PunchGateway): Promise<Replay> {
  const session = currentSession();
  const owner = await queueOwner();
  await importNativeOfflinePunches().catch(() => {});
  let flushed = 0;
  for (const punch of await readPunches(owner)) {
    if (!session.stillMine()) break;
    try {
      await sendPunch(gateway, punch.channel, punch.body);
      flushed += 1;
    } catch (error) {
      if (isStuck(punch, error)) continue;
      if (isLikelyNetworkError(error) || reasonOf(error) === NO_FACE_SESSION) break;
    }
    // Before the next one goes out: an app that dies in between must not send this one again.
    await remove(punch.id, owner);
  }
  return { flushed, remaining: (await readPunches(owner)).length };
}

function isStuck({ queuedAt }: OfflinePunch, error: unknown): boolean {
  const isGatewayFault = Number((error as { status?: unknown } | null)?.status) >= 500;
  return isGatewayFault && Date.now() - Date.parse(queuedAt) > LONGEST_BLOCK_MS;
}

function remove(id: string, owner: string): Promise<void> {
  return changeQueues(async () => {
    const queue = await readPunches(owner);
    await savePunches(
      queue.filter((punch) => punch.id !== id),
      owner,
    );
  });
}

export function sendPunch(gateway: PunchGateway, channel: PunchChannel, body: PunchBody) {
  return channel === 'qr'
    ? gateway.recordQrLocationCheck(body)
    : gateway.recordNfcLocationCheck(body);
}

export async function getPendingPunchCount(): Promise<number> {
  return (await readPunches()).length;
}

/** Tells the count at once and after every change, until the returned function is called. */
export function subscribePendingPunchCount(listener: CountListener): () => void {
  listeners.add(listener);
  getPendingPunchCount().then(
    (count) => listeners.has(listener) && tell(listener, count),
    () => {},
  );
  return () => {
    listeners.delete(listener);
  };
}

/** Sends what waits now, on each return to the foreground and every so often in front. */
export function startOfflinePunchSync(): void {
  unawaited(flushOfflinePunches);
  if (stopSync) return;
  const flushInFront = () => {
    if (currentAppState() === 'active') unawaited(flushOfflinePunches);
  };
  const stopListening = onAppStateChange(flushInFront);
  const timer = setInterval(flushInFront, REPLAY_EVERY_MS);
  stopSync = () => {
    stopListening();
    clearInterval(timer);
  };
}

export function stopOfflinePunchSync(): void {
  stopSync?.();
  stopSync = null;
}

const byTime = (a: OfflinePunch, b: OfflinePunch) =>
  Date.parse(a.occurredAt) - Date.parse(b.occurredAt) || 0;

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
