import { i18n } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import type { PondRecord } from '../../gateway/endpoints/fisheryRecords';
import {
  invalidNumericInput,
  numberText,
  numericErrors,
  parseLooseNumber,
  rounded,
  wholeNumberIn,
  type FieldErrors,
  type NumberInput,
  type StoredTexts,
  type TypedNumbers,
} from './numbers';
import { isOnColorScale } from './options';
import { lotsFromPond, type LotForm } from './stockings';

const POND_MEASURES = [
  'volumeM3',
  'lengthM',
  'widthM',
  'depthM',
  'fishCount',
  'avgWeightGrams',
  'minWeightGrams',
  'maxWeightGrams',
] as const;
type PondMeasure = (typeof POND_MEASURES)[number];

/** All values as typed. */
export interface PondForm extends Record<PondMeasure | 'colorScale', string> {
  _id?: string;
  name: string;
  kind: string;
  shape: string;
  species: string;
  notes: string;
  stored?: StoredTexts;
}

/** A form, or a pond as it is stored. */
type PondValues = Pick<PondRecord, '_id' | 'name' | 'kind' | 'shape' | 'species' | 'notes'> &
  TypedNumbers<PondMeasure | 'colorScale'>;

const choicesOf = ({ kind, shape, species }: PondValues) => ({
  kind: kind || 'concrete',
  shape: shape || 'rectangle',
  species: species || 'salmon_trout',
});

/** A stored pond for its form. Its average weight is made anew from the range. */
export const toDraftPond = (pond: PondValues, position: number): PondForm => ({
  ...(pond._id && { _id: pond._id }),
  name: String(position + 1),
  ...choicesOf(pond),
  volumeM3: numberText(pond.volumeM3),
  lengthM: numberText(pond.lengthM),
  widthM: numberText(pond.widthM),
  depthM: numberText(pond.depthM),
  fishCount: numberText(pond.fishCount),
  stored: { fishCount: numberText(pond.fishCount) },
  minWeightGrams: numberText(pond.minWeightGrams),
  maxWeightGrams: numberText(pond.maxWeightGrams),
  avgWeightGrams: '',
  colorScale: numberText(pond.colorScale),
  notes: pond.notes ?? '',
});

export const emptyPond = (position = 0): PondForm => toDraftPond({}, position);

/** Length × width × depth, when all three are known. */
function boxVolume(pond: PondValues, decimals: number, mayBe = (_side: number) => true) {
  const sides = [pond.lengthM, pond.widthM, pond.depthM].map((side) => parseLooseNumber(side));
  const known = sides.filter((side) => side !== undefined && mayBe(side)) as number[];
  if (known.length < sides.length) return undefined;
  return rounded(
    known.reduce((volume, side) => volume * side),
    decimals,
  );
}

/** What the pond form fills in as soon as it knows all three sides. */
export const computedVolume = (pond: PondValues): number | undefined =>
  boxVolume(pond, 3, (side) => side > 0);

/** What is known of a stored pond: unlike the one that is saved, also 0, and coarser. */
export const pondVolumeM3 = (pond: PondValues): number | undefined =>
  parseLooseNumber(pond.volumeM3) ?? boxVolume(pond, 2);

function averageWeight(pond: PondValues): number | undefined {
  const min = parseLooseNumber(pond.minWeightGrams);
  const max = parseLooseNumber(pond.maxWeightGrams);
  const middle = min !== undefined && max !== undefined ? rounded((min + max) / 2) : (min ?? max);
  return parseLooseNumber(pond.avgWeightGrams) ?? middle;
}

/** Ponds are numbered by their place, whatever they were called. */
export function pondPayload(pond: PondValues, position: number): PondRecord {
  const volume = parseLooseNumber(pond.volumeM3);
  const color = parseLooseNumber(pond.colorScale);
  return {
    ...(pond._id && { _id: pond._id }),
    name: String(position + 1),
    ...choicesOf(pond),
    volumeM3: volume !== undefined && volume > 0 ? volume : (computedVolume(pond) ?? volume),
    lengthM: parseLooseNumber(pond.lengthM),
    widthM: parseLooseNumber(pond.widthM),
    depthM: parseLooseNumber(pond.depthM),
    fishCount: wholeNumberIn(pond, 'fishCount'),
    minWeightGrams: parseLooseNumber(pond.minWeightGrams),
    maxWeightGrams: parseLooseNumber(pond.maxWeightGrams),
    avgWeightGrams: averageWeight(pond),
    colorScale: color !== undefined && isOnColorScale(color) ? rounded(color) : undefined,
    notes: (pond.notes ?? '').trim().slice(0, 1000),
  };
}

