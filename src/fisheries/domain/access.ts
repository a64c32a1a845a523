import { useMemo } from 'react';
import { idOf, isSameId } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { useLoad, type LoadStatus } from '../../core/useLoad';
import { api } from '../../gateway/api';
import { recordOf } from '../../gateway/failures';
import type {
  FarmRecord,
  FarmSummary,
  FisheriesCapability,
  FisheriesInspector,
  FisheriesProfile,
  HarvestPlan,
  InspectionRecord,
  TonnageEstimate,
} from '../../gateway/endpoints/fisheryRecords';
import { isPurchaseInspection } from './inspections';

const NO_CAPABILITIES: Readonly<Record<FisheriesCapability, boolean>> = {
  farm_verify: false,
  inspection_create: false,
  harvest_plan_create: false,
  contract_write: false,
  lab_review: false,
  truck_write: false,
  shop_hub: false,
  inventory_shop_send: false,
};

type Assigned = Pick<InspectionRecord | HarvestPlan, 'inspectorId'>;

/** What the screens may offer the user; the service checks every request itself. */
export interface FisheriesRights {
  /** What the profile itself grants. Buttons ask `can`. */
  caps: Readonly<Record<FisheriesCapability, boolean>>;
  /** The capability itself, or the office: it may do everything but work in the shop. */
  can: (capability: FisheriesCapability) => boolean;
  /** Whom the user may assign. */
  pool: readonly FisheriesInspector[];
  /** Empty when unknown, and then nobody's. */
  userId: string;
  isOffice: boolean;
  /** The office, or the one to whom the record is assigned. */
  canEditAssigned: (record?: Assigned) => boolean;
  canFillPlanTrucks: (plan?: Assigned) => boolean;
}

export interface FisheriesAccess extends FisheriesRights {
  /** For screens that refuse who has no right: a cut line must not read as a refusal. */
  profile: LoadStatus<FisheriesProfile>;
}

export function rightsOf(profile: FisheriesProfile = {}): FisheriesRights {
  const caps = { ...NO_CAPABILITIES, ...profile.myCapabilities };
  const isOffice = Boolean(profile.isOffice);
  const userId = idOf(profile.id || '');
  const canEditAssigned = (record?: Assigned) => isOffice || isSameId(userId, record?.inspectorId);
  return {
    caps,
    can: (capability) => Boolean(caps[capability]) || (isOffice && capability !== 'shop_hub'),
    pool: listOf(profile.inspectorPool),
    userId,
    isOffice,
    canEditAssigned,
    canFillPlanTrucks: canEditAssigned,
  };
}

/** Without any right until the profile has come. */
export function useFisheriesAccess(): FisheriesAccess {
  const profile = useLoad(() => recordOf(api.getFisheriesMe()), { once: true });
  const rights = useMemo(() => rightsOf(profile.data), [profile.data]);
  return { ...rights, profile };
}

/** The office doesn't count: the farm is its creator's. */
export const isFarmCreator = (
  farm: Pick<FarmSummary, 'createdBy'> | undefined,
  { userId }: Pick<FisheriesRights, 'userId'>,
): boolean => isSameId(userId, farm?.createdBy);

export const isPurchaseInspector = (
  farm: Pick<FarmRecord, 'inspections'> | undefined,
  userId: string,
): boolean =>
  listOf(farm?.inspections).some(
    (inspection) => isPurchaseInspection(inspection) && isSameId(userId, inspection.inspectorId),
  );

/** The farm's ponds and asset lines. */
export const mayEditAssets = (
  farm: Pick<FarmRecord, 'inspections'> | undefined,
  { isOffice, userId }: Pick<FisheriesRights, 'isOffice' | 'userId'>,
): boolean => isOffice || isPurchaseInspector(farm, userId);

/** Its recorder's, and the farm's creator's. */
export const mayEditEstimate = (
  farm: Pick<FarmSummary, 'createdBy'> | undefined,
  estimate: Pick<TonnageEstimate, 'createdBy'> | undefined,
  { userId }: Pick<FisheriesRights, 'userId'>,
): boolean => isFarmCreator(farm, { userId }) || isSameId(userId, estimate?.createdBy);
