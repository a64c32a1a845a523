/*
 * Moves salary advances through their approval steps and tells the people concerned. An advance's
 * status says both where it stands and, through DECIDER, which right is needed to decide it; the
 * rights come from state.finance.approvers. Call decide before tellNext: the first changes the
 * status, and the second reads the new one to choose between the next deciders and the requester.
 */
import { refuse } from '../http.mjs';
import { publicPerson } from '../organisation.mjs';
import { notify } from '../services/notifications.mjs';

const STEPS = ['pending_manager', 'pending_ceo', 'pending_expert', 'approved'];
/**
 * The keys are also the list of pending statuses: isPending looks here, so a status added here
 * counts as waiting.
 */
const DECIDER = {
  pending_manager: 'isFinanceManager',
  pending_ceo: 'isCeo',
  pending_expert: 'isExpert',
  pending_hr: 'isExpert',
};

export const isPending = ({ status }) => status in DECIDER;
/**
 * pending_hr stands at the expert's step, so it leads to approved as well. Pass a pending status
 * only: 'paid' isn't in STEPS, so its index of -1 would lead to pending_manager.
 */
export const stepAfter = (status) =>
  STEPS[STEPS.indexOf(status === 'pending_hr' ? 'pending_expert' : status) + 1];

export const rightsOf = (state, user) => state.finance.approvers[user._id] ?? {};

/** Whether an advance waits for somebody with these rights. */
export const isTheirTurn = (rights, { status }) => rights[DECIDER[status]] === true;

export const sum = (advances) => advances.reduce((total, { amount }) => total + amount, 0);

/**
 * Paid and settled advances count as approved. The example advances of emp-nima give count 7,
 * approved 5 with 19,000,000, rejected 1, and pending 1 with 5,000,000.
 */
export function summaryOf(advances) {
  const approved = advances.filter(({ status }) =>
    ['approved', 'paid', 'settled'].includes(status),
  );
  return {
    count: advances.length,
    approved: approved.length,
    rejected: advances.filter(({ status }) => status === 'rejected').length,
    pending: advances.filter(isPending).length,
    approvedAmount: sum(approved),
    pendingAmount: sum(advances.filter(isPending)),
  };
}

export const advancesOf = (state, userId) =>
  state.finance.advances.filter((advance) => advance.userId === userId);

export function personOf(state, userId) {
  const { email } = state.authentication.employees.find(({ _id }) => _id === userId) ?? {};
  return { ...publicPerson(state, userId), email };
}

/** An advance as those who decide see it. */
export function forApprover(state, advance) {
  const others = advancesOf(state, advance.userId).filter(({ _id }) => _id !== advance._id);
  // In this copy userId is a person, not an id, so it must not go back into the state, where
  // advancesOf compares ids.
  return {
    ...advance,
    userId: personOf(state, advance.userId),
    requesterHistory: { summary: summaryOf(others), advances: others },
  };
}

/** Records a decision, if the employee may take it now. */
export function decide({ state, user }, advance, outcome, { forceOverride, note = '' }) {
  const rights = rightsOf(state, user);
  // An admin needs forceOverride only at a step that isn't theirs. It doesn't reopen a finished
  // advance: the next check still asks for a pending one.
  const maySign = isTheirTurn(rights, advance) || (rights.isAdmin && forceOverride === true);
  if (!isPending(advance) || !maySign) {
    refuse(409, 'This request is not at that step for you', {
      messageFa: 'این درخواست دیگر در این مرحله نیست یا نوبت شما نیست.',
    });
  }
  // Written before the status changes, so that step names the step that was decided, not the one
  // it led to.
  (state.finance.decisions[advance._id] ??= []).push({
    step: advance.status,
    userId: user._id,
    at: new Date().toISOString(),
    note,
  });
  advance.status = outcome;
}

/** Tells those whose turn it is now, or the requester how it ended. */
export function tellNext(state, advance, note = '') {
  const amount = `${advance.amount.toLocaleString('fa-IR')} تومان`;
  const tell = (userId, title, body) => notify(state, userId, { type: 'finance', title, body });
  if (!isPending(advance)) {
    const title = advance.status === 'approved' ? 'مساعده تأیید شد' : 'مساعده رد شد';
    tell(advance.userId, title, [amount, note].filter(Boolean).join('، '));
    return;
  }
  const requester = publicPerson(state, advance.userId)?.name;
  for (const [userId, rights] of Object.entries(state.finance.approvers)) {
    // Everyone with the right is told: with the example approvers, both emp-kaveh and emp-zahra
    // hear of pending_expert.
    if (isTheirTurn(rights, advance)) {
      tell(userId, 'مساعده در انتظار تأیید شما', `${requester}، ${amount}`);
    }
  }
}
