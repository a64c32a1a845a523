import { RequestFailure } from '../../../gateway/failures';
import type { InventoryLine } from '../../../gateway/endpoints/fisheryRecords';
import { assetRow, assetRows } from './assetRows';
import { assetSaving } from './assetSaving';

const mockFarm = { lines: [] as InventoryLine[], fails: [] as ('reading' | 'answer')[] };
jest.mock('../../../gateway/api', () => ({
  api: {
    getFisheriesFarm: async () => {
      if (mockFarm.fails[0] === 'reading') throw mockCut(mockFarm.fails.shift());
      return { data: { inventory: { lines: mockFarm.lines } } };
    },
    updateFisheriesFarm: async (_farm: string, { inventory }: { inventory: typeof mockFarm }) => {
      mockFarm.lines = inventory.lines.map((line, at) => ({ _id: `new-${at}`, ...line }));
      if (mockFarm.fails[0] === 'answer') throw mockCut(mockFarm.fails.shift());
      return { success: true };
    },
  },
}));
const mockCut = (what = '') => new RequestFailure('offline', what);

const typed = (amountTons: string) => ({ ...assetRow(), amountTons, fishType: 'white' as const });
const tons = () => mockFarm.lines.map(({ amountTons }) => amountTons);

beforeEach(() => {
  mockFarm.lines = [{ _id: 'a', amountTons: 1, fishType: 'white', fishWeightGrams: null }];
  mockFarm.fails = [];
});

test('a save whose answer was lost is known again by what it left', async () => {
  const rows = assetRows(mockFarm.lines);
  mockFarm.fails = ['answer'];
  await assetSaving('farm', rows)([...rows, typed('2')]);
  expect(tons()).toEqual([1, 2]);
});

test('after a lost answer the next try neither adds a line twice nor loses a change', async () => {
  const [stored] = assetRows(mockFarm.lines);
  const added = typed('2');
  const save = assetSaving('farm', [stored!]);
  mockFarm.fails = ['answer', 'reading'];
  await expect(save([{ ...stored!, amountTons: '5' }, added])).rejects.toThrow('answer');
  mockFarm.lines.push({ _id: 'colleague', amountTons: 9 });
  await save([stored!, { ...added, amountTons: '3' }, typed('3')]);
  expect(tons()).toEqual([1, 3, 9, 3]);
});
