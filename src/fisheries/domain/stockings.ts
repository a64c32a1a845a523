/*
 * Moves stocking data between stored records and form rows, in which every number is a text.
 * Reading a pond yields at least one row, so an editor has something to type into. Writing parses
 * the texts again and leaves out rows without numbers, so an untouched blank row is not saved.
 */
import { listOf } from '../../core/listOf';
import type {
  PondRecord,
  StockingLot,
  StockingRecord,
  WeightClass,
} from '../../gateway/endpoints/fisheryRecords';
import { numberText, parseLooseNumber, parseWholeNumber } from './numbers';
import { newRowKey } from './rowKeys';

/** Fish of one size class as typed. */
export interface LotForm {
  key: string;
  band: WeightClass;
  estimatedKg: string;
  estimatedCount: string;
  avgWeightGrams: string;
}

/**
 * Each call draws a new key, so rows made twice from the same lot differ in it. Keys belong to the
 * form and are not part of the payload.
 */
const lotForm = (lot: Partial<StockingLot>): LotForm => ({
  key: newRowKey(),
  band: lot.band || '1400_1800',
  estimatedKg: numberText(lot.estimatedKg),
  estimatedCount: numberText(lot.estimatedCount),
  avgWeightGrams: numberText(lot.avgWeightGrams),
});

export const emptyLot = (): LotForm => lotForm({});
export const emptyStockingLot = emptyLot;

/** Older ponds hold one figure each in place of size classes. */
export function lotsFromPond(pond: PondRecord = {}): LotForm[] {
  const lots = listOf(pond.lots);
  if (lots.length) return lots.map(lotForm);
  const { biomassKg, fishCount, avgWeightGrams } = pond;
  // The single figures become one row with the default band; a pond with no figures gets a blank
  // row.
  return biomassKg || fishCount || avgWeightGrams
    ? [lotForm({ estimatedKg: biomassKg, estimatedCount: fishCount, avgWeightGrams })]
    : [emptyLot()];
}

/** Nothing for a size class without numbers. */
export function stockingLotPayload(lot: LotForm): StockingLot | undefined {
  const measures = {
    estimatedKg: parseLooseNumber(lot.estimatedKg),
    estimatedCount: parseWholeNumber(lot.estimatedCount),
    avgWeightGrams: parseLooseNumber(lot.avgWeightGrams),
  };
  // The band alone does not count, as each row has one. Zeros don't either: a row of 0 kg and no
  // other figure is dropped, but beside an average of 950 the 0 is kept.
  return Object.values(measures).some(Boolean) ? { band: lot.band, ...measures } : undefined;
}

export const lotPayload = stockingLotPayload;

/** How much of a stock weighs so much. */
export interface WeightBandForm {
  fromGrams: string;
  toGrams: string;
  share: string;
}

export const emptyWeightBand = (): WeightBandForm => ({ fromGrams: '', toGrams: '', share: '' });

export interface StockingForm {
  stockedAt: string;
  pondId: string;
  targetWeightGrams: string;
  supplier: string;
  notes: string;
  lots: LotForm[];
}

export const emptyStocking = (): StockingForm => ({
  stockedAt: '',
  pondId: '',
  targetWeightGrams: '1000',
  supplier: '',
  notes: '',
  lots: [emptyLot()],
});

/**
 * An empty date or pond becomes undefined rather than an empty text, and blank lots vanish through
 * the empty array.
 */
export const buildStockingPayload = (form: StockingForm): StockingRecord => ({
  stockedAt: form.stockedAt || undefined,
  pondId: form.pondId || undefined,
  targetWeightGrams: parseLooseNumber(form.targetWeightGrams),
  supplier: form.supplier.trim(),
  notes: form.notes.trim(),
  lots: form.lots.flatMap((lot) => stockingLotPayload(lot) ?? []),
});
