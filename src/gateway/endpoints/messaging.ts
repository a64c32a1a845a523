import { service } from '../service';
import { instantQuery, path, type Id } from '../url';

const messaging = service('messaging');

/** A point on the curve P-256, as a JSON Web Key. */
export interface PublicKeyJwk {
  kty: string;
  crv: string;
  x: string;
  y: string;
}

export interface ConversationSummary {
  id: Id;
  displayTitle?: string;
  peerName?: string;
  title?: string;
  isGroup?: boolean;
  memberCount?: number;
  unreadCount?: number;
  lastMessageAt?: string;
  /** "[encrypted]" in place of a sealed text. */
  lastMessagePreview?: string;
  lastMessageBody?: string;
}

export interface ConversationMember {
  userId: Id;
  name?: string;
}

export interface ConversationRecord {
  /** Told of a new one; who asks for one by its id may not get it back. */
  id?: Id;
  /** "dm" or "group". */
  type?: string;
  isGroup?: boolean;
  displayTitle?: string;
  peerName?: string;
  /** The other one of two. */
  peerUserId?: Id;
  memberCount?: number;
  memberIds?: Id[];
  members?: ConversationMember[];
  memberSummaries?: ConversationMember[];
}

export interface NewConversation {
  type: 'dm' | 'group';
  title?: string;
  /** Without the one who begins it. */
  memberIds: readonly string[];
}

export interface ChatMessage {
  id: Id;
  /** "system" for what the gateway itself says, which is never sealed. */
  type?: string;
  senderId?: Id;
  senderName?: string;
  body?: string;
  createdAt?: string;
}

export interface TypingEntry {
  userId?: string;
  name?: string;
}

/** What a phone needs to find a conversation's key. */
export interface ConversationCrypto {
  /** "dm" or "group". */
  type?: string;
  peerPublicKey?: PublicKeyJwk;
  /** The group's key, sealed for the one who asks by the one who made it. */
  encryptedGroupKey?: string;
  creatorPublicKey?: PublicKeyJwk;
  /** By user id. */
  peerPublicKeys?: Record<string, PublicKeyJwk>;
  retentionDays?: number;
}

export interface GroupKeyEntry {
  userId: string;
  encryptedGroupKey: string;
}

export interface GroupKeyEntries {
  entries: GroupKeyEntry[];
  keyVersion: number;
}

export interface Colleague {
  userId: Id;
  name?: string;
  phone?: string;
  workPlaceName?: string;
}

export interface GroupCallRecord {
  id: Id;
  memberIds?: Id[];
}

export interface GroupCallSignal {
  fromUserId?: Id;
  /** "offer", "answer", "ice" or "hangup". */
  signalType: string;
  payload?: unknown;
  createdAt?: string;
}

interface NewGroupCallSignal {
  toUserId: string;
  signalType: string;
  payload: object;
}

export const messagingEndpoints = {
  messagingListConversations: () => messaging.get<ConversationSummary[]>(path`/conversations`),
  messagingSearchColleagues: (q = '', limit = 50) =>
    messaging.search<Colleague[]>(path`/colleagues`, { q, limit }),
  messagingCreateConversation: (conversation: NewConversation) =>
    messaging.post<ConversationRecord>(path`/conversations`, conversation),
  messagingGetConversation: (id: Id) =>
    messaging.get<ConversationRecord>(path`/conversations/${id}`),
  messagingListMessages: async (id: Id, since?: Id | Date | null) =>
    messaging.get<ChatMessage[]>(path`/conversations/${id}/messages`, instantQuery('since', since)),
  messagingSendMessage: (id: Id, body: string) =>
    messaging.post<ChatMessage>(path`/conversations/${id}/messages`, { body }),
  messagingMarkRead: (id: Id) => messaging.post(path`/conversations/${id}/messages/read`),
  messagingPostTyping: (id: Id) => messaging.post(path`/conversations/${id}/typing`),
  messagingGetTyping: (id: Id) => messaging.get<TypingEntry[]>(path`/conversations/${id}/typing`),
  messagingGetConversationCrypto: (id: Id) =>
    messaging.get<ConversationCrypto>(path`/conversations/${id}/crypto`),
  messagingPutCryptoIdentity: (publicKeyJwk: PublicKeyJwk) =>
    messaging.put(path`/crypto/identity`, { publicKeyJwk }),
  messagingGetRealtime: (id: Id) => messaging.get(path`/conversations/${id}/realtime`),
  messagingStoreGroupKeys: (id: Id, keys: GroupKeyEntries) =>
    messaging.post(path`/conversations/${id}/group-keys`, keys),
  messagingAddGroupMember: (id: Id, userId: Id) =>
    messaging.post(path`/conversations/${id}/members`, { userId }),
  messagingStartGroupCall: (conversationId: Id, mediaType: string) =>
    messaging.post<GroupCallRecord>(path`/group-calls/start`, { conversationId, mediaType }),
  messagingGetActiveGroupCall: (conversationId: Id) =>
    messaging.get(path`/group-calls/conversation/${conversationId}/active`),
  messagingGetGroupCall: (callId: Id) =>
    messaging.get<GroupCallRecord>(path`/group-calls/${callId}`),
  messagingAcceptGroupCall: (callId: Id) => messaging.post(path`/group-calls/${callId}/accept`),
  messagingRejectGroupCall: (callId: Id) => messaging.post(path`/group-calls/${callId}/reject`),
  messagingEndGroupCall: (callId: Id) => messaging.post(path`/group-calls/${callId}/end`),
  messagingGroupCallSignals: async (callId: Id, since?: Id | Date | null) =>
    messaging.get<GroupCallSignal[]>(
      path`/group-calls/${callId}/signals`,
      instantQuery('since', since),
    ),
  messagingPostGroupCallSignal: (callId: Id, signal: NewGroupCallSignal) =>
    messaging.post(path`/group-calls/${callId}/signals`, signal),
};
