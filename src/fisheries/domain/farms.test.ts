/*
 * Checks that `readFarm` rejects answers without a usable record, whether `data` is absent,
 * undefined or an empty object.
 */
import { api } from '../../gateway/api';
import { readFarm } from './farms';

jest.mock('../../gateway/api', () => ({ api: { getFisheriesFarm: jest.fn() } }));

test.each([{}, { data: undefined }, { data: {} }])(
  '%j is no farm without records',
  async (answer) => {
    jest.mocked(api.getFisheriesFarm).mockResolvedValue(answer as never);
    await expect(readFarm('farm')).rejects.toThrow();
  },
);
