/*
 * Serves the chat: conversations, messages, read and typing marks, and the public and group keys
 * the members exchange. Routes that name a conversation first get it from `findConversation` for
 * the asking user, then read or change that record. Messages, typing marks and identities lie
 * beside the conversations in `state.messaging`, while read marks and group keys lie in the
 * conversation itself, by user id. A user's identity has to be there before they store group keys,
 * as their public key goes into each entry.
 */
import { isPublicKey, newKeyPair } from '../chat/cipher.mjs';
import {
  addMessage,
  beginConversation,
  findConversation,
  messagesOf,
  summaryFor,
  titlesFor,
} from '../chat/conversations.mjs';
import { refuse } from '../http.mjs';
import { initialEmployees, publicPerson } from '../organisation.mjs';

const TYPING_MS = 5000;
const RETENTION_DAYS = 90;
/** Has never opened the chat. */
const WITHOUT_KEY = 'emp-elham';

/** The stand-in plays the phones of all who haven't opened the chat on one of their own. */
export function initialState() {
  const ids = initialEmployees().map(({ _id }) => _id);
  // Key pairs are made anew for each state. The one employee left out has no entry in
  // `identities`, so lookups there must cope with undefined.
  return {
    conversations: [],
    messages: [],
    typing: [],
    identities: Object.fromEntries(
      ids.filter((id) => id !== WITHOUT_KEY).map((id) => [id, newKeyPair()]),
    ),
  };
}

