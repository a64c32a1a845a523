import { useState } from 'react';
import { formatNumber, parseAmountNumber } from '../../../core/amounts';
import { AppEvent, emitAppEvent } from '../../../core/events';
import { useTranslation, type TextKey } from '../../../core/i18n';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { useDraft, type Problem } from '../../../core/useDraft';
import type { Written } from '../../../core/writeOnce';
import { api } from '../../../gateway/api';
import type { MissionRecord, MissionStatus } from '../../../gateway/endpoints/missions';
import { showAlert } from '../../../platform/alert';
import { useAuth } from '../../../session/AuthProvider';
import { sessionUserId } from '../../../session/sessionUser';
import { missionRights, type MissionRights } from '../rights';
import { ownStep, type WriteToMission } from '../useMissionCourse';
import { proposePayment } from './payment';

/** What asks for words or an amount before it is sent. */
export type StageBoxKind = 'reject' | 'complete' | 'return' | 'payment';

interface Step<Answer> {
  /** Held by the user until the step is taken. */
  right: keyof MissionRights;
  request: () => Promise<Answer>;
  /** Tells it from another step that would have ended this right as well. */
  isAsked?: (mission: MissionRecord, before: MissionRecord) => boolean;
  done: TextKey | ((written: Written<Answer>) => string);
  failed?: TextKey;
  /** What other screens are told, with the mission's id unless it is only "changed". */
  action?: 'changed' | 'approveManager' | 'approveAccounting' | 'complete';
  /** The user's work on this mission is over. */
  leaves?: boolean;
}

interface StageActionsOptions {
  missionId: string;
  mission: MissionRecord;
  busy: boolean;
  write: WriteToMission;
}

export type StageActions = ReturnType<typeof useStageActions>;

