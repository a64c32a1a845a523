import { refreshWith } from '../../core/refreshWith';
import { useLoad } from '../../core/useLoad';
import type { Id } from '../../gateway/url';
import { useFisheriesAccess } from '../domain/access';
import { readFarm } from '../domain/farms';

/**
 * A farm with all its records, and what the user may do there. Forms load `once`: a reload on their
 * return would throw away what was typed.
 */
export function useFarm(farmId: Id, { once }: { once?: boolean } = {}) {
  const loaded = useLoad(() => readFarm(farmId), { key: farmId, once });
  const access = useFisheriesAccess();
  return { loaded: refreshWith(loaded, access.profile), farm: loaded.data, access };
}
