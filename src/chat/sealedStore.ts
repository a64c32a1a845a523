import { keyValueStore } from '../platform/keyValueStore';
import { secureStore } from '../platform/secureStore';

/**
 * What is sealed under the key, as `read` understands it. A text that an older version left open on
 * the phone is sealed first.
 */
export async function readSealed<Value>(
  key: string,
  read: (text: string) => Value | null,
): Promise<Value | null> {
  const ask = () => secureStore.getItem(key);
  // A key store that stumbles once must not cost people their messages.
  const sealed = await ask()
    .catch(ask)
    .catch(() => null);
  if (sealed) return read(sealed);
  const open = await keyValueStore.getItem(key);
  if (!open) return null;
  const value = read(open);
  if (value) await secureStore.setItem(key, open);
  // In a browser the sealed text has just taken its place.
  if ((await keyValueStore.getItem(key)) === open) await keyValueStore.removeItem(key);
  return value;
}
