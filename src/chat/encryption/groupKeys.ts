import { randomBytes } from '@noble/ciphers/utils.js';
import { api } from '../../gateway/api';
import type { GroupKeyEntry, PublicKeyJwk } from '../../gateway/endpoints/messaging';
import { answered } from '../../gateway/failures';
import { pause } from '../../gateway/waiting';
import { fromB64, toB64 } from './codecs';
import {
  encryptChatBody,
  isEncryptedChatBody,
  openChatBody,
  type ConversationKeys,
} from './envelope';
import { deriveGroupWrapKey, type PrivateKeyJwk } from './keys';

const KEY_BYTES = 32;

/** Makes a group's key and leaves it with the gateway, sealed for each member. */
export async function publishGroupKeys(
  conversationId: string,
  members: Record<string, PublicKeyJwk>,
  creator: PrivateKeyJwk,
): Promise<void> {
  const groupKey = randomBytes(KEY_BYTES);
  const entries: GroupKeyEntry[] = [];
  for (const [userId, publicKey] of Object.entries(members)) {
    entries.push({
      userId,
      encryptedGroupKey: wrapGroupKeyForMember(conversationId, groupKey, publicKey, creator),
    });
    // Agreeing on a key keeps a slow phone busy for long enough to be felt.
    await pause(0);
  }
  await answered(api.messagingStoreGroupKeys(conversationId, { entries, keyVersion: 1 }));
}

export const wrapGroupKeyForMember = (
  conversationId: string,
  groupKey: Uint8Array,
  member: PublicKeyJwk,
  creator: PrivateKeyJwk,
): string => encryptChatBody(deriveGroupWrapKey(conversationId, member, creator), toB64(groupKey));

/** `wrapKeys` are those that the member shares with the group's creator. */
export function unwrapGroupKey(wrapped: string, wrapKeys: ConversationKeys): Uint8Array {
  // Whoever hands over a key in the open can read what is sealed with it.
  if (!isEncryptedChatBody(wrapped)) throw new Error('Invalid encrypted payload');
  return fromB64(openChatBody(wrapKeys, wrapped));
}
