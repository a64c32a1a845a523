import { api } from '../../gateway/api';
import { currentSession } from '../../gateway/currentSession';
import { readConversationCrypto } from '../encryption/conversationCrypto';
import { ensureChatIdentity } from '../encryption/identity';
import { publishGroupKeys } from '../encryption/groupKeys';
import { isValidPublicKeyJwk } from '../encryption/keys';

/** Not even one of the chosen colleagues has a key to share the group's with. */
export class NobodyHasKey extends Error {}

/** Begins a group and hands its key to every member who can take it. */
export async function createGroup(title: string, memberIds: string[], ownId: string) {
  const session = currentSession();
  const { publicKeyJwk, privateKeyJwk } = await ensureChatIdentity();
  if (!session.stillMine()) throw new Error('Create failed');
  const { data: group } = await api.messagingCreateConversation({
    type: 'group',
    title,
    memberIds,
  });
  if (!group?.id) throw new Error('Create failed');

  const { peerPublicKeys } = await readConversationCrypto(group.id);
  const keys = Object.entries({ ...peerPublicKeys, [ownId]: publicKeyJwk });
  const usable = keys.filter(([, key]) => isValidPublicKeyJwk(key));
  if (usable.length < 2) throw new NobodyHasKey();
  await publishGroupKeys(group.id, Object.fromEntries(usable), privateKeyJwk);
  return { conversationId: group.id, title: group.displayTitle || title };
}
