import { useEffect } from 'react';
import { listOf } from '../../core/listOf';
import { unawaited } from '../../core/unawaited';
import { useLoad } from '../../core/useLoad';
import { usePoll } from '../../core/usePoll';
import { api } from '../../gateway/api';
import { hydrateChatPreviewCache } from './previewCache';
import { openPreviews, type ListedConversation } from './previews';

const POLL_MS = 5000;

async function readConversations(): Promise<ListedConversation[]> {
  const [{ data }] = await Promise.all([
    api.messagingListConversations(),
    hydrateChatPreviewCache(),
  ]);
  return listOf(data).map((conversation) => ({ ...conversation, id: String(conversation.id) }));
}

/** The user's conversations, kept up to date, with their last messages opened one by one. */
export function useConversationList() {
  const list = useLoad(readConversations);
  const { data, recheck } = list;
  usePoll(recheck, POLL_MS);
  useEffect(() => {
    if (data) unawaited(() => openPreviews(data));
  }, [data]);
  return list;
}
