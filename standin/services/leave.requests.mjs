/*
 * Takes leave requests from filing to decision. While one is open, its status names the stage
 * whose turn it is; approval moves it to the next stage or, after the last, makes it approved, and
 * a rejection closes it until HR reopens it. Handlers change the stored request first and notify
 * afterwards, because the messages for approvers go to whoever the new status points at. Stored
 * requests hold the ids of people; shown replaces them with persons in a copy for the answer.
 */
import { randomUUID } from 'node:crypto';
import { tehranDay, tehranInstant } from '../dates.mjs';
import { findById, refuse } from '../http.mjs';
import { publicPerson } from '../organisation.mjs';
import { spanOf } from './leave.mjs';
import { notify } from './notifications.mjs';

const DAY = 86_400_000;
/**
 * The order is the order of approval. The names also make up the status, as in pending_manager,
 * and, except for hr, the field with the approver's id, as in managerId.
 */
const STAGES = ['successor', 'manager', 'hr'];
const MANAGER_ROLES = ['direct_manager', 'ceo'];
const ADMIN_ROLES = ['admin', 'super_admin'];
const HR_ROLES = [...ADMIN_ROLES, 'hr', 'hr_admin', 'hr_manager'];
const EXPIRED = 'auto_expired_unreviewed_request';

/** Some leave to find on the first day: one to approve, and one that nobody looked at in time. */
export function initialState() {
  // Counted from the first moment of today in Tehran: days(5, 7) runs from the start of the fifth
  // day ahead to a millisecond before the eighth.
  const day = (offset) => tehranInstant(tehranDay()) + offset * DAY;
  const days = (first, last) => ({
    type: 'annual',
    category: 'entitlement',
    from: new Date(day(first)).toISOString(),
    to: new Date(day(last + 1) - 1).toISOString(),
  });
  const people = { managerId: 'emp-hossein', successorId: 'emp-kaveh' };
  /** @type {Stored<'getMyLeaveRequests'>[]} */
  const requests = [
    {
      _id: 'leave-ali',
      userId: 'emp-ali',
      ...days(5, 7),
      ...people,
      reason: 'سفر خانوادگی',
      status: 'pending_manager',
    },
    {
      _id: 'leave-sara',
      userId: 'emp-sara',
      ...days(2, 3),
      ...people,
      reason: 'اسباب‌کشی',
      status: 'rejected',
      rejectReason: EXPIRED,
      autoRejectedStage: 'manager',
    },
  ];
  return { requests };
}

const isPending = ({ status }) => status.startsWith('pending');
/**
 * Turns pending_hr into hr, and a settled status into null.
 */
const stageOf = ({ status }) => (isPending({ status }) ? status.slice('pending_'.length) : null);

