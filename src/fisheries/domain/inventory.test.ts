import type { InventoryLine } from '../../gateway/endpoints/fisheryRecords';
import { inventoryTotalTons, withEdits, withoutLine } from './inventory';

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

test('an edit of the list undoes nothing that colleagues did meanwhile', () => {
  const line = (_id: string, amountTons: number, sentToShop = false) => ({
    _id,
    amountTons,
    sentToShop,
  });
  const loaded = ['untouched', 'edited', 'removed', 'sent', 'gone'].map((id) => line(id, 1));
  const edited = [
    line('untouched', 1),
    line('edited', 2),
    line('sent', 2),
    line('gone', 2),
    { amountTons: 3 },
  ];
  const now = [
    line('sent', 1, true),
    line('added', 5),
    line('untouched', 4),
    line('edited', 1),
    line('removed', 1),
  ];
  expect(withEdits(loaded, edited)(now)).toEqual([
    line('sent', 1, true),
    line('added', 5),
    line('untouched', 4),
    line('edited', 2),
    { amountTons: 3 },
  ]);
});
