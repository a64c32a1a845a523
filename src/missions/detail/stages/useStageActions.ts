import { useState } from 'react';
import { formatNumber, parseAmountNumber } from '../../../core/amounts';
import { deliveries } from '../../../core/delivery';
import { AppEvent, emitAppEvent } from '../../../core/events';
import { useTranslation, type TextKey } from '../../../core/i18n';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { toastError } from '../../../core/toast';
import type { useSend } from '../../../core/useSend';
import { api } from '../../../gateway/api';
import type { MissionRecord } from '../../../gateway/endpoints/missions';
import { showAlert } from '../../../platform/alert';
import { useAuth } from '../../../session/AuthProvider';
import { missionRights, type MissionRights } from '../rights';
import { proposePayment } from './payment';

/** What asks for words or an amount before it is sent. */
export type StageBoxKind = 'reject' | 'complete' | 'return' | 'payment';
export interface StageBox {
  kind: StageBoxKind;
  text: string;
}

interface Step<Answer> {
  /** Held by the user until the step is taken. */
  right: keyof MissionRights;
  call: () => Promise<Answer>;
  done: TextKey | ((answer: Answer | undefined) => string);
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
  send: ReturnType<typeof useSend>['send'];
  reload: () => Promise<void>;
}

export type StageActions = ReturnType<typeof useStageActions>;

/** The steps by which people take a mission on; the gateway decides whose turn it is. */
export function useStageActions({ missionId, mission, busy, send, reload }: StageActionsOptions) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const { user } = useAuth();
  const [deliveryOf] = useState(deliveries);
  const [box, setBox] = useState<StageBox>();
  const text = box?.text ?? '';

  const take = async <Answer>({ right, call, done, failed, action, leaves }: Step<Answer>) => {
    let answer: Answer | undefined;
    const attempt = async () => {
      await deliveryOf(right)(
        async () => {
          answer = await call();
        },
        async () => {
          const { data } = await api.getMission(missionId);
          return data !== undefined && !missionRights(user, data)[right];
        },
      );
      return answer;
    };
    const isSent = await send(attempt, {
      done: typeof done === 'function' ? done : t(done),
      failed: t(failed ?? 'common.error'),
    });
    if (!isSent) {
      // Somebody else may have been faster.
      if (!busy) void reload();
      return;
    }
    // Unless the user has gone on to another box meanwhile.
    setBox((now) => (now === box ? undefined : now));
    void reload();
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
    openBox: (kind: StageBoxKind) => setBox({ kind, text: '' }),
    openPaymentInput: () => {
      const { suggested } = proposePayment(mission);
      setBox({ kind: 'payment', text: suggested > 0 ? String(suggested) : '' });
    },
    changeText: (changed: string) => setBox((now) => now && { ...now, text: changed }),
    closeBox: () => setBox(undefined),

    handleCancelDraft: () =>
      ask(CANCEL_DRAFT, () =>
        take({
          right: 'canCancelDraft',
          call: () => api.cancelMission(missionId),
          done: 'missionDetail.cancelDraftSuccess',
          failed: 'missionDetail.cancelDraftError',
          action: 'changed',
          leaves: true,
        }),
      ),
    doApproveManager: () =>
      take({
        right: 'canApproveManager',
        call: () => api.approveMissionManager(missionId),
        done: 'missionDetail.approveSuccess',
        failed: 'missionDetail.approveError',
        action: 'approveManager',
        leaves: true,
      }),
    handleApproveAccounting: () =>
      take({
        right: 'canApproveAccounting',
        call: () => api.approveMissionCeo(missionId),
        done: 'missionDetail.accountingApproveSuccess',
        failed: 'missionDetail.approveError',
        action: 'approveAccounting',
        leaves: true,
      }),
    handleForwardHrAdvance: () =>
      ask(FORWARD_ADVANCE, () =>
        take({
          right: 'canHrForwardAdvance',
          call: () => api.forwardHrAdvance(missionId),
          done: 'missionDetail.forwardHrAdvanceSuccess',
        }),
      ),
    handleDeferAdvance: () =>
      ask(DEFER_ADVANCE, () =>
        take({
          right: 'canDeferAdvance',
          call: () => api.deferMissionAdvance(missionId),
          done: 'missionDetail.deferAdvanceSuccess',
        }),
      ),
    handleConfirmPayment: () => {
      const amount = parseAmountNumber(text);
      if (Number.isNaN(amount)) return toastError(t('missionDetail.paymentAmountInvalid'));
      void take({
        right: 'canConfirmPayment',
        call: () => api.confirmPayment(missionId, amount),
        done: (answer) => {
          const cleared = Number(answer?.payment?.debtCleared ?? 0);
          return cleared > 0
            ? t('missionDetail.paymentConfirmedWithDebtClear', { amount: formatNumber(cleared) })
            : t('missionDetail.paymentConfirmed');
        },
        failed: 'missionDetail.paymentError',
      });
    },
    handleCompleteMission: () => {
      const report = text.trim();
      if (!report) return toastError(t('missionDetail.completionReportRequired'));
      void take({
        right: 'canCompleteByCreator',
        call: () => api.completeMission(missionId, report),
        done: 'missionDetail.completeSuccess',
        failed: 'missionDetail.completeError',
        action: 'complete',
      });
    },
    handleRequestReturn: () =>
      take({
        right: 'canRequestReturn',
        call: () => api.requestMissionReturn(missionId, text.trim()),
        done: 'missionDetail.returnRequestSent',
        failed: 'missionDetail.returnRequestError',
      }),
    confirmReject: () =>
      take({
        right: 'canReject',
        call: () => api.rejectMission(missionId, text),
        done: 'missionDetail.rejectSuccess',
        failed: 'missionDetail.rejectError',
        action: 'changed',
        leaves: true,
      }),
  };
}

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
  dismiss: 'missionDetail.cancel',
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
