import { idOf } from '../../../core/idOf';
import type { Problems } from '../../../core/useDraft';
import type { HarvestPlan, HarvestPlanBody } from '../../../gateway/endpoints/fisheryRecords';
import type { FisheriesRights } from '../../domain/access';
import {
  serializeTrucks,
  truckPlateString,
  trucksFromStored,
  validatePlanLoads,
  wasSent,
  type PlanForm,
  type PlanLoadForm,
  type PlanTruckForm,
} from '../../domain/trucks';
import { unreadNumber, type RowNumber, type RowProblem } from '../../kit/rowProblem';

/** What the user may fill in. */
export interface PlanRights {
  head: boolean;
  inspector: boolean;
  /** Permit, driver, plate, ice, factory. */
  logistics: boolean;
  /** Seal, baskets, loads. */
  harvest: boolean;
}

/**
 * Without a plan, those for a new one. What is pressed beside a plan, such as sending a truck to its
 * factory, is open to all who see it: the service judges.
 */
export function planRights(access: FisheriesRights, plan?: HarvestPlan): PlanRights {
  return {
    head: plan ? access.canEditAssigned(plan) : access.can('harvest_plan_create'),
    inspector: plan ? access.isOffice : access.can('harvest_plan_create'),
    logistics: access.can('truck_write'),
    harvest: plan ? access.canFillPlanTrucks(plan) : access.isOffice,
  };
}

export const planFormOf = (plan: HarvestPlan): PlanForm => ({
  planId: idOf(plan),
  date: Number.isNaN(Date.parse(plan.plannedAt ?? '')) ? '' : (plan.plannedAt ?? ''),
  factory: plan.factory || '',
  veinTeam: plan.veinTeam || '',
  inspectorId: idOf(plan.inspectorId),
  inspector: plan.inspectorName || '',
  contractCode: plan.contractCode || '',
  notes: plan.notes || '',
  trucks: trucksFromStored(plan.trucks, plan.permitStatus),
});

export const planBody = (form: PlanForm, rights: PlanRights): HarvestPlanBody => ({
  ...(rights.head && {
    // A day that was picked is its midnight in UTC.
    plannedAt: new Date(form.date).toISOString(),
    factory: form.factory,
    veinTeam: form.veinTeam,
    ...(rights.inspector && {
      inspectorId: form.inspectorId.trim(),
      inspectorName: form.inspector,
    }),
    contractCode: form.contractCode.trim(),
    notes: form.notes.trim(),
  }),
  ...((rights.logistics || rights.harvest) && { trucks: serializeTrucks(form.trucks) }),
});

/** All that a plan holds, as a save would send it. */
function storedBody(plan: HarvestPlan): HarvestPlanBody {
  const form = planFormOf(plan);
  const rights = { head: form.date !== '', inspector: true, logistics: true, harvest: true };
  return planBody(form, rights);
}

/** A new plan whose answer was lost is known by its head: others may have filled in its trucks. */
export function isSamePlan(plan: HarvestPlan, sent: HarvestPlanBody): boolean {
  const stored: HarvestPlanBody = { ...storedBody(plan), trucks: sent.trucks };
  return (Object.keys(sent) as (keyof HarvestPlanBody)[]).every(
    (name) => stored[name] === sent[name],
  );
}

/** Each value under the way to it, such as "trucks 0 loads 1 weight"; none for what is empty. */
function valuesOf(part: unknown, way: readonly string[] = []): [string, unknown][] {
  if (typeof part === 'object' && part) {
    return Object.entries(part).flatMap(([name, inner]) => valuesOf(inner, [...way, name]));
  }
  // The sum of the loads follows them.
  return part === undefined || part === '' || way.at(-1) === 'capacityTons'
    ? []
    : [[way.join(' '), part]];
}

/**
 * Whether a save has arrived whose answer was lost: all that it changed stands in the plan, however
 * much colleagues have added to it since.
 */
export function hasChanged(before: HarvestPlan, sent: HarvestPlanBody, now: HarvestPlan): boolean {
  const [was, wanted, is] = [storedBody(before), sent, storedBody(now)].map(
    (body) => new Map(valuesOf(body)),
  ) as [Map<string, unknown>, Map<string, unknown>, Map<string, unknown>];
  const changes = [...was.keys(), ...wanted.keys()].filter(
    (way) => way.split(' ')[0]! in sent && was.get(way) !== wanted.get(way),
  );
  return changes.every((way) => is.get(way) === wanted.get(way));
}

export const LOGISTICS_COUNTS = [
  'iceBlockCount',
  'icePowderCount',
  'boxCount',
  'tubCount',
] as const;
export const BASKET_COUNTS = ['fullBasketCount', 'emptyBasketCount'] as const;
export const LOAD_NUMBERS = [
  { name: 'basketCount', label: 'fisheries.plan.loadBasketCount', whole: true },
  { name: 'fishCount', label: 'fisheries.plan.loadFishCount', whole: true },
  { name: 'weight', label: 'fisheries.plan.loadWeight' },
] as const satisfies readonly RowNumber<keyof PlanLoadForm>[];

/** By the truck; a load's field is its key. */
export function truckProblem(
  trucks: readonly PlanTruckForm[],
  rights: PlanRights,
): RowProblem | undefined {
  return (
    unreadCount(trucks, rights) ??
    (rights.harvest ? incompleteLoad(trucks) : undefined) ??
    (rights.logistics ? missingFactory(trucks) : undefined)
  );
}

function unreadCount(
  trucks: readonly PlanTruckForm[],
  { logistics, harvest }: PlanRights,
): RowProblem | undefined {
  const names = [...(logistics ? LOGISTICS_COUNTS : []), ...(harvest ? BASKET_COUNTS : [])];
  const counts = names.map((name) => ({
    name,
    label: `fisheries.plan.${name}` as const,
    whole: true,
  }));
  for (const truck of trucks) {
    const load = harvest ? unreadNumber(truck.loads, LOAD_NUMBERS) : undefined;
    const found = unreadNumber([truck], counts) ?? (load && { ...load, field: load.key });
    if (found) return { ...found, key: truck.key };
  }
  return undefined;
}

function incompleteLoad(trucks: readonly PlanTruckForm[]): RowProblem | undefined {
  const found = validatePlanLoads(trucks);
  const truck = found && trucks[found.truck - 1];
  const load = truck?.loads[(found?.load ?? 0) - 1];
  if (!found || !load) return undefined;
  return {
    key: truck.key,
    field: load.key,
    text: (t) => t('fisheries.plan.loadRequiredFields', found),
  };
}

function missingFactory(trucks: readonly PlanTruckForm[]): RowProblem | undefined {
  const truck = trucks.find(
    (one) => hasLogistics(one) && !wasSent(one) && !one.processingFactoryId.trim(),
  );
  return (
    truck && {
      key: truck.key,
      field: 'processingFactoryId',
      text: 'fisheries.plan.processingFactoryRequired',
    }
  );
}

const hasLogistics = (truck: PlanTruckForm): boolean =>
  [
    truck.driverName,
    truckPlateString(truck),
    truck.destination,
    truck.trackingCode,
    ...LOGISTICS_COUNTS.map((name) => truck[name]),
  ].some(Boolean);

export const planProblems =
  (rights: PlanRights) =>
  (form: PlanForm): Problems<PlanForm> => ({
    date: !form.date && 'fisheries.plan.dateRequired',
    trucks: truckProblem(form.trucks, rights)?.text,
    inspectorId: rights.head && !form.inspectorId.trim() && 'fisheries.insp.inspectorRequired',
  });
