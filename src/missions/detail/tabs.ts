import type { MissionRecord } from '../../gateway/endpoints/missions';
import type { MissionTab } from '../expenses/expenseDrafts';
import type { MissionRights } from './rights';

/** The tabs that a person is offered, in their order. */
export function offeredTabs(
  { status }: MissionRecord,
  rights: MissionRights,
  isFormOpen: boolean,
): MissionTab[] {
  const acts =
    rights.canEditDraft ||
    rights.canCancelDraft ||
    rights.canApproveManager ||
    rights.canApproveAccounting ||
    rights.canHrForwardAdvance ||
    rights.canDeferAdvance ||
    rights.canConfirmPayment ||
    rights.canCompleteByCreator ||
    rights.canRequestReturn ||
    rights.canReject ||
    rights.canSubmitTaxiExpense ||
    // Others print from the overview.
    (rights.canPrintRequest && rights.isAccounting);
  const expectsExpenses = status === 'IN_PROGRESS' || status === 'COMPLETED';
  const hasExpenses =
    rights.canSubmitTaxiExpense ||
    isFormOpen ||
    rights.showsReview ||
    (rights.seesExpenses && !rights.isCreator && expectsExpenses);
  return [
    'overview',
    ...(acts ? (['actions'] as const) : []),
    ...(hasExpenses ? (['expenses'] as const) : []),
  ];
}