export const routes = {
  /** @type {Answers<'messagingListConversations'>} */
  'GET /conversations': ({ user, state }) => {
    // A conversation without messages has no `lastMessageAt`, so it is sorted by when it began.
    // The times are compared as text, with `b` before `a` to put the newest first.
    const beganAt = new Map(state.messaging.conversations.map((one) => [one.id, one.createdAt]));
    const newest = ({ id, lastMessageAt }) => lastMessageAt ?? beganAt.get(id);
    return {
      data: state.messaging.conversations
        .filter(({ memberIds }) => memberIds.includes(user._id))
        .map((conversation) => summaryFor(state, user, conversation))
        .sort((a, b) => newest(b).localeCompare(newest(a))),
    };
  },

  /** @type {Answers<'messagingCreateConversation'>} */
  'POST /conversations': ({ user, state, body }) => ({
    data: recordFor(state, user, beginConversation(state, user._id, body)),
  }),

  /** @type {Answers<'messagingGetConversation'>} */
  'GET /conversations/:id': ({ user, state, params }) => ({
    data: recordFor(state, user, findConversation(state, user, params.id)),
  }),

  /** @type {Answers<'messagingListMessages'>} */
  'GET /conversations/:id/messages': ({ user, state, params, query }) => {
    // The comparison is strict: a client that passes the `createdAt` of the last message it has
    // doesn't get that message again.
    const messages = messagesOf(state, findConversation(state, user, params.id));
    return { data: messages.filter(({ createdAt }) => createdAt > (query.since ?? '')) };
  },

  /** @type {Answers<'messagingSendMessage', { body: string }>} */
  'POST /conversations/:id/messages': ({ user, state, params, body }) => {
    const conversation = findConversation(state, user, params.id);
    if (!body.body) refuse(400, 'Empty message');
    return { data: addMessage(state, conversation, user._id, body.body) };
  },

  'POST /conversations/:id/messages/read': ({ user, state, params }) => {
    const conversation = findConversation(state, user, params.id);
    // The mark is the time of the last message, not the present moment. In a conversation without
    // messages it is undefined.
    conversation.readAt[user._id] = messagesOf(state, conversation).at(-1)?.createdAt;
    return { success: true };
  },

  'POST /conversations/:id/typing': ({ user, state, params }) => {
    const { id } = findConversation(state, user, params.id);
    // Drops this user's earlier mark in this conversation, so that there is at most one for each
    // pair. Marks of other users and conversations stay, even when they have run out.
    const others = state.messaging.typing.filter(
      (one) => one.conversationId !== id || one.userId !== user._id,
    );
    state.messaging.typing = [...others, { conversationId: id, userId: user._id, at: Date.now() }];
    return { success: true };
  },

  /** @type {Answers<'messagingGetTyping'>} */
  'GET /conversations/:id/typing': ({ user, state, params }) => {
    const { id } = findConversation(state, user, params.id);
    // Marks run out when they are read, not by a timer: one of 4999 ms ago still shows, one of
    // 5000 ms ago doesn't.
    const isNow = (one) => Date.now() - one.at < TYPING_MS;
    return {
      data: state.messaging.typing
        .filter((one) => one.conversationId === id && one.userId !== user._id && isNow(one))
        .map(({ userId }) => ({ userId, name: publicPerson(state, userId)?.name })),
    };
  },

  /** @type {Answers<'messagingPutCryptoIdentity', { publicKeyJwk: object }>} */
  'PUT /crypto/identity': ({ user, state, body }) => {
    const { publicKeyJwk } = body;
    if (!isPublicKey(publicKeyJwk)) refuse(400, 'Invalid public key');
    // Replaces the whole entry, so nothing else that was held for this user remains.
    state.messaging.identities[user._id] = { publicKeyJwk };
    return { success: true };
  },

  /** @type {Answers<'messagingGetConversationCrypto'>} */
  'GET /conversations/:id/crypto': ({ user, state, params }) => {
    const { type, memberIds, groupKeys } = findConversation(state, user, params.id);
    const keyOf = (id) => state.messaging.identities[id]?.publicKeyJwk;
    // In a direct conversation this is the other member's public key. In a group it is what was
    // stored for this user: the encrypted group key and the public key of whoever stored it. Where
    // nothing was stored, spreading undefined adds no fields.
    const own =
      type === 'dm'
        ? { peerPublicKey: keyOf(memberIds.find((id) => id !== user._id)) }
        : groupKeys[user._id];
    // Members without a public key are left out rather than listed with an empty value.
    const known = memberIds.filter(keyOf).map((id) => [id, keyOf(id)]);
    return {
      data: {
        type,
        ...own,
        peerPublicKeys: Object.fromEntries(known),
        retentionDays: RETENTION_DAYS,
      },
    };
  },

  /** @type {Answers<'messagingStoreGroupKeys'>} */
  'POST /conversations/:id/group-keys': ({ user, state, params, body }) => {
    const conversation = findConversation(state, user, params.id);
    // Each entry keeps the key its sender has now. A later PUT puts a new object into
    // `identities`, so entries stored before it still hold the earlier key.
    const creatorPublicKey = state.messaging.identities[user._id].publicKeyJwk;
    // A second entry for the same user replaces the first; members who aren't named keep theirs.
    for (const { userId, encryptedGroupKey } of body.entries) {
      conversation.groupKeys[userId] = { encryptedGroupKey, creatorPublicKey };
    }
    return { success: true };
  },

  /** @type {Answers<'messagingSearchColleagues'>} */
  'GET /colleagues': ({ state, query }) => {
    const { employees } = state.authentication;
    // Name and phone are joined with a space and searched as one text, with capitals and small
    // letters told apart.
    const matches = ({ name, phone }) => `${name} ${phone}`.includes(query.q ?? '');
    // A limit that is missing, zero or not a number becomes 50.
    return {
      data: employees
        .filter(matches)
        .slice(0, Number(query.limit) || 50)
        .map(({ _id, name, phone }) => ({
          userId: _id,
          name,
          phone,
          workPlaceName: state.organization.workPlaces[0]?.name,
        })),
    };
  },
};

/**
 * The conversation in full, as one user sees it: the titles are worked out for that user. They are
 * spread before the member fields, so they can't replace those.
 */
const recordFor = (state, user, conversation) => ({
  id: conversation.id,
  type: conversation.type,
  ...titlesFor(state, user, conversation),
  memberIds: conversation.memberIds,
  memberCount: conversation.memberIds.length,
  members: conversation.memberIds.map((userId) => ({
    userId,
    name: publicPerson(state, userId)?.name,
  })),
});
