/*
 * Decides which missions belong to a bucket and in what order its list shows them. A word from the
 * route becomes a bucket through bucketOf, missionsIn applies that bucket's test, and bucketRows
 * adds the type filter. For the pending bucket alone it also groups the rows by the role in which
 * the user has to act.
 */
import type { MissionRecord } from '../../gateway/endpoints/missions';
import {
  isMissionActionTab,
  isMissionActivePipeline,
  isMissionCcRow,
  isMissionHistoryRow,
} from '../buckets';

/**
 * The keys are the source of the MissionBucket type; satisfies checks the tests without widening
 * those keys to string. The tests are independent, so one mission can be in several buckets.
 */
const BUCKETS = {
  pending: isMissionActionTab,
  in_progress: isMissionActivePipeline,
  cc: isMissionCcRow,
  history: isMissionHistoryRow,
  all: () => true,
} satisfies Record<string, (mission: MissionRecord) => boolean>;

export type MissionBucket = keyof typeof BUCKETS;

export const bucketOf = (word: string | undefined): MissionBucket =>
  word && Object.hasOwn(BUCKETS, word) ? (word as MissionBucket) : 'all';

export const missionsIn = (
  bucket: MissionBucket,
  missions: readonly MissionRecord[],
): MissionRecord[] => missions.filter(BUCKETS[bucket]);

/** As whom the user has to act, in the order of the list. */
const PENDING_ROLES = ['manager', 'accounting', 'ops', 'other'] as const;
export type PendingRole = (typeof PENDING_ROLES)[number];

/**
 * The first match wins, so a mission that offers several rights is listed once. One with both
 * canApproveManager and canConfirmPayment goes to the manager. Without any of these rights it
 * falls to 'other', so no pending mission is lost.
 */
export function pendingActionRole(mission: MissionRecord): PendingRole {
  if (mission.canApproveManager) return 'manager';
  const isForAccounting =
    mission.canAccountingReview ||
    mission.canConfirmPayment ||
    mission.canDeferAdvance ||
    mission.canApproveRealExpense ||
    mission.canRejectRealExpense;
  if (isForAccounting) return 'accounting';
  return mission.canOpsAction ? 'ops' : 'other';
}

export type MissionTypeFilter = 'all' | 'daily' | 'hourly';

export interface BucketRow {
  mission: MissionRecord;
  /** In the list of what is due. */
  role?: PendingRole;
  /** How many the role has, on the first of them. */
  roleCount?: number;
}

export function bucketRows(
  bucket: MissionBucket,
  missions: readonly MissionRecord[],
  type: MissionTypeFilter,
): BucketRow[] {
  const shown = missionsIn(bucket, missions).filter(
    // An older mission without a type is a daily one.
    ({ missionType }) => type === 'all' || (missionType === 'hourly') === (type === 'hourly'),
  );
  if (bucket !== 'pending') return shown.map((mission) => ({ mission }));
  // Goes through the roles in their fixed order; one with nothing due adds no rows. With one
  // mission for the manager and two for accounting, the counts run 1, 2, undefined.
  return PENDING_ROLES.flatMap((role) => {
    const due = shown.filter((mission) => pendingActionRole(mission) === role);
    return due.map((mission, index) => ({
      mission,
      role,
      roleCount: index === 0 ? due.length : undefined,
    }));
  });
}
