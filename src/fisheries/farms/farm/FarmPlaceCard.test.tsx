import { act, render } from '@testing-library/react';
import { api } from '../../../gateway/api';
import type { GeoPoint } from '../../../gateway/endpoints/fisheryRecords';
import { NeshanMapPicker } from '../../maps/NeshanMapPicker';
import { FarmPlaceCard } from './FarmPlaceCard';

jest.mock('../../../gateway/api', () => ({ api: { updateFisheriesFarm: jest.fn() } }));
jest.mock('../../maps/NeshanMapPicker', () => ({ NeshanMapPicker: jest.fn(() => null) }));

const shown = () => jest.mocked(NeshanMapPicker).mock.lastCall![0];
const pick = (lat: number) => act(async () => shown().onChange!(lat, 51));

test('an older answer never moves the farm back, and a refusal does', async () => {
  const save = jest.mocked(api.updateFisheriesFarm);
  let finishReload = () => {};
  const reload = () => new Promise<void>((resolve) => (finishReload = resolve));
  const card = (location: GeoPoint) => (
    <FarmPlaceCard farm={{ _id: 'farm', location }} work={{ reload, show: () => {} } as never} />
  );
  const { rerender } = render(card({ lat: 30, lng: 51 }));

  save.mockResolvedValue({ success: true });
  await pick(31);
  await pick(32);
  rerender(card({ lat: 31, lng: 51 }));
  expect(shown().lat).toBe(32);

  save.mockRejectedValue(new Error('refused'));
  await act(async () => finishReload());
  expect(save.mock.calls.map(([, farm]) => farm.location?.lat)).toEqual([31, 32]);
  expect(shown().lat).toBe(31);
});
