import { service } from '../service';
import { instantQuery, path, type Id } from '../url';

const attendance = service('attendance');

/** A call that rings for the user. */
export interface IncomingCallRecord {
  _id?: Id;
  callId?: Id;
  /** The caller whole, or only the id. */
  fromUserId?: Id | { _id?: Id; name?: string; phone?: string; email?: string } | null;
  toUserId?: string | null;
  mediaType?: string;
}

export interface CallSignal {
  /** "offer", "answer", "ice", "hangup", "peer_left", "peer_rejoined" or "end_requested". */
  signalType: string;
  payload?: unknown;
  createdAt?: string;
}

export interface CallStatusRecord {
  /** "ringing", "accepted", "rejected" or "ended". */
  status?: string;
}

export interface IceServerRecord {
  urls: string | string[];
  username?: string;
  credential?: string;
}

interface Invitation {
  callId?: Id;
}

export const callEndpoints = {
  callRegisterToken: (token: string, platform: string) =>
    attendance.post(path`/call/register-token`, { token, platform }),
  callIncoming: () => attendance.get<IncomingCallRecord[]>(path`/call/incoming`),
  callInvite: (toUserId: Id, options: { mediaType?: string; conversationId?: Id | null } = {}) =>
    attendance.post<Invitation, Invitation>(path`/call/invite`, {
      toUserId,
      mediaType: options.mediaType ?? 'audio',
      conversationId: options.conversationId || undefined,
    }),
  callIceServers: () => attendance.get<{ iceServers?: IceServerRecord[] }>(path`/call/ice-servers`),
  callAccept: (callId: Id) => attendance.post(path`/call/${callId}/accept`),
  callReject: (callId: Id) => attendance.post(path`/call/${callId}/reject`),
  callEnd: (callId: Id) => attendance.post(path`/call/${callId}/end`),
  callLeave: (callId: Id) => attendance.post(path`/call/${callId}/leave`),
  callRejoin: (callId: Id) => attendance.post<CallStatusRecord>(path`/call/${callId}/rejoin`),
  callRequestEnd: (callId: Id) =>
    attendance.post<{ ended?: boolean }>(path`/call/${callId}/request-end`),
  callStatus: (callId: Id) => attendance.get<CallStatusRecord>(path`/call/${callId}/status`),
  callSignals: async (callId: Id, after?: Id | null) =>
    attendance.get<CallSignal[]>(path`/call/${callId}/signals`, instantQuery('after', after)),
  callSignal: (callId: Id, signalType: string, payload: unknown) =>
    attendance.post(path`/call/signal`, { callId, signalType, payload }),
};
