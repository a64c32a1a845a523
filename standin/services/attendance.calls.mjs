import { randomUUID } from 'node:crypto';
import { instantAfter } from '../dates.mjs';
import { findById, refuse } from '../http.mjs';
import { publicPerson } from '../organisation.mjs';

/** Longer than the caller's phone waits. */
const RING_TIME = 90_000;
/** A call that neither phone has asked about for so long is one that both have lost. */
const LOST_AFTER = 5000;

export function initialState() {
  return { calls: [], callSignals: [], iceServers: [] };
}

export const routes = {
  /** @type {Answers<'callIncoming'>} */
  'GET /call/incoming': ({ user, state }) => ({
    data: state.attendance.calls
      .filter((call) => call.toUserId === user._id && statusOf(call) === 'ringing')
      .map((call) => ({ ...call, fromUserId: publicPerson(state, call.fromUserId) })),
  }),

  /** @type {Answers<'callIceServers'>} */
  'GET /call/ice-servers': ({ state }) => ({ data: { iceServers: state.attendance.iceServers } }),

  /** @type {Answers<'callInvite', { toUserId: string }>} */
  'POST /call/invite': ({ user, state, body }) => {
    const call = ring(state, { ...body, fromUserId: user._id });
    return { data: { callId: call._id } };
  },

  'POST /call/signal': ({ user, state, body }) => {
    const call = findCall(state, user, body.callId);
    addSignal(state, call, user._id, body.signalType, body.payload);
    return { success: true };
  },

  /** @type {Answers<'callSignals'>} */
  'GET /call/:id/signals': ({ user, state, params, query }) => {
    const call = findCall(state, user, params.id);
    call.heardOfAt = Date.now();
    const after = Date.parse(query.after) || 0;
    return {
      data: state.attendance.callSignals.filter(
        ({ callId, senderId, createdAt }) =>
          callId === call._id && senderId !== user._id && Date.parse(createdAt) > after,
      ),
    };
  },

  /** @type {Answers<'callStatus'>} */
  'GET /call/:id/status': ({ user, state, params }) => {
    const call = findCall(state, user, params.id);
    return { data: { status: statusOf(call) } };
  },

  'POST /call/:id/accept': ({ user, state, params }) => answer(state, user, params.id, 'accepted'),
  'POST /call/:id/reject': ({ user, state, params }) => answer(state, user, params.id, 'rejected'),

  'POST /call/:id/end': ({ user, state, params }) => {
    const call = findCall(state, user, params.id);
    if (call.status !== 'rejected') call.status = 'ended';
    return { data: { status: call.status } };
  },

  'POST /call/:id/leave': ({ user, state, params }) => {
    const call = findCall(state, user, params.id);
    call.awayIds = [...new Set([...call.awayIds, user._id])];
    // Nobody is left to come back to.
    if (call.awayIds.length === 2) call.status = 'ended';
    addSignal(state, call, user._id, 'peer_left');
    return { data: { status: call.status } };
  },

  /** @type {Answers<'callRejoin'>} */
  'POST /call/:id/rejoin': ({ user, state, params }) => {
    const call = findCall(state, user, params.id);
    if (call.status === 'accepted') {
      call.awayIds = call.awayIds.filter((id) => id !== user._id);
      addSignal(state, call, user._id, 'peer_rejoined');
    }
    return { data: { status: call.status } };
  },

  /** @type {Answers<'callRequestEnd'>} */
  'POST /call/:id/request-end': ({ user, state, params }) => {
    const call = findCall(state, user, params.id);
    call.endAskedIds = [...new Set([...call.endAskedIds, user._id])];
    const ended = call.endAskedIds.length === 2 || call.status !== 'accepted';
    if (ended) call.status = 'ended';
    else addSignal(state, call, user._id, 'end_requested');
    return { data: { ended } };
  },
};

export function ring(state, { fromUserId, toUserId, mediaType = 'audio', conversationId = null }) {
  findById(state.authentication.employees, toUserId, 'Employee');
  if (fromUserId === toUserId) refuse(400, 'Nobody can call themselves');
  for (const call of state.attendance.calls) {
    // Nobody waits on two lines.
    if (call.fromUserId === fromUserId && call.status === 'ringing') call.status = 'ended';
  }
  const accepted = state.attendance.calls.filter((call) => statusOf(call) === 'accepted');
  for (const call of accepted) {
    if (Date.now() - call.heardOfAt > LOST_AFTER) call.status = 'ended';
  }
  if (accepted.some((call) => call.status === 'accepted' && isParty(call, toUserId)))
    refuse(409, 'The line is busy', { messageFa: 'خط مشغول است.' });
  const call = {
    _id: randomUUID(),
    fromUserId,
    toUserId,
    mediaType,
    conversationId,
    status: 'ringing',
    awayIds: [],
    endAskedIds: [],
    createdAt: new Date().toISOString(),
  };
  state.attendance.calls.push(call);
  return call;
}

function answer(state, user, id, status) {
  const call = findCall(state, user, id);
  if (call.toUserId !== user._id) refuse(403, 'Only the called party answers');
  if (statusOf(call) !== 'ringing') refuse(409, 'This call no longer rings');
  call.status = status;
  call.heardOfAt = Date.now();
  return { data: { status } };
}

function findCall(state, user, id) {
  const call = findById(state.attendance.calls, id, 'Call');
  return isParty(call, user._id) ? call : refuse(404, 'Call not found');
}

const isParty = (call, userId) => [call.fromUserId, call.toUserId].includes(userId);

function statusOf(call) {
  const missed = call.status === 'ringing' && Date.now() - Date.parse(call.createdAt) > RING_TIME;
  return missed ? 'ended' : call.status;
}

function addSignal(state, call, senderId, signalType, payload = {}) {
  const { callSignals } = state.attendance;
  const createdAt = instantAfter(callSignals);
  callSignals.push({ callId: call._id, senderId, signalType, payload, createdAt });
}
