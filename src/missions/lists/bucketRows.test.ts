/*
 * Checks how missions are sorted into buckets, roles and types, using one shared list of fixtures.
 */
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { bucketOf, bucketRows } from './bucketRows';

/**
 * Listed in another order than the roles, so grouping shows. The one called both has a manager's
 * and an accountant's right and must appear once, under manager.
 */
const MISSIONS: MissionRecord[] = [
  { _id: 'copy', status: 'SUBMITTED', isCcForMe: true },
  { _id: 'forward', missionType: 'hourly', canHrForwardAdvance: true },
  { _id: 'pay', missionType: 'daily', canConfirmPayment: true, canDeferAdvance: true },
  { _id: 'both', canApproveManager: true, canConfirmPayment: true },
  { _id: 'review', missionType: 'hourly', canAccountingReview: true },
  { _id: 'return', status: 'IN_PROGRESS', canOpsAction: true },
];

test('groups what is due by the role in which the user acts', () => {
  const rows = bucketRows('pending', MISSIONS, 'all');
  // Within a role the order of the input stays: pay comes before review, and only pay carries the
  // count of 2.
  expect(rows.map(({ mission, role, roleCount }) => [mission._id, role, roleCount])).toEqual([
    ['both', 'manager', 1],
    ['pay', 'accounting', 2],
    ['review', 'accounting', undefined],
    ['return', 'ops', 1],
    ['forward', 'other', 1],
  ]);
});

test('a mission without a type counts as daily', () => {
  const idsOf = (type: 'daily' | 'hourly') =>
    bucketRows('all', MISSIONS, type).map(({ mission }) => mission._id);
  expect(idsOf('hourly')).toEqual(['forward', 'review']);
  expect(idsOf('daily')).toEqual(['copy', 'pay', 'both', 'return']);
});

// Every plain object inherits 'constructor', so this word would get through a check that looks
// beyond own keys.
test.each([undefined, '', 'drafts', 'constructor'])('the bucket "%s" shows everything', (word) => {
  expect(bucketOf(word)).toBe('all');
});
