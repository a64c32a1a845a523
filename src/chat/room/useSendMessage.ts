import { useCallback, useEffect, useRef, useState } from 'react';
import { unawaited } from '../../core/unawaited';
import { unclear } from '../../core/writeOnce';
import { api } from '../../gateway/api';
import { currentSession } from '../../gateway/currentSession';
import { answered, isRefusal } from '../../gateway/failures';
import { encryptChatBody } from '../encryption/envelope';
import type { useChatMessages } from './useChatMessages';

type Room = Pick<ReturnType<typeof useChatMessages>, 'key' | 'messages' | 'refresh' | 'hasArrived'>;

/** The draft and its sending: once, whatever becomes of the gateway's answer. */
export function useSendMessage(
  conversationId: string,
  { key, messages, refresh, hasArrived }: Room,
) {
  const [draft, setDraft] = useState('');
  const [sending, setSending] = useState(false);
  const [failure, setFailure] = useState<unknown>();
  // Two presses in one frame see the same state.
  const busy = useRef(false);
  /** Sent without an answer: it may have arrived all the same. */
  const unsure = useRef<{ text: string; body: string }>(undefined);

  /** The text that was given up as lost, once it has turned up in the conversation. */
  const takeFound = useCallback(() => {
    const found = unsure.current && hasArrived(unsure.current.body) ? unsure.current : undefined;
    if (found) unsure.current = undefined;
    return found?.text;
  }, [hasArrived]);

  useEffect(() => {
    if (busy.current) return;
    const text = takeFound();
    if (text === undefined) return;
    setFailure(undefined);
    setDraft((now) => (now.trim() === text ? '' : now));
  }, [messages, takeFound]);

  const post = async (text: string, sealFor: Uint8Array) => {
    const session = currentSession();
    const look = () =>
      refresh().catch(() => {
        throw unclear();
      });
    if (unsure.current) {
      await look();
      if (takeFound() === text || !session.stillMine()) return;
    }
    const body = encryptChatBody(sealFor, text);
    unsure.current = { text, body };
    try {
      await answered(api.messagingSendMessage(conversationId, body));
    } catch (error) {
      if (!isRefusal(error)) await look();
      if (!hasArrived(body)) throw error;
    }
    unsure.current = undefined;
  };

  const send = async () => {
    const text = draft.trim();
    if (!text || !key || busy.current) return;
    busy.current = true;
    setSending(true);
    setFailure(undefined);
    try {
      await post(text, key);
      await refresh().catch(() => {});
      setDraft('');
      unawaited(() => api.messagingMarkRead(conversationId));
    } catch (error) {
      setFailure(error);
    } finally {
      busy.current = false;
      setSending(false);
    }
  };

  return { draft, setDraft, send, sending, failure };
}
