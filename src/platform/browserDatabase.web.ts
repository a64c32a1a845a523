/** A promise for an IndexedDB request's result. */
function settled<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** One IndexedDB table of values under text keys. */
export function browserTable<T>(databaseName: string) {
  let opening: Promise<IDBDatabase> | null = null;

  function open(): Promise<IDBDatabase> {
    if (!opening) {
      const request = indexedDB.open(databaseName, 1);
      request.onupgradeneeded = () => request.result.createObjectStore('entries');
      opening = settled(request);
      opening.catch(() => (opening = null));
    }
    return opening;
  }

  async function entries(mode: IDBTransactionMode): Promise<IDBObjectStore> {
    return (await open()).transaction('entries', mode).objectStore('entries');
  }

  return {
    async get(key: string): Promise<T | undefined> {
      return settled<T | undefined>((await entries('readonly')).get(key));
    },
    async set(key: string, value: T): Promise<void> {
      await settled((await entries('readwrite')).put(value, key));
    },
    /** Stores the value unless the key is taken, and gives what is then stored. */
    async setOnce(key: string, value: T): Promise<T> {
      const store = await entries('readwrite');
      const present = await settled<T | undefined>(store.get(key));
      if (present !== undefined) return present;
      await settled(store.put(value, key));
      return value;
    },
    async remove(key: string): Promise<void> {
      await settled((await entries('readwrite')).delete(key));
    },
  };
}
