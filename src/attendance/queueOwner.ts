import { keyValueStore } from '../platform/keyValueStore';

/** Work that waits on this phone for the network, sent with whatever session is held then. */
const QUEUE_KEYS = ['velm_pending_nfc_qr_punches', 'pending_location_logs'] as const;
const OWNER_KEY = 'velm_queues_owner';
const NOTHING = '[]';

let handovers = 0;

/**
 * Rises whenever the queues change hands. A replay that finds it changed has to stop: its entries
 * now lie aside, and what it would store or send belongs to somebody else.
 */
export function queueHandovers(): number {
  return handovers;
}

/** Names the owner of the queues as they lie, for a session that goes on. */
export function keepQueuesFor(userId: string): Promise<void> {
  return keyValueStore.setItem(OWNER_KEY, userId);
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
  if (!owner) return keepQueuesFor(userId);

  await collect?.().catch(() => {});
  handovers += 1;
  const returning = QUEUE_KEYS.map((key) => asideKey(key, userId));
  const stored = await keyValueStore.getMany([...QUEUE_KEYS, ...returning]);
  // All at once: a phone that dies in between must not mix the two.
  const entries: Record<string, string> = { [OWNER_KEY]: userId };
  for (const key of QUEUE_KEYS) {
    entries[asideKey(key, owner)] = stored[key] ?? NOTHING;
    entries[key] = stored[asideKey(key, userId)] ?? NOTHING;
    entries[asideKey(key, userId)] = NOTHING;
  }
  await keyValueStore.setMany(entries);
  await keyValueStore.removeMany(returning).catch(() => {});
}

const asideKey = (key: string, userId: string) => `${key}.${userId}`;
