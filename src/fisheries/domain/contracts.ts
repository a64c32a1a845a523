/*
 * Gathers contract records into rounds for display, and converts and prices the weight bands of
 * the contract form. Records pass through `contractKey` and `contractTime` into `groupRounds`, and
 * each group becomes a `ContractRound` whose terms come from one chosen contract. Stored bands
 * become text through `bandsFromStored`, and the totals are computed from that text, so they can
 * follow the typing. A blank counts as 0 in these totals, while unreadable text gives null for its
 * line and is left out of the sums.
 */
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import type { ContractRecord, ContractWeightBand } from '../../gateway/endpoints/fisheryRecords';
import {
  formatGroupedNumber,
  numberText,
  parseLooseNumber,
  rounded,
  withoutNoise,
  type NumberInput,
  type NumberRule,
  type StoredTexts,
} from './numbers';
import { dayBucket, groupRounds, newRoundId } from './rounds';
import { newRowKey } from './rowKeys';

/** One agreement, with the contracts that were written for it. Its terms are those of `head`. */
export interface ContractRound {
  /** Stays the same for the same records. */
  id: string;
  /**
   * Empty for a round that was grouped by inspection or by hour; `id` is filled even then.
   */
  roundId: string;
  /**
   * The first one found among the items, which need not be that of `head`.
   */
  inspectionId: string;
  /**
   * May be a signing time, where the contract has no creation time.
   */
  createdAt: string | undefined;
  items: ContractRecord[];
  /**
   * `partial` means that some contracts are signed but not all, whatever the state of the others.
   */
  status: 'signed' | 'partial' | 'pending_sign' | 'draft';
  head: ContractRecord;
  price: string;
  sort: string;
  contractCode: string;
  expiresAt: string | null;
  startedAt: string | null;
  ownerNationalId: string;
  fishType: string;
  /**
   * Numbers are freed of floating-point noise; anything else stays as the record has it.
   */
  agreedTons: ContractRecord['agreedTons'];
  totalPrice: ContractRecord['totalPrice'];
  weightBands: ContractWeightBand[];
}

const contractTime = ({ createdAt, signedAt }: ContractRecord) => createdAt || signedAt;

/**
 * The round's own id comes first, since contracts of one inspection may belong to different
 * rounds. Older groupings get a prefix: inspection 7f3 gives `insp_7f3`, and a contract with
 * neither id, made at 09:05 on 2026-05-01, gives `legacy_2026-05-01T09`.
 */
function contractKey(contract: ContractRecord): string {
  const inspectionId = idOf(contract.inspectionId);
  if (contract.roundId) return contract.roundId;
  return inspectionId ? `insp_${inspectionId}` : `legacy_${dayBucket(contractTime(contract))}`;
}

export function groupContractRounds(
  contracts: readonly ContractRecord[] | null | undefined,
): ContractRound[] {
  return groupRounds(listOf(contracts), contractKey, contractTime).map(({ id, items, time }) => {
    // The price agreement lends its terms wherever it stands in the group; without one, the first
    // contract does.
    const head = items.find(({ kind }) => kind === 'price_sort_fix') ?? items[0]!;
    return {
      id,
      roundId: items[0]!.roundId || '',
      inspectionId: items.map((contract) => idOf(contract.inspectionId)).find(Boolean) ?? '',
      createdAt: time,
      items,
      status: statusOf(items),
      head,
      price: head.price || '',
      sort: head.sort || '',
      contractCode: head.contractCode || '',
      expiresAt: head.expiresAt || null,
      startedAt: head.startedAt || null,
      ownerNationalId: head.ownerNationalId || '',
      fishType: head.fishType || '',
      agreedTons:
        typeof head.agreedTons === 'number' ? withoutNoise(head.agreedTons) : head.agreedTons,
      totalPrice: head.totalPrice,
      weightBands: head.weightBands ?? [],
    };
  });
}

/** A cancelled contract counts like a draft. */
function statusOf(contracts: readonly ContractRecord[]): ContractRound['status'] {
  // This has to come before the check for some signed contracts, which a fully signed round would
  // pass too.
  if (contracts.every(({ status }) => status === 'signed')) return 'signed';
  if (contracts.some(({ status }) => status === 'signed')) return 'partial';
  return contracts.some(({ status }) => status === 'pending_sign') ? 'pending_sign' : 'draft';
}

export const newContractRoundId = (): string => newRoundId('cr');

/** A weight band as typed, perhaps with commas between thousands. */
export interface ContractBandForm {
  key: string;
  minWeightGrams: string;
  maxWeightGrams: string;
  pricePerKg: string;
  tons: string;
  /**
   * The price text as it was opened, which `contractBandLineTotal` hands to the parser along with
   * the current text.
   */
  stored?: StoredTexts;
}

/**
 * A function and not a constant, because each row needs a key of its own.
 */
export const emptyContractBand = (): ContractBandForm => ({
  key: newRowKey(),
  minWeightGrams: '',
  maxWeightGrams: '',
  pricePerKg: '',
  tons: '',
});

export function bandsFromStored(
  bands: readonly ContractWeightBand[] | null | undefined,
): ContractBandForm[] {
  const forms = listOf(bands).map((band) => {
    // Spread into the form below, so at opening the price field and its stored text are equal.
    const stored = { pricePerKg: formatGroupedNumber(band.pricePerKg) };
    return {
      key: newRowKey(),
      stored,
      ...stored,
      minWeightGrams: numberText(band.minWeightGrams),
      maxWeightGrams: numberText(band.maxWeightGrams),
      tons: formatGroupedNumber(band.tons),
    };
  });
  // The form gets at least one row to type in, even for null or an empty list.
  return forms.length ? forms : [emptyContractBand()];
}

type PricedBand = Readonly<{
  tons?: NumberInput;
  pricePerKg?: NumberInput;
  stored?: StoredTexts;
}>;

/** Nothing typed counts as 0. */
const amount = (value: NumberInput, rule?: NumberRule) =>
  numberText(value).trim() ? (parseLooseNumber(value, rule) ?? NaN) : 0;

/** Whole toman; null for what is no number. */
export function contractBandLineTotal({ tons, pricePerKg, stored }: PricedBand): number | null {
  const price = amount(pricePerKg, { whole: true, stored: stored?.pricePerKg });
  // Tons times 1000 makes kilograms, the unit of the price. NaN from either side runs through to
  // the check below.
  const total = rounded(amount(tons) * 1000 * price);
  return Number.isFinite(total) ? total : null;
}

/**
 * Both sums are null when no band has a usable value. A single blank band gives 0 for both.
 */
export function contractBandsSummary(bands: readonly PricedBand[] = []): {
  agreedTons: number | null;
  totalPrice: number | null;
} {
  const sum = (values: readonly (number | null)[]) => {
    // Unreadable tons arrive as NaN and unreadable line totals as null, so both are dropped. The
    // length is checked next because `reduce` without a start value throws on an empty list.
    const known = values.filter((value) => value !== null && Number.isFinite(value)) as number[];
    return known.length ? known.reduce((total, value) => total + value) : null;
  };
  const agreedTons = sum(bands.map(({ tons }) => amount(tons)));
  return {
    agreedTons: agreedTons && withoutNoise(agreedTons),
    totalPrice: sum(bands.map(contractBandLineTotal)),
  };
}