export const routes = {
  /** @type {Answers<'getLeaveManagers'>} */
  'GET /managers': ({ user, state }) => ({
    data: colleaguesOf(state, user, ({ role }) => MANAGER_ROLES.includes(role)),
  }),

  /** @type {Answers<'getLeaveSuccessors'>} */
  'GET /successors': ({ user, state }) => ({ data: colleaguesOf(state, user, () => true) }),

  /** @type {Answers<'getMyLeaveRequests'>} */
  'GET /requests': ({ user, state }) => ({
    data: shown(
      state,
      state.leave.requests.filter(({ userId }) => userId === user._id),
    ),
  }),

  /** @type {Answers<'createLeaveRequest'>} */
  'POST /requests': ({ user, state, body }) => {
    if (!state.correspondence.signatures[user._id]) {
      refuse(400, 'Your signature is missing', { messageFa: 'ابتدا امضای خود را ثبت کنید.' });
    }
    // knownPeople and readSpan refuse bad input before anything is stored or sent. Without a
    // successor the request starts at the manager.
    const request = {
      _id: randomUUID(),
      userId: user._id,
      ...knownPeople(state, user, body.managerId, body.successorId),
      ...readSpan(body),
      type: body.type,
      category: body.category,
      reason: body.reason,
      status: body.successorId ? 'pending_successor' : 'pending_manager',
    };
    state.leave.requests.unshift(request);
    tellNext(state, request);
    return { data: shown(state, [request])[0] };
  },

  /** @type {Answers<'cancelMyLeaveRequest'>} */
  'DELETE /requests/:id': ({ user, state, params }) => {
    const request = ownRequest(state, user, params.id);
    if (!isPending(request)) refuseLate();
    state.leave.requests = state.leave.requests.filter((other) => other !== request);
    return { success: true };
  },

  /** @type {Answers<'endLeaveEarly'>} */
  'POST /requests/:id/end-early': ({ user, state, params }) => {
    const request = ownRequest(state, user, params.id);
    const { from, to } = spanOf(request);
    if (request.status !== 'approved' || to <= Date.now()) refuseLate();
    // Leave that hasn't begun is called off; leave under way keeps its start and ends now. Whole
    // days are rounded up when counted, so three days stopped halfway through the second use 2.
    if (from > Date.now()) request.status = 'cancelled';
    else request.to = new Date().toISOString();
    return { success: true };
  },

  /** @type {Answers<'approveLeaveRequest'>} */
  'PUT /requests/:id/approve': ({ user, state, params }) => {
    const request = requestToDecide(state, user, params.id);
    // After successor comes manager; after hr, at index 2, there is nothing, which means approved.
    // An admin's approval moves it one stage as well.
    const next = STAGES[STAGES.indexOf(stageOf(request)) + 1];
    request.status = next ? `pending_${next}` : 'approved';
    if (next) tellNext(state, request);
    else tellRequester(state, request, 'مرخصی شما تأیید شد.');
    return { success: true };
  },

  /** @type {Answers<'rejectLeaveRequest'>} */
  'PUT /requests/:id/reject': ({ user, state, params, body }) => {
    const request = requestToDecide(state, user, params.id);
    request.status = 'rejected';
    request.rejectReason = body.reason;
    tellRequester(state, request, ['مرخصی شما رد شد.', body.reason].join(' ').trim());
    return { success: true };
  },

  /** @type {Answers<'reopenLeaveToApprover'>} */
  'POST /requests/:id/reopen-to-approver': ({ user, state, params }) => {
    if (!HR_ROLES.includes(user.role)) refuseRight();
    const request = findById(state.leave.requests, params.id, 'Leave request');
    if (request.status !== 'rejected') refuseLate();
    // Returns to the stage noted when time ran out, or to the manager if none is noted. Stages
    // before that are not asked again.
    request.status = `pending_${request.autoRejectedStage ?? 'manager'}`;
    delete request.rejectReason;
    // If the noted stage stayed, a later rejection by hand would reopen at that old stage.
    delete request.autoRejectedStage;
    tellNext(state, request);
    return { success: true };
  },

  /** @type {Answers<'getLeaveActionRequiredRequests'>} */
  'GET /requests/action-required': ({ user, state }) => ({
    data: shown(
      state,
      state.leave.requests.filter((request) => mayDecide(user, request)),
    ),
  }),

  /** @type {Answers<'getLeaveRelated'>} */
  'GET /requests/related': ({ user, state }) => {
    // A requester has no stage to decide, so all their open requests land in pending.
    const related = (person, stage) => {
      const requests = state.leave.requests.filter((request) => request[person] === user._id);
      return bucketsOf(shown(state, requests), stage);
    };
    return {
      data: {
        asRequester: related('userId'),
        asSuccessor: related('successorId', 'successor'),
        asManager: related('managerId', 'manager'),
      },
    };
  },

  /** @type {Answers<'getLeaveAdminRequests'>} */
  'GET /admin/requests': ({ user, state, query }) => {
    if (!HR_ROLES.includes(user.role)) refuseRight();
    // The word pending stands for all its stages; another status has to match exactly, and without
    // one everything is found.
    const found = state.leave.requests.filter((request) =>
      query.status === 'pending'
        ? isPending(request)
        : [undefined, request.status].includes(query.status),
    );
    return { data: shown(state, found.slice(0, Number(query.pageSize) || 100)) };
  },
};

function colleaguesOf(state, user, belongs) {
  return state.authentication.employees
    .filter((employee) => employee._id !== user._id && belongs(employee))
    .map(({ _id }) => publicPerson(state, _id));
}

