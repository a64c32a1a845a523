import { listOf } from '../../../core/listOf';
import type { InventoryLine } from '../../../gateway/endpoints/fisheryRecords';
import { countedNumber, numberText, parseLooseNumber, rounded } from '../../domain/numbers';
import { newRowKey } from '../../domain/rowKeys';
import { unreadNumber, type RowNumber, type RowProblem } from '../../kit/rowProblem';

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

const NUMBERS = [
  { name: 'fishWeightGrams', label: 'fisheries.inventory.fishWeightGrams' },
  { name: 'amountTons', label: 'fisheries.inventory.amountTons' },
] as const satisfies readonly RowNumber<keyof AssetRow>[];

/** Where the save stops first; a list that says nothing lacks its first figure. */
export function assetProblem(rows: readonly AssetRow[]): RowProblem | undefined {
  const kept = rows.filter(isKept);
  if (!kept.length) {
    const text = 'fisheries.inventory.needLine';
    return { key: rows[0]?.key ?? '', field: 'fishWeightGrams', text };
  }
  const open = kept.filter(({ sentToShop }) => !sentToShop);
  const untyped = open.find(({ fishType }) => !fishType);
  return (
    unreadNumber(open, NUMBERS) ??
    (untyped && {
      key: untyped.key,
      field: 'fishType',
      text: 'fisheries.inventory.fishTypeRequired',
    })
  );
}
