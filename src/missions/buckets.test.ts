/*
 * Runs each sample mission through the four list predicates and compares the names of those that
 * accept it. A row therefore also proves which lists refuse the mission, and an empty string means
 * that it stands in none.
 */
import type { MissionRecord, MissionStatus } from '../gateway/endpoints/missions';
import {
  isMissionActionTab,
  isMissionActivePipeline,
  isMissionCcRow,
  isMissionHistoryRow,
} from './buckets';

/**
 * The order of these keys is the order of the names in an expected string such as "pending cc".
 */
const BUCKETS = {
  pending: isMissionActionTab,
  active: isMissionActivePipeline,
  cc: isMissionCcRow,
  history: isMissionHistoryRow,
};

/**
 * A mark sent as text must not pass for true, though it is truthy.
 */
const text = 'true' as unknown as boolean;

test.each<[MissionStatus | 'ON_HOLD', MissionRecord, string]>([
  ['SUBMITTED', {}, ''],
  ['SUBMITTED', { needsMyAction: true }, 'pending'],
  ['SUBMITTED', { needsMyAction: text }, ''],
  ['SUBMITTED', { canDeferAdvance: true }, ''],
  ['APPROVED', {}, 'active'],
  ['APPROVED', { canApproveManager: true }, 'pending'],
  ['IN_PROGRESS', { needsMyAction: true }, 'active'],
  ['IN_PROGRESS', { canConfirmPayment: true }, 'pending active'],
  ['COMPLETED', {}, 'history'],
  ['COMPLETED', { needsMyAction: true }, 'pending'],
  ['REJECTED', { needsMyAction: true }, 'history'],
  ['REJECTED', { canConfirmPayment: true }, 'pending'],
  ['IN_PROGRESS', { isCcForMe: true }, 'cc'],
  ['TAX_ARCHIVED', { isCcForMe: true, canOpsAction: true }, 'pending cc'],
  ['TAX_ARCHIVED', { isCcForMe: text }, 'history'],
  ['ON_HOLD', { needsMyAction: true }, 'pending'],
])('a mission that is %s with %j stands in "%s"', (status, fields, expected) => {
  // ON_HOLD is outside the known statuses, hence the cast.
  const mission = { ...fields, status: status as MissionStatus };
  const found = Object.entries(BUCKETS).filter(([, holds]) => holds(mission));
  expect(found.map(([name]) => name).join(' ')).toBe(expected);
});