/** The requests as the app reads them, with people in place of their ids. */
function shown(state, requests) {
  return requests.map((request) => ({
    ...request,
    userId: publicPerson(state, request.userId),
    managerId: publicPerson(state, request.managerId),
    successorId: request.successorId && publicPerson(state, request.successorId),
  }));
}

function knownPeople(state, user, managerId, successorId) {
  // A missing successor is allowed; a missing manager is refused in the return below. Naming
  // oneself is refused, so nobody becomes the successor or manager of their own leave.
  for (const id of [managerId, successorId].filter((given) => given !== undefined)) {
    if (id === user._id || !publicPerson(state, id)) refuse(400, 'No such colleague');
  }
  return { managerId: managerId ?? refuse(400, 'A manager is required'), successorId };
}

/** Whole days are kept as instants as well: from the first midnight to the last moment. */
function readSpan({ type, from, to }) {
  const span = type === 'hourly' ? { from: Date.parse(from), to: Date.parse(to) } : wholeDays();
  // The negation also catches an unreadable date: it gives NaN, for which the comparison is false,
  // so it is refused here rather than failing in toISOString.
  if (!(span.to > span.from)) refuse(400, 'The leave has to end after it starts');
  return { from: new Date(span.from).toISOString(), to: new Date(span.to).toISOString() };

  function wholeDays() {
    return { from: tehranInstant(from), to: tehranInstant(to) + DAY - 1 };
  }
}

function bucketsOf(requests, stage) {
  // One instant for the whole sorting, so that no request slips between active and upcoming.
  // Approved leave that is over, and rejected or cancelled leave, is in no bucket.
  const now = Date.now();
  const approved = requests.filter(({ status }) => status === 'approved');
  // For a manager, pending_hr is decided, as 2 > 1, while pending_successor, at 0, stays in
  // pending.
  const hasDecided = (request) =>
    stage !== undefined && STAGES.indexOf(stageOf(request)) > STAGES.indexOf(stage);
  const pending = requests.filter(isPending);
  return {
    active: approved.filter((request) => spanOf(request).from <= now && now < spanOf(request).to),
    upcoming: approved.filter((request) => spanOf(request).from > now),
    awaitingNext: pending.filter(hasDecided),
    pending: pending.filter((request) => !hasDecided(request)),
  };
}

function ownRequest(state, user, id) {
  const request = findById(state.leave.requests, id, 'Leave request');
  return request.userId === user._id ? request : refuse(404, 'Leave request not found');
}

function requestToDecide(state, user, id) {
  const request = findById(state.leave.requests, id, 'Leave request');
  if (!isPending(request)) refuseLate();
  return mayDecide(user, request) ? request : refuseRight();
}

function mayDecide(user, request) {
  // Comes before the roles, so that not even an admin decides on their own leave.
  if (!isPending(request) || request.userId === user._id) return false;
  if (ADMIN_ROLES.includes(user.role)) return true;
  const stage = stageOf(request);
  // At hr the role is enough; before that it has to be the person named in the request.
  return stage === 'hr' ? HR_ROLES.includes(user.role) : request[`${stage}Id`] === user._id;
}

const refuseRight = () =>
  refuse(403, 'This is not yours to decide', { messageFa: 'تصمیم دربارهٔ این مرخصی با شما نیست.' });
const refuseLate = () =>
  refuse(409, 'This leave has moved on', { messageFa: 'وضعیت این مرخصی تغییر کرده است.' });

function tellNext(state, request) {
  const stage = stageOf(request);
  const data = {
    route: 'LeaveRequests',
    stage,
    requesterName: publicPerson(state, request.userId)?.name,
  };
  // At hr everybody with such a role is told, otherwise the one person named.
  const approvers =
    stage === 'hr'
      ? state.authentication.employees.filter(({ role }) => HR_ROLES.includes(role))
      : [{ _id: request[`${stage}Id`] }];
  for (const { _id } of approvers) notify(state, _id, { type: 'leave_approval', data });
}

function tellRequester(state, request, body) {
  const data = { route: 'LeaveRequests' };
  notify(state, request.userId, { type: 'leave_decision', title: 'مرخصی', body, data });
}
