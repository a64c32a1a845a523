/*
 * Checks the removal of an asset line, the total of an inventory, and the merging of a user's
 * edits into a list that others have changed. The gateway is mocked, so the tests can look at what
 * would be sent.
 */
import { api } from '../../gateway/api';
import type { InventoryLine } from '../../gateway/endpoints/fisheryRecords';
import { inventoryTotalTons, removalOfLine, withEdits } from './inventory';

jest.mock('../../gateway/api', () => ({ api: { updateFisheriesFarm: jest.fn() } }));

/**
 * The last line has neither an id nor figures; it can be found only by comparing fields.
 */
const lines: InventoryLine[] = [
  { _id: 'new' },
  { _id: 'a', amountTons: 0.1 },
  { _id: 'b', amountTons: 0.2, sentToShop: true },
  { amountTons: null },
];

// In the second row the empty fish type matches the line without an id, since null, missing and
// empty compare alike. The line "new" has the same blank figures but is passed over for having an
// id.
test.each<[string, InventoryLine, string, (string | undefined)[]]>([
  ['wherever it stands now', { _id: 'a' }, 'notDone', ['new', 'b', undefined]],
  ['by its figures when it has no id', { fishType: '' }, 'notDone', ['new', 'a', 'b']],
  ['unless it went to the shop meanwhile', { _id: 'b' }, 'overtaken', []],
  ['unless it is gone already', { _id: 'gone' }, 'done', []],
])('removes a line %s', async (_what, line, verdict, left) => {
  const { proof, request } = removalOfLine(line);
  // The farm as the user first saw it, with the line not yet at the shop; the verdict depends on
  // what changed since.
  const opened = { _id: 'farm', inventory: { lines: [{ ...line, sentToShop: false }] } };
  const farm = { _id: 'farm', inventory: { lines } };
  expect(proof.judge(farm, opened)).toBe(verdict);
  if (verdict !== 'notDone') return;
  await request(farm);
  const [, sent] = jest.mocked(api.updateFisheriesFarm).mock.lastCall!;
  expect(sent.inventory?.lines.map(({ _id }) => _id)).toEqual(left);
});

// 0.1 and 0.2 add up to 0.30000000000000004 before the noise is cut, and missing amounts count as
// 0. A given total of 0 is still a total.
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
  // "sent" ignores the edit to 2, "untouched" keeps a colleague's 4, and "gone" is not brought
  // back by its edit.
  expect(withEdits(loaded, edited)(now)).toEqual([
    line('sent', 1, true),
    line('added', 5),
    line('untouched', 4),
    line('edited', 2),
    { amountTons: 3 },
  ]);
});
