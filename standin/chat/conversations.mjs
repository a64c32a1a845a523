import { randomUUID } from 'node:crypto';
import { instantAfter } from '../dates.mjs';
import { refuse } from '../http.mjs';
import { publicPerson } from '../organisation.mjs';
import { notify } from '../services/notifications.mjs';
import { isSealed, open, seal, sharedKey } from './cipher.mjs';

export function findConversation(state, user, id) {
  const found = state.messaging.conversations.find((one) => one.id === id);
  return found?.memberIds.includes(user._id) ? found : refuse(404, 'Conversation not found');
}

/** Two people have one conversation, however often either begins it. */
export function beginConversation(state, creatorId, { type, title = '', memberIds }) {
  const members = [...new Set([creatorId, ...memberIds])];
  if (members.length < 2 || members.some((id) => !publicPerson(state, id))) {
    refuse(400, 'Unknown members');
  }
  const isDirect = type === 'dm';
  if (isDirect && members.length !== 2) refuse(400, 'A direct conversation has two members');
  const { conversations } = state.messaging;
  const existing = conversations.find(
    (one) => isDirect && one.type === 'dm' && members.every((id) => one.memberIds.includes(id)),
  );
  if (existing) return existing;
  const begun = {
    id: randomUUID(),
    type,
    title,
    memberIds: members,
    createdAt: new Date().toISOString(),
    readAt: {},
    groupKeys: {},
  };
  conversations.push(begun);
  return begun;
}

export function addMessage(state, conversation, senderId, body) {
  const { messages } = state.messaging;
  const message = {
    id: randomUUID(),
    conversationId: conversation.id,
    type: 'text',
    senderId,
    senderName: publicPerson(state, senderId)?.name,
    body,
    createdAt: instantAfter(messages),
  };
  messages.push(message);
  for (const userId of conversation.memberIds.filter((id) => id !== senderId)) {
    notify(state, userId, {
      type: 'chat_message',
      title: message.senderName,
      body: 'پیام جدید',
      data: { route: 'ChatRoom', conversationId: conversation.id },
    });
  }
  return message;
}

export const messagesOf = (state, { id }) =>
  state.messaging.messages.filter(({ conversationId }) => conversationId === id);

/** What both the list and the room tell of a conversation, from the reader's side. */
export function titlesFor(state, user, { type, title, memberIds }) {
  if (type === 'group') return { isGroup: true, title, displayTitle: title };
  const peerUserId = memberIds.find((id) => id !== user._id);
  const peerName = publicPerson(state, peerUserId)?.name;
  return { isGroup: false, peerUserId, peerName, displayTitle: peerName };
}

export function summaryFor(state, user, conversation) {
  const messages = messagesOf(state, conversation);
  const last = messages.at(-1);
  const readAt = conversation.readAt[user._id] ?? '';
  return {
    id: conversation.id,
    ...titlesFor(state, user, conversation),
    memberCount: conversation.memberIds.length,
    unreadCount: messages.filter((one) => one.senderId !== user._id && one.createdAt > readAt)
      .length,
    lastMessageAt: last?.createdAt,
    lastMessagePreview: last && (isSealed(last.body) ? '[encrypted]' : last.body.slice(0, 120)),
    lastMessageBody: last?.body,
  };
}

/** Says something as a colleague whose phone the stand-in plays. */
export function say(state, { fromUserId, toUserId, conversationId, text }) {
  const conversation = conversationId
    ? findConversation(state, { _id: fromUserId }, conversationId)
    : beginConversation(state, fromUserId, { type: 'dm', memberIds: [toUserId] });
  const key = keyOf(state, conversation, fromUserId);
  return addMessage(state, conversation, fromUserId, seal(key, text));
}

/** What has been said in a conversation, opened with the keys of one of the played phones. */
export function readAs(state, { userId, conversationId }) {
  const conversation = findConversation(state, { _id: userId }, conversationId);
  const key = keyOf(state, conversation, userId);
  return messagesOf(state, conversation).map(({ body }) => open(key, body));
}

function keyOf(state, { id, type, memberIds, groupKeys }, userId) {
  const { identities } = state.messaging;
  const own = identities[userId]?.privateKeyJwk;
  if (!own) refuse(409, 'This colleague has a phone of their own');
  if (type === 'group') {
    const { encryptedGroupKey, creatorPublicKey } = groupKeys[userId] ?? refuse(409, 'No key');
    const wrapKey = sharedKey('group-wrap', id, own, creatorPublicKey);
    return Buffer.from(open(wrapKey, encryptedGroupKey), 'base64');
  }
  const peer = identities[memberIds.find((member) => member !== userId)];
  return peer ? sharedKey('dm', id, own, peer.publicKeyJwk) : refuse(409, 'The other has no key');
}
