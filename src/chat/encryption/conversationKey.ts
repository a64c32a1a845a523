import type { ConversationCrypto } from '../../gateway/endpoints/messaging';
import { ensureChatIdentity } from './identity';
import { unwrapGroupKey } from './groupKeys';
import { deriveDmChatKey, isValidPublicKeyJwk } from './keys';

/**
 * The key under which a conversation's messages are sealed; null while the other side has none to
 * share it with. Throws when what the gateway holds doesn't fit this phone.
 */
export async function prepareConversationCrypto(
  conversationId: string,
  crypto: ConversationCrypto,
): Promise<Uint8Array | null> {
  const { privateKeyJwk } = await ensureChatIdentity();
  const { type, peerPublicKey, encryptedGroupKey, creatorPublicKey } = crypto;
  if (type === 'dm' && isValidPublicKeyJwk(peerPublicKey)) {
    return deriveDmChatKey(conversationId, peerPublicKey, privateKeyJwk);
  }
  if (type === 'group' && encryptedGroupKey && isValidPublicKeyJwk(creatorPublicKey)) {
    return unwrapGroupKey(conversationId, encryptedGroupKey, creatorPublicKey, privateKeyJwk);
  }
  return null;
}
