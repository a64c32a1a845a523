import { isSameId } from '../../../core/idOf';
import type { InventoryLine } from '../../../gateway/endpoints/fisheryRecords';
import { isSameLine, withEdits } from '../../domain/inventory';
import { isKept, lineOf, type AssetRow } from './assetRows';

type Lines = readonly InventoryLine[];

/** The lines of the form, each under the key of its row. */
const linesByKey = (rows: readonly AssetRow[]) =>
  new Map(rows.filter(isKept).map((row) => [row.key, lineOf(row)]));

/**
 * Puts the rows of a form into the farm's list as it is by then. A try whose answer was lost may
 * have arrived: what it left there is known again, so that the next one adds no line twice.
 */
export function assetMerging(loaded: readonly AssetRow[]) {
  const stored = new Map(loaded.map((row) => [row.key, lineOf(row)]));
  const seen = new Set<string | undefined>();
  let tried: ReturnType<typeof linesByKey> = new Map();

  const recognise = (lines: Lines) => {
    for (const [key, line] of tried) {
      const id = stored.get(key)?._id;
      const filed = lines.find(
        (now) => (id ? isSameId(now, id) : !seen.has(now._id)) && isSameLine(now, line),
      );
      if (!filed) continue;
      stored.set(key, filed);
      seen.add(filed._id);
    }
  };
  const withRows = (rows: readonly AssetRow[], lines: Lines): Lines => {
    recognise(lines);
    const edited = [...linesByKey(rows)].map(([key, line]) => ({
      ...line,
      _id: stored.get(key)?._id,
    }));
    return withEdits([...stored.values()], edited)(lines);
  };

  return {
    /** Whether the row's change is too late: its line has gone to the shop or away. */
    isTooLate: (row: AssetRow, lines: Lines): boolean => {
      const was = stored.get(row.key);
      if (!was?._id || was.sentToShop || isSameLine(was, lineOf(row))) return false;
      const now = lines.find((line) => isSameId(line, was._id));
      return !now || Boolean(now.sentToShop);
    },
    /** The list to be written. */
    merge: (rows: readonly AssetRow[], lines: Lines): Lines => {
      const merged = withRows(rows, lines);
      lines.forEach(({ _id }) => seen.add(_id));
      tried = linesByKey(rows);
      return merged;
    },
    /** Whether the list says what the rows say, once they were sent. */
    isMerged: (rows: readonly AssetRow[], lines: Lines): boolean => {
      const merged = withRows(rows, lines);
      return (
        tried.size > 0 &&
        merged.length === lines.length &&
        merged.every((line, at) => line === lines[at])
      );
    },
  };
}
