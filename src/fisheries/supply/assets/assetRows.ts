import { listOf } from '../../../core/listOf';
import type { Translate } from '../../../core/i18n';
import type { InventoryLine } from '../../../gateway/endpoints/fisheryRecords';
import { countedNumber, numberText, parseLooseNumber, rounded } from '../../domain/numbers';
import { newRowKey } from '../../domain/rowKeys';
import { numberProblem } from '../../kit/numberProblem';

/** An asset line as typed. */
export interface AssetRow extends Pick<InventoryLine, '_id' | 'sentToShop'> {
  key: string;
  fishWeightGrams: string;
  amountTons: string;
  fishType: NonNullable<InventoryLine['fishType']>;
}

export const assetRow = (line: InventoryLine = {}): AssetRow => ({
  key: newRowKey(),
  _id: line._id,
  fishWeightGrams: numberText(line.fishWeightGrams),
  amountTons: numberText(line.amountTons),
  fishType: line.fishType || '',
  sentToShop: Boolean(line.sentToShop),
});

/** Never empty. */
export function assetRows(lines: readonly InventoryLine[] | undefined): AssetRow[] {
  const rows = listOf(lines).map(assetRow);
  return rows.length ? rows : [assetRow()];
}

export const lineOf = (row: AssetRow): InventoryLine => ({
  _id: row._id,
  fishWeightGrams: parseLooseNumber(row.fishWeightGrams) ?? null,
  amountTons: parseLooseNumber(row.amountTons) ?? null,
  fishType: row.fishType,
  sentToShop: row.sentToShop,
});

export const totalTons = (rows: readonly AssetRow[]): number =>
  rounded(
    rows.reduce((sum, row) => sum + countedNumber(lineOf(row).amountTons), 0),
    3,
  );

/** What went to the shop stays; of the others, those without any figure are nothing. */
export const isKept = (row: AssetRow): boolean =>
  Boolean(row.sentToShop || row.fishWeightGrams.trim() || row.amountTons.trim());

/** Where the save stops first; without a key it is the whole list that lacks something. */
export interface RowProblem {
  key?: string;
  field?: 'fishWeightGrams' | 'amountTons' | 'fishType';
  text: string;
}

export function problemOf(rows: readonly AssetRow[], t: Translate): RowProblem | undefined {
  const kept = rows.filter(isKept);
  if (!kept.length) return { text: t('fisheries.inventory.needLine') };
  for (const row of kept.filter(({ sentToShop }) => !sentToShop)) {
    const { key } = row;
    for (const field of ['fishWeightGrams', 'amountTons'] as const) {
      const problem = numberProblem(row[field], t(`fisheries.inventory.${field}`));
      if (problem) return { key, field, text: problem(t) };
    }
    if (!row.fishType)
      return { key, field: 'fishType', text: t('fisheries.inventory.fishTypeRequired') };
  }
  return undefined;
}
