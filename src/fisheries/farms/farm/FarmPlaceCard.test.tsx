/*
 * Plays two quick picks on the map against a slow first save and a refused second one. The map is
 * mocked, so its last props tell what is shown and its onChange stands for a tap.
 */
import { act, render } from '@testing-library/react';
import { api } from '../../../gateway/api';
import type { FarmRecord, GeoPoint } from '../../../gateway/endpoints/fisheryRecords';
import { NeshanMapPicker } from '../../maps/NeshanMapPicker';
import { FarmPlaceCard } from './FarmPlaceCard';

jest.mock('../../../gateway/api', () => ({ api: { updateFisheriesFarm: jest.fn() } }));
jest.mock('../../maps/NeshanMapPicker', () => ({ NeshanMapPicker: jest.fn(() => null) }));

const shown = () => jest.mocked(NeshanMapPicker).mock.lastCall![0];
const pick = (lat: number) => act(async () => shown().onChange!(lat, 51));

test('the newest point stays on the map until it is saved, and goes when it is refused', async () => {
  const save = jest.mocked(api.updateFisheriesFarm);
  const card = (location: GeoPoint) => {
    const data: FarmRecord = { _id: 'farm', location };
    const loaded = { data, read: async () => data, newest: async () => data };
    return <FarmPlaceCard farm={data} loaded={loaded as never} />;
  };
  const { rerender } = render(card({ lat: 30, lng: 51 }));

  // Holds the first save open until the test calls it.
  let answer = () => {};
  save.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = () => resolve({ success: true });
    }),
  );
  // The second pick comes while 31 is still being saved, so it has to wait.
  await pick(31);
  await pick(32);
  rerender(card({ lat: 31, lng: 51 }));
  expect(shown().lat).toBe(32);

  // Hits only the save of 32; the map then falls back to the farm's 31.
  save.mockRejectedValue(Object.assign(new Error('refused'), { status: 403 }));
  await act(async () => answer());
  expect(save.mock.calls.map(([, farm]) => farm.location?.lat)).toEqual([31, 32]);
  expect(shown()).toMatchObject({ lat: 31, refusals: 1 });
});
