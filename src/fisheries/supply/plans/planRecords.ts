import { isSameId } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import type { FarmRecord, HarvestPlan, PlanTruck } from '../../../gateway/endpoints/fisheryRecords';
import type { Id } from '../../../gateway/url';

export const planOf = (
  farm: Pick<FarmRecord, 'harvestPlans'> | undefined,
  planId: Id | undefined,
): HarvestPlan | undefined => listOf(farm?.harvestPlans).find((plan) => isSameId(plan, planId));

/** The farm with the plan as a write has left it. */
export const withPlan = (
  farm: FarmRecord,
  planId: Id,
  changes: Partial<HarvestPlan>,
): FarmRecord => ({
  ...farm,
  harvestPlans: listOf(farm.harvestPlans).map((plan) =>
    isSameId(plan, planId) ? { ...plan, ...changes } : plan,
  ),
});

/**
 * Trucks have no ids: another may stand at the place since the plan was read, or this one may go to
 * another factory.
 */
export const isSameTruck = (one: PlanTruck, other: PlanTruck | undefined): boolean =>
  (['carNo', 'driverName', 'processingFactoryId'] as const).every(
    (name) => (one[name] || '') === (other?.[name] || ''),
  );
