import type { ConversationCrypto } from '../../gateway/endpoints/messaging';
import { createTaskQueue } from '../../gateway/taskQueue';
import { pause } from '../../gateway/waiting';
import { readConversationCrypto } from './conversationCrypto';
import { unwrapGroupKey } from './groupKeys';
import type { ChatIdentity } from './identity';
import { deriveDmChatKey, isValidPublicKeyJwk, type PrivateKeyJwk } from './keys';

/**
 * The key under which a conversation's messages are sealed; null while the other side has none to
 * share it with. Throws when what the gateway holds doesn't fit this phone.
 */
export async function prepareConversationCrypto(
  conversationId: string,
  { privateKeyJwk }: ChatIdentity,
): Promise<Uint8Array | null> {
  const crypto = await readConversationCrypto(conversationId);
  return inTurn(() => openKey(conversationId, crypto, privateKeyJwk));
}

// Agreeing on a key keeps a slow phone busy for long enough to be felt, so the screen gets its turn
// before each, also where several conversations open at once.
const inTurn = createTaskQueue();

async function openKey(
  conversationId: string,
  crypto: ConversationCrypto,
  privateKeyJwk: PrivateKeyJwk,
): Promise<Uint8Array | null> {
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