/** The steps by which people take a mission on; the gateway decides whose turn it is. */
export function useStageActions({ missionId, mission, busy, write }: StageActionsOptions) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const { user } = useAuth();
  const [box, setBox] = useState<StageBoxKind>();
  const form = useDraft({ text: '' }, ({ text }) => ({
    text: box !== undefined && problemOf(box, text),
  }));
  const { text } = form.draft;
  const openBox = (kind: StageBoxKind, filled = '') => {
    form.reset({ text: filled });
    setBox(kind);
  };

  const take = async <Answer extends object>({
    right,
    request,
    isAsked = () => true,
    done,
    failed = 'common.error',
    action,
    leaves,
  }: Step<Answer>) => {
    const isDue = (now: MissionRecord) => Boolean(missionRights(user, now)[right]);
    const isTaken = await write({
      key: right,
      request,
      proof: ownStep(sessionUserId(user), { isDue, isAsked }),
      done: typeof done === 'function' ? done : t(done),
      failed: t(failed),
    });
    if (!isTaken) return;
    // Unless the user has gone on to another box meanwhile.
    setBox((now) => (now === box ? undefined : now));
    if (action) {
      emitAppEvent(AppEvent.MISSION, action === 'changed' ? { action } : { action, id: missionId });
    }
    if (leaves) goBack();
  };

  const ask = (question: Question, goOn: () => Promise<void>) => {
    if (busy) return;
    showAlert(t(question.title), t(question.message), [
      { text: t(question.dismiss), style: 'cancel' },
      { text: t(question.confirm), style: question.style, onPress: () => void goOn() },
    ]);
  };

  return {
    box,
    field: form.field('text'),
    openBox: (kind: StageBoxKind) => openBox(kind),
    openPaymentInput: () => {
      const { suggested } = proposePayment(mission);
      openBox('payment', suggested > 0 ? String(suggested) : '');
    },
    closeBox: () => setBox(undefined),

    handleCancelDraft: () =>
      ask(CANCEL_DRAFT, () =>
        take({
          right: 'canCancelDraft',
          request: () => api.cancelMission(missionId),
          isAsked: isAt('CANCELLED'),
          done: 'missionDetail.cancelDraftSuccess',
          failed: 'missionDetail.cancelDraftError',
          action: 'changed',
          leaves: true,
        }),
      ),
    doApproveManager: () =>
      take({
        right: 'canApproveManager',
        request: () => api.approveMissionManager(missionId),
        isAsked: (now) => !isAt('REJECTED', 'CANCELLED')(now),
        done: 'missionDetail.approveSuccess',
        failed: 'missionDetail.approveError',
        action: 'approveManager',
        leaves: true,
      }),
    handleApproveAccounting: () =>
      take({
        right: 'canApproveAccounting',
        request: () => api.approveMissionCeo(missionId),
        done: 'missionDetail.accountingApproveSuccess',
        failed: 'missionDetail.approveError',
        action: 'approveAccounting',
        leaves: true,
      }),
    handleForwardHrAdvance: () =>
      ask(FORWARD_ADVANCE, () =>
        take({
          right: 'canHrForwardAdvance',
          request: () => api.forwardHrAdvance(missionId),
          done: 'missionDetail.forwardHrAdvanceSuccess',
        }),
      ),
    handleDeferAdvance: () =>
      ask(DEFER_ADVANCE, () =>
        take({
          right: 'canDeferAdvance',
          request: () => api.deferMissionAdvance(missionId),
          isAsked: (now, before) => paidFor(now) === paidFor(before),
          done: 'missionDetail.deferAdvanceSuccess',
        }),
      ),
    handleConfirmPayment: () => {
      if (!form.check()) return;
      const amount = parseAmountNumber(text);
      void take({
        right: 'canConfirmPayment',
        request: () => api.confirmPayment(missionId, amount),
        isAsked: (now, before) => paidFor(now) - paidFor(before) === amount,
        done: ({ answer }) => {
          const cleared = Number(answer?.payment?.debtCleared ?? 0);
          return cleared > 0
            ? t('missionDetail.paymentConfirmedWithDebtClear', { amount: formatNumber(cleared) })
            : t('missionDetail.paymentConfirmed');
        },
        failed: 'missionDetail.paymentError',
      });
    },
    handleCompleteMission: () => {
      if (!form.check()) return;
      const report = text.trim();
      void take({
        right: 'canCompleteByCreator',
        request: () => api.completeMission(missionId, report),
        isAsked: ({ completionReport }) => completionReport?.trim() === report,
        done: 'missionDetail.completeSuccess',
        failed: 'missionDetail.completeError',
        action: 'complete',
      });
    },
    handleRequestReturn: () =>
      take({
        right: 'canRequestReturn',
        request: () => api.requestMissionReturn(missionId, text.trim()),
        isAsked: ({ returnRequest }) => returnRequest?.status === 'pending',
        done: 'missionDetail.returnRequestSent',
        failed: 'missionDetail.returnRequestError',
      }),
    confirmReject: () =>
      take({
        right: 'canReject',
        request: () => api.rejectMission(missionId, text),
        isAsked: ({ status, rejectionReason }) =>
          status === 'REJECTED' && (rejectionReason ?? '').trim() === text.trim(),
        done: 'missionDetail.rejectSuccess',
        failed: 'missionDetail.rejectError',
        action: 'changed',
        leaves: true,
      }),
  };
}

function problemOf(box: StageBoxKind, text: string): Problem | false {
  if (box === 'complete') return !text.trim() && 'missionDetail.completionReportRequired';
  const isNoAmount = box === 'payment' && !(parseAmountNumber(text) >= 0);
  return isNoAmount && 'missionDetail.paymentAmountInvalid';
}

const isAt =
  (...statuses: MissionStatus[]) =>
  ({ status }: MissionRecord) =>
    status !== undefined && statuses.includes(status);

const paidFor = ({ settlementSummary }: MissionRecord) => settlementSummary?.paidAmount ?? 0;

interface Question {
  title: TextKey;
  message: TextKey;
  dismiss: TextKey;
  confirm: TextKey;
  style?: 'destructive';
}

const CANCEL_DRAFT: Question = {
  title: 'missionDetail.cancelDraftTitle',
  message: 'missionDetail.cancelDraftMessage',
  dismiss: 'common.back',
  confirm: 'missionDetail.cancelDraftConfirm',
  style: 'destructive',
};
const FORWARD_ADVANCE: Question = {
  title: 'missionDetail.forwardHrAdvance',
  message: 'missionDetail.forwardHrAdvanceConfirm',
  dismiss: 'missionDetail.cancel',
  confirm: 'common.confirm',
};
const DEFER_ADVANCE: Question = {
  title: 'missionDetail.deferAdvanceTitle',
  message: 'missionDetail.deferAdvanceConfirm',
  dismiss: 'common.cancel',
  confirm: 'missionDetail.deferAdvanceAction',
};
