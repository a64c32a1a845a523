import { AppEvent, emitAppEvent } from '../../core/events';
import { useTranslation } from '../../core/i18n';
import { idOf, isSameId } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { decided, type Verdict } from '../../core/proofs';
import type { Loaded } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import type { AdvanceOverride, AdvanceRequest } from '../../gateway/endpoints/finance';
import { ifAllowed } from '../../gateway/failures';
import { hasPassed } from './advance';

export type ShownAdvances = Pick<
  Loaded<readonly AdvanceRequest[]>,
  'data' | 'newest' | 'read' | 'reload' | 'setData'
>;

/**
 * Decides about one of the advances at a time; true when the decision has arrived. `gone` says what
 * it means that an advance can't be found afterwards: nothing for those without the approver desk,
 * who see only what waits for them.
 */
export function useDecision(advances: ShownAdvances, gone: Verdict = 'untold') {
  const { t } = useTranslation();
  const { write, ...state } = useWrite('advance', advances);

  const decide = async (
    advance: AdvanceRequest,
    action: 'approve' | 'reject',
    request: (id: string) => Promise<object>,
  ): Promise<boolean> => {
    const { _id: id = '' } = advance;
    const isDone = await write({
      key: id,
      request: () => request(id),
      read: () => readStanding(advance),
      proof: decided(
        (now) => now.find(({ _id }) => isSameId(_id, id)),
        (now) => (action === 'approve' ? hasPassed(advance, now) : now.status === 'rejected'),
        gone,
      ),
      done: t(`finance.${action}Success`),
      show: (now) => now.filter(({ _id }) => !isSameId(_id, id)),
    });
    if (isDone) emitAppEvent(AppEvent.FINANCE, { action, id });
    return Boolean(isDone);
  };

  return {
    ...state,
    write,
    approve: (advance: AdvanceRequest, override?: AdvanceOverride) =>
      decide(advance, 'approve', (id) => api.approveAdvanceRequest(id, override)),
    reject: (advance: AdvanceRequest, reason: string, override?: AdvanceOverride) =>
      decide(advance, 'reject', (id) => api.rejectAdvanceRequest(id, reason, override)),
  };
}

async function readStanding({ userId }: AdvanceRequest): Promise<readonly AdvanceRequest[]> {
  const [history, waiting] = await Promise.all([
    ifAllowed(api.getRequesterFinanceHistory(idOf(userId))),
    api.getAdvanceActionRequired(),
  ]);
  return [...listOf(history.data?.advances), ...listOf(waiting.data)];
}
