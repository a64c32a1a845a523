/*
 * Derives a mission's money from its record at each call instead of storing the results. moneyOf
 * asks allowanceOf twice, for the planned and the real times, and allowanceOf takes its meals and
 * days from mealsOf; accountOf then adds up the open missions of one employee. A positive balance
 * means the company owes, a negative one that the employee does. payAdvance writes to the state
 * that the other functions read: paidAmount and recoveredAmount on missions, and the prior balance
 * in missionBalances.
 */
import { tehranDay, tehranInstant, tehranMinutes } from '../dates.mjs';

const DAY = 86_400_000;
const ENDED = ['COMPLETED', 'REAL_EXPENSE_SUBMITTED', 'ACCOUNTING_SETTLED', 'TAX_ARCHIVED'];

const sumOf = (items, amountOf) => items.reduce((sum, item) => sum + amountOf(item), 0);
const creatorOf = ({ creatorId }) => creatorId?._id ?? creatorId;

/** The meals and days of a mission, as far as its real times are known. */
export function mealsOf(mission, planned = false) {
  const at = (day, clock) => {
    const [hours, minutes] = clock.split(':').map(Number);
    return tehranInstant(day.slice(0, 10), hours * 60 + minutes);
  };
  // Each end falls back by itself, so a running mission counts from its real start to its planned
  // end. With planned set, real times are ignored and the budget stays put once the mission has
  // started.
  const instant = (actual, day, clock) =>
    actual && !planned ? Date.parse(actual) : at(day, clock);
  const { actualStartedAt, actualEndedAt, startDate, endDate } = mission;
  const from = instant(actualStartedAt, startDate, mission.workHoursStart ?? '09:00');
  const to = instant(actualEndedAt, endDate, mission.workHoursEnd ?? '21:00');
  if (to <= from) return { breakfast: 0, lunch: 0, dinner: 0, days: 0 };
  // Counts the midnights passed. From 10:00 on the 1st to 19:00 on the 3rd it is 2, which gives 2
  // breakfasts (600 is not below 600), 3 lunches, 2 dinners (1140 is below 1200) and 3 days.
  const later = (Date.parse(tehranDay(to)) - Date.parse(tehranDay(from))) / DAY;
  return {
    breakfast: later + (tehranMinutes(from) < 600 ? 1 : 0),
    lunch: later + (tehranMinutes(from) < 840 ? 1 : 0),
    dinner: later + (tehranMinutes(to) >= 1200 ? 1 : 0),
    days: later + 1,
  };
}

function allowanceOf(mission, planned) {
  if (mission.missionType === 'hourly') return mission.hourlyEstimatedAmount ?? 0;
  const rate = mission.rateSnapshot;
  if (!rate || !mission.startDate || !mission.endDate) return 0;
  const { breakfast, lunch, dinner, days } = mealsOf(mission, planned);
  return (
    breakfast * rate.breakfast +
    lunch * rate.lunch +
    dinner * rate.dinner +
    days * (rate.supermarket + rate.urbanTransportDaily)
  );
}

/** What a mission cost and what of it is open. Its account begins when it ends or isn't prepaid. */
export function moneyOf(mission) {
  const budget = allowanceOf(mission, true);
  const rides = (mission.taxiExpenses ?? []).filter(({ status }) => status === 'approved');
  const entitled = allowanceOf(mission, false) + sumOf(rides, ({ amount }) => amount);
  const paid = mission.paidAmount ?? 0;
  // Being paid up settles a mission only until it has really ended, because the real times may
  // then change what it is entitled to.
  const isSettled =
    ['ACCOUNTING_SETTLED', 'TAX_ARCHIVED'].includes(mission.status) ||
    (mission.isPaidUp === true && !mission.actualEndedAt);
  return {
    budget,
    entitled,
    paid,
    isSettled,
    hasAccount: ENDED.includes(mission.status) || mission.isDeferred === true,
    balance: isSettled ? 0 : entitled - paid + (mission.recoveredAmount ?? 0),
  };
}

/** An employee's account with the company over all missions. */
export function accountOf(state, employeeId) {
  const { missions, missionBalances } = state.attendance;
  const open = missions
    .filter((mission) => creatorOf(mission) === employeeId)
    .map(moneyOf)
    .filter(({ hasAccount, isSettled }) => hasAccount && !isSettled);
  const { direction, balanceToman } = missionBalances[employeeId] ?? {};
  // The stored amount has no sign of its own, so the direction supplies it; an employee without an
  // entry starts at 0.
  const prior = direction === 'employee_owes' ? -balanceToman : (balanceToman ?? 0);
  const balances = [prior, ...open.map(({ balance }) => balance)];
  // Debts and claims are added up apart before they are netted: balances of 500 and -300 give 500
  // owed by the company, 300 by the employee and 200 net.
  const companyOwes = sumOf(balances, (balance) => Math.max(0, balance));
  const employeeOwes = sumOf(balances, (balance) => Math.max(0, -balance));
  return {
    companyOwes,
    employeeOwes,
    netBalance: companyOwes - employeeOwes,
    openCount: open.length,
  };
}

/** Books an advance. What it falls short of the budget clears older debts; answers how much. */
export function payAdvance(state, mission, amount) {
  const employeeId = creatorOf(mission);
  const { missions, missionBalances } = state.attendance;
  const shortfall = Math.max(0, moneyOf(mission).budget - amount);
  // No more is cleared than the employee owes. A budget of 1,000,000 and an advance of 700,000
  // leave 300,000, but a debt of 200,000 limits it to 200,000.
  let rest = Math.min(shortfall, accountOf(state, employeeId).employeeOwes);
  const cleared = rest;
  const prior = missionBalances[employeeId];
  if (prior?.direction === 'employee_owes') {
    const part = Math.min(rest, prior.balanceToman);
    prior.balanceToman -= part;
    if (prior.balanceToman === 0) prior.direction = 'even';
    rest -= part;
  }
  // Missions take what the prior balance left over, in list order. Settled ones have a balance of
  // 0 and are passed by.
  for (const older of missions) {
    const { balance, hasAccount } = moneyOf(older);
    if (creatorOf(older) !== employeeId || !hasAccount || balance >= 0) continue;
    const part = Math.min(rest, -balance);
    older.recoveredAmount = (older.recoveredAmount ?? 0) + part;
    rest -= part;
  }
  mission.paidAmount = (mission.paidAmount ?? 0) + amount;
  // The opposite entry to the recoveries above, so clearing moves debt without changing the
  // employee's net balance. It comes after the loop because the sums above must see the mission as
  // it was before this advance.
  mission.recoveredAmount = (mission.recoveredAmount ?? 0) - cleared;
  return cleared;
}

export const directionOf = (balance) =>
  balance > 0 ? 'company_owes' : balance < 0 ? 'employee_owes' : 'even';

/** How it stands with a mission's advance. */
export function advanceStatusOf(mission) {
  const { isSettled, paid, balance } = moneyOf(mission);
  // Tested first because a settled balance is forced to 0 and would otherwise read as 'paid'.
  if (isSettled) return 'settled';
  if (mission.isDeferred && !mission.isPaidUp) return 'deferred';
  if (paid === 0) return 'none';
  if (balance === 0) return 'paid';
  return balance > 0 ? 'partial' : 'overpaid';
}
