import type { AdvanceApproverRights, AdvanceStatus } from '../../gateway/endpoints/finance';
import { organizationChoices } from '../organizations';
import { hasPassed, standingOf } from './advance';
import { newAdvance, problemsOf } from './advanceDraft';
import { deskQuery, EMPTY_FILTER, needsOverride } from './deskRules';

test('pending and approved advances make up the standing, paid ones no longer', () => {
  const advances = [
    { status: 'pending_manager', amount: 1_000_000 },
    { status: 'pending_hr', amount: 2_500_000 },
    { status: 'pending_ceo' },
    { status: 'approved', amount: 4_000_000 },
    { status: 'paid', amount: 9_000_000 },
  ] as const;
  expect(standingOf(advances)).toEqual({
    count: 5,
    pendingCount: 3,
    pendingAmount: 3_500_000,
    approvedAmount: 4_000_000,
  });
});

test.each<[AdvanceApproverRights | undefined, AdvanceStatus | undefined, boolean]>([
  [{ isAdmin: true, isFinanceManager: true }, 'pending_manager', false],
  [{ isAdmin: true, isFinanceManager: true }, 'pending_ceo', true],
  [{ isAdmin: true, isCeo: true }, 'pending_ceo', false],
  [{ isAdmin: true, isExpert: true }, 'pending_hr', false],
  [{ isAdmin: true }, undefined, true],
  [{ isCeo: true }, 'pending_manager', false],
  [undefined, 'pending_manager', false],
])('with the rights %p a decision at %s is an override: %s', (rights, status, isOverride) => {
  expect(needsOverride(rights, { status })).toBe(isOverride);
});

test('the desk asks only for what was filled in', () => {
  const base = { tab: 'queue', page: 1, pageSize: 60 };
  expect(deskQuery({ ...EMPTY_FILTER, minAmount: 'x', search: '  ' })).toEqual(base);
  expect(
    deskQuery({ ...EMPTY_FILTER, status: 'pending', search: ' نیما ', maxAmount: '5000000' }),
  ).toEqual({ ...base, status: 'pending', q: 'نیما', maxAmount: 5_000_000 });
});

describe('the organisation of a new advance', () => {
  const [one, other] = [{ _id: 'a', name: ' Karaneh ' }, { id: 'b' }];
  const draft = { organizationId: '', amount: '5000000', reason: ' \n' };

  test('is asked for only where there are several', () => {
    const several = organizationChoices({ organizations: [one, other, { name: 'lost' }] });
    expect(several).toEqual([
      { id: 'a', label: 'Karaneh' },
      { id: 'b', label: 'b' },
    ]);
    expect(problemsOf(draft, several).organizationId).toBe('finance.organizationRequired');
    expect(newAdvance({ ...draft, organizationId: 'b' }, several).organizationId).toBe('b');
  });

  test('is known where there is one, and left out where there is none', () => {
    const single = organizationChoices({ organizations: [], organizationIds: ['c'] });
    expect(problemsOf(draft, single)).toEqual({ organizationId: false, amount: false });
    expect(newAdvance(draft, single)).toEqual({ amount: 5e6, reason: '', organizationId: 'c' });
    expect(newAdvance(draft, organizationChoices(null))).toEqual({ amount: 5e6, reason: '' });
  });
});

test.each<[AdvanceStatus, AdvanceStatus, boolean]>([
  ['pending_manager', 'pending_ceo', true],
  ['pending_hr', 'approved', true],
  ['pending_hr', 'pending_hr', false],
  ['pending_manager', 'rejected', false],
])('from %s to %s is an approval: %s', (before, now, isApproval) => {
  expect(hasPassed({ status: before }, { status: now })).toBe(isApproval);
});