/** The list is written whole, so each pond takes along what no form shows. */
export const storedPondPayload = (
  stored: PondRecord,
  position: number,
  form: PondValues = stored,
): PondRecord => {
  const { biomassKg, stage, lots } = stored;
  return { ...pondPayload(form, position), biomassKg, stage, lots };
};

/** These messages are Persian in either language. */
export function pondErrors(pond: PondValues): FieldErrors {
  const errors: Record<string, string> = { ...numericErrors(pond, POND_MEASURES) };
  const min = parseLooseNumber(pond.minWeightGrams);
  const max = parseLooseNumber(pond.maxWeightGrams);
  if (min !== undefined && max !== undefined && min > max) {
    errors.maxWeightGrams = 'حداکثر وزن باید بزرگ‌تر یا مساوی حداقل باشد';
  }
  const color = parseLooseNumber(pond.colorScale);
  if (color === undefined ? invalidNumericInput(pond.colorScale) : !isOnColorScale(color)) {
    errors.colorScale = 'رنگ ماهی باید بین ۲۰ تا ۳۳ باشد';
  }
  return errors;
}

export function validatePonds(ponds: readonly PondValues[] = []): {
  pondErrs: FieldErrors[];
  valid: boolean;
} {
  const pondErrs = ponds.map(pondErrors);
  return { pondErrs, valid: pondErrs.every((errors) => !Object.keys(errors).length) };
}

/** A stored pond for an editor of its size classes. */
export interface PondRowForm extends Record<
  Exclude<PondMeasure, 'minWeightGrams' | 'maxWeightGrams'>,
  string
> {
  key: string;
  pondId: string;
  _id: string | undefined;
  name: string;
  kind: string;
  shape: string;
  species: string;
  stage: string;
  lots: LotForm[];
}

export const pondFromFarm = (pond: PondRecord, position: number): PondRowForm => ({
  key: pond._id || `pond-${position}`,
  pondId: pond._id || '',
  _id: pond._id,
  name: pond.name || String(position + 1),
  ...choicesOf(pond),
  stage: pond.stage || 'growout',
  volumeM3: numberText(pond.volumeM3),
  lengthM: numberText(pond.lengthM),
  widthM: numberText(pond.widthM),
  depthM: numberText(pond.depthM),
  fishCount: numberText(pond.fishCount),
  avgWeightGrams: numberText(pond.avgWeightGrams),
  lots: lotsFromPond(pond),
});

type WeightRange = Readonly<{ minWeightGrams?: NumberInput; maxWeightGrams?: NumberInput }>;

/** "900–1200", with a dash for an end that isn't known; empty when neither is. */
export function weightRange({ minWeightGrams: min, maxWeightGrams: max }: WeightRange): string {
  const ends = [min, max].map(numberText);
  return ends.some(Boolean) ? ends.map((end) => end || '—').join('–') : '';
}

/** The pond's stock in one line; its units are the same in both languages. */
export function formatLots(pond: PondRecord): string {
  const lots = listOf(pond.lots);
  if (lots.length) {
    const parts = lots.map(({ band, estimatedKg }) =>
      [
        band && i18n.tValue('fisheries.band.', band, band),
        numberText(estimatedKg) && `${estimatedKg} kg`,
      ]
        .filter(Boolean)
        .join(' '),
    );
    return parts.filter(Boolean).join(' · ');
  }
  const weight = weightRange(pond) || pond.avgWeightGrams;
  return [
    pond.biomassKg && `${pond.biomassKg} kg`,
    weight && `${weight} g`,
    pond.fishCount && `× ${pond.fishCount}`,
  ]
    .filter(Boolean)
    .join(' ');
}
