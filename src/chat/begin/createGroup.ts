import { api } from '../../gateway/api';
import { currentSession } from '../../gateway/currentSession';
import { answered } from '../../gateway/failures';
import { readConversationCrypto } from '../encryption/conversationCrypto';
import { ensureChatIdentity } from '../encryption/identity';
import { publishGroupKeys } from '../encryption/groupKeys';
import { isValidPublicKeyJwk } from '../encryption/keys';

/** Not even one of the chosen colleagues has a key to share the group's with. */
export class NobodyHasKey extends Error {}

/**
 * Begins a group and hands its key to every member who can take it; `again` after a failure, which
 * may have left the group behind.
 */
export async function createGroup(
  title: string,
  memberIds: string[],
  ownId: string,
  again: boolean,
) {
  const session = currentSession();
  const { publicKeyJwk, privateKeyJwk } = await ensureChatIdentity();
  const begun = again ? await findWithoutKey(title, [...memberIds, ownId]) : undefined;
  if (!session.stillMine()) throw new Error('Create failed');
  const group =
    begun ?? (await api.messagingCreateConversation({ type: 'group', title, memberIds })).data;
  if (!group?.id) throw new Error('Create failed');

  const { peerPublicKeys } = await readConversationCrypto(group.id);
  const keys = Object.entries({ ...peerPublicKeys, [ownId]: publicKeyJwk });
  const usable = keys.filter(([, key]) => isValidPublicKeyJwk(key));
  if (usable.length < 2) throw new NobodyHasKey();
  await publishGroupKeys(group.id, Object.fromEntries(usable), privateKeyJwk);
  return { conversationId: group.id, title: group.displayTitle || title };
}

/** Nobody can write in a group without its key, so it can still become the one that was meant. */
async function findWithoutKey(title: string, memberIds: string[]) {
  const { data = [] } = await answered(api.messagingListConversations());
  const namesakes = data.filter((one) => one.isGroup && (one.displayTitle || one.title) === title);
  for (const { id } of namesakes) {
    const { data: group } = await answered(api.messagingGetConversation(id));
    const ids = new Set(group?.memberIds);
    const isSame = ids.size === memberIds.length && memberIds.every((member) => ids.has(member));
    if (isSame && !(await readConversationCrypto(id)).encryptedGroupKey) return group;
  }
  return undefined;
}
