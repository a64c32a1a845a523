import { gcm } from '@noble/ciphers/aes.js';
import { randomBytes } from '@noble/ciphers/utils.js';
import { fromB64, toB64, utf8Decode, utf8Encode } from './codecs';

/** Begins every sealed text. Other clients read the same form: it can't change. */
const E2E_PREFIX = 'e2e1:';
/** What the gateway shows in place of a sealed text. */
export const SEALED_PREVIEW = '[encrypted]';
const NONCE_BYTES = 12;

/** The present key seals. Those after it open what belongs to the other one's earlier phones. */
export type ConversationKeys = readonly [present: Uint8Array, ...former: Uint8Array[]];

export const isEncryptedChatBody = (text: string | null | undefined): text is string =>
  Boolean(text?.startsWith(E2E_PREFIX));

export function isEncryptedPreview(preview: string | null | undefined): boolean {
  const text = preview?.trim();
  return text === SEALED_PREVIEW || isEncryptedChatBody(text);
}

export function encryptChatBody(key: Uint8Array, text: string): string {
  const nonce = randomBytes(NONCE_BYTES);
  const sealed = gcm(key, nonce).encrypt(utf8Encode(text));
  return `${E2E_PREFIX}${toB64(nonce)}:${toB64(sealed)}`;
}

/** Gives back what isn't sealed as it is; throws when the key doesn't fit. */
export function decryptChatBody(key: Uint8Array, body: string): string {
  if (!isEncryptedChatBody(body)) return body;
  const [nonce, ...sealed] = body.slice(E2E_PREFIX.length).split(':');
  if (!nonce || !sealed.length) throw new Error('Invalid encrypted payload');
  return utf8Decode(gcm(key, fromB64(nonce)).decrypt(fromB64(sealed.join(':'))));
}

/** With the first of the keys that fits. */
export function openChatBody([key, next, ...others]: ConversationKeys, body: string): string {
  try {
    return decryptChatBody(key, body);
  } catch (failure) {
    if (!next) throw failure;
    return openChatBody([next, ...others], body);
  }
}
