import { api } from '../../gateway/api';
import type { ConversationCrypto } from '../../gateway/endpoints/messaging';

/** What the gateway holds for agreeing on a conversation's key. */
export async function readConversationCrypto(conversationId: string): Promise<ConversationCrypto> {
  const answer = await api.messagingGetConversationCrypto(conversationId);
  // The gateway may answer with the bare record.
  return answer.data ?? (answer as ConversationCrypto);
}
