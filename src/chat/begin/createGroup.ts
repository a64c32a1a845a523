import { isSameId } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { added, type Proof } from '../../core/proofs';
import { api } from '../../gateway/api';
import { currentSession, type Session } from '../../gateway/currentSession';
import { failureKindOf, fullAnswer, isRefusal } from '../../gateway/failures';
import { readConversationCrypto } from '../encryption/conversationCrypto';
import { isEncryptedPreview } from '../encryption/envelope';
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
  /** Asked only of what may be an own one. Where somebody has written, others have it at least. */
  hasKey: boolean;
}

/**
 * Groups that this employee has begun and that may still lack their keys, by what they were to be.
 * Colleagues make groups of the same name and members too, and a new key would close theirs to all.
 */
const unfinished = new WeakMap<Session, Map<string, (one: Group) => boolean>>();

const begunAs = (group: NewGroup) => unfinished.get(currentSession())?.get(JSON.stringify(group));
const isOwn = (one: Group, group: NewGroup): boolean => begunAs(group)?.(one) ?? false;

/** The groups of this name that are there already. Only what may be an own one is looked into. */
export async function readGroups(group: NewGroup, ownId: string): Promise<readonly Group[]> {
  const members = [...group.memberIds, ownId];
  const { data: conversations } = await api.messagingListConversations().catch((failure) => {
    // Only a later try has to find what an earlier one has begun.
    if (!begunAs(group) && failureKindOf(failure) === 'refused') return { data: [] };
    throw failure;
  });
  const groups: Group[] = [];
  for (const { id, isGroup, displayTitle, title, lastMessagePreview } of listOf(conversations)) {
    if (!isGroup || (displayTitle || title) !== group.title) continue;
    const one = { _id: String(id), hasKey: isEncryptedPreview(lastMessagePreview) };
    if (isOwn(one, group)) {
      const { data } = await api.messagingGetConversation(id);
      const ids = new Set(listOf(data?.memberIds).map(String));
      if (ids.size !== members.length || !members.every((member) => ids.has(member))) continue;
      one.hasKey = Boolean((await readConversationCrypto(one._id)).encryptedGroupKey);
    }
    groups.push(one);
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

  const earlier = begunAs(group);
  let id = known.find((one) => !one.hasKey && isOwn(one, group))?._id;
  if (!id) {
    // Should the answer get lost, it is the one that wasn't there before.
    remember(({ _id, hasKey }) => !hasKey && !known.some((one) => isSameId(one, _id)));
    id = await beginGroup(group).catch((failure) => {
      if (isRefusal(failure) && earlier) remember(earlier);
      else if (isRefusal(failure)) begun.delete(JSON.stringify(group));
      throw failure;
    });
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
