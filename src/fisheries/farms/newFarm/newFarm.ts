import { listOf } from '../../../core/listOf';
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

/** There are thousands of farms, so those of one name are enough to find a new one among. */
export async function farmsNamed(names: readonly string[]): Promise<FarmSummary[]> {
  const found = await Promise.all(names.map((q) => api.listFisheriesFarms({ q, limit: 100 })));
  return found.flatMap(({ data }) => listOf(data));
}

const SHOWN_IN_LISTS = ['name', 'ownerName', 'province', 'city'] as const;

export const isSameFarm = (filed: FarmSummary, farm: FarmBody): boolean =>
  SHOWN_IN_LISTS.every((field) => (filed[field] ?? '').trim() === (farm[field] ?? '').trim());
