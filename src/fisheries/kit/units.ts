import { formatDateJalali, type DateInput } from '../../core/dates';
import { i18n } from '../../core/i18n';
import { ownWords } from '../../core/ownWords';
import { fromLeft } from '../../core/twoScripts';
import { numberText, withoutNoise, type NumberInput } from '../domain/numbers';
import { weightRange } from '../domain/ponds';
import { truckLoadKg } from '../domain/trucks';

/*
 * Fisheries figures are Latin digits without grouping in both languages. Each of these is empty
 * for a value that isn't there, so that `joinFacts` and the grid leave it out; 0 is a value.
 */

const measure = (value: NumberInput, unit: string): string => {
  const shown = typeof value === 'number' ? withoutNoise(value) : value;
  return numberText(shown) && ownWords(`${shown} ${unit}`);
};

export const inTons = (tons: NumberInput) => measure(tons, i18n.t('fisheries.tonnage.tonsUnit'));
export const inGrams = (grams: NumberInput) =>
  measure(grams, i18n.t('fisheries.inventory.gramsUnit'));
export const inKilograms = (kilograms: NumberInput) =>
  measure(kilograms, i18n.t('fisheries.plan.kgUnit'));
/** "1250000 toman/kg" */
export const inTomanPerKg = (price: NumberInput) =>
  measure(price, i18n.t('fisheries.tonnage.perKg'));

/** "900–1200 g", with a dash for an end that isn't known. */
export function inWeightRange(record: Parameters<typeof weightRange>[0]): string {
  const range = weightRange(record);
  // A Persian line would put the heavier end first.
  return (
    range &&
    measure(i18n.dir() === 'rtl' ? fromLeft(range) : range, i18n.t('fisheries.inventory.gramsUnit'))
  );
}

/** A truck's load; empty for none. */
export const formatTruckLoadKg = (truck: Parameters<typeof truckLoadKg>[0]): string => {
  const load = truckLoadKg(truck);
  return load > 0 ? inKilograms(load) : '';
};

/** Dates are Jalali in both languages; null for none, also for what is no date. */
export const fmtD = (date: DateInput): string | null => formatDateJalali(date) || null;
