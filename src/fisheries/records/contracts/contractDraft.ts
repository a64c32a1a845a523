import { extractAmountDigits } from '../../../core/amounts';
import { formatDateJalali } from '../../../core/dates';
import { toLatinDigits } from '../../../core/digits';
import { idOf } from '../../../core/idOf';
import type { Problems } from '../../../core/useDraft';
import type {
  ContractBody,
  ContractFishType,
  ContractRecord,
  ContractSort,
  ContractWeightBand,
} from '../../../gateway/endpoints/fisheryRecords';
import {
  bandsFromStored,
  contractBandLineTotal,
  contractBandsSummary,
  emptyContractBand,
  type ContractBandForm,
} from '../../domain/contracts';
import { formatGroupedNumber, numberText, parseGroupedNumber } from '../../domain/numbers';
import { CONTRACT_WEIGHT_PRESETS } from '../../domain/options';

export const CONTRACT_SORTS = ['factory', 'farm'] as const satisfies readonly ContractSort[];
export const CONTRACT_FISH_TYPES = [
  'white',
  'gutted',
  'ungutted',
] as const satisfies readonly ContractFishType[];

const ID_LENGTH = 10;

/** A contract as its form holds it. */
export interface ContractDraft {
  /** Of the purchase that it belongs to; empty for one that stands alone. */
  inspectionId: string;
  contractCode: string;
  ownerNationalId: string;
  startedAt: string;
  expiresAt: string;
  sort: ContractSort | '';
  fishType: ContractFishType | '';
  bands: readonly ContractBandForm[];
  notes: string;
  content: string;
}

export function contractDraft(
  contract: ContractRecord = {},
  linkInspectionId: string = '',
): ContractDraft {
  return {
    inspectionId: idOf(contract.inspectionId) || linkInspectionId,
    contractCode: numberText(contract.contractCode),
    ownerNationalId: typedNationalId(contract.ownerNationalId),
    startedAt: contract.startedAt || '',
    expiresAt: contract.expiresAt || '',
    sort: CONTRACT_SORTS.find((sort) => sort === contract.sort) ?? '',
    fishType: CONTRACT_FISH_TYPES.find((type) => type === contract.fishType) ?? '',
    bands: bandsFromStored(contract.weightBands),
    notes: contract.notes || '',
    content: contract.content || '',
  };
}

export const typedNationalId = (text: string | undefined): string =>
  extractAmountDigits(text).slice(0, ID_LENGTH);

/**
 * What a band's field shows of what was typed: digits in thousands, with one point at most. Many
 * write 2.5 as ۲/۵, which must not become 25.
 */
export function typedBandNumber(text: string): string {
  const [whole = '', ...parts] = toLatinDigits(text)
    .replace(/[٫/]/g, '.')
    .replace(/[^0-9.]/g, '')
    .split('.');
  return formatGroupedNumber(parts.length ? `${whole}.${parts.join('')}` : whole);
}

const BAND_FIELDS = ['minWeightGrams', 'maxWeightGrams', 'pricePerKg', 'tons'] as const;

/** Goes into the first band that is still blank, else into a new one. */
export function withPreset(
  bands: readonly ContractBandForm[],
  { minWeightGrams, maxWeightGrams }: (typeof CONTRACT_WEIGHT_PRESETS)[number],
): ContractBandForm[] {
  const blank = bands.find((band) => BAND_FIELDS.every((name) => !band[name].trim()));
  const filled = {
    ...(blank ?? emptyContractBand()),
    minWeightGrams: String(minWeightGrams),
    maxWeightGrams: String(maxWeightGrams),
  };
  return blank ? bands.map((band) => (band === blank ? filled : band)) : [...bands, filled];
}

/** The bands that say something, as they are sent. */
function weightBandsOf(bands: readonly ContractBandForm[]): ContractWeightBand[] {
  return bands
    .filter((band) => BAND_FIELDS.some((name) => parseGroupedNumber(band[name])))
    .map((band) => ({
      minWeightGrams: parseGroupedNumber(band.minWeightGrams),
      maxWeightGrams: parseGroupedNumber(band.maxWeightGrams),
      pricePerKg: parseGroupedNumber(band.pricePerKg),
      tons: parseGroupedNumber(band.tons),
      lineTotal: contractBandLineTotal(band),
    }));
}

export const contractProblems = (draft: ContractDraft): Problems<ContractDraft> => ({
  contractCode: !draft.contractCode.trim() && 'fisheries.contractRound.codeRequired',
  startedAt: !draft.startedAt && 'fisheries.contractRound.startRequired',
  expiresAt: !draft.expiresAt && 'fisheries.contractRound.expiryRequired',
  ownerNationalId:
    draft.ownerNationalId !== '' &&
    draft.ownerNationalId.length !== ID_LENGTH &&
    'fisheries.contractRound.nationalIdInvalid',
  sort: !draft.sort && 'fisheries.contractRound.sortRequired',
  fishType: !draft.fishType && 'fisheries.contractRound.fishTypeRequired',
  bands: !weightBandsOf(draft.bands).length && 'fisheries.contractRound.bandsRequired',
});

/** Of a draft without problems. */
export function contractBody(draft: ContractDraft): ContractBody {
  const { agreedTons, totalPrice } = contractBandsSummary(draft.bands);
  return {
    ...(draft.inspectionId && { inspectionId: draft.inspectionId }),
    contractCode: draft.contractCode.trim(),
    ownerNationalId: draft.ownerNationalId,
    startedAt: draft.startedAt,
    expiresAt: draft.expiresAt,
    sort: draft.sort as ContractSort,
    fishType: draft.fishType as ContractFishType,
    agreedTons,
    totalPrice,
    weightBands: weightBandsOf(draft.bands),
    price: totalPrice === null ? '' : String(totalPrice),
    content: draft.content.trim(),
    notes: draft.notes.trim(),
  };
}

export const isSameContract = (one: ContractBody, other: ContractBody): boolean =>
  JSON.stringify(one) === JSON.stringify(other);

/** The gateway may write a day in another way than the app. */
const termsOf = (draft: ContractDraft): ContractBody => ({
  ...contractBody(draft),
  startedAt: formatDateJalali(draft.startedAt),
  expiresAt: formatDateJalali(draft.expiresAt),
});

export const hasSameTerms = (one: ContractDraft, other: ContractDraft): boolean =>
  isSameContract(termsOf(one), termsOf(other));

/** The terms that have become others. */
export const changedTerms = (before: ContractDraft, now: ContractDraft): (keyof ContractDraft)[] =>
  (Object.keys(now) as (keyof ContractDraft)[]).filter(
    (name) => !hasSameTerms(before, { ...before, [name]: now[name] }),
  );
