import { useState } from 'react';
import { deliveries } from '../../core/delivery';
import { AppEvent, emitAppEvent } from '../../core/events';
import { useTranslation } from '../../core/i18n';
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { useSend } from '../../core/useSend';
import { api } from '../../gateway/api';
import type { AdvanceOverride, AdvanceRequest } from '../../gateway/endpoints/finance';
import { answered } from '../../gateway/failures';

/** Decides about one advance at a time; true when the decision has arrived. */
export function useDecision() {
  const { t } = useTranslation();
  const { busy, busyKey, send } = useSend();
  const [deliveryOf] = useState(deliveries);

  const decide = async (
    advance: AdvanceRequest,
    action: 'approve' | 'reject',
    request: (id: string) => Promise<unknown>,
    override?: AdvanceOverride,
  ) => {
    const { _id: id = '', status } = advance;
    const deliver = deliveryOf(`${action} ${id} ${status}`);
    const isDone = await send(
      () =>
        deliver(
          () => request(id),
          () => isDecided(advance, override),
        ),
      { key: id, done: t(`finance.${action}Success`) },
    );
    if (isDone) emitAppEvent(AppEvent.FINANCE, { action, id });
    return isDone;
  };

  return {
    busy,
    busyKey,
    send,
    approve: (advance: AdvanceRequest, override?: AdvanceOverride) =>
      decide(advance, 'approve', (id) => api.approveAdvanceRequest(id, override), override),
    reject: (advance: AdvanceRequest, reason: string, override?: AdvanceOverride) =>
      decide(advance, 'reject', (id) => api.rejectAdvanceRequest(id, reason, override), override),
  };
}

/** A second approval would be one of the next step, which may be the same person's. */
async function isDecided({ _id, status, userId }: AdvanceRequest, override?: AdvanceOverride) {
  // What an administrator decides for others isn't among their own.
  const advances = override
    ? (await answered(api.getRequesterFinanceHistory(idOf(userId)))).data?.advances
    : (await answered(api.getAdvanceActionRequired())).data;
  return !listOf(advances).some((one) => one._id === _id && one.status === status);
}
