/*
 * Decides who may see a mission and what they may do with it, and builds the copy that one user
 * receives. missionFor starts from the stored record, drops the internal fields, replaces ids with
 * people and adds the flags of flagsFor and the sums from money.mjs. It doesn't ask maySee, so
 * that check is up to the caller. Some answers depend on the clock through startsLater and
 * takesExpenses, so the same record can give other flags later.
 */
import { publicPerson } from '../organisation.mjs';
import { accountOf, mealsOf, moneyOf } from './money.mjs';

const DAY = 86_400_000;
export const HR = ['hr', 'hr_admin', 'hr_manager', 'hr_mission_observer'];
/** What only the gateway knows. */
const INTERNAL = ['waitsFor', 'paidAmount', 'recoveredAmount', 'isDeferred', 'isPaidUp'];

/** Where the phone reaches this server. */
export const originOf = (request) => `http://${request.headers.host}`;

/**
 * Takes a person or a bare id, as references occur in both forms, and gives null for a missing
 * one.
 */
export const idOf = (person) => person?._id ?? person ?? null;

/** A job counts as role or beside it. */
export const hasJob = (user, ...jobs) =>
  jobs.some((job) => user.role === job || (user.missionJobSlugs ?? []).includes(job));

export const isAccounting = (user) => hasJob(user, 'accounting_manager', 'accounting_expert');

/**
 * Gives the recipient's entry and not a boolean, because missionFor also reads viewedAt from it.
 */
const isCopied = (user, { ccRecipients = [] }) =>
  ccRecipients.find(({ userId }) => idOf(userId) === user._id);

export function maySee(user, mission) {
  if ([idOf(mission.creatorId), idOf(mission.managerId)].includes(user._id)) return true;
  if (isCopied(user, mission) || isAccounting(user) || hasJob(user, ...HR)) return true;
  if (hasJob(user, 'super_admin', 'admin', 'ceo')) return true;
  // A transport officer sees a mission once it has a return request or at least one ride; an empty
  // or missing list of rides doesn't count.
  const travels = mission.returnRequest || mission.taxiExpenses?.length > 0;
  return hasJob(user, 'transport_officer') && Boolean(travels);
}

/** An approved mission counts as running from its first moment on. */
export const startsLater = ({ actualStartedAt }) => Date.parse(actualStartedAt) > Date.now();

/** Rides may be filed for a day after the end. */
export const takesExpenses = ({ status, actualEndedAt }) =>
  status === 'IN_PROGRESS' ||
  (status === 'COMPLETED' && Date.now() - Date.parse(actualEndedAt) <= DAY);

/** What the user may do with a mission now. */
export function flagsFor(user, mission) {
  // waitsFor is removed from what missionFor returns, so this needs the stored mission; given a
  // finished copy, the payment and review flags that rest on it would be false.
  const { status, waitsFor } = mission;
  const isCreator = idOf(mission.creatorId) === user._id;
  const isManager = idOf(mission.managerId) === user._id;
  const isWaiting = status === 'SUBMITTED';
  const isExpired = mission.managerApprovalExpired === true;
  const isExpert = hasJob(user, 'accounting_expert');
  const isPaying = waitsFor === 'accounting_expert' && isExpert;
  const isReviewing = status === 'REAL_EXPENSE_SUBMITTED' && isExpert;
  // The super admin is matched by main role alone here, unlike the hasJob checks, which also
  // accept a job held beside it. Filing stays open during the mission and for 24 hours after its
  // real end.
  const canFile = (isCreator || user.role === 'super_admin') && takesExpenses(mission);
  return {
    canApproveManager: isManager && isWaiting && !isExpired,
    managerApprovalExpired: isWaiting && isExpired,
    canAccountingReview: waitsFor === 'accounting_manager' && hasJob(user, 'accounting_manager'),
    canHrForwardAdvance: waitsFor === 'hr' && hasJob(user, ...HR),
    canDeferAdvance: isPaying,
    canConfirmPayment: isPaying,
    canApproveRealExpense: isReviewing,
    canRejectRealExpense: isReviewing,
    canOpsAction: mission.returnRequest?.status === 'pending' && hasJob(user, 'transport_officer'),
    canPrintRequest: !['SUBMITTED', 'REJECTED', 'CANCELLED'].includes(status),
    canSubmitTaxiExpense: canFile,
    needsMyAction:
      (isManager && isWaiting) ||
      (isCreator && status === 'COMPLETED' && canFile && !mission.taxiExpenses?.length),
  };
}

/** A mission as one employee gets it. */
export function missionFor(state, user, mission, origin) {
  // A reference that matches nobody is passed on as it came. A person who is found must also be
  // among the employees, as the email is read from there.
  const person = (reference) => {
    const found = publicPerson(state, idOf(reference));
    const employee = state.authentication.employees.find(({ _id }) => _id === found?._id);
    return found ? { ...found, email: employee.email } : reference;
  };
  const copy = isCopied(user, mission);
  const { budget, entitled, paid, balance, hasAccount } = moneyOf(mission);
  const shown = Object.fromEntries(
    Object.entries(mission).filter(([field]) => !INTERNAL.includes(field)),
  );
  // The order matters: stored fields come first so that the computed ones replace them.
  // managerApprovalExpired, for one, is stored as a plain mark but goes out as true only while the
  // mission is still SUBMITTED. The entitlement and net balance are added once the mission has an
  // account, and the traveler's account is the creator's, whoever is looking.
  return {
    ...shown,
    creatorId: person(mission.creatorId),
    managerId: person(mission.managerId),
    ...(mission.accountingApproverId && {
      accountingApproverId: person(mission.accountingApproverId),
    }),
    ccRecipients: (mission.ccRecipients ?? []).map(({ userId }) => ({ userId: person(userId) })),
    isCcForMe: Boolean(copy),
    ccViewedAt: copy?.viewedAt ?? null,
    ...flagsFor(user, mission),
    pendingStartEffects: mission.status === 'IN_PROGRESS' && startsLater(mission),
    ...(mission.actualStartedAt && mission.startDate && { mealsSummary: mealsOf(mission) }),
    taxiExpenses: (mission.taxiExpenses ?? []).map((expense) => expenseFor(state, expense, origin)),
    settlementSummary: {
      estimatedBudget: budget,
      paidAmount: paid,
      remainingWithAgent: Math.max(0, paid - entitled),
      ...(hasAccount && { entitledAmount: entitled, netBalance: balance }),
    },
    travelerMissionAccount: accountOf(state, idOf(mission.creatorId)),
  };
}

/** The first expenses name their pictures without a server, as nobody knows its port yet. */
function expenseFor(state, { submittedBy, ...expense }, origin) {
  // A path such as '/a.jpg' gets the origin in front; a full address stays as it is.
  const urls = expense.invoiceImageUrls.map((url) => (url.startsWith('/') ? origin + url : url));
  const { name, email } =
    state.authentication.employees.find(({ _id }) => _id === submittedBy) ?? {};
  return {
    ...expense,
    submittedBy: { name, email },
    invoiceImageUrls: urls,
    invoiceImageUrl: urls[0] ?? '',
  };
}
