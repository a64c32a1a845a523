import { keyValueStore } from '../platform/keyValueStore';
import { changeQueues, queueKeyOf, queueOwner, readQueue, type QueueKey } from './queueOwner';

type Listener<Entry> = (entries: Entry[]) => void;

/**
 * A list that outlives the app and belongs to one employee, also while somebody else uses the
 * phone.
 */
export function createKeptList<Entry>(key: QueueKey) {
  /** What a full phone can't store lives for as long as the app does. */
  const unstored = new Map<string, Entry[]>();
  const listeners = new Set<Listener<Entry>>();

  async function read(owner?: string): Promise<Entry[]> {
    const id = owner ?? (await queueOwner());
    return unstored.get(id) ?? (await readQueue<Entry>(key, id));
  }

  /** The one way to store the list: what came in since it was last read is still there. */
  function change(owner: string, update: (entries: Entry[]) => Entry[]): Promise<Entry[]> {
    return changeQueues(async () => {
      const entries = update(await read(owner));
      try {
        await keyValueStore.setItem(await queueKeyOf(key, owner), JSON.stringify(entries));
        unstored.delete(owner);
      } catch {
        unstored.set(owner, entries);
      }
      if (owner === (await queueOwner())) tell(entries);
      return entries;
    });
  }

  function tell(entries: Entry[]): void {
    for (const listener of [...listeners]) {
      try {
        listener(entries);
      } catch {
        // One broken listener must not stop an entry from being kept.
      }
    }
  }

  /** Tells the list at once and after every change, until the returned function is called. */
  function subscribe(listener: Listener<Entry>): () => void {
    listeners.add(listener);
    read().then(
      (entries) => listeners.has(listener) && listener(entries),
      () => {},
    );
    return () => {
      listeners.delete(listener);
    };
  }

  return { read, change, subscribe, tellAgain: async () => tell(await read()) };
}
