/*
 * Moves a mission through its stages: the manager's answer, the advance, the trip and its end.
 * Each stage handler hands step or missionAt a test that covers both whose turn it is and where
 * the mission stands. The waitsFor field takes an approved mission from accounting_manager to hr
 * to accounting_expert, who either pays the advance or defers it; both ways lead to startMission.
 * After the change, the people concerned are told through tell.
 */
import { refuse } from '../http.mjs';
import {
  endMission,
  holdersOf,
  isCreator,
  isManager,
  missionAt,
  missionOf,
  startMission,
  step,
  tell,
} from '../missions/course.mjs';
import { payAdvance } from '../missions/money.mjs';
import { hasJob, HR, idOf } from '../missions/view.mjs';

export const routes = {
  /** @type {Answers<'cancelMission'>} */
  'POST /missions/:id/cancel': (call) => {
    // MANAGER_APPROVED is not in this list, so the creator can not cancel while the advance is
    // being handled.
    const isOpen = (mission) =>
      isCreator(call.user, mission) && ['SUBMITTED', 'APPROVED'].includes(mission.status);
    const mission = step(call, isOpen, { status: 'CANCELLED' }, call.body.reason);
    tell(call.state, call.user, mission, [mission.managerId], 'مأموریت لغو شد', mission.subject);
    return { success: true };
  },

  /** @type {Answers<'approveMissionManager'>} */
  'POST /missions/:id/approve-manager': (call) => {
    const { state, user } = call;
    const isTurn = (mission) =>
      isManager(user, mission) && mission.status === 'SUBMITTED' && !mission.managerApprovalExpired;
    // waitsFor names the job whose turn comes next. The handlers for the advance test this field
    // and not the status.
    const change = { status: 'MANAGER_APPROVED', waitsFor: 'accounting_manager' };
    const mission = step(call, isTurn, change);
    tell(state, user, mission, [mission.creatorId], 'مدیر مأموریت را تأیید کرد', mission.subject);
    const next = holdersOf(state, 'accounting_manager');
    tell(state, user, mission, next, 'مأموریت در انتظار حسابداری', mission.subject);
    return { success: true };
  },

  /** @type {Answers<'rejectMission'>} */
  'POST /missions/:id/reject': (call) => {
    const isTurn = (mission) => isManager(call.user, mission) && mission.status === 'SUBMITTED';
    // An empty reason becomes undefined, so the ?? below falls back to the subject; an empty
    // string would pass through ?? and be sent as the text.
    const rejectionReason = call.body.reason || undefined;
    const mission = step(call, isTurn, { status: 'REJECTED', rejectionReason }, call.body.reason);
    const body = rejectionReason ?? mission.subject;
    tell(call.state, call.user, mission, [mission.creatorId], 'مأموریت رد شد', body);
    return { success: true };
  },

  /** @type {Answers<'approveMissionCeo'>} */
  'POST /missions/:id/approve-ceo': (call) => {
    const { state, user } = call;
    // The value of waitsFor is itself a job name, so once it is known to be accounting_manager it
    // can be handed to hasJob.
    const isTurn = ({ waitsFor }) => waitsFor === 'accounting_manager' && hasJob(user, waitsFor);
    const mission = step(call, isTurn, { waitsFor: 'hr', accountingApproverId: user._id });
    tell(state, user, mission, holdersOf(state, ...HR), 'پیش‌پرداخت مأموریت', mission.subject);
    return { success: true };
  },

  /** @type {Answers<'forwardHrAdvance'>} */
  'POST /missions/:id/hr/forward-advance': (call) => {
    const { state, user } = call;
    const isTurn = ({ waitsFor }) => waitsFor === 'hr' && hasJob(user, ...HR);
    const mission = step(call, isTurn, { waitsFor: 'accounting_expert' });
    const next = holdersOf(state, 'accounting_expert');
    tell(state, user, mission, next, 'پیش‌پرداخت مأموریت', mission.subject);
    return { success: true };
  },

  /** @type {Answers<'deferMissionAdvance'>} */
  'POST /missions/:id/defer-advance': (call) => {
    const { state, user, body } = call;
    // The turn is tested before isDeferred is set, so a call out of turn leaves the mission
    // unmarked.
    const mission = missionAt(call, isExpertsTurn(user));
    mission.isDeferred = true;
    startMission(state, user, mission, { note: body.note || 'پرداخت به تعویق افتاد' });
    const title = 'پیش‌پرداخت بعداً واریز می‌شود';
    tell(state, user, mission, [mission.creatorId], title, mission.subject);
    return { success: true };
  },

  /** @type {Answers<'confirmPayment', { amount: number }>} */
  'POST /missions/:id/confirm-payment': (call) => {
    const { state, user, body } = call;
    // Zero is accepted. A missing amount fails the comparison and is refused here, before
    // toLocaleString is called on it.
    if (!(body.amount >= 0)) refuse(400, 'The amount is not valid');
    // Has to come before payAdvance; the other way round, a caller whose turn it is not could set
    // off a payment.
    const mission = missionAt(call, isExpertsTurn(user));
    const debtCleared = payAdvance(state, mission, body.amount);
    const note = `${body.amount.toLocaleString('fa-IR')} تومان پرداخت شد`;
    startMission(state, user, mission, { note });
    const title = 'پیش‌پرداخت مأموریت واریز شد';
    tell(state, user, mission, [mission.creatorId], title, mission.subject);
    return { payment: { debtCleared } };
  },

  /** @type {Answers<'completeMission', { completionReport: string }>} */
  'POST /missions/:id/complete': (call) => {
    const { state, user, body } = call;
    // A report of nothing but spaces counts as missing.
    if (!body.completionReport?.trim()) refuse(400, 'A report is needed');
    const isRunning = (item) => isCreator(user, item) && item.status === 'IN_PROGRESS';
    const mission = endMission(state, user, missionAt(call, isRunning), body.completionReport);
    const people = [mission.managerId, ...holdersOf(state, 'accounting_expert')];
    tell(state, user, mission, people, 'مأموریت پایان یافت', mission.subject);
    return { success: true };
  },

  /** @type {Answers<'requestMissionReturn'>} */
  'POST /missions/:id/request-return': (call) => {
    const { state, user, body } = call;
    // One return request can be pending at a time. Once the last one has another status, a new one
    // may replace it.
    const isTurn = (mission) =>
      isCreator(user, mission) &&
      mission.status === 'IN_PROGRESS' &&
      mission.returnRequest?.status !== 'pending';
    const returnRequest = { status: 'pending', reason: body.reason };
    const mission = step(call, isTurn, { returnRequest }, body.reason || 'درخواست بازگشت');
    const next = holdersOf(state, 'transport_officer');
    tell(state, user, mission, next, 'درخواست بازگشت از مأموریت', `${user.name}، ${mission.city}`);
    return { success: true };
  },

  /** @type {Answers<'markMissionCcViewed'>} */
  'POST /missions/:id/cc-viewed': (call) => {
    // A mission without ccRecipients gives undefined here and ends in the same 403 as a user who
    // is not on the list.
    const copy = missionOf(call).ccRecipients?.find(({ userId }) => idOf(userId) === call.user._id);
    if (!copy) refuse(403, 'You are not copied on this mission');
    // Keeps the time of the first viewing; later calls change nothing.
    copy.viewedAt ??= new Date().toISOString();
    return { success: true };
  },
};

/**
 * Takes the user first and returns the test on a mission, which is the shape missionAt is given.
 * Deferring and paying share it, so both are open at the same stage and to the same job.
 */
const isExpertsTurn =
  (user) =>
  ({ waitsFor }) =>
    waitsFor === 'accounting_expert' && hasJob(user, waitsFor);
