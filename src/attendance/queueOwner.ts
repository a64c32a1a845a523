import { createTaskQueue } from '../gateway/taskQueue';
import { keyValueStore } from '../platform/keyValueStore';

/** What waits on this phone for the network, or for the employee to see it. */
const QUEUE_KEYS = [
  'velm_pending_nfc_qr_punches',
  'velm_refused_punches',
  'pending_location_logs',
  'velm_unconfirmed_location_logs',
] as const;
export type QueueKey = (typeof QUEUE_KEYS)[number];
export const FACE_VERIFY_FAIL_COUNT_KEY = '@velm/faceVerifyFailCount';
/** Each employee of the phone finds their own of these again. */
const OWN_KEYS = [...QUEUE_KEYS, FACE_VERIFY_FAIL_COUNT_KEY];
const OWNER_KEY = 'velm_queues_owner';
const NOTHING = '[]';

/** Whatever reads a queue to store it again does so in here, or an entry gets lost in between. */
export const changeQueues = createTaskQueue();

/** Whose work is queued now; empty before the first sign-in. */
export async function queueOwner(): Promise<string> {
  return (await keyValueStore.getItem(OWNER_KEY)) ?? '';
}

/** Where an employee's queue lies, also while somebody else uses the phone. */
export async function queueKeyOf(key: QueueKey, owner: string): Promise<string> {
  return !owner || owner === (await queueOwner()) ? key : asideKey(key, owner);
}

/** The entries of an employee's queue; one that can't be read counts as empty. */
export async function readQueue<Entry>(key: QueueKey, owner: string): Promise<Entry[]> {
  const json = await keyValueStore.getItem(await queueKeyOf(key, owner));
  try {
    const entries: unknown = JSON.parse(json ?? NOTHING);
    return Array.isArray(entries) ? entries : [];
  } catch {
    return [];
  }
}

/**
 * Names the owner of the queues as they lie, for a session that goes on. A name they have stays: it
 * is the one that the next sign-in is compared with.
 */
export async function keepQueuesFor(userId: string): Promise<void> {
  if (!(await queueOwner())) await keyValueStore.setItem(OWNER_KEY, userId);
}

/**
 * Gives the queues to the employee who signs in. Another one's entries are set aside under keys
 * ending in that one's id and come back when they sign in again. `collect` first brings what the
 * phone's own services hold for the former owner into the queues.
 */
export async function claimQueuesFor(
  userId: string,
  collect?: () => Promise<unknown>,
): Promise<void> {
  if (!userId) return;
  const owner = await keyValueStore.getItem(OWNER_KEY);
  if (owner === userId) return;
  // A phone that can't keep the name has nothing of anybody else's either.
  if (!owner) return keepQueuesFor(userId).catch(() => {});

  await collect?.().catch(() => {});
  await changeQueues(() => handOver(owner, userId));
}

async function handOver(owner: string, userId: string): Promise<void> {
  const returning = OWN_KEYS.map((key) => asideKey(key, userId));
  const stored = await keyValueStore.getMany([...OWN_KEYS, ...returning]);
  // All at once: a phone that dies in between must not mix the two.
  const entries: Record<string, string> = { [OWNER_KEY]: userId };
  for (const key of OWN_KEYS) {
    entries[asideKey(key, owner)] = stored[key] ?? NOTHING;
    entries[key] = stored[asideKey(key, userId)] ?? NOTHING;
    entries[asideKey(key, userId)] = NOTHING;
  }
  await keyValueStore.setMany(entries);
  await keyValueStore.removeMany(returning).catch(() => {});
}

const asideKey = (key: string, userId: string) => `${key}.${userId}`;
