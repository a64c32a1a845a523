import type { ConversationCrypto, PublicKeyJwk } from '../../gateway/endpoints/messaging';
import { createTaskQueue } from '../../gateway/taskQueue';
import { pause } from '../../gateway/waiting';
import { readConversationCrypto } from './conversationCrypto';
import type { ConversationKeys } from './envelope';
import { unwrapGroupKey } from './groupKeys';
import type { ChatIdentity } from './identity';
import {
  deriveDmChatKey,
  deriveGroupWrapKey,
  isValidPublicKeyJwk,
  type PrivateKeyJwk,
} from './keys';
import { formerPeerKeys } from './peerKeys';

/**
 * The keys under which a conversation's messages are sealed; null while the other side has none to
 * share them with. Throws when what the gateway holds doesn't fit this phone.
 */
export async function prepareConversationCrypto(
  conversationId: string,
  { privateKeyJwk }: ChatIdentity,
): Promise<ConversationKeys | null> {
  const crypto = await readConversationCrypto(conversationId);
  return inTurn(() => openKeys(conversationId, crypto, privateKeyJwk));
}

// Agreeing on a key keeps a slow phone busy for long enough to be felt, so the screen gets its turn
// before each, also where several conversations open at once.
const inTurn = createTaskQueue();

async function openKeys(
  conversationId: string,
  crypto: ConversationCrypto,
  privateKeyJwk: PrivateKeyJwk,
): Promise<ConversationKeys | null> {
  await pause(0);
  const { type, peerPublicKey, encryptedGroupKey, creatorPublicKey } = crypto;
  /** The present phone's first, then those of the earlier ones. */
  const keysSharedWith = async (derive: typeof deriveDmChatKey, present: PublicKeyJwk) => {
    const keyWith = (theirs: PublicKeyJwk) => derive(conversationId, theirs, privateKeyJwk);
    const keys: [Uint8Array, ...Uint8Array[]] = [keyWith(present)];
    for (const former of await formerPeerKeys(conversationId, present).catch(() => [])) {
      await pause(0);
      keys.push(keyWith(former));
    }
    return keys;
  };
  if (type === 'dm' && isValidPublicKeyJwk(peerPublicKey)) {
    return keysSharedWith(deriveDmChatKey, peerPublicKey);
  }
  if (type === 'group' && encryptedGroupKey && isValidPublicKeyJwk(creatorPublicKey)) {
    // The group's key was sealed once, and its creator may have got a new phone since.
    const wrapKeys = await keysSharedWith(deriveGroupWrapKey, creatorPublicKey);
    return [unwrapGroupKey(encryptedGroupKey, wrapKeys)];
  }
  return null;
}
