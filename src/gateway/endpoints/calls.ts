import { service } from '../service';
import { instantQuery, path, type Id } from '../url';

const attendance = service('attendance');

export const callEndpoints = {
  callRegisterToken: (token: string, platform: string) =>
    attendance.post(path`/call/register-token`, { token, platform }),
  callIncoming: () => attendance.get(path`/call/incoming`),
  callInvite: (toUserId: Id, options: { mediaType?: string; conversationId?: Id | null } = {}) =>
    attendance.post(path`/call/invite`, {
      toUserId,
      mediaType: options.mediaType ?? 'audio',
      conversationId: options.conversationId || undefined,
    }),
  callIceServers: () => attendance.get(path`/call/ice-servers`),
  callAccept: (callId: Id) => attendance.post(path`/call/${callId}/accept`),
  callReject: (callId: Id) => attendance.post(path`/call/${callId}/reject`),
  callEnd: (callId: Id) => attendance.post(path`/call/${callId}/end`),
  callLeave: (callId: Id) => attendance.post(path`/call/${callId}/leave`),
  callRejoin: (callId: Id) => attendance.post(path`/call/${callId}/rejoin`),
  callRequestEnd: (callId: Id) => attendance.post(path`/call/${callId}/request-end`),
  callStatus: (callId: Id) => attendance.get(path`/call/${callId}/status`),
  callSignals: async (callId: Id, after?: Id | null) =>
    attendance.get(path`/call/${callId}/signals`, instantQuery('after', after)),
  callSignal: (callId: Id, signalType: string, payload: unknown) =>
    attendance.post(path`/call/signal`, { callId, signalType, payload }),
};
