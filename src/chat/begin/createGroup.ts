import { isSameId } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { added, type Proof } from '../../core/proofs';
import { api } from '../../gateway/api';
import { currentSession, type Session } from '../../gateway/currentSession';
import { fullAnswer } from '../../gateway/failures';
import { readConversationCrypto } from '../encryption/conversationCrypto';
import { ensureChatIdentity } from '../encryption/identity';
import { publishGroupKeys } from '../encryption/groupKeys';
import { isValidPublicKeyJwk } from '../encryption/keys';

/** Not even one of the chosen colleagues has a key to share the group's with. */
export class NobodyHasKey extends Error {}

export interface NewGroup {
  title: string;
  /** Without the one who begins it. */
  memberIds: readonly string[];
}

interface Group {
  _id: string;
  hasKey: boolean;
}

/**
 * Groups that this employee has begun and that may still lack their keys, by what they were to be.
 * Colleagues make groups of the same name and members too, and a new key would close theirs to all.
 */
const unfinished = new WeakMap<Session, Map<string, (one: Group) => boolean>>();

const isOwn = (one: Group, group: NewGroup): boolean =>
  unfinished.get(currentSession())?.get(JSON.stringify(group))?.(one) ?? false;

/** The groups of this name and these members that are there already. */
export async function readGroups(
  { title, memberIds }: NewGroup,
  ownId: string,
): Promise<readonly Group[]> {
  const members = [...memberIds, ownId];
  const conversations = listOf((await api.messagingListConversations()).data);
  const groups: Group[] = [];
  for (const { id, isGroup, displayTitle, title: named } of conversations) {
    if (!isGroup || (displayTitle || named) !== title) continue;
    const { data } = await api.messagingGetConversation(id);
    const ids = new Set(listOf(data?.memberIds).map(String));
    if (ids.size !== members.length || !members.every((member) => ids.has(member))) continue;
    const { encryptedGroupKey } = await readConversationCrypto(String(id));
    groups.push({ _id: String(id), hasKey: Boolean(encryptedGroupKey) });
  }
  return groups;
}

/**
 * Begins a group and hands its key to every member who can take it. Nobody can write in a group
 * without its key, so one that an earlier try left behind still becomes the one that was meant.
 */
export async function createGroup(group: NewGroup, ownId: string, known: readonly Group[]) {
  const session = currentSession();
  const { publicKeyJwk, privateKeyJwk } = await ensureChatIdentity();
  session.assertMine();
  const begun = unfinished.get(session) ?? new Map<string, (one: Group) => boolean>();
  unfinished.set(session, begun);
  const remember = (isIt: (one: Group) => boolean) => begun.set(JSON.stringify(group), isIt);

  let id = known.find((one) => !one.hasKey && isOwn(one, group))?._id;
  if (!id) {
    // Should the answer get lost, it is the one that wasn't there before.
    remember(({ _id, hasKey }) => !hasKey && !known.some((one) => isSameId(one, _id)));
    id = await beginGroup(group);
  }
  remember((one) => isSameId(one, id));

  const { peerPublicKeys } = await readConversationCrypto(id);
  const keys = Object.entries({ ...peerPublicKeys, [ownId]: publicKeyJwk });
  const usable = keys.filter(([, key]) => isValidPublicKeyJwk(key));
  if (usable.length < 2) throw new NobodyHasKey();
  await publishGroupKeys(id, Object.fromEntries(usable), privateKeyJwk);
  begun.delete(JSON.stringify(group));
  return { data: { _id: id } };
}

async function beginGroup({ title, memberIds }: NewGroup): Promise<string> {
  const group = { type: 'group', title, memberIds } as const;
  const { data } = await fullAnswer(api.messagingCreateConversation(group));
  if (!data?.id) throw new Error('Create failed');
  return String(data.id);
}

export const isBegun = (group: NewGroup): Proof<readonly Group[]> =>
  added((now) => now.filter(({ hasKey }) => hasKey), group, isOwn);
