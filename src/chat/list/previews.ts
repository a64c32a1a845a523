import { currentSession, type Session } from '../../gateway/currentSession';
import type { ConversationSummary } from '../../gateway/endpoints/messaging';
import { failureKindOf } from '../../gateway/failures';
import { createTaskQueue } from '../../gateway/taskQueue';
import { steadyTime } from '../../platform/steadyClock';
import { prepareConversationCrypto } from '../encryption/conversationKey';
import { isEncryptedChatBody, isEncryptedPreview, openChatBody } from '../encryption/envelope';
import { ensureChatIdentity, type ChatIdentity } from '../encryption/identity';
import { setChatPreview } from './previewCache';

/** A conversation whose id is ready to be kept and compared. */
export type ListedConversation = ConversationSummary & { id: string };

/** By conversation: the last message that was looked at, and whether this phone can read it. */
const looked = new Map<string, { at?: string; readable: boolean }>();

const FIRST_PAUSE_MS = 10_000;
const LONGEST_PAUSE_MS = 600_000;
/** By conversation: until when nobody asks for the key that this phone hasn't been given. */
const keyless = new Map<string, { session: Session; pauseMs: number; until: number }>();

const mayHaveKey = (conversationId: string) => {
  const pause = keyless.get(conversationId);
  return !pause?.session.stillMine() || steadyTime() >= pause.until;
};

/** Longer each time: some groups never get a key for a phone. */
function noteNoKey(conversationId: string) {
  const before = keyless.get(conversationId)?.pauseMs ?? FIRST_PAUSE_MS / 2;
  const pauseMs = Math.min(2 * before, LONGEST_PAUSE_MS);
  const until = steadyTime() + pauseMs;
  keyless.set(conversationId, { session: currentSession(), pauseMs, until });
}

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
  { id, lastMessageAt, lastMessagePreview = '' }: ListedConversation,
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
export async function openPreviews(conversations: readonly ListedConversation[]): Promise<void> {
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
}: ListedConversation) =>
  isEncryptedPreview(lastMessagePreview) &&
  isEncryptedChatBody(lastMessageBody) &&
  (!looked.has(id) || looked.get(id)?.at !== lastMessageAt) &&
  mayHaveKey(id);

async function openPreview(
  { id, lastMessageAt, lastMessageBody = '' }: ListedConversation,
  identity: ChatIdentity,
) {
  const before = looked.get(id);
  // The room may have shown a newer message meanwhile.
  const isNewest = () => looked.get(id) === before;
  try {
    const keys = await prepareConversationCrypto(id, identity);
    if (!keys) noteNoKey(id);
    else if (isNewest()) noteLastMessage(id, lastMessageAt, openChatBody(keys, lastMessageBody));
  } catch (failure) {
    const isOver = failureKindOf(failure) === undefined;
    if (isOver && isNewest()) noteLastMessage(id, lastMessageAt, null);
  }
}
