/*
 * Checks the typed receipt of a truck and turns it into the body to send. Two tables name the
 * fields, one for basket counts and one for the steps with their date and time; the receipt card
 * builds its inputs from the same tables, so a new entry there reaches both the inputs and the
 * checks. The body names its fields one by one and has to be extended by hand.
 */
import { i18n } from '../../../core/i18n';
import type { Problems } from '../../../core/useDraft';
import type { InboundTruckReceipt } from '../../../gateway/endpoints/fisheryRecords';
import { isValidHHMM, joinLocalDateTime, type ReceiptDraft } from '../../domain/processing';
import { parseLooseNumber } from '../../domain/numbers';
import { numberProblem } from '../../kit/numberProblem';

/** What a truck goes through at the factory, and the fields of a receipt that tell when. */
export const RECEIPT_STEPS = [
  { label: 'processing.unloadedAt', date: 'unloadDate', time: 'unloadTime' },
  { label: 'processing.dirtyHallEnteredAt', date: 'dirtyHallDate', time: 'dirtyHallTime' },
  { label: 'processing.cleanHallEnteredAt', date: 'cleanHallDate', time: 'cleanHallTime' },
] as const;

export const BASKET_COUNTS = ['fullBasketCount', 'emptyBasketCount'] as const;

/** What the truck's card says while nothing has been typed. */
type Stored = Partial<ReceiptDraft>;

/** A day alone stands for its first minute. */
export const receiptProblems = (draft: ReceiptDraft, stored: Stored = {}): Problems<ReceiptDraft> =>
  Object.fromEntries([
    ...BASKET_COUNTS.map((name) => [
      name,
      numberProblem(draft[name], i18n.t(`processing.${name}`), {
        whole: true,
        stored: stored[name],
      }),
    ]),
    ...RECEIPT_STEPS.map(({ date, time }) => [
      time,
      draft[date] && draft[time].trim() && !isValidHHMM(draft[time]) && 'processing.invalidTime',
    ]),
  ]);

export function receiptBody(draft: ReceiptDraft, stored: Stored = {}): InboundTruckReceipt {
  // The check gets the same `whole` and `stored` options, so both read a text under the same
  // conditions. `??` turns only a missing number into null and lets 0 through.
  const count = (name: (typeof BASKET_COUNTS)[number]) =>
    parseLooseNumber(draft[name], { whole: true, stored: stored[name] }) ?? null;
  return {
    sealNo: draft.sealNo,
    fullBasketCount: count('fullBasketCount'),
    emptyBasketCount: count('emptyBasketCount'),
    unloadedAt: joinLocalDateTime(draft.unloadDate, draft.unloadTime.trim()),
    dirtyHallEnteredAt: joinLocalDateTime(draft.dirtyHallDate, draft.dirtyHallTime.trim()),
    cleanHallEnteredAt: joinLocalDateTime(draft.cleanHallDate, draft.cleanHallTime.trim()),
  };
}
