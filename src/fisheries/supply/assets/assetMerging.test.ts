/*
 * Tests assetMerging without a gateway: filed gives new lines an _id, and the result is handed
 * back as the farm's list.
 */
import type { InventoryLine } from '../../../gateway/endpoints/fisheryRecords';
import { assetMerging } from './assetMerging';
import { assetRow, assetRows } from './assetRows';

const typed = (amountTons: string) => ({ ...assetRow(), amountTons, fishType: 'white' as const });
/** As the gateway keeps it. */
const filed = (lines: readonly InventoryLine[]) =>
  lines.map((line, at) => ({ ...line, _id: line._id ?? `new-${at}` }));

test('after a lost answer the next try neither adds a line twice nor loses a change', () => {
  const lines = [{ _id: 'a', amountTons: 1, fishType: 'white', fishWeightGrams: null } as const];
  const [stored] = assetRows(lines);
  const added = typed('2');
  const { merge, isMerged } = assetMerging([stored!]);
  const first = [{ ...stored!, amountTons: '5' }, added];
  expect(isMerged(first, lines)).toBe(false);

  // The first try has reached the farm, but the form isn't told so, as when the answer is lost.
  const arrived = filed(merge(first, lines));
  expect(isMerged(first, arrived)).toBe(true);
  const now = [...arrived, { _id: 'colleague', amountTons: 9 }];
  // The stored row goes back to 1, the added one becomes 3 and another 3 joins. The line of the
  // first try is known again by its content, so it turns from 2 into 3 in its place, and the
  // colleague's 9 stays.
  const corrected = [stored!, { ...added, amountTons: '3' }, typed('3')];
  expect(isMerged(corrected, now)).toBe(false);
  expect(merge(corrected, now).map(({ amountTons }) => amountTons)).toEqual([1, 3, 9, 3]);
});

test('a change comes too late once its line has gone to the shop or away', () => {
  const lines = [
    { _id: 'a', amountTons: 1 },
    { _id: 'b', amountTons: 1 },
    { _id: 'c', amountTons: 1 },
  ];
  const rows = assetRows(lines);
  const { isTooLate } = assetMerging(rows);
  const edited = rows.map((row) => ({ ...row, amountTons: '2' }));
  // Line a was changed but is still there, b has gone to the shop and c is missing.
  const now = [
    { _id: 'a', amountTons: 3 },
    { ...lines[1]!, sentToShop: true },
  ];
  expect(edited.map((row) => isTooLate(row, now))).toEqual([false, true, true]);
  expect(rows.map((row) => isTooLate(row, now))).toEqual([false, false, false]);
});
