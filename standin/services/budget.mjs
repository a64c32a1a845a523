/*
 * Runs weekly budget periods of organisations through three steps: draft, submitted, finalized.
 * Lines are added and removed while the period is a draft, and changed by elevated roles after
 * that. Routes that name a period or a line find it through periodOf or lineOf, which check that
 * the user belongs to its organisation, and then call expect before they change anything. No route
 * leads back to an earlier step.
 */
import { randomUUID } from 'node:crypto';
import { findById, refuse } from '../http.mjs';

const ELEVATED = ['ceo', 'super_admin', 'admin'];
/**
 * The bound is the same for each year, whether that year has 52 or 53 weeks.
 */
const LAST_WEEK = 53;

export function initialState() {
  const year = new Date().getUTCFullYear();
  return {
    /** @type {(Stored<'budgetGetPeriod'> & { organizationId: string })[]} */
    periods: [
      {
        _id: 'budget-2',
        organizationId: 'org-karaneh',
        year,
        week: 2,
        status: 'submitted',
        lines: [
          {
            _id: 'line-2',
            description: 'خوراک ماهی، برند Skretting',
            expenseTypeKey: 'general',
            requestType: 'hard_order',
            requestedAmount: 120_000_000,
          },
        ],
      },
      {
        _id: 'budget-1',
        organizationId: 'org-karaneh',
        year,
        week: 1,
        status: 'finalized',
        lines: [
          {
            _id: 'line-1',
            description: 'تعمیر پمپ استخر ۴',
            expenseTypeKey: 'repair',
            requestType: 'confirm',
            requestedAmount: 30_000_000,
            approvedAmount: 25_000_000,
            allocatedAmount: 25_000_000,
            spentAmount: 9_500_000,
          },
        ],
      },
    ],
  };
}

/**
 * A period of an organisation the user isn't in is refused as not found, so the reply doesn't
 * confirm that it exists.
 */
function periodOf({ state, user, params }) {
  const period = findById(state.budget.periods, params.id, 'Period');
  if (!user.organizationIds.includes(period.organizationId)) refuse(404, 'Period not found');
  return period;
}

/**
 * The line routes carry only the id of the line, so the period is found by searching the lines of
 * the stored periods. periodOf is then called for its membership check alone, with the period's id
 * in place of the line's; its result isn't needed.
 */
function lineOf(call) {
  const { state, params } = call;
  const holds = ({ lines }) => lines.some(({ _id }) => _id === params.id);
  const period = state.budget.periods.find(holds) ?? refuse(404, 'Line not found');
  periodOf({ ...call, params: { id: period._id } });
  return { period, line: findById(period.lines, params.id) };
}

/**
 * Guards the order of the steps. It has to run before the change, as nothing is rolled back.
 */
function expect(period, ...statuses) {
  if (!statuses.includes(period.status)) {
    refuse(409, 'The period is past that step', {
      messageFa: 'این دوره دیگر در این مرحله نیست.',
    });
  }
}

/**
 * Callers check the role before they look anything up, so others get a 403 whether or not the id
 * exists.
 */
function checkElevated({ role }) {
  if (!ELEVATED.includes(role)) refuse(403, 'Only the chief executive decides about the budget');
}

/**
 * The list needs both organizationId and year in the query; without either nothing matches and it
 * comes back empty. The year is a number in the state and text in the query, hence the comparison
 * as text. Lines are left out of the list and come with the single period.
 */
export const routes = {
  /** @type {Answers<'budgetListPeriods'>} */
  'GET /periods': ({ user, state, query }) => ({
    data: state.budget.periods
      .filter(({ organizationId }) => user.organizationIds.includes(organizationId))
      .filter(({ organizationId }) => organizationId === query.organizationId)
      .filter(({ year }) => String(year) === query.year)
      .map(({ _id, year, week, status }) => ({ _id, year, week, status })),
  }),

  /** @type {Answers<'budgetGetPeriod'>} */
  'GET /periods/:id': (call) => ({ data: periodOf(call) }),

  /** @type {Answers<'budgetCreatePeriod'>} */
  'POST /periods': ({ user, state, body }) => {
    const { organizationId, year, week } = body;
    if (!user.organizationIds.includes(organizationId)) refuse(403, 'Not your organisation');
    // Written as a negated whole because comparisons with undefined or NaN are false: a missing
    // year or week is refused as well. Week 53 passes, 0 and 54 don't.
    if (!(year > 0 && week > 0 && week <= LAST_WEEK)) {
      refuse(400, 'There is no such week', { messageFa: 'چنین هفته‌ای وجود ندارد.' });
    }
    // Organisation, year and week together identify a period, so two organisations can each have
    // their own week 2.
    const isTaken = state.budget.periods.some(
      (period) =>
        period.organizationId === organizationId && period.year === year && period.week === week,
    );
    if (isTaken) {
      refuse(409, 'This week has a period already', { messageFa: 'این هفته از قبل دوره دارد.' });
    }
    const period = { _id: randomUUID(), organizationId, year, week, status: 'draft', lines: [] };
    // New periods go to the front, and the list route keeps that order.
    state.budget.periods.unshift(period);
    return { success: true };
  },

  /** @type {Answers<'budgetSubmitPeriod'>} */
  'POST /periods/:id/submit': (call) => {
    const period = periodOf(call);
    expect(period, 'draft');
    period.status = 'submitted';
    return { success: true };
  },

  /** @type {Answers<'budgetFinalizePeriod'>} */
  'POST /periods/:id/finalize': (call) => {
    checkElevated(call.user);
    const period = periodOf(call);
    expect(period, 'submitted');
    period.status = 'finalized';
    return { success: true };
  },

  /** @type {Answers<'budgetAddLine'>} */
  'POST /periods/:id/lines': (call) => {
    const period = periodOf(call);
    expect(period, 'draft');
    period.lines.push({ _id: randomUUID(), ...call.body });
    return { success: true };
  },

  /** @type {Answers<'budgetUpdateLine'>} */
  'PATCH /lines/:id': (call) => {
    checkElevated(call.user);
    const { period, line } = lineOf(call);
    // A finalized period still takes changes to its lines, but a draft doesn't. The body is merged
    // in, so fields it leaves out keep their values: sending spentAmount alone doesn't touch
    // approvedAmount.
    expect(period, 'submitted', 'finalized');
    Object.assign(line, call.body);
    return { success: true };
  },

  /** @type {Answers<'budgetDeleteLine'>} */
  'DELETE /lines/:id': (call) => {
    const { period, line } = lineOf(call);
    expect(period, 'draft');
    // lineOf returns the stored object itself, so comparing by identity removes exactly that line.
    period.lines = period.lines.filter((other) => other !== line);
    return { success: true };
  },
};
