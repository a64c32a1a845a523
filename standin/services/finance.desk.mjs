/*
 * Serves the approver's view of advances: their rights, a filtered desk and the history of one
 * requester. The desk and the history go through openDesk first, which refuses users without
 * canAccess. The desk then narrows the advances with isAsked and shows them singly or grouped by
 * person through peopleOf, beside a report on the whole stock.
 */
import {
  advancesOf,
  forApprover,
  isPending,
  isTheirTurn,
  personOf,
  rightsOf,
  sum,
  summaryOf,
} from '../finance/advances.mjs';
import { refuse } from '../http.mjs';

export const routes = {
  /** @type {Answers<'getAdvanceApproverMe'>} */
  'GET /advance/approver/me': ({ user, state }) => ({ data: rightsOf(state, user) }),

  /** @type {Answers<'getAdvanceApproverDesk'>} */
  'GET /advance/approver/desk': ({ user, state, query }) => {
    const rights = openDesk(state, user);
    const { advances } = state.finance;
    // An admin's queue holds whatever is still pending, while other approvers get just the
    // advances waiting for their own step.
    const queue = advances.filter((advance) =>
      rights.isAdmin ? isPending(advance) : isTheirTurn(rights, advance),
    );
    // Filtering comes before the cut, so a page is filled with matches. pageSize has to be a
    // number, since slice with NaN gives an empty list.
    const listed = (query.tab === 'queue' ? queue : advances)
      .filter((advance) => isAsked(state, query, advance))
      .slice(0, Number(query.pageSize));
    const pending = advances.filter(isPending);
    // The report ignores tab, status, search and page size, so its figures stay the same while the
    // user filters the list.
    return {
      data:
        query.tab === 'people'
          ? peopleOf(state, listed)
          : listed.map((advance) => forApprover(state, advance)),
      report: {
        totalCount: advances.length,
        queueCount: queue.length,
        pendingCount: pending.length,
        pendingAmount: sum(pending),
        totalAmount: sum(advances),
      },
    };
  },

  /** @type {Answers<'getRequesterFinanceHistory'>} */
  'GET /advance/requests/requester/:userId/history': ({ user, state, params }) => {
    // Called just for its refusal; the rights it returns are not needed here.
    openDesk(state, user);
    const advances = advancesOf(state, params.userId);
    return {
      data: { user: personOf(state, params.userId), summary: summaryOf(advances), advances },
    };
  },
};

function openDesk(state, user) {
  const rights = rightsOf(state, user);
  if (!rights.canAccess) refuse(403, 'You do not decide about advances');
  return rights;
}

function isAsked(state, { status, q = '', minAmount = 0, maxAmount = Infinity }, advance) {
  const { name, email, phone } = personOf(state, advance.userId);
  // The status 'pending' stands for whatever isPending accepts, so it covers several stored
  // statuses; other values have to match exactly.
  const hasStatus =
    !status || (status === 'pending' ? isPending(advance) : status === advance.status);
  // An empty q is contained in any text and so filters nothing. Query amounts arrive as text,
  // hence Number, and both limits are inclusive.
  return (
    hasStatus &&
    `${name} ${email} ${phone}`.includes(q) &&
    advance.amount >= Number(minAmount) &&
    advance.amount <= Number(maxAmount)
  );
}

/**
 * The Set keeps the order of first appearance: advances of users a, b, a give two rows, a then b.
 */
function peopleOf(state, advances) {
  return [...new Set(advances.map(({ userId }) => userId))].map((userId) => {
    const own = advances.filter((advance) => advance.userId === userId);
    const { count, pending, approved, rejected } = summaryOf(own);
    return {
      userId,
      user: personOf(state, userId),
      count,
      pendingCount: pending,
      approvedCount: approved,
      rejectedCount: rejected,
      totalAmount: sum(own),
    };
  });
}
