import { useCallback, useRef, useState } from 'react';
import { listOf } from '../../core/listOf';
import { unawaited } from '../../core/unawaited';
import { usePoll } from '../../core/usePoll';
import { api } from '../../gateway/api';
import type { ChatMessage } from '../../gateway/endpoints/messaging';
import { failureKindOf } from '../../gateway/failures';
import { WordlessFailure } from '../../platform/wordlessFailure';
import { prepareConversationCrypto } from '../encryption/conversationKey';
import { ensureChatIdentity } from '../encryption/identity';
import { noteLastMessage } from '../list/previews';
import { addMessages } from './addMessages';
import { openMessage } from './openMessage';

const MESSAGES_MS = 2500;
const KEY_RETRY_MS = 8000;

/** The conversation's key, and its messages from the moment that there is one. */
export function useChatMessages(conversationId: string) {
  const [key, setKey] = useState<Uint8Array | null>();
  const [messages, setMessages] = useState<readonly ChatMessage[]>();
  const [failure, setFailure] = useState<unknown>();
  // Sending looks for its message here before the screen has been drawn again.
  const newest = useRef<readonly ChatMessage[]>([]);

  const prepare = async () => {
    try {
      setKey(await prepareConversationCrypto(conversationId, await ensureChatIdentity()));
      setFailure(undefined);
    } catch (error) {
      setKey(null);
      // What the cipher says of a key that doesn't fit is for developers.
      setFailure(failureKindOf(error) ? error : new WordlessFailure());
    }
  };

  /** The other one may have a new phone: only the new key opens what comes from there. */
  const renewKey = async (former: Uint8Array) => {
    const present = await prepareConversationCrypto(conversationId, await ensureChatIdentity());
    if (!present || String(present) === String(former)) return;
    // What the former key opens stays open, and the rest gets its second chance as another message.
    newest.current = newest.current.map((message) =>
      openMessage(message, former) === 'failed' ? { ...message } : message,
    );
    setMessages(newest.current);
    setKey(present);
  };

  const refresh = async () => {
    if (!key) return;
    try {
      const since = newest.current.at(-1)?.createdAt;
      const { data } = await api.messagingListMessages(conversationId, since);
      const all = addMessages(newest.current, listOf(data));
      const isKnown = all === newest.current;
      newest.current = all;
      if (!isKnown && notePreview(conversationId, all, key) === 'failed') {
        unawaited(() => renewKey(key));
      }
      setMessages(all);
      setFailure(undefined);
    } catch (error) {
      setFailure(error);
      throw error;
    }
  };

  usePoll(prepare, KEY_RETRY_MS, { enabled: !key });
  usePoll(refresh, MESSAGES_MS, { enabled: Boolean(key) });

  const hasArrived = useCallback(
    (body: string) => newest.current.some((message) => message.body === body),
    [],
  );

  return {
    /** Undefined until it is known whether there is one, null when there is none. */
    key,
    /** Undefined until the first answer. */
    messages,
    /** Why the last request failed. */
    failure,
    refresh,
    /** Whether a message with this very body has arrived. */
    hasArrived,
  };
}

function notePreview(conversationId: string, messages: readonly ChatMessage[], key: Uint8Array) {
  const last = messages.findLast(({ type }) => type !== 'system');
  const opened = last && openMessage(last, key);
  if (opened && opened !== 'pending')
    noteLastMessage(conversationId, last.createdAt, opened === 'failed' ? null : opened.text);
  return opened;
}
