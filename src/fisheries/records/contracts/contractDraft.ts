import { extractAmountDigits } from '../../../core/amounts';
import { formatDateJalali } from '../../../core/dates';
import { idOf } from '../../../core/idOf';
import { typedNumber } from '../../../core/numberInput';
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
import {
  formatGroupedNumber,
  numberText,
  parseLooseNumber,
  wholeNumberIn,
} from '../../domain/numbers';
import { CONTRACT_WEIGHT_PRESETS } from '../../domain/options';
import { unreadNumber, type RowNumber, type RowProblem } from '../../kit/rowProblem';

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

const commasIn = (text: string) => text.split(',').length - 1;

/**
 * What a band's field shows of what was typed: a number in thousands, all else as it stands. The
 * separators that the field has set itself stand in odd places after the next digit; any other comma
 * is the user's, who may have meant a fraction by it.
 */
export function typedBandNumber(text: string, shown = ''): string {
  const typed = typedNumber(text, true);
  const isNextPress =
    Math.abs(typed.length - shown.length) <= 1 && commasIn(typed) <= commasIn(shown);
  const isOwn = isNextPress && shown === formatGroupedNumber(shown);
  return isOwn || !typed.includes(',') ? formatGroupedNumber(typed) : typed;
}

export const BAND_NUMBERS = [
  { name: 'minWeightGrams', label: 'fisheries.minWeightGrams' },
  { name: 'maxWeightGrams', label: 'fisheries.maxWeightGrams' },
  { name: 'pricePerKg', label: 'fisheries.contractRound.pricePerKg', whole: true },
  { name: 'tons', label: 'fisheries.contractRound.bandTons' },
] as const satisfies readonly RowNumber<keyof ContractBandForm>[];

const isBlank = (band: ContractBandForm) => BAND_NUMBERS.every(({ name }) => !band[name].trim());

/** What keeps the bands from being sent; where none says anything, the first one lacks it. */
export const bandProblem = (bands: readonly ContractBandForm[]): RowProblem | undefined =>
  unreadNumber(bands, BAND_NUMBERS) ??
  (bands.every(isBlank)
    ? {
        key: bands[0]?.key ?? '',
        field: 'minWeightGrams',
        text: 'fisheries.contractRound.bandsRequired',
      }
    : undefined);

/** Goes into the first band that is still blank, else into a new one. */
export function withPreset(
  bands: readonly ContractBandForm[],
  { minWeightGrams, maxWeightGrams }: (typeof CONTRACT_WEIGHT_PRESETS)[number],
): ContractBandForm[] {
  const blank = bands.find(isBlank);
  const filled = {
    ...(blank ?? emptyContractBand()),
    minWeightGrams: String(minWeightGrams),
    maxWeightGrams: String(maxWeightGrams),
  };
  return blank ? bands.map((band) => (band === blank ? filled : band)) : [...bands, filled];
}

/** The bands that say something, as they are sent: their numbers as texts. */
const weightBandsOf = (bands: readonly ContractBandForm[]): ContractWeightBand[] =>
  bands
    .filter((band) => !isBlank(band))
    .map((band) => ({
      minWeightGrams: numberText(parseLooseNumber(band.minWeightGrams)),
      maxWeightGrams: numberText(parseLooseNumber(band.maxWeightGrams)),
      pricePerKg: numberText(wholeNumberIn(band, 'pricePerKg')),
      tons: numberText(parseLooseNumber(band.tons)),
      lineTotal: contractBandLineTotal(band),
    }));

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
  bands: bandProblem(draft.bands)?.text,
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
