import { useState } from 'react';
import { deliveries } from '../core/delivery';
import { AppEvent, emitAppEvent } from '../core/events';
import { useTranslation, type TextKey } from '../core/i18n';
import type { Loaded, LoadStatus } from '../core/useLoad';
import { useSend } from '../core/useSend';
import { api } from '../gateway/api';
import type { LeaveRelated, LeaveRequest } from '../gateway/endpoints/leave';
import { showAlert, type AlertButton } from '../platform/alert';
import { useAuth } from '../session/AuthProvider';
import { fetchLeaveActionRequired } from './actionRequired';
import { withoutRequest } from './related';

interface Lists {
  toDecide: Loaded<readonly LeaveRequest[]>;
  related: Loaded<LeaveRelated>;
  all: LoadStatus<unknown>;
}

interface Question {
  message: TextKey;
  button: TextKey;
  style?: AlertButton['style'];
  work: () => Promise<unknown>;
  event: string;
  done?: TextKey;
}

/** What one may do with leave requests, one at a time. */
export function useLeaveActions({ toDecide, related, all }: Lists) {
  const { t } = useTranslation();
  const { busy, busyKey, send } = useSend();
  const { user } = useAuth();
  const [deliveryOf] = useState(deliveries);
  const failed = t('leave.submitError');

  const decide = async (
    { _id: id, status }: LeaveRequest,
    decision: { work: () => Promise<unknown>; event: string; done: TextKey },
  ): Promise<boolean> => {
    if (busy) return false;
    /** A second approval would be one of the next step, which may be the same person's. */
    const isDecided = async () =>
      !(await fetchLeaveActionRequired(user)).some(
        (one) => one._id === id && one.status === status,
      );
    const work = async () => {
      await deliveryOf(`${decision.event} ${id} ${status}`)(decision.work, isDecided);
      toDecide.setData((requests) => requests.filter(({ _id }) => _id !== id));
      related.setData((parts) => withoutRequest(parts, id));
    };
    const decided = await send(work, { key: id, done: t(decision.done), failed });
    if (decided) emitAppEvent(AppEvent.LEAVE, { action: decision.event, id });
    // Somebody else may have decided meanwhile.
    else void all.reload();
    return decided;
  };

  /** Its button stays shut until the list shows what has become of the request. */
  const ask = (id: string, { message, button, style, work, event, done }: Question) => {
    if (busy) return;
    const act = async () => {
      try {
        await work();
        emitAppEvent(AppEvent.LEAVE, { action: event, id });
      } finally {
        await all.reload();
      }
    };
    showAlert(t('common.confirm'), t(message), [
      { text: t('common.cancel'), style: 'cancel' },
      {
        text: t(button),
        style,
        onPress: () => void send(act, { key: id, done: done && t(done), failed }),
      },
    ]);
  };

  return {
    busy,
    busyId: busyKey,
    approve: (request: LeaveRequest) =>
      decide(request, {
        work: () => api.approveLeaveRequest(request._id),
        event: 'approve',
        done: 'leave.approveSuccess',
      }),
    reject: (request: LeaveRequest, reason: string) =>
      decide(request, {
        work: () => api.rejectLeaveRequest(request._id, reason),
        event: 'reject',
        done: 'leave.rejectSuccess',
      }),
    deleteRequest: ({ _id }: LeaveRequest) =>
      ask(_id, {
        message: 'leave.cancelConfirm',
        button: 'leave.cancelRequestButton',
        style: 'destructive',
        work: () => api.cancelMyLeaveRequest(_id),
        event: 'cancel',
      }),
    endEarly: ({ _id }: LeaveRequest) =>
      ask(_id, {
        message: 'leave.endEarlyConfirm',
        button: 'leave.endEarlyButton',
        style: 'destructive',
        work: () => api.endLeaveEarly(_id),
        event: 'endEarly',
      }),
    reopen: ({ _id }: LeaveRequest) =>
      ask(_id, {
        message: 'leave.reopenConfirm',
        button: 'leave.reopenToApprover',
        work: () => api.reopenLeaveToApprover(_id),
        event: 'reopen',
        done: 'leave.reopenSuccess',
      }),
  };
}
