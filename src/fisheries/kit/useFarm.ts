import { toldWith } from '../../core/refreshWith';
import { useLoad, type LoadStatus } from '../../core/useLoad';
import type { FarmRecord } from '../../gateway/endpoints/fisheryRecords';
import type { Id } from '../../gateway/url';
import { useFisheriesAccess } from '../domain/access';
import { readFarm } from '../domain/farms';

/** A farm with all its records, and what the user may do there. */
export function useFarm(farmId: Id, { once }: { once?: boolean } = {}) {
  const loaded = useLoad(() => readFarm(farmId), { key: farmId, once });
  const access = useFisheriesAccess();
  return {
    // Without the rights the buttons of those who have them are missing.
    loaded: toldWith(loaded, access.profile),
    farm: loaded.data,
    access,
  };
}

/** For forms, which read it once: a reload on their return would throw away what was typed. */
export function useFarmForm(farmId: Id) {
  const { loaded, farm, access } = useFarm(farmId, { once: true });
  // Rights are unknown, not missing, until the profile has come.
  const ready: LoadStatus<FarmRecord> = farm
    ? { ...access.profile, data: access.profile.data && farm }
    : loaded;
  return { loaded, ready, farm, access };
}
