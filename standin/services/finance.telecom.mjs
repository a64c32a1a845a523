/*
 * Keeps track of which employees had their monthly telecom charges paid, by Jalali year and month.
 * A record in payouts means paid; an unpaid month has no record at all, so marking adds one and
 * unmarking removes it. Employees read their own recent months, while the month table and the
 * changes pass through checkPayer.
 */
import { jalaliOf, tehranDay } from '../dates.mjs';
import { refuse } from '../http.mjs';
import { initialEmployees } from '../organisation.mjs';

const PAYERS = ['super_admin', 'admin', 'hr', 'hr_admin', 'hr_manager', 'hr_mission_observer'];
const MONTHS_BACK = 5;
const MONTHS_AHEAD = 6;

export function initialState() {
  const people = initialEmployees().map(({ _id }) => _id);
  const payouts = [];
  for (let back = MONTHS_BACK; back > 0; back -= 1) {
    // Counts thirty days a month, so paidAt is a rough date; the month it pays for comes from
    // monthAt.
    const paidAt = new Date(Date.now() - back * 30 * 86_400_000).toISOString();
    // One month was forgotten for some.
    const paid = back === 3 ? people.slice(4) : people;
    // Three months back the first four employees are left out, which makes that month unpaid for
    // them.
    payouts.push(...paid.map((userId) => ({ userId, ...monthAt(-back), paidAt })));
  }
  // Amounts repeat in threes by position: 350,000, then 500,000, then 650,000, then 350,000 again.
  return {
    payouts,
    /** Toman a month. */
    telecomAmounts: Object.fromEntries(
      people.map((userId, index) => [userId, 350_000 + (index % 3) * 150_000]),
    ),
  };
}

/** So many Jalali months from now. */
function monthAt(distance) {
  const { year, month } = jalaliOf(tehranDay());
  // Counts months from zero, so that going over a year's end is plain arithmetic. From 1405/2,
  // three months back gives 16861 - 3 = 16858, which is year 1404 with remainder 10, thus month
  // 11.
  const count = year * 12 + month - 1 + distance;
  return { year: Math.floor(count / 12), month: (count % 12) + 1 };
}

/**
 * Compares with ===, so year and month have to be numbers; values from a query go through asked
 * first.
 */
const payoutOf = (state, userId, { year, month }) =>
  state.finance.payouts.find(
    (payout) => payout.userId === userId && payout.year === year && payout.month === month,
  );

export const routes = {
  /** @type {Answers<'getTelecomMyStatus'>} */
  'GET /telecom/my-status': ({ user, state }) => {
    // Six months, newest first: index 0 is the current one, which the answer gives both as current
    // and as the head of history.
    const months = Array.from({ length: MONTHS_BACK + 1 }, (_, back) => {
      const month = monthAt(-back);
      const payout = payoutOf(state, user._id, month);
      return {
        jalaliYear: month.year,
        jalaliMonth: month.month,
        amount: state.finance.telecomAmounts[user._id],
        paid: Boolean(payout),
        ...(payout && { paidAt: payout.paidAt }),
        isCurrent: back === 0,
      };
    });
    return { data: { current: months[0], history: months } };
  },

  /** @type {Answers<'getTelecomMonthPayouts'>} */
  'GET /telecom/payouts/month': ({ user, state, query }) => {
    checkPayer(user);
    // The month in the query counts only together with a year; without a year the current month is
    // shown.
    const month = query.year ? asked(query) : monthAt(0);
    const rows = state.authentication.employees.map(({ _id, name, phone }) => ({
      userId: _id,
      name,
      phone,
      amount: state.finance.telecomAmounts[_id],
      paid: Boolean(payoutOf(state, _id, month)),
    }));
    const unpaid = rows.filter(({ paid }) => !paid);
    // selectableMonths holds 5 + 6 + 1 = 12 months, oldest first, with the current one at index 5.
    return {
      data: {
        jalaliYear: month.year,
        jalaliMonth: month.month,
        summary: {
          unpaidCount: unpaid.length,
          paidCount: rows.length - unpaid.length,
          unpaidAmount: unpaid.reduce((sum, { amount }) => sum + amount, 0),
        },
        rows,
        selectableMonths: Array.from({ length: MONTHS_BACK + MONTHS_AHEAD + 1 }, (_, index) =>
          monthAt(index - MONTHS_BACK),
        ),
      },
    };
  },

  /** @type {Answers<'markTelecomPaid'>} */
  'POST /telecom/payouts/mark-paid': ({ user, state, body }) => {
    pay(state, user, [body.userId], body.months);
    return { success: true };
  },

  /** @type {Answers<'markTelecomPaidBulk'>} */
  'POST /telecom/payouts/mark-paid-bulk': ({ user, state, body }) => {
    pay(state, user, body.userIds, body.months);
    return { success: true };
  },

  /** @type {Answers<'unmarkTelecomPaid'>} */
  'DELETE /telecom/payouts/:userId': ({ user, state, params, query }) => {
    checkPayer(user);
    const payout = payoutOf(state, params.userId, asked(query));
    if (!payout) refuse(404, 'This month is not paid');
    state.finance.payouts = state.finance.payouts.filter((other) => other !== payout);
    return { success: true };
  },
};

const asked = ({ year, month }) => ({ year: Number(year), month: Number(month) });

/**
 * Either the role or the telecom_accountant job is enough.
 */
function checkPayer({ role, missionJobSlugs }) {
  if (PAYERS.includes(role) || missionJobSlugs.includes('telecom_accountant')) return;
  refuse(403, 'You do not pay these charges');
}

/**
 * Shared by the single and the bulk route, so both get the same checks. The records made in one
 * call carry the same paidAt.
 */
function pay(state, user, userIds, months) {
  checkPayer(user);
  const paidAt = new Date().toISOString();
  for (const userId of userIds) {
    if (!(userId in state.finance.telecomAmounts)) refuse(404, 'Employee not found');
    for (const { year, month } of months) {
      // A month already paid is skipped, so repeating a call makes no duplicate and keeps the
      // first paidAt.
      if (payoutOf(state, userId, { year, month })) continue;
      state.finance.payouts.push({ userId, year, month, paidAt });
    }
  }
}
