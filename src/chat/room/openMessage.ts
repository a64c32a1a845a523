import type { ChatMessage } from '../../gateway/endpoints/messaging';
import { decryptChatBody, isEncryptedChatBody, SEALED_PREVIEW } from '../encryption/envelope';

/** What a phone can read of a message: its text, that it doesn't open, or not yet anything. */
export type OpenedMessage = { text: string } | 'failed' | 'pending';

const opened = new WeakMap<ChatMessage, OpenedMessage>();

/**
 * Opens a message when it is first looked at: a long conversation is on the screen before most of
 * it has been opened.
 */
export function openMessage(message: ChatMessage, key: Uint8Array): OpenedMessage {
  const before = opened.get(message);
  if (before) return before;
  const outcome = open(message, key);
  opened.set(message, outcome);
  return outcome;
}

function open({ type, body = '' }: ChatMessage, key: Uint8Array): OpenedMessage {
  if (type === 'system') return { text: body };
  // The gateway's mark for a sealed text stands for a body that is still to come.
  if (!isEncryptedChatBody(body)) return body === SEALED_PREVIEW ? 'pending' : { text: body };
  try {
    return { text: decryptChatBody(key, body) };
  } catch {
    return 'failed';
  }
}
