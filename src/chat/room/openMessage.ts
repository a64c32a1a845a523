import type { ChatMessage } from '../../gateway/endpoints/messaging';
import {
  isEncryptedChatBody,
  openChatBody,
  SEALED_PREVIEW,
  type ConversationKeys,
} from '../encryption/envelope';

/** What a phone can read of a message: its text, that it doesn't open, or not yet anything. */
export type OpenedMessage = { text: string } | 'failed' | 'pending';

const opened = new WeakMap<ChatMessage, OpenedMessage>();

/**
 * Opens a message when it is first looked at: a long conversation is on the screen before most of
 * it has been opened. One that doesn't open gets another chance with the next keys.
 */
export function openMessage(message: ChatMessage, keys: ConversationKeys): OpenedMessage {
  const before = opened.get(message);
  if (before) return before;
  const outcome = open(message, keys);
  if (outcome !== 'failed') opened.set(message, outcome);
  return outcome;
}

function open({ type, body = '' }: ChatMessage, keys: ConversationKeys): OpenedMessage {
  if (type === 'system') return { text: body };
  // The gateway's mark for a sealed text stands for a body that is still to come.
  if (!isEncryptedChatBody(body)) return body === SEALED_PREVIEW ? 'pending' : { text: body };
  try {
    return { text: openChatBody(keys, body) };
  } catch {
    return 'failed';
  }
}
