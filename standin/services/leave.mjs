/*
 * Works out from the approved requests who is on leave, which part of a Tehran day that takes, and
 * how much leave a user has left. approvedOf picks the requests and spanOf turns their dates into
 * milliseconds, with the end itself no longer part of the leave. The monthly quota adds up the
 * days used per Jalali month and carries over what earlier months left.
 */
import { addDays, jalaliOf, tehranDay, tehranInstant } from '../dates.mjs';

const DAYS_PER_MONTH = 2.5;
const HOURS_PER_DAY = 8;
/** Of so many earlier months, what was not used still counts. */
const MONTHS_KEPT = 2;
const HOUR = 3_600_000;
const DAY = 24 * HOUR;

export const routes = {
  /** @type {Answers<'getMyActiveLeave'>} */
  'GET /my-active': ({ user, state }) => ({
    data: activeLeave(state, user._id) ?? null,
    windowsToday: leaveWindows(state, user._id),
  }),

  /** @type {Answers<'getLeaveQuotaMonthly'>} */
  'GET /quota/monthly': ({ user, state }) => {
    const [thisMonth, ...earlier] = lastMonths(MONTHS_KEPT + 1).map((month) => {
      const used = daysUsed(state, user._id, month);
      return { ...month, used, remaining: DAYS_PER_MONTH - used };
    });
    // An overdrawn month counts below zero and eats into the rest: with 3.5 days used this month
    // and 1 and 0 in the two before, the carry is 1.5 + 2.5 = 4, and -1 + 4 = 3 days remain.
    const carry = earlier.reduce((sum, { remaining }) => sum + remaining, 0);
    return {
      data: {
        daysPerMonth: DAYS_PER_MONTH,
        daysUsedInMonth: thisMonth.used,
        daysRemainingInMonth: thisMonth.remaining + carry,
        hoursPerDay: HOURS_PER_DAY,
        remainingThisMonthDays: thisMonth.remaining,
        remainingCarryDays: carry,
        monthHistory: [thisMonth, ...earlier].map(({ key, day, remaining }) => ({
          key,
          labelFa: monthName(day, 'fa-IR'),
          labelEn: monthName(day, 'en-US'),
          remainingLabelFa: `${remaining.toLocaleString('fa-IR')} روز`,
          remainingLabelEn: `${remaining} days`,
          remainingThisMonthDays: remaining,
        })),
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
  // Leave that began earlier or goes on later is cut to this day, so the middle day of three gives
  // midnight to midnight.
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

/** A bare day counts whole, the last one too. */
export function spanOf({ from, to }) {
  const isDay = (value) => /^\d{4}-\d{2}-\d{2}$/.test(value);
  return {
    from: isDay(from) ? tehranInstant(from) : Date.parse(from),
    to: isDay(to) ? tehranInstant(to) + DAY : Date.parse(to),
  };
}

/**
 * Four hours make half a day. Other leave rounds up, as a stored end may lie a millisecond before
 * midnight: three days less that moment still count as 3.
 */
function daysOf(request) {
  const { from, to } = spanOf(request);
  if (request.type === 'hourly') return (to - from) / HOUR / HOURS_PER_DAY;
  return Math.ceil((to - from) / DAY);
}

/** The Jalali month of today and those before it, the newest first. */
function lastMonths(count) {
  const months = [];
  // Going back by the day of the month lands on the last day of the month before: from the 12th,
  // 12 days.
  for (let day = tehranDay(); months.length < count; day = addDays(day, -jalaliOf(day).day)) {
    const { year, month } = jalaliOf(day);
    months.push({ key: `${year}-${month}`, day });
  }
  return months;
}

function monthName(day, language) {
  const format = new Intl.DateTimeFormat(`${language}-u-ca-persian`, { month: 'long' });
  return format.format(tehranInstant(day, 720));
}

function daysUsed(state, userId, { key }) {
  // Leave without a category counts as entitlement. Leave that runs into the next month counts
  // wholly in the month it starts in.
  return approvedOf(state, userId)
    .filter(({ category }) => (category ?? 'entitlement') === 'entitlement')
    .filter(({ from }) => {
      const { year, month } = jalaliOf(tehranDay(from));
      return `${year}-${month}` === key;
    })
    .reduce((sum, request) => sum + daysOf(request), 0);
}
