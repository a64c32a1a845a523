import { useState } from 'react';
import type { Translate } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { usePoll } from '../../core/usePoll';
import { api } from '../../gateway/api';
import type { TypingEntry } from '../../gateway/endpoints/messaging';

const TELL_MS = 3000;
const ASK_MS = 2000;

/** Tells the others with each change of the draft, and while it stands. */
export function useChatTyping(conversationId: string, draft: string): void {
  usePoll(() => api.messagingPostTyping(conversationId), TELL_MS, {
    enabled: Boolean(draft.trim()),
    key: draft,
  });
}

export function useTypingPeers(conversationId: string): readonly TypingEntry[] {
  const [peers, setPeers] = useState<readonly TypingEntry[]>([]);
  usePoll(async () => {
    const typing = listOf((await api.messagingGetTyping(conversationId)).data);
    setPeers((before) => (before.length || typing.length ? typing : before));
  }, ASK_MS);
  return peers;
}

export function typingLine(peers: readonly TypingEntry[], t: Translate): string {
  if (!peers.length) return '';
  const [name, ...others] = peers.flatMap((peer) => peer.name || []);
  if (!name) return t('chat.typing');
  return others.length ? t('chat.typingMany') : t('chat.typingOne', { name });
}
