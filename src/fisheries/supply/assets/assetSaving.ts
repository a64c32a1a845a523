import { delivery } from '../../../core/delivery';
import { listOf } from '../../../core/listOf';
import type { InventoryLine } from '../../../gateway/endpoints/fisheryRecords';
import type { Id } from '../../../gateway/url';
import { readFarm } from '../../domain/farms';
import { changeInventory, isSameLine, withEdits } from '../../domain/inventory';
import { isKept, lineOf, type AssetRow } from './assetRows';

/** The lines of the form, each under the key of its row. */
const linesByKey = (rows: readonly AssetRow[]) =>
  new Map(rows.filter(isKept).map((row) => [row.key, lineOf(row)]));

/**
 * Writes the rows into the farm's list as it is by then. A try whose answer was lost may have
 * arrived: what it left there is known again, so that the next one adds no line twice.
 */
export function assetSaving(farmId: Id, loaded: readonly AssetRow[]) {
  const deliver = delivery();
  const stored = new Map(loaded.map((row) => [row.key, lineOf(row)]));
  const seen = new Set<string | undefined>();
  let tried: ReturnType<typeof linesByKey> = new Map();

  const recognise = (lines: readonly InventoryLine[]) => {
    for (const [key, line] of tried) {
      const id = stored.get(key)?._id;
      const filed = lines.find(
        (now) => (id ? now._id === id : !seen.has(now._id)) && isSameLine(now, line),
      );
      if (!filed) continue;
      stored.set(key, filed);
      seen.add(filed._id);
    }
  };
  const withRows = (rows: readonly AssetRow[]) => (lines: readonly InventoryLine[]) => {
    recognise(lines);
    const edited = [...linesByKey(rows)].map(([key, line]) => ({
      ...line,
      _id: stored.get(key)?._id,
    }));
    return withEdits([...stored.values()], edited)(lines);
  };

  return (rows: readonly AssetRow[]): Promise<void> =>
    deliver(
      () =>
        changeInventory(farmId, (lines) => {
          const changed = withRows(rows)(lines);
          lines.forEach(({ _id }) => seen.add(_id));
          tried = linesByKey(rows);
          return changed;
        }),
      async () => {
        const lines = listOf((await readFarm(farmId)).inventory?.lines);
        const changed = withRows(rows)(lines);
        return changed.length === lines.length && changed.every((line, at) => line === lines[at]);
      },
    );
}
