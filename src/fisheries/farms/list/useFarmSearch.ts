import { useMemo, useState } from 'react';
import { listOf } from '../../../core/listOf';
import { matchesSearch } from '../../../core/search';
import { useFormer } from '../../../core/useFormer';
import { useLoad, type LoadStatus } from '../../../core/useLoad';
import { useSettled } from '../../../core/useSearch';
import { isSameId } from '../../../core/idOf';
import { api } from '../../../gateway/api';
import type { FarmSummary } from '../../../gateway/endpoints/fisheryRecords';

const PAGE_SIZE = 30;
const TYPING_PAUSE_MS = 450;

/** Stands for the place of farms that have none. */
export const NO_PLACE = '—';

export interface FarmPlace {
  province: string;
  city: string;
}

interface Filter extends FarmPlace {
  q: string;
}

interface FoundFarms {
  farms: readonly FarmSummary[];
  total: number;
  page: number;
  pages: number;
}

async function readFarms(filter: Filter): Promise<FoundFarms> {
  const { province, city } = filter;
  if (province !== NO_PLACE && city !== NO_PLACE) return readPage(filter);
  // The gateway can't be asked for these, so they are picked out of all.
  const known = { ...filter, province: province.replace(NO_PLACE, ''), city: '' };
  let found = await readPage(known);
  while (found.page < found.pages) found = await readOn(found, known);
  const farms = found.farms.filter((farm) => isAt(farm, filter));
  return { farms, total: farms.length, page: 1, pages: 1 };
}

async function readPage(filter: Filter, page = 1): Promise<FoundFarms> {
  const answer = await api.listFisheriesFarms({ ...filter, page, limit: PAGE_SIZE });
  return {
    farms: listOf(answer.data),
    total: answer.total || 0,
    page,
    pages: answer.pages || 1,
  };
}

async function readOn(found: FoundFarms, filter: Filter): Promise<FoundFarms> {
  const next = await readPage(filter, found.page + 1);
  // A farm registered meanwhile moves the last one of a page to the next.
  const shown = new Set(found.farms.map(({ _id }) => _id));
  return { ...next, farms: [...found.farms, ...next.farms.filter(({ _id }) => !shown.has(_id))] };
}

const isAt = (farm: FarmSummary, { province, city }: FarmPlace) =>
  (!province || (farm.province || NO_PLACE) === province) &&
  (!city || (farm.city || NO_PLACE) === city);

/**
 * Farms by name and place, found by the gateway. Until its answer is there, those of the former
 * ones show that fit what was typed.
 */
export function useFarmSearch() {
  const [query, setQuery] = useState('');
  const [place, choosePlace] = useState<FarmPlace>({ province: '', city: '' });
  const asked = useSettled(query, TYPING_PAUSE_MS);
  const filter: Filter = { q: asked, ...place };
  const loaded = useLoad(() => readFarms(filter), {
    key: JSON.stringify(filter),
    more: (found) => (found.page < found.pages ? readOn(found, filter) : undefined),
  });
  const shown = useFormer(loaded);
  const found = shown.data;
  const isAwaited = loaded.loading || query !== asked;

  const farms = useMemo(() => {
    if (!found || !isAwaited) return found?.farms;
    const fitting = found.farms.filter(
      (farm) =>
        isAt(farm, place) &&
        matchesSearch(query, farm.name, farm.ownerName, farm.ownerPhone, farm.city, farm.province),
    );
    // None of these says nothing about all the others.
    return fitting.length > 0 ? fitting : undefined;
  }, [found, isAwaited, place, query]);
  const list: LoadStatus<readonly FarmSummary[]> = {
    ...shown,
    error: isAwaited ? undefined : shown.error,
    data: farms,
  };

  /** Takes a deleted farm off the list; what then stands there is read without a word. */
  const remove = (farmId: string) => {
    loaded.setData((now) => ({
      ...now,
      farms: now.farms.filter(({ _id }) => !isSameId(_id, farmId)),
      total: Math.max(0, now.total - 1),
    }));
    void loaded.reload();
  };

  return {
    query,
    setQuery,
    place,
    choosePlace,
    list,
    /** All that the newest answer held, whatever was typed since. */
    found,
    hasMore: !isAwaited && found !== undefined && found.page < found.pages,
    remove,
  };
}
