import { useCallback, useEffect, useRef, useState } from 'react';
import { isAppClosing } from '../../core/appClosing';
import { ownText } from '../../core/ownText';
import { toastError } from '../../core/toast';
import { unawaited } from '../../core/unawaited';
import { unclear } from '../../core/outcomes';
import { api } from '../../gateway/api';
import { currentSession, type Session } from '../../gateway/currentSession';
import { answered, isRefusal } from '../../gateway/failures';
import { encryptChatBody } from '../encryption/envelope';
import type { useChatMessages } from './useChatMessages';

type Room = Pick<ReturnType<typeof useChatMessages>, 'key' | 'messages' | 'refresh' | 'hasArrived'>;

const MAY_BE_LOST = [
  'آخرین پیام شما شاید نرسیده باشد. چت را باز کنید و ببینید.',
  'Your last message may not have arrived. Open the chat to see.',
] as const;

/** Sent without an answer: it may have arrived all the same. */
interface Unsure {
  text: string;
  body: string;
}

interface LeftBehind {
  text: string;
  unsure?: Unsure;
  failure?: unknown;
  session: Session;
}

/** By room: what failed after people had left it, or was typed when the app closed over it. */
const leftBehind = new Map<string, LeftBehind>();
/** By room: gives it to those who are back already. */
const givingBack = new Map<string, (left: LeftBehind) => void>();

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
  const unsure = useRef<Unsure>(undefined);
  const isOpen = useRef(true);
  const [session] = useState(currentSession);
  const typed = useRef(draft);
  useEffect(() => {
    typed.current = draft;
  });
  useEffect(() => {
    const giveBack = (left: LeftBehind) => {
      const isThere = left.unsure?.text === left.text && hasArrived(left.unsure.body);
      if (isThere || !left.session.stillMine()) return;
      unsure.current = left.unsure;
      setFailure(left.failure);
      setDraft((now) => (now ? `${left.text}\n${now}` : left.text));
    };
    const left = leftBehind.get(conversationId);
    leftBehind.delete(conversationId);
    if (left) giveBack(left);
    isOpen.current = true;
    givingBack.set(conversationId, giveBack);
    return () => {
      isOpen.current = false;
      if (givingBack.get(conversationId) === giveBack) givingBack.delete(conversationId);
      // What is being sent comes back by itself if it fails.
      if (isAppClosing() && typed.current && !busy.current) {
        const left = { text: typed.current, unsure: unsure.current, session };
        leftBehind.set(conversationId, left);
      }
    };
  }, [conversationId, hasArrived, session]);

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

  const post = async (text: string, sealFor: Uint8Array, session: Session) => {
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
      await post(text, key, session);
      await refresh().catch(() => {});
      setDraft('');
      unawaited(() => api.messagingMarkRead(conversationId));
    } catch (error) {
      setFailure(error);
      if (isOpen.current || !session.stillMine()) return;
      const left = { text, unsure: unsure.current, failure: error, session };
      const giveBack = givingBack.get(conversationId);
      if (giveBack) return giveBack(left);
      leftBehind.set(conversationId, left);
      toastError(ownText(MAY_BE_LOST));
    } finally {
      busy.current = false;
      setSending(false);
    }
  };

  return { draft, setDraft, send, sending, failure };
}
