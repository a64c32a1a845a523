import { currentSession } from '../../gateway/currentSession';
import type { ConversationSummary } from '../../gateway/endpoints/messaging';
import { failureKindOf } from '../../gateway/failures';
import { createTaskQueue } from '../../gateway/taskQueue';
import { prepareConversationCrypto } from '../encryption/conversationKey';
import { decryptChatBody, isEncryptedChatBody, isEncryptedPreview } from '../encryption/envelope';
import { ensureChatIdentity, type ChatIdentity } from '../encryption/identity';
import { setChatPreview } from './previewCache';

/** By conversation: the last message that was looked at, and whether this phone can read it. */
const looked = new Map<string, { at?: string; readable: boolean }>();

/** Remembers what became of a conversation's last message; null for one that doesn't open. */
export function noteLastMessage(
  conversationId: string,
  at: string | undefined,
  text: string | null,
) {
  looked.set(conversationId, { at, readable: text !== null });
  if (text) setChatPreview(conversationId, text);
}

/** A cached text stands in for a sealed one, unless that is known to be unreadable. */
export function previewOf(
  { id, lastMessageAt, lastMessagePreview = '' }: ConversationSummary,
  cached: Readonly<Record<string, string>>,
): string {
  if (!isEncryptedPreview(lastMessagePreview)) return lastMessagePreview;
  const last = looked.get(id);
  const isUnreadable = last?.at === lastMessageAt && last?.readable === false;
  return (!isUnreadable && cached[id]) || lastMessagePreview;
}

const fewAtOnce = createTaskQueue(3);
let running = false;

/** Opens the last messages that haven't been; what a failed request leaves is for the next time. */
export async function openPreviews(conversations: readonly ConversationSummary[]): Promise<void> {
  const unopened = conversations.filter(isUnopened);
  if (running || !unopened.length) return;
  running = true;
  const session = currentSession();
  try {
    const identity = await ensureChatIdentity();
    await Promise.all(
      unopened.map((conversation) =>
        fewAtOnce(async () => {
          if (session.stillMine()) await openPreview(conversation, identity);
        }),
      ),
    );
  } finally {
    running = false;
  }
}

const isUnopened = ({
  id,
  lastMessageAt,
  lastMessagePreview,
  lastMessageBody,
}: ConversationSummary) =>
  isEncryptedPreview(lastMessagePreview) &&
  isEncryptedChatBody(lastMessageBody) &&
  (!looked.has(id) || looked.get(id)?.at !== lastMessageAt);

async function openPreview(
  { id, lastMessageAt, lastMessageBody = '' }: ConversationSummary,
  identity: ChatIdentity,
) {
  const before = looked.get(id);
  // The room may have shown a newer message meanwhile.
  const isNewest = () => looked.get(id) === before;
  try {
    const key = await prepareConversationCrypto(id, identity);
    if (key && isNewest())
      noteLastMessage(id, lastMessageAt, decryptChatBody(key, lastMessageBody));
  } catch (failure) {
    const isOver = failureKindOf(failure) === undefined;
    if (isOver && isNewest()) noteLastMessage(id, lastMessageAt, null);
  }
}
