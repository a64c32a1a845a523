import type { InventoryLine } from '../../gateway/endpoints/fisheryRecords';
import { inventoryTotalTons, withoutLine } from './inventory';

const lines: InventoryLine[] = [
  { _id: 'new' },
  { _id: 'a', amountTons: 0.1 },
  { _id: 'b', amountTons: 0.2, sentToShop: true },
  { amountTons: null },
];

test.each<[string, InventoryLine, number, (string | undefined)[] | undefined]>([
  ['the line itself, wherever it stands now', { _id: 'a' }, 0, ['new', 'b', undefined]],
  ['nothing when it went to the shop meanwhile', { _id: 'b' }, 1, undefined],
  ['nothing when it is gone', { _id: 'gone' }, 0, undefined],
  ['by its place when it has no id', {}, 3, ['new', 'a', 'b']],
])('removes %s', (_what, line, position, left) => {
  expect(withoutLine(line, position)(lines)?.map(({ _id }) => _id)).toEqual(left);
});

test('takes the total of the service, else a sum without noise', () => {
  expect(inventoryTotalTons({ lines })).toBe(0.3);
  expect(inventoryTotalTons({ lines, totalTons: 0 })).toBe(0);
});
