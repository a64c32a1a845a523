/*
 * Keeps one conversation per mission, for its creator, its manager and accounting staff. Reading,
 * writing and closing all reach the ticket through ticketOf, which checks access; writing and
 * closing go by way of openTicketOf, which also refuses a closed ticket.
 */
import { randomUUID } from 'node:crypto';
import { refuse } from '../http.mjs';
import { holdersOf, isCreator, isManager, missionOf, tell } from '../missions/course.mjs';
import { isAccounting } from '../missions/view.mjs';
import { publicPerson } from '../organisation.mjs';

export const routes = {
  /** @type {Answers<'getMissionTicket'>} */
  'GET /missions/:id/ticket': (call) => {
    const { status, messages } = ticketOf(call);
    return {
      data: {
        status,
        messages: messages.map((message) => ({
          ...message,
          fromUserId: publicPerson(call.state, message.fromUserId),
        })),
      },
    };
  },

  /** @type {Answers<'addMissionTicketMessage', { body: string }>} */
  'POST /missions/:id/ticket/messages': (call) => {
    const { state, user } = call;
    const text = String(call.body.body ?? '').trim();
    // Fetched before the text is checked, so an outsider gets the 403 and not a remark about the
    // length.
    const open = openTicketOf(call);
    if (!text || text.length > 2000) refuse(400, 'A message has 1 to 2000 characters');
    const message = { _id: randomUUID(), fromUserId: user._id, body: text };
    open.messages.push({ ...message, createdAt: new Date().toISOString() });
    const mission = missionOf(call);
    // The creator's message goes to the holders of accounting_manager; a message from anyone else
    // goes to the creator.
    const people = isCreator(user, mission)
      ? holdersOf(state, 'accounting_manager')
      : [mission.creatorId];
    tell(state, user, mission, people, `تیکت مأموریت: ${user.name}`, text);
    return { success: true };
  },

  /** @type {Answers<'closeMissionTicket'>} */
  'POST /missions/:id/ticket/close': (call) => {
    openTicketOf(call).status = 'closed';
    return { success: true };
  },
};

function ticketOf(call) {
  const mission = missionOf(call);
  const { user } = call;
  if (!isCreator(user, mission) && !isManager(user, mission) && !isAccounting(user)) {
    refuse(403, 'This ticket is not yours', { messageFa: 'به این تیکت دسترسی ندارید.' });
  }
  // The first access, even a read, stores an empty open ticket. Later calls get that same object,
  // so new messages and a changed status last in state.
  return (call.state.attendance.missionTickets[mission._id] ??= { status: 'open', messages: [] });
}

function openTicketOf(call) {
  const found = ticketOf(call);
  if (found.status === 'closed') {
    refuse(409, 'The ticket is closed', { messageFa: 'این تیکت بسته شده است.' });
  }
  return found;
}
