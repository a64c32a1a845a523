import type { InboundTruckReceipt } from '../../../gateway/endpoints/fisheryRecords';
import { isValidHHMM, joinLocalDateTime, type ReceiptDraft } from '../../domain/processing';

/** What a truck goes through at the factory, and the fields of a receipt that tell when. */
export const RECEIPT_STEPS = [
  { label: 'processing.unloadedAt', date: 'unloadDate', time: 'unloadTime' },
  { label: 'processing.dirtyHallEnteredAt', date: 'dirtyHallDate', time: 'dirtyHallTime' },
  { label: 'processing.cleanHallEnteredAt', date: 'cleanHallDate', time: 'cleanHallTime' },
] as const;

type ReceiptStep = (typeof RECEIPT_STEPS)[number];

/** A day alone stands for its first minute. */
export const hasWrongTime = (draft: ReceiptDraft, { date, time }: ReceiptStep): boolean =>
  Boolean(draft[date] && draft[time].trim()) && !isValidHHMM(draft[time]);

const isCount = (text: string) => Number.isFinite(Number(text));

/** What keeps a receipt from being saved. */
export function receiptProblem(draft: ReceiptDraft) {
  if (!isCount(draft.fullBasketCount) || !isCount(draft.emptyBasketCount))
    return 'processing.saveError';
  return RECEIPT_STEPS.some((step) => hasWrongTime(draft, step))
    ? 'processing.invalidTime'
    : undefined;
}

export function receiptBody(draft: ReceiptDraft): InboundTruckReceipt {
  const count = (text: string) => (text.trim() ? Number(text) : null);
  return {
    sealNo: draft.sealNo,
    fullBasketCount: count(draft.fullBasketCount),
    emptyBasketCount: count(draft.emptyBasketCount),
    unloadedAt: joinLocalDateTime(draft.unloadDate, draft.unloadTime.trim()),
    dirtyHallEnteredAt: joinLocalDateTime(draft.dirtyHallDate, draft.dirtyHallTime.trim()),
    cleanHallEnteredAt: joinLocalDateTime(draft.cleanHallDate, draft.cleanHallTime.trim()),
  };
}
