import { service } from '../service';
import { instantQuery, path, uriQuery, type Id } from '../url';

const messaging = service('messaging');

export const messagingEndpoints = {
  messagingListConversations: <T>() => messaging.get<T>(path`/conversations`),
  messagingSearchColleagues: <T>(q = '', limit = 50) =>
    messaging.get<T>(path`/colleagues`, uriQuery({ q, limit })),
  messagingCreateConversation: <T>(conversation: object) =>
    messaging.post<T>(path`/conversations`, conversation),
  messagingGetConversation: <T>(id: Id) => messaging.get<T>(path`/conversations/${id}`),
  messagingListMessages: async <T>(id: Id, since?: Id | Date | null) =>
    messaging.get<T>(path`/conversations/${id}/messages`, instantQuery('since', since)),
  messagingSendMessage: <T>(id: Id, body: string) =>
    messaging.post<T>(path`/conversations/${id}/messages`, { body }),
  messagingMarkRead: <T>(id: Id) => messaging.post<T>(path`/conversations/${id}/messages/read`),
  messagingPostTyping: <T>(id: Id) => messaging.post<T>(path`/conversations/${id}/typing`),
  messagingGetTyping: <T>(id: Id) => messaging.get<T>(path`/conversations/${id}/typing`),
  messagingGetConversationCrypto: <T>(id: Id) =>
    messaging.get<T>(path`/conversations/${id}/crypto`),
  messagingPutCryptoIdentity: <T>(publicKeyJwk: object) =>
    messaging.put<T>(path`/crypto/identity`, { publicKeyJwk }),
  messagingGetRealtime: <T>(id: Id) => messaging.get<T>(path`/conversations/${id}/realtime`),
  messagingStoreGroupKeys: <T>(id: Id, keys: object) =>
    messaging.post<T>(path`/conversations/${id}/group-keys`, keys),
  messagingAddGroupMember: <T>(id: Id, userId: Id) =>
    messaging.post<T>(path`/conversations/${id}/members`, { userId }),
  messagingStartGroupCall: <T>(conversationId: Id, mediaType: string) =>
    messaging.post<T>(path`/group-calls/start`, { conversationId, mediaType }),
  messagingGetActiveGroupCall: <T>(conversationId: Id) =>
    messaging.get<T>(path`/group-calls/conversation/${conversationId}/active`),
  messagingGetGroupCall: <T>(callId: Id) => messaging.get<T>(path`/group-calls/${callId}`),
  messagingAcceptGroupCall: <T>(callId: Id) =>
    messaging.post<T>(path`/group-calls/${callId}/accept`),
  messagingRejectGroupCall: <T>(callId: Id) =>
    messaging.post<T>(path`/group-calls/${callId}/reject`),
  messagingEndGroupCall: <T>(callId: Id) => messaging.post<T>(path`/group-calls/${callId}/end`),
  messagingGroupCallSignals: async <T>(callId: Id, since?: Id | Date | null) =>
    messaging.get<T>(path`/group-calls/${callId}/signals`, instantQuery('since', since)),
  messagingPostGroupCallSignal: <T>(callId: Id, signal: object) =>
    messaging.post<T>(path`/group-calls/${callId}/signals`, signal),
};
