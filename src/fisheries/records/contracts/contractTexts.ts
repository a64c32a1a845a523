/*
 * Turns the values of a contract round into what the screen shows: texts for sort, fish type,
 * field names and price, and a pill with label and colour. The tables hold text keys instead of
 * finished texts, so the functions look a translation up when they run, in the language of that
 * moment. A price goes through the same wording in toman wherever a total is stored.
 */
import { formatNumber } from '../../../core/amounts';
import { i18n, type TextKey } from '../../../core/i18n';
import { ownWords } from '../../../core/ownWords';
import type { ContractFishType, ContractSort } from '../../../gateway/endpoints/fisheryRecords';
import type { ContractRound } from '../../domain/contracts';
import { statusColor } from '../../kit/statusColor';
import type { ContractDraft } from './contractDraft';

export const SORT_TEXTS: Readonly<Record<ContractSort, TextKey>> = {
  factory: 'fisheries.contractRound.sortFactory',
  farm: 'fisheries.contractRound.sortFarm',
};

export const FISH_TYPE_TEXTS: Readonly<Record<ContractFishType, TextKey>> = {
  white: 'fisheries.contractRound.fishWhite',
  gutted: 'fisheries.contractRound.fishGutted',
  ungutted: 'fisheries.contractRound.fishUngutted',
};

/**
 * Typed by the fields of ContractDraft, so a field added to the draft doesn't compile until it has
 * a label here.
 */
export const TERM_LABELS: Readonly<Record<keyof ContractDraft, TextKey>> = {
  inspectionId: 'fisheries.contractRound.linkedPurchase',
  contractCode: 'fisheries.contractRound.contractCode',
  ownerNationalId: 'fisheries.contractRound.ownerNationalId',
  startedAt: 'fisheries.contractRound.startedAt',
  expiresAt: 'fisheries.contractRound.expiresAt',
  sort: 'fisheries.contractRound.sort',
  fishType: 'fisheries.contractRound.fishType',
  bands: 'fisheries.contractRound.weightBands',
  notes: 'fisheries.notes',
  content: 'fisheries.contractRound.draftOptional',
};

/** Empty for none. */
export function fishTypeText(fishType: string): string {
  // The cast lets any text be looked up: an empty or unknown fish type finds no key and ends as an
  // empty text instead of a failed translation.
  const key = (FISH_TYPE_TEXTS as Partial<Record<string, TextKey>>)[fishType];
  return key ? i18n.t(key) : '';
}

/** "300,000,000 toman", in Latin digits like all figures of the fisheries; a dash for none. */
export const inToman = (amount: number | null): string =>
  Number.isFinite(amount)
    ? ownWords(`${formatNumber(amount, 'en', 3)} ${i18n.t('fisheries.contractRound.toman')}`)
    : '—';

/** Old contracts only hold the price as it was written. */
export function totalPriceText({
  totalPrice,
  price,
}: Pick<ContractRound, 'totalPrice' | 'price'>): string {
  // Null and undefined both count as no total, and then the written price is shown unchanged. A
  // total of 0 is still a total. In English, 1250000 becomes "1,250,000 toman"; a total that
  // Number can't read becomes the dash.
  return (totalPrice ?? undefined) === undefined ? price : inToman(Number(totalPrice));
}

export function contractPill({ items, status }: ContractRound) {
  // The round itself would count as a draft.
  const isCancelled = items.every((contract) => contract.status === 'cancelled');
  // A single contract that isn't cancelled is enough to keep the round's own status.
  const shown = isCancelled ? 'cancelled' : status;
  // The text key is built from the status, so each status a round can have needs a text under this
  // prefix.
  return { label: i18n.t(`fisheries.contractRound.status.${shown}`), color: statusColor(shown) };
}
