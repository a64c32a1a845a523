import { pause } from '../../gateway/waiting';
import { readConversationCrypto } from './conversationCrypto';
import { unwrapGroupKey } from './groupKeys';
import type { ChatIdentity } from './identity';
import { deriveDmChatKey, isValidPublicKeyJwk } from './keys';

/**
 * The key under which a conversation's messages are sealed; null while the other side has none to
 * share it with. Throws when what the gateway holds doesn't fit this phone.
 */
export async function prepareConversationCrypto(
  conversationId: string,
  { privateKeyJwk }: ChatIdentity,
): Promise<Uint8Array | null> {
  const crypto = await readConversationCrypto(conversationId);
  // Agreeing on a key keeps a slow phone busy for long enough to be felt.
  await pause(0);
  const { type, peerPublicKey, encryptedGroupKey, creatorPublicKey } = crypto;
  if (type === 'dm' && isValidPublicKeyJwk(peerPublicKey)) {
    return deriveDmChatKey(conversationId, peerPublicKey, privateKeyJwk);
  }
  if (type === 'group' && encryptedGroupKey && isValidPublicKeyJwk(creatorPublicKey)) {
    return unwrapGroupKey(conversationId, encryptedGroupKey, creatorPublicKey, privateKeyJwk);
  }
  return null;
}
