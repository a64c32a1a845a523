import { jalaliOf, tehranDay, tehranInstant } from '../dates.mjs';

const DAYS_PER_MONTH = 2.5;
const HOURS_PER_DAY = 8;
const HOUR = 3_600_000;
const DAY = 24 * HOUR;

export function initialState() {
  return { requests: [] };
}

export const routes = {
  /** @type {Answers<'getMyActiveLeave'>} */
  'GET /my-active': ({ user, state }) => ({
    data: activeLeave(state, user._id) ?? null,
    windowsToday: leaveWindows(state, user._id),
  }),

  /** @type {Answers<'getLeaveQuotaMonthly'>} */
  'GET /quota/monthly': ({ user, state }) => {
    const { year, month } = jalaliOf(tehranDay());
    const used = approvedOf(state, user._id)
      .filter(({ category }) => (category ?? 'entitlement') === 'entitlement')
      .filter(({ from }) => {
        const date = jalaliOf(tehranDay(from));
        return date.year === year && date.month === month;
      })
      .reduce((sum, request) => sum + daysOf(request), 0);
    return {
      data: {
        daysPerMonth: DAYS_PER_MONTH,
        daysUsedInMonth: used,
        daysRemainingInMonth: DAYS_PER_MONTH - used,
        hoursPerDay: HOURS_PER_DAY,
      },
    };
  },
};

/** The leave in force at an instant. */
export function activeLeave(state, userId, at = Date.now()) {
  return approvedOf(state, userId).find((request) => {
    const { from, to } = spanOf(request);
    return from <= at && at < to;
  });
}

/** The approved hourly leaves that touch a Tehran day. */
export function hourlyLeaves(state, userId, day = tehranDay()) {
  return approvedOf(state, userId).filter(
    (request) => request.type === 'hourly' && tehranDay(request.from) === day,
  );
}

export function leaveWindows(state, userId, day = tehranDay()) {
  const dayStart = tehranInstant(day);
  return approvedOf(state, userId)
    .map(spanOf)
    .filter(({ from, to }) => from < dayStart + DAY && to > dayStart)
    .map(({ from, to }) => ({
      from: new Date(Math.max(from, dayStart)).toISOString(),
      to: new Date(Math.min(to, dayStart + DAY)).toISOString(),
    }));
}

function approvedOf(state, userId) {
  return state.leave.requests.filter(
    (request) =>
      request.status === 'approved' && (request.userId?._id ?? request.userId) === userId,
  );
}

/** A daily leave holds whole Tehran days, its last one included. */
function spanOf({ type, from, to }) {
  if (type === 'hourly') return { from: Date.parse(from), to: Date.parse(to) };
  return { from: tehranInstant(tehranDay(from)), to: tehranInstant(tehranDay(to)) + DAY };
}

function daysOf(request) {
  const { from, to } = spanOf(request);
  return request.type === 'hourly' ? (to - from) / HOUR / HOURS_PER_DAY : (to - from) / DAY;
}
