import { i18n } from '../../../core/i18n';
import type { Problems } from '../../../core/useDraft';
import type { InboundTruckReceipt } from '../../../gateway/endpoints/fisheryRecords';
import { isValidHHMM, joinLocalDateTime, type ReceiptDraft } from '../../domain/processing';
import { parseWholeNumber } from '../../domain/numbers';
import { numberProblem } from '../../kit/numberProblem';

/** What a truck goes through at the factory, and the fields of a receipt that tell when. */
export const RECEIPT_STEPS = [
  { label: 'processing.unloadedAt', date: 'unloadDate', time: 'unloadTime' },
  { label: 'processing.dirtyHallEnteredAt', date: 'dirtyHallDate', time: 'dirtyHallTime' },
  { label: 'processing.cleanHallEnteredAt', date: 'cleanHallDate', time: 'cleanHallTime' },
] as const;

export const BASKET_COUNTS = ['fullBasketCount', 'emptyBasketCount'] as const;

/** A day alone stands for its first minute. */
export const receiptProblems = (draft: ReceiptDraft): Problems<ReceiptDraft> =>
  Object.fromEntries([
    ...BASKET_COUNTS.map((name) => [
      name,
      numberProblem(draft[name], i18n.t(`processing.${name}`), { whole: true }),
    ]),
    ...RECEIPT_STEPS.map(({ date, time }) => [
      time,
      draft[date] && draft[time].trim() && !isValidHHMM(draft[time]) && 'processing.invalidTime',
    ]),
  ]);

export function receiptBody(draft: ReceiptDraft): InboundTruckReceipt {
  return {
    sealNo: draft.sealNo,
    fullBasketCount: parseWholeNumber(draft.fullBasketCount) ?? null,
    emptyBasketCount: parseWholeNumber(draft.emptyBasketCount) ?? null,
    unloadedAt: joinLocalDateTime(draft.unloadDate, draft.unloadTime.trim()),
    dirtyHallEnteredAt: joinLocalDateTime(draft.dirtyHallDate, draft.dirtyHallTime.trim()),
    cleanHallEnteredAt: joinLocalDateTime(draft.cleanHallDate, draft.cleanHallTime.trim()),
  };
}
