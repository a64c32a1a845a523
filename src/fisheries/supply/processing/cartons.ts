import { matchesSearch } from '../../../core/search';
import type { Carton } from '../../../gateway/endpoints/processingRecords';
import { countedNumber } from '../../domain/numbers';
import { CARTON_PAGE_SIZE } from '../../domain/processing';

/** By printed number or row number, the newest first. */
export function findCartons(cartons: readonly Carton[], search: string): readonly Carton[] {
  return cartons
    .filter(({ jetPrintNo, seq }) => matchesSearch(search, jetPrintNo, String(seq || '')))
    .sort((one, other) => countedNumber(other.seq) - countedNumber(one.seq));
}

/** The page that was chosen, or the last one where there are fewer by now. */
export function cartonPage(cartons: readonly Carton[], chosen: number) {
  const total = cartons.length;
  const pages = Math.max(1, Math.ceil(total / CARTON_PAGE_SIZE));
  const page = Math.min(chosen, pages);
  const start = (page - 1) * CARTON_PAGE_SIZE;
  const to = Math.min(page * CARTON_PAGE_SIZE, total);
  return { page, pages, from: total ? start + 1 : 0, to, total, shown: cartons.slice(start, to) };
}

/** Of the cartons that have such a weight. */
export const sumOf = (
  cartons: readonly Carton[],
  weight: 'weightWithoutBoxKg' | 'weightWithoutGlazeKg',
): number => cartons.reduce((sum, carton) => sum + countedNumber(carton[weight]), 0);
