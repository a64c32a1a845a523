import { useCallback, useRef, useState } from 'react';
import { listOf } from '../../core/listOf';
import { unawaited } from '../../core/unawaited';
import { usePoll } from '../../core/usePoll';
import { api } from '../../gateway/api';
import type { ChatMessage } from '../../gateway/endpoints/messaging';
import { failureKindOf } from '../../gateway/failures';
import { WordlessFailure } from '../../platform/wordlessFailure';
import { prepareConversationCrypto } from '../encryption/conversationKey';
import type { ConversationKeys } from '../encryption/envelope';
import { ensureChatIdentity, type ChatIdentity } from '../encryption/identity';
import { noteLastMessage } from '../list/previews';
import { addMessages } from './addMessages';
import { openMessage } from './openMessage';

const MESSAGES_MS = 2500;
const KEYS_MS = 8000;

/** The conversation's keys, and its messages from the moment that there are any. */
export function useChatMessages(conversationId: string, isGroup = false) {
  const [keys, setKeys] = useState<ConversationKeys | null>();
  const [messages, setMessages] = useState<readonly ChatMessage[]>();
  const [failure, setFailure] = useState<unknown>();
  // Sending looks for its message here before the screen has been drawn again.
  const newest = useRef<readonly ChatMessage[]>([]);
  // Published for the visit, and anew when something doesn't open, but not at each look at the keys.
  const identity = useRef<ChatIdentity>(undefined);

  const prepare = async () => {
    try {
      identity.current = await ensureChatIdentity();
      setKeys(await prepareConversationCrypto(conversationId, identity.current));
      setFailure(undefined);
    } catch (error) {
      setKeys(null);
      // What the cipher says of a key that doesn't fit is for developers.
      setFailure(failureKindOf(error) ? error : new WordlessFailure());
    }
  };

  /** The other one may have a new phone: what comes from there or goes there needs the new key. */
  const renewKeys = async () => {
    identity.current ??= await ensureChatIdentity();
    const present = await prepareConversationCrypto(conversationId, identity.current);
    if (!present) return;
    // Also with the same keys: a message that was on its way while they were renewed may have left
    // its preview sealed.
    notePreview(conversationId, newest.current, present);
    if (String(present) !== String(keys)) setKeys(present);
  };

  const refresh = async () => {
    if (!keys) return;
    try {
      const since = newest.current.at(-1)?.createdAt;
      const { data } = await api.messagingListMessages(conversationId, since);
      const all = addMessages(newest.current, listOf(data));
      const isKnown = all === newest.current;
      newest.current = all;
      if (!isKnown && notePreview(conversationId, all, keys) === 'failed') {
        identity.current = undefined;
        unawaited(renewKeys);
      }
      setMessages(all);
      setFailure(undefined);
    } catch (error) {
      setFailure(error);
      throw error;
    }
  };

  // A group keeps its key.
  usePoll(keys ? renewKeys : prepare, KEYS_MS, { enabled: !keys || !isGroup });
  usePoll(refresh, MESSAGES_MS, { enabled: Boolean(keys) });

  const hasArrived = useCallback(
    (body: string) => newest.current.some((message) => message.body === body),
    [],
  );

  return {
    /** Seals. Undefined until it is known whether there is one, null when there is none. */
    key: keys && keys[0],
    /** Open the messages. */
    keys,
    /** Undefined until the first answer. */
    messages,
    /** Why the last request failed. */
    failure,
    refresh,
    /** Whether a message with this very body has arrived. */
    hasArrived,
  };
}

function notePreview(
  conversationId: string,
  messages: readonly ChatMessage[],
  keys: ConversationKeys,
) {
  const last = messages.findLast(({ type }) => type !== 'system');
  const opened = last && openMessage(last, keys);
  if (opened && opened !== 'pending')
    noteLastMessage(conversationId, last.createdAt, opened === 'failed' ? null : opened.text);
  return opened;
}
