/*
 * Keeps group calls and the signals their members send each other in two lists under
 * `state.messaging`. Starting a call joins the running one of that conversation, if there is one,
 * or stores a new one. Signals are records addressed to one member, which that member fetches by
 * polling with `since`. Each poll also renews the call's `heardOfAt`, and that is what keeps the
 * call joinable.
 */
import { randomUUID } from 'node:crypto';
import { findConversation } from '../chat/conversations.mjs';
import { instantAfter } from '../dates.mjs';
import { refuse } from '../http.mjs';

const MOST_MEMBERS = 6;
/** Nobody has been in a call for so long that asks for no signals. */
const EMPTY_AFTER = 5000;

export function initialState() {
  return { groupCalls: [], groupCallSignals: [] };
}

export const routes = {
  /** @type {Answers<'messagingStartGroupCall', { conversationId: string }>} */
  'POST /group-calls/start': ({ user, state, body }) => {
    const { id: conversationId, memberIds } = findConversation(state, user, body.conversationId);
    if (memberIds.length > MOST_MEMBERS) {
      refuse(400, `Group calls support up to ${MOST_MEMBERS} people`);
    }
    const { groupCalls } = state.messaging;
    // A call heard of 4999 ms ago is joined, one of 5000 ms ago is left and a new one made.
    // Members who start at about the same time so end up with the same call id.
    const running = groupCalls.find(
      (call) =>
        call.conversationId === conversationId &&
        !call.isOver &&
        Date.now() - call.heardOfAt < EMPTY_AFTER,
    );
    if (running) return { data: running };
    const call = {
      id: randomUUID(),
      conversationId,
      memberIds,
      heardOfAt: Date.now(),
      isOver: false,
    };
    groupCalls.push(call);
    return { data: call };
  },

  /** @type {Answers<'messagingGetGroupCall'>} */
  'GET /group-calls/:id': ({ user, state, params }) => ({ data: findCall(state, user, params.id) }),

  'POST /group-calls/:id/accept': ({ user, state, params }) => {
    const call = findCall(state, user, params.id);
    if (call.isOver) refuse(409, 'This call is over');
    return { success: true };
  },

  'POST /group-calls/:id/end': ({ user, state, params }) => {
    const call = findCall(state, user, params.id);
    call.isOver = true;
    // Whoever ends the call gets no hangup; the others learn of it at their next poll.
    for (const toUserId of call.memberIds.filter((id) => id !== user._id)) {
      addSignal(state, call, user, { toUserId, signalType: 'hangup', payload: {} });
    }
    return { success: true };
  },

  /** @type {Answers<'messagingGroupCallSignals'>} */
  'GET /group-calls/:id/signals': ({ user, state, params, query }) => {
    const call = findCall(state, user, params.id);
    // This read has a side effect: without it, a call in progress would count as empty five
    // seconds after its start.
    call.heardOfAt = Date.now();
    return {
      data: state.messaging.groupCallSignals.filter(
        ({ callId, toUserId, createdAt }) =>
          callId === call.id && toUserId === user._id && createdAt > (query.since ?? ''),
      ),
    };
  },

  /** @type {Answers<'messagingPostGroupCallSignal'>} */
  'POST /group-calls/:id/signals': ({ user, state, params, body }) => {
    const call = findCall(state, user, params.id);
    if (!call.memberIds.includes(body.toUserId)) refuse(400, 'Not a member of this call');
    addSignal(state, call, user, body);
    return { success: true };
  },
};

function findCall(state, user, id) {
  const call = state.messaging.groupCalls.find((one) => one.id === id);
  // Somebody outside the call gets the same 404 as for an unknown id.
  return call?.memberIds.includes(user._id) ? call : refuse(404, 'Call not found');
}

function addSignal(state, call, user, { toUserId, signalType, payload }) {
  const { groupCallSignals } = state.messaging;
  // Worked out before the push, from the signals already there. The poll compares strictly, so a
  // signal that shared its instant with one already fetched would never reach its recipient.
  const createdAt = instantAfter(groupCallSignals);
  const signal = { callId: call.id, fromUserId: user._id, toUserId, signalType, payload };
  groupCallSignals.push({ ...signal, createdAt });
}
