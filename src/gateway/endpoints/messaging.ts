import { service } from '../service';
import { instantQuery, path, uriQuery, type Id } from '../url';

const messaging = service('messaging');

export const messagingEndpoints = {
  messagingListConversations: () => messaging.get(path`/conversations`),
  messagingSearchColleagues: (q = '', limit = 50) =>
    messaging.get(path`/colleagues`, uriQuery({ q, limit })),
  messagingCreateConversation: (conversation: object) =>
    messaging.post(path`/conversations`, conversation),
  messagingGetConversation: (id: Id) => messaging.get(path`/conversations/${id}`),
  messagingListMessages: async (id: Id, since?: Id | Date | null) =>
    messaging.get(path`/conversations/${id}/messages`, instantQuery('since', since)),
  messagingSendMessage: (id: Id, body: string) =>
    messaging.post(path`/conversations/${id}/messages`, { body }),
  messagingMarkRead: (id: Id) => messaging.post(path`/conversations/${id}/messages/read`),
  messagingPostTyping: (id: Id) => messaging.post(path`/conversations/${id}/typing`),
  messagingGetTyping: (id: Id) => messaging.get(path`/conversations/${id}/typing`),
  messagingGetConversationCrypto: (id: Id) => messaging.get(path`/conversations/${id}/crypto`),
  messagingPutCryptoIdentity: (publicKeyJwk: object) =>
    messaging.put(path`/crypto/identity`, { publicKeyJwk }),
  messagingGetRealtime: (id: Id) => messaging.get(path`/conversations/${id}/realtime`),
  messagingStoreGroupKeys: (id: Id, keys: object) =>
    messaging.post(path`/conversations/${id}/group-keys`, keys),
  messagingAddGroupMember: (id: Id, userId: Id) =>
    messaging.post(path`/conversations/${id}/members`, { userId }),
  messagingStartGroupCall: (conversationId: Id, mediaType: string) =>
    messaging.post(path`/group-calls/start`, { conversationId, mediaType }),
  messagingGetActiveGroupCall: (conversationId: Id) =>
    messaging.get(path`/group-calls/conversation/${conversationId}/active`),
  messagingGetGroupCall: (callId: Id) => messaging.get(path`/group-calls/${callId}`),
  messagingAcceptGroupCall: (callId: Id) => messaging.post(path`/group-calls/${callId}/accept`),
  messagingRejectGroupCall: (callId: Id) => messaging.post(path`/group-calls/${callId}/reject`),
  messagingEndGroupCall: (callId: Id) => messaging.post(path`/group-calls/${callId}/end`),
  messagingGroupCallSignals: async (callId: Id, since?: Id | Date | null) =>
    messaging.get(path`/group-calls/${callId}/signals`, instantQuery('since', since)),
  messagingPostGroupCallSignal: (callId: Id, signal: object) =>
    messaging.post(path`/group-calls/${callId}/signals`, signal),
};
