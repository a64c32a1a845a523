/*
 * Serves the life of an advance request: filing, cancelling, approving, rejecting and printing. A
 * new request starts at pending_manager and goes to the front of state.finance.advances. Approval
 * and rejection both run decide first and tellNext after it, so the message goes out about the
 * decided advance. The decisions kept by advance id are read again for the signatures on the
 * printed form.
 */
import { randomUUID } from 'node:crypto';
import {
  advancesOf,
  decide,
  forApprover,
  isPending,
  isTheirTurn,
  rightsOf,
  stepAfter,
  tellNext,
} from '../finance/advances.mjs';
import { APPROVERS, initialAdvances } from '../finance/examples.mjs';
import { findById, refuse } from '../http.mjs';
import { ORGANISATIONS, publicPerson } from '../organisation.mjs';
import { date, drawForm, number } from '../printedForm.mjs';

export function initialState() {
  return {
    /** @type {Stored<'getMyAdvanceRequests'>[]} */
    advances: initialAdvances(),
    /** @type {Record<string, Stored<'getAdvanceApproverMe'>>} */
    approvers: APPROVERS,
    /** Who decided what about an advance, by its id. */
    decisions: {},
  };
}

const advanceOf = ({ state, params }) => findById(state.finance.advances, params.id, 'Advance');

export const routes = {
  /** @type {Answers<'getMyAdvanceRequests'>} */
  'GET /advance/requests': ({ user, state }) => ({ data: advancesOf(state, user._id) }),

  /** @type {Answers<'createAdvanceRequest'>} */
  'POST /advance/requests': ({ user, state, body }) => {
    // Written as a negated comparison so that a missing or non-numeric amount is refused too;
    // amount <= 0 would be false for undefined and let it through.
    if (!(body.amount > 0)) refuse(400, 'The amount has to be positive');
    // The organisation is optional, but one that is given has to be among the user's own.
    if (body.organizationId && !user.organizationIds.includes(body.organizationId)) {
      refuse(400, 'You do not belong to this organisation');
    }
    const advance = {
      _id: randomUUID(),
      userId: user._id,
      status: 'pending_manager',
      createdAt: new Date().toISOString(),
      ...body,
    };
    // Added at the front, so the newest request comes first in the lists drawn from this array.
    state.finance.advances.unshift(advance);
    tellNext(state, advance);
    return { success: true };
  },

  /** @type {Answers<'cancelAdvanceRequest'>} */
  'DELETE /advance/requests/:id': (call) => {
    const { user, state } = call;
    const advance = advanceOf(call);
    // A stranger gets a 404 and not a 403, which would admit that the advance exists. The check
    // precedes the status check for the same reason.
    if (advance.userId !== user._id) refuse(404, 'Advance not found');
    if (!isPending(advance)) {
      refuse(409, 'This request has been decided', {
        messageFa: 'دربارهٔ این درخواست تصمیم گرفته شده است.',
      });
    }
    // Puts a new array in place of the old one, so code should read state.finance.advances afresh
    // and not hold on to it.
    state.finance.advances = state.finance.advances.filter((other) => other !== advance);
    return { success: true };
  },

  /** @type {Answers<'getAdvanceActionRequired'>} */
  'GET /advance/requests/action-required': ({ user, state }) => ({
    data: state.finance.advances
      .filter((advance) => isTheirTurn(rightsOf(state, user), advance))
      .map((advance) => forApprover(state, advance)),
  }),

  /** @type {Answers<'approveAdvanceRequest'>} */
  'PUT /advance/requests/:id/approve': (call) => {
    // An approval may come without a body; the empty object stands in for it, leaving both options
    // undefined.
    const { forceOverride, overrideReason } = call.body ?? {};
    const advance = advanceOf(call);
    // stepAfter is worked out from the present status before decide runs, as arguments are
    // evaluated first.
    decide(call, advance, stepAfter(advance.status), { forceOverride, note: overrideReason });
    tellNext(call.state, advance);
    return { success: true };
  },

  /** @type {Answers<'rejectAdvanceRequest', { reason?: string, forceOverride?: boolean }>} */
  'PUT /advance/requests/:id/reject': (call) => {
    const { forceOverride, reason } = call.body;
    const advance = advanceOf(call);
    decide(call, advance, 'rejected', { forceOverride, note: reason });
    tellNext(call.state, advance, reason);
    return { success: true };
  },

  /** @type {Answers<'getAdvancePrint'>} */
  'GET /advance/requests/:id/print': (call) => {
    const { user, state } = call;
    const advance = advanceOf(call);
    // Having at least one key in the rights counts as being an approver, whatever its value. A
    // rightsOf that returned keys set to false would open the print to everybody.
    const isApprover = Object.keys(rightsOf(state, user)).length > 0;
    if (advance.userId !== user._id && !isApprover) refuse(404, 'Advance not found');
    return { data: { html: drawAdvance(state, advance), pageSize: 'a4' } };
  },
};

function drawAdvance(state, advance) {
  // Signature pictures belong to the correspondence state and are looked up by user id, so that
  // state has to exist before a form is printed.
  const { signatures } = state.correspondence;
  // Finds the first decision taken at one of the given steps and shows the picture of whoever took
  // it. With no such decision the label stays and the picture is undefined. The accounting box
  // names two steps, pending_expert and pending_hr, and either fills it.
  const signatureAt = (label, ...steps) => {
    const decision = state.finance.decisions[advance._id]?.find(({ step }) => steps.includes(step));
    return { label, picture: signatures[decision?.userId] };
  };
  return drawForm({
    title: 'درخواست مساعده',
    company: ORGANISATIONS.find(({ _id }) => _id === advance.organizationId)?.name,
    reference: advance._id.slice(0, 12),
    rows: [
      ['درخواست‌کننده', publicPerson(state, advance.userId)?.name],
      ['مبلغ', `${number(advance.amount)} تومان`],
      ['توضیح', advance.reason],
      ['تاریخ ثبت', date(advance.createdAt)],
    ],
    signatures: [
      { label: 'درخواست‌کننده', picture: signatures[advance.userId] },
      signatureAt('مدیر مالی', 'pending_manager'),
      signatureAt('مدیرعامل', 'pending_ceo'),
      signatureAt('کارشناس حسابداری', 'pending_expert', 'pending_hr'),
    ],
    pageSize: 'a4',
  });
}
