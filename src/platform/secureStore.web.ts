import { browserTable } from './browserDatabase';
import type { SecureStore } from './storeTypes';

const KEY_NAME = 'storage-key';
const IV_BYTES = 12;
const keys = browserTable<CryptoKey>('velm-keys');

async function storageKey(): Promise<CryptoKey> {
  const held = await keys.get(KEY_NAME);
  if (held) return held;
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Two first uses at once must end up with the same key.
  return keys.setOnce(KEY_NAME, fresh);
}

const toBase64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
const fromBase64 = (text: string) => Uint8Array.from(atob(text), (char) => char.charCodeAt(0));

// The entry's name is bound to its ciphertext, so that entries can't be swapped.
const cipher = (iv: Uint8Array<ArrayBuffer>, name: string) => ({
  name: 'AES-GCM',
  iv,
  additionalData: new TextEncoder().encode(name),
});

export const secureStore: SecureStore = {
  async getItem(key) {
    const stored = localStorage.getItem(key);
    if (!stored) return null;
    try {
      const bytes = fromBase64(stored);
      const plain = await crypto.subtle.decrypt(
        cipher(bytes.slice(0, IV_BYTES), key),
        await storageKey(),
        bytes.slice(IV_BYTES),
      );
      return new TextDecoder().decode(plain);
    } catch {
      // Written under a key that the browser has since dropped: as good as gone.
      return null;
    }
  },
  async setItem(key, value) {
    const iv = crypto.getRandomValues(new Uint8Array(IV_BYTES));
    const sealed = await crypto.subtle.encrypt(
      cipher(iv, key),
      await storageKey(),
      new TextEncoder().encode(value),
    );
    localStorage.setItem(key, toBase64(new Uint8Array([...iv, ...new Uint8Array(sealed)])));
  },
  async removeItem(key) {
    localStorage.removeItem(key);
  },
};
