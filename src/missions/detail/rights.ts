/*
 * Works out one person's rights on one mission as a flat object of booleans. It first settles who
 * the person is to the mission, by id and by job, then combines that with the status and with the
 * marks sent by the gateway. Some rights follow from those local facts, others solely from a
 * gateway mark. Apart from the clock, read for filing rides, the result depends only on the user
 * and the mission.
 */
import { idOf } from '../../core/idOf';
import type { SessionUser } from '../../gateway/endpoints/authentication';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { sessionUserId } from '../../session/sessionUser';
import { userHasMissionJob } from '../missionRoles';

/** How long after a mission rides may still be filed. */
const EXPENSES_OPEN_MS = 86_400_000;

/**
 * Taken from the function's result, so a right added there is in the type at once.
 */
export type MissionRights = ReturnType<typeof missionRights>;

/** What the one who looks at a mission may see and do. Of the gateway's marks only `true` counts. */
export function missionRights(user: SessionUser | null | undefined, mission: MissionRecord) {
  const { status } = mission;
  const userId = sessionUserId(user);
  // A user without an id matches nobody. Without the first test, an empty id on both sides would
  // make a stranger the creator.
  const isUser = (person: MissionRecord['creatorId']) => userId !== '' && idOf(person) === userId;
  // One matching job is enough.
  const has = (...jobs: string[]) => jobs.some((job) => userHasMissionJob(user, job));

  const isCreator = isUser(mission.creatorId);
  const isManager = isUser(mission.managerId);
  const isAccounting = has('accounting_manager', 'accounting_expert');
  // Wider than accounting: the mission's assigned approver counts even without a job. Reviewing
  // rests on this, while the ticket asks for `isAccounting`.
  const isReviewer =
    isAccounting || isUser(mission.accountingApproverId) || has('transport_officer', 'super_admin');
  const hasExpenses = Array.isArray(mission.taxiExpenses) && mission.taxiExpenses.length > 0;
  // Says who may look, whether or not rides have been filed; `showsReview` adds that there is
  // something to see. The jobs listed here grant the view but not `canReview`.
  const seesExpenses =
    isCreator ||
    isManager ||
    isReviewer ||
    has('admin', 'ceo', 'hr_mission_observer', 'hr', 'hr_admin', 'hr_manager') ||
    mission.canAccountingReview === true ||
    mission.canConfirmPayment === true;
  const isRunning = status === 'IN_PROGRESS';

  // Creator and manager rights add up for someone who is both: on a submitted mission that person
  // may edit, cancel and reject. A return can be requested again once the earlier request is no
  // longer pending.
  return {
    isCreator,
    isAccounting,
    isCopied: mission.isCcForMe === true,
    seesTicket: isRunning && (isCreator || isManager || isAccounting),
    seesExpenses,
    /** There are filed expenses, and this person may see them. */
    showsReview: seesExpenses && hasExpenses,
    canReview: isReviewer && hasExpenses,

    canEditDraft: isCreator && status === 'SUBMITTED',
    canCancelDraft: isCreator && (status === 'SUBMITTED' || status === 'APPROVED'),
    canReject: isManager && status === 'SUBMITTED',
    canApproveManager: mission.canApproveManager === true,
    managerApprovalExpired: mission.managerApprovalExpired === true,
    canApproveAccounting: mission.canAccountingReview === true,
    canHrForwardAdvance: mission.canHrForwardAdvance === true,
    canDeferAdvance: mission.canDeferAdvance === true,
    canConfirmPayment: mission.canConfirmPayment === true,
    canPrintRequest: mission.canPrintRequest === true,
    canCompleteByCreator: isCreator && isRunning,
    canRequestReturn: isCreator && isRunning && mission.returnRequest?.status !== 'pending',
    canSubmitTaxiExpense:
      (isCreator || user?.role === 'super_admin') && takesExpenses(mission, Date.now()),
  };
}

/**
 * The caller supplies the current time, and the checks run from the strongest source to the
 * weakest: gateway, status, clock.
 */
function takesExpenses(mission: MissionRecord, now: number): boolean {
  const { status, canSubmitTaxiExpense, actualEndedAt, endDate } = mission;
  // An explicit answer wins both ways: `false` closes even a running mission, and `true` opens one
  // long finished. Only a missing or non-boolean value leads on to the local rules.
  if (typeof canSubmitTaxiExpense === 'boolean') return canSubmitTaxiExpense;
  if (status === 'IN_PROGRESS') return true;
  // The real end is preferred to the planned one. With neither, or with an unreadable date, this
  // is `NaN`, and the comparison below is false.
  const end = Date.parse(actualEndedAt || endDate || '');
  // An end 23 hours ago is 82,800,000 ms back and still within the limit; 25 hours make 90,000,000
  // and are too late. Exactly 24 hours still pass.
  return status === 'COMPLETED' && now - end <= EXPENSES_OPEN_MS;
}
