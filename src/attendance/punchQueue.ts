import type { NewPunch } from '../gateway/endpoints/attendance';
import { stampOf, type ClockMark } from '../gateway/gatewayClock';
import { createTaskQueue } from '../gateway/taskQueue';
import { nativeModule } from '../platform/nativeModules';
import { createKeptList } from './keptList';
import { queueOwner } from './queueOwner';

export type PunchChannel = 'nfc' | 'qr';
export type PunchBody = NewPunch;

/** A punch that the gateway hasn't answered yet. */
export interface OfflinePunch {
  id: string;
  channel: PunchChannel;
  /** The request as it is to be sent. */
  body: PunchBody;
  /** With `clock`, the stamp of the moment. */
  occurredAt: string;
  clock?: ClockMark;
  /** When it was kept, by the phone's clock. People are told `occurredAt`. */
  queuedAt: string;
  /** When it last went out, in the gateway's time: it may have arrived. */
  sentAt?: number;
  /** When it was first answered without being taken or refused, in epoch ms. */
  unjudgedSince?: number;
  /** So it was at its last try, too. */
  wasUnjudged?: boolean;
  /** The employee was told that it follows after the face check, and hears of it then. */
  promised?: boolean;
}

export interface UnsentPunch {
  channel?: unknown;
  body: PunchBody;
  occurredAt?: string;
}

const punches = createKeptList<OfflinePunch>('velm_pending_nfc_qr_punches');
const importInTurn = createTaskQueue();

export const readPunches = punches.read;

export function newPunch({ channel, body, occurredAt }: UnsentPunch): OfflinePunch {
  const now = new Date().toISOString();
  const { at, clock } = stampOf(String(occurredAt || body.occurredAt || now));
  return {
    id: `${Date.now()}-${Math.random().toString(36).slice(2, 8).padEnd(6, '0')}`,
    channel: channel === 'qr' ? 'qr' : 'nfc',
    body: { ...body, occurredAt: at },
    occurredAt: at,
    clock,
    queuedAt: now,
  };
}

/** In the order in which they were made, as enter or exit follows from that. */
export async function keepPunches(added: OfflinePunch[], owner: string): Promise<number> {
  return (await punches.change(owner, (queue) => [...queue, ...added])).length;
}

/** The phone's own service hands its punches in late: each stands before the first later one. */
async function keepLatePunches(late: OfflinePunch[], owner: string): Promise<void> {
  await punches.change(owner, (queue) => {
    const all = [...queue];
    for (const punch of late) {
      const next = all.findIndex((other) => byTime(punch, other) < 0);
      all.splice(next < 0 ? all.length : next, 0, punch);
    }
    return all;
  });
}

/**
 * Keeps a punch for the employee who made it: `owner` when somebody else may have signed in since.
 * Answers how many wait.
 */
export async function enqueueOfflinePunch(punch: UnsentPunch, owner?: string): Promise<number> {
  if (!isObject(punch.body)) return 0;
  return keepPunches([newPunch(punch)], owner ?? (await queueOwner()));
}

export function changePunch(id: string, owner: string, change: Partial<OfflinePunch>) {
  return punches.change(owner, (queue) =>
    queue.map((punch) => (punch.id === id ? { ...punch, ...change } : punch)),
  );
}

export function removePunch(id: string, owner: string) {
  return punches.change(owner, (queue) => queue.filter((punch) => punch.id !== id));
}

/** Punches whose outcome somebody at the door still awaits; they don't count as left behind. */
const atHand = new Set<string>();
const countOf = (queue: OfflinePunch[]) => queue.filter(({ id }) => !atHand.has(id)).length;

export function takeInHand(id: string): void {
  atHand.add(id);
}

export async function letGo(id: string): Promise<void> {
  atHand.delete(id);
  await punches.tellAgain();
}

export async function getPendingPunchCount(): Promise<number> {
  return countOf(await readPunches());
}

/** Tells the count at once and after every change, until the returned function is called. */
export function subscribePendingPunchCount(listener: (count: number) => void): () => void {
  return punches.subscribe((queue) => listener(countOf(queue)));
}

/** Takes over the punches that the phone's own service recorded; it forgets them by that. */
export function importNativeOfflinePunches(): Promise<number> {
  return importInTurn(async () => {
    const nfc = nativeModule('NfcAttendanceModule');
    if (!nfc?.drainOfflinePunches) return 0;
    const owner = await queueOwner();
    const items: unknown = await nfc.drainOfflinePunches().catch(() => []);
    const imported = (Array.isArray(items) ? items : []).flatMap(readNativePunch);
    if (imported.length > 0) await keepLatePunches(imported.map(newPunch), owner);
    return imported.length;
  });
}

function readNativePunch(item: unknown): UnsentPunch[] {
  if (!isObject(item)) return [];
  const body = isObject(item.body) ? item.body : item;
  if (!body.nfcUid && !body.qrToken) return [];
  const channel = item.channel === 'qr' || body.qrToken ? 'qr' : 'nfc';
  return [{ channel, body, occurredAt: String(item.occurredAt ?? '') }];
}

const byTime = (a: OfflinePunch, b: OfflinePunch) =>
  Date.parse(a.occurredAt) - Date.parse(b.occurredAt) || 0;

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
