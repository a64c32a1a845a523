import { i18n } from '../../../core/i18n';
import { ownWords } from '../../../core/ownWords';
import { colors } from '../../../core/theme';
import { F_ACCENT } from '../../../core/cards';
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import { numberText, type NumberInput } from '../../domain/numbers';
import type { TonnageProduct } from '../../domain/tonnage';
import { inTomanPerKg, inTons, inWeightRange } from '../../kit/units';

/** "Sari / Mazandaran"; empty when neither is known. */
export const placeOf = (farm: Pick<FarmRecord, 'city' | 'province'> | undefined): string =>
  ownWords([farm?.city, farm?.province].filter(Boolean).join(' / '));

/** For an `FPill`. */
export function verificationPill({ verificationStatus }: FarmRecord) {
  const status = verificationStatus || 'pending';
  const color = { verified: F_ACCENT, rejected: colors.systemRed }[status as string];
  return {
    label: i18n.tValue('fisheries.workflow.verifyStatus.', status, status),
    color: color ?? colors.systemOrange,
  };
}

/** "Fish color: 26"; empty for none. */
export const colorScaleFact = (scale: NumberInput): string =>
  numberText(scale) && `${i18n.t('fisheries.fishColorScale')}: ${scale}`;

/** Tons, price and weight range of one species of an estimate; empty where not known. */
export const productFacts = (product: TonnageProduct): string[] => [
  inTons(product.estimatedTons),
  inTomanPerKg(product.pricePerKg),
  inWeightRange(product),
];
