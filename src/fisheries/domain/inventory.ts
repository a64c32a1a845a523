import { i18n } from '../../core/i18n';
import { isSameId } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { decided } from '../../core/proofs';
import { api } from '../../gateway/api';
import type {
  FarmInventory,
  FarmRecord,
  InventoryFishType,
  InventoryLine,
} from '../../gateway/endpoints/fisheryRecords';
import { countedNumber, withoutNoise } from './numbers';

/** In the order of pickers. */
export const INVENTORY_FISH_TYPES = [
  { id: 'gutted', labelKey: 'fisheries.inventory.fishGutted' },
  { id: 'ungutted', labelKey: 'fisheries.inventory.fishUngutted' },
  { id: 'white', labelKey: 'fisheries.inventory.fishWhite' },
  { id: 'triploid', labelKey: 'fisheries.inventory.fishTriploid' },
] as const;

/** A type that isn't ours shows as it was written. */
export function inventoryFishTypeLabel(fishType: string | null | undefined): string {
  const id = (fishType ?? '').trim();
  const known = INVENTORY_FISH_TYPES.find((type) => type.id === id);
  return known ? i18n.t(known.labelKey) : id;
}

export const inventoryFishTypeOptions = (): { id: InventoryFishType; label: string }[] =>
  INVENTORY_FISH_TYPES.map(({ id, labelKey }) => ({ id, label: i18n.t(labelKey) }));

/** The service's own total, or the sum of the lines. */
export const inventoryTotalTons = ({ totalTons, lines }: FarmInventory = {}): number =>
  totalTons ??
  withoutNoise(listOf(lines).reduce((sum, line) => sum + countedNumber(line.amountTons), 0));

export const inventoryLinePayload = (line: InventoryLine): InventoryLine => ({
  ...(line._id && { _id: line._id }),
  fishWeightGrams: line.fishWeightGrams ?? null,
  amountTons: line.amountTons ?? null,
  fishType: line.fishType || '',
  sentToShop: Boolean(line.sentToShop),
});

export const isSameLine = (a: InventoryLine, b: InventoryLine): boolean =>
  (['fishWeightGrams', 'amountTons', 'fishType'] as const).every(
    (field) => (a[field] ?? '') === (b[field] ?? ''),
  );

/** For `write`: takes an asset line off its farm; one that went to the shop meanwhile stays. */
export function removalOfLine(line: InventoryLine) {
  const linesOf = ({ inventory }: FarmRecord) => listOf(inventory?.lines);
  const find = (farm: FarmRecord) =>
    linesOf(farm).find((one) =>
      line._id ? isSameId(one, line) : !one._id && isSameLine(one, line),
    );
  const linesLeft = (farm: FarmRecord) => linesOf(farm).filter((one) => one !== find(farm));
  return {
    onNewest: true as const,
    request: (farm: FarmRecord) =>
      api.updateFisheriesFarm(farm._id, {
        inventory: { lines: linesLeft(farm).map(inventoryLinePayload) },
      }),
    proof: decided(
      (farm: FarmRecord) => {
        const now = find(farm);
        if (!now) return 'gone';
        return now.sentToShop ? 'atShop' : 'here';
      },
      (place) => place === 'gone',
    ),
    show: (farm: FarmRecord): FarmRecord => ({
      ...farm,
      inventory: { lines: [...linesLeft(farm)] },
    }),
  };
}

/**
 * What the user changed between the lines as loaded and as edited, put upon the lines as they are now.
 * All else stays as colleagues left it, and so does each line that has gone to the shop.
 */
export const withEdits =
  (loaded: readonly InventoryLine[], edited: readonly InventoryLine[]) =>
  (lines: readonly InventoryLine[]): readonly InventoryLine[] => {
    const find = (among: readonly InventoryLine[], line: InventoryLine) =>
      among.find((one) => isSameId(one, line));
    const kept = lines.flatMap((line) => {
      if (line.sentToShop) return line;
      // Nothing tells it from the others but the form, which brings it along.
      if (!line._id) return [];
      const before = find(loaded, line);
      if (!before) return line;
      const after = find(edited, line);
      if (!after) return [];
      return isSameLine(before, after) ? line : after;
    });
    return [...kept, ...edited.filter(({ _id, sentToShop }) => !_id && !sentToShop)];
  };
