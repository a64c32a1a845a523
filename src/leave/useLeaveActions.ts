import { AppEvent, emitAppEvent } from '../core/events';
import { useTranslation, type TextKey } from '../core/i18n';
import { listOf } from '../core/listOf';
import { ownText } from '../core/ownText';
import { decided, type Proof } from '../core/proofs';
import type { Loaded, LoadStatus } from '../core/useLoad';
import { useWrite } from '../core/useWrite';
import { isSameId } from '../core/idOf';
import { api } from '../gateway/api';
import type { LeaveRelated, LeaveRequest } from '../gateway/endpoints/leave';
import { ifThere } from '../gateway/failures';
import { showAlert, type AlertButton } from '../platform/alert';
import { useAuth } from '../session/AuthProvider';
import { requestsOf, withoutRequest } from './related';
import { endedEarly, hasPassed, isPending } from './requests';
import { isLeaveHr } from './roles';

type Requests = readonly LeaveRequest[];

interface Lists {
  own: Loaded<Requests>;
  toDecide: Loaded<Requests>;
  /** Of everybody, for HR. */
  rejected: Loaded<Requests>;
  related: Loaded<LeaveRelated>;
  all: LoadStatus<unknown>;
}

interface Step {
  request: () => Promise<object>;
  proof: Proof<Requests>;
  read?: () => Promise<Requests>;
  write?: ReturnType<typeof useWrite<Requests>>['write'];
  done?: TextKey;
}

/** What is said of a step that failed for a reason without words. */
const FAILED = {
  approve: ['تأیید مرخصی ناموفق بود', 'Could not approve the leave'],
  reject: ['رد مرخصی ناموفق بود', 'Could not reject the leave'],
  cancel: ['حذف درخواست ناموفق بود', 'Could not delete the request'],
  endEarly: ['پایان زودهنگام مرخصی ناموفق بود', 'Could not end the leave early'],
  reopen: ['بازگرداندن مرخصی ناموفق بود', 'Could not return the leave'],
} as const;

/** What one may do with leave requests, one at a time. */
export function useLeaveActions({ own, toDecide, rejected, related, all }: Lists) {
  const { t } = useTranslation();
  const isHr = isLeaveHr(useAuth().user?.role);
  const lists = [own, toDecide, rejected];
  const source = {
    data: lists.flatMap(({ data }) => data ?? []),
    newest: async () => {
      const newest = lists.map((list) => list.newest().catch(() => list.data ?? []));
      return (await Promise.all(newest)).flat();
    },
    read: own.read,
    reload: all.reload,
  };
  const writing = useWrite<Requests>('leave', source);
  /** What has been decided isn't among `toDecide` any more. */
  const read = async () =>
    (await Promise.all([toDecide.read(), isHr ? readEverybody() : readRelated()])).flat();
  // Only HR sees what has been rejected. To others it is gone, as one that was withdrawn before.
  const rejecting = useWrite<Requests>('leave', isHr ? source : { ...source, newest: read });
  const busy = writing.busy || rejecting.busy;

  const act = async (
    id: string,
    action: keyof typeof FAILED,
    { done, write = writing.write, ...step }: Step,
  ): Promise<boolean> => {
    const failed = ownText(FAILED[action]);
    if (!(await write({ key: id, done: done && t(done), failed, read: own.read, ...step })))
      return false;
    // All but a leave that ends early go from the list that they stood on.
    if (action === 'endEarly') {
      own.setData((now) => now.map((one) => (isSameId(one._id, id) ? endedEarly(one) : one)));
    } else {
      for (const list of lists) list.setData((now) => now.filter(({ _id }) => !isSameId(_id, id)));
      related.setData((parts) => withoutRequest(parts, id));
    }
    emitAppEvent(AppEvent.LEAVE, { action, id });
    return true;
  };
  const ask = (
    message: TextKey,
    button: TextKey,
    step: () => Promise<unknown>,
    style: AlertButton['style'] = 'destructive',
  ) => {
    if (busy) return;
    showAlert(t('common.confirm'), t(message), [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t(button), style, onPress: () => void step() },
    ]);
  };

  return {
    busy,
    busyId: writing.busyKey ?? rejecting.busyKey,
    approve: (request: LeaveRequest) =>
      act(request._id, 'approve', {
        request: () => api.approveLeaveRequest(request._id),
        read,
        proof: decided(withId(request._id), (now) => hasPassed(request, now)),
        done: 'leave.approveSuccess',
      }),
    reject: ({ _id }: LeaveRequest, reason: string) =>
      act(_id, 'reject', {
        request: () => api.rejectLeaveRequest(_id, reason),
        read,
        write: rejecting.write,
        proof: decided(
          withId(_id),
          ({ status }) => status === 'rejected',
          isHr ? 'overtaken' : 'gone',
        ),
        done: 'leave.rejectSuccess',
      }),
    deleteRequest: ({ _id }: LeaveRequest) =>
      ask('leave.cancelConfirm', 'leave.cancelRequestButton', () =>
        act(_id, 'cancel', {
          // The employee may have deleted it on another phone.
          request: () => ifThere(api.cancelMyLeaveRequest(_id)),
          proof: decided(
            (requests) => withId(_id)(requests)?.status ?? 'cancelled',
            (status) => status === 'cancelled',
          ),
        }),
      ),
    endEarly: ({ _id, to }: LeaveRequest) =>
      ask('leave.endEarlyConfirm', 'leave.endEarlyButton', () =>
        act(_id, 'endEarly', {
          request: () => api.endLeaveEarly(_id),
          proof: decided(withId(_id), (now) => now.status === 'cancelled' || now.to !== to),
        }),
      ),
    reopen: ({ _id }: LeaveRequest) =>
      ask(
        'leave.reopenConfirm',
        'leave.reopenToApprover',
        () =>
          act(_id, 'reopen', {
            request: () => api.reopenLeaveToApprover(_id),
            read,
            proof: decided(withId(_id), isPending),
            done: 'leave.reopenSuccess',
          }),
        'default',
      ),
  };
}

const withId = (id: string) => (requests: Requests) =>
  requests.find(({ _id }) => isSameId(_id, id));

const readRelated = async () => requestsOf((await api.getLeaveRelated()).data);

async function readEverybody(): Promise<Requests> {
  const answers = ['pending', 'approved', 'rejected'].map((status) =>
    api.getLeaveAdminRequests({ status, pageSize: 40 }),
  );
  return (await Promise.all(answers)).flatMap(({ data }) => listOf(data));
}
