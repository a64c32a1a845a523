import { AppEvent, emitAppEvent } from '../../core/events';
import { useTranslation } from '../../core/i18n';
import { useSend } from '../../core/useSend';
import { api } from '../../gateway/api';
import type { AdvanceOverride, AdvanceRequest } from '../../gateway/endpoints/finance';

/** Decides about one advance at a time; true when the decision has arrived. */
export function useDecision() {
  const { t } = useTranslation();
  const { busy, busyKey, send } = useSend();

  const approve = async ({ _id: id = '' }: AdvanceRequest, override?: AdvanceOverride) => {
    const done = t('finance.approveSuccess');
    const isDone = await send(() => api.approveAdvanceRequest(id, override), { key: id, done });
    if (isDone) emitAppEvent(AppEvent.FINANCE, { action: 'approve', id });
    return isDone;
  };
  const reject = async (
    { _id: id = '' }: AdvanceRequest,
    reason: string,
    override?: AdvanceOverride,
  ) => {
    const done = t('finance.rejectSuccess');
    const request = () => api.rejectAdvanceRequest(id, reason, override);
    const isDone = await send(request, { key: id, done });
    if (isDone) emitAppEvent(AppEvent.FINANCE, { action: 'reject', id });
    return isDone;
  };

  return { busy, busyKey, send, approve, reject };
}
