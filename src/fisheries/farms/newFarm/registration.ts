import { createFiling } from '../../../core/useFiling';
import { api } from '../../../gateway/api';
import type { FarmBody, FarmSummary } from '../../../gateway/endpoints/fisheryRecords';

export type NewFarm = Record<
  'name' | 'ownerName' | 'ownerPhone' | 'province' | 'city' | 'waterSource',
  string
>;

export const EMPTY_FARM: NewFarm = {
  name: '',
  ownerName: '',
  ownerPhone: '',
  province: '',
  city: '',
  waterSource: '',
};

const SHOWN_IN_LISTS = ['name', 'ownerName', 'province', 'city'] as const;
const isSame = (filed: FarmSummary, farm: FarmBody) =>
  SHOWN_IN_LISTS.every((field) => (filed[field] ?? '').trim() === (farm[field] ?? '').trim());

/**
 * Registers one farm, once even when its answer is lost, and gives its id. There are thousands: a
 * lost one is looked for by its name.
 */
export function farmRegistration(): (farm: NewFarm) => Promise<string> {
  let name = '';
  const { file } = createFiling<FarmBody, FarmSummary>({
    list: () => api.listFisheriesFarms({ q: name.trim(), limit: 100 }),
    file: (farm) => {
      name = farm.name;
      return api.createFisheriesFarm(farm);
    },
    isSame,
  });
  return (farm) => {
    name ||= farm.name;
    return file({ ...farm, ponds: [] });
  };
}
