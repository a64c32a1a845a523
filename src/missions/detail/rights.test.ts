/*
 * Checks what different people may see and do on a mission, mostly through one table that squeezes
 * each outcome into a short string. The string joins the offered tabs with the granted actions, so
 * a right too many fails a case just as one too few does. Two further tests cover what the table
 * leaves out: the time limit for filing rides and who sees the ticket.
 */
import type { SessionUser } from '../../gateway/endpoints/authentication';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { missionRights } from './rights';
import { offeredTabs } from './tabs';

const ME: SessionUser = { id: 'me', role: 'user' };
/**
 * The creator is an object and the manager a bare id, so both forms of a person are exercised.
 */
const MINE = { creatorId: { _id: 'me' }, managerId: 'boss' };
const RIDES = { taxiExpenses: [{ _id: 'ride' }] };

/** The tabs in short, and after them what the person may do there. */
function seen(user: SessionUser, mission: MissionRecord): string {
  const rights = missionRights(user, mission);
  // Keeps only the rights that hold and whose names begin with `can`; facts such as `isCreator`
  // would otherwise clutter the string.
  const may = Object.entries(rights).filter(([name, holds]) => holds && /^can/.test(name));
  const tabs = offeredTabs(mission, rights, false).map((tab) => tab[0]);
  // The actions follow the order of the object returned by `missionRights`, so reordering its
  // fields breaks the expected strings. `canReject`, for example, becomes `Reject`.
  return [tabs.join(''), ...may.map(([name]) => name.slice(3))].join(' ');
}

/**
 * The same person with one job added, so a difference in the outcome comes from the job.
 */
const job = (slug: string): SessionUser => ({ ...ME, missionJobSlugs: [slug] });

// Some rows guard a single rule. A pending return request removes only `RequestReturn`, a `false`
// from the gateway beats a running status, and the text `yes` is not accepted as a mark. The super
// administrator may file rides by role, but not through the job of the same name.
test.each<[string, SessionUser, MissionRecord, string]>([
  ['the traveller', ME, { ...MINE, status: 'SUBMITTED' }, 'oa EditDraft CancelDraft'],
  ['who waits for another trip', ME, { ...MINE, status: 'APPROVED' }, 'oa CancelDraft'],
  [
    'on the way',
    ME,
    { ...MINE, status: 'IN_PROGRESS' },
    'oae CompleteByCreator RequestReturn SubmitTaxiExpense',
  ],
  [
    'who has asked to come back',
    ME,
    { ...MINE, status: 'IN_PROGRESS', returnRequest: { status: 'pending' } },
    'oae CompleteByCreator SubmitTaxiExpense',
  ],
  [
    'whose rides the gateway no longer takes',
    ME,
    { ...MINE, status: 'IN_PROGRESS', canSubmitTaxiExpense: false },
    'oa CompleteByCreator RequestReturn',
  ],
  ['a direct manager', ME, { managerId: 'me', status: 'SUBMITTED' }, 'oa Reject'],
  [
    'one who is both',
    ME,
    { creatorId: 'me', managerId: 'me', status: 'SUBMITTED' },
    'oa EditDraft CancelDraft Reject',
  ],
  ['nobody in particular', {}, { status: 'SUBMITTED' }, 'o'],
  ['a mark that is no true', ME, { canApproveManager: 'yes' as never }, 'o'],
  ['a missed deadline alone', ME, { managerApprovalExpired: true }, 'o'],
  ['one who may only print', ME, { canPrintRequest: true }, 'o PrintRequest'],
  ['accounting', job('accounting_expert'), { canPrintRequest: true }, 'oa PrintRequest'],
  [
    'HR',
    job('hr'),
    { status: 'MANAGER_APPROVED', canHrForwardAdvance: true },
    'oa HrForwardAdvance',
  ],
  ['HR with rides to see', job('hr'), { status: 'ACCOUNTING_SETTLED', ...RIDES }, 'oe'],
  ['HR before the first ride', job('hr'), { status: 'IN_PROGRESS' }, 'oe'],
  ['who reviews rides', job('transport_officer'), { status: 'COMPLETED', ...RIDES }, 'oe Review'],
  ['an administrator by job', job('super_admin'), { status: 'IN_PROGRESS' }, 'oe'],
  [
    'an administrator by role',
    { id: 'me', role: 'super_admin' },
    { status: 'IN_PROGRESS' },
    'oae SubmitTaxiExpense',
  ],
])('%s', (_who, user, mission, expected) => {
  expect(seen(user, mission)).toBe(expected);
});

test('rides are taken for a day after the end', () => {
  // No gateway answer is given, so the outcome rests on status and time alone.
  const takes = (mission: MissionRecord) =>
    missionRights(ME, { ...MINE, status: 'COMPLETED', ...mission }).canSubmitTaxiExpense;
  const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();
  // The real end, 23 hours ago, takes precedence over a planned end 90 hours ago.
  expect(takes({ actualEndedAt: hoursAgo(23), endDate: hoursAgo(90) })).toBe(true);
  expect(takes({ actualEndedAt: hoursAgo(25) })).toBe(false);
  expect(takes({ endDate: hoursAgo(23) })).toBe(true);
  // An unreadable date becomes `NaN`, which fails the comparison, so the answer is no.
  expect(takes({ actualEndedAt: 'soon' })).toBe(false);
  // Without either end date the answer is no as well.
  expect(takes({})).toBe(false);
});

test('the ticket of a running mission is for those who deal with it', () => {
  const sees = (user: SessionUser, mission: MissionRecord) =>
    missionRights(user, { status: 'IN_PROGRESS', ...mission }).seesTicket;
  expect(sees(ME, { managerId: 'me' })).toBe(true);
  expect(sees(job('accounting_manager'), {})).toBe(true);
  // Being the assigned approver makes one a reviewer but does not count as holding an accounting
  // job.
  expect(sees(ME, { accountingApproverId: 'me' })).toBe(false);
  // Even the creator loses sight of the ticket once the mission is no longer running.
  expect(sees(ME, { ...MINE, status: 'COMPLETED' })).toBe(false);
});
