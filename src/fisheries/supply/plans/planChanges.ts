import { listOf } from '../../../core/listOf';
import type { HarvestPlan } from '../../../gateway/endpoints/fisheryRecords';
import {
  emptyPlanLoad,
  emptyPlanTruck,
  type PlanForm,
  type PlanLoadForm,
  type PlanTruckForm,
} from '../../domain/trucks';
import { planFormOf } from './planForm';

/** A plan as it was opened, and the form that it filled. */
export interface OpenedPlan {
  plan: HarvestPlan;
  form: PlanForm;
}

/** Parts of one thing: half of each would make a third. */
const PLATE = ['plateLeft', 'plateLetter', 'plateMid', 'plateRight'] as const;
const FACTORY = ['processingFactoryId', 'destination', 'factory'] as const;
const INSPECTOR = ['inspectorId', 'inspector'] as const;

/**
 * What the user changed since the plan was opened, put upon the plan as colleagues have left it
 * meanwhile. Fails where their changes can't be told apart.
 */
export function withChanges(
  { plan, form }: OpenedPlan,
  edited: PlanForm,
  now: HarvestPlan,
): PlanForm {
  if (listOf(now.trucks).length < listOf(plan.trucks).length) throw new Error();
  const newest = planFormOf(now);
  const [offered] = listOf(plan.trucks).length ? [] : form.trucks;
  const entered = edited.trucks.find(({ key }) => key === offered?.key);
  // Each of two colleagues entered a first truck of their own: one stands beside the other.
  const isAnother = entered && contradicts(entered, newest.trucks[0]!);
  return {
    ...withFields(form, edited, newest, [INSPECTOR]),
    trucks: withTrucks(isAnother ? [] : form.trucks, edited.trucks, newest.trucks),
  };
}

function withFields<Values extends object>(
  before: Values,
  after: Values,
  now: Values,
  groups: readonly (readonly (keyof Values)[])[],
): Values {
  const changed = (Object.keys(after) as (keyof Values)[])
    .filter((name) => after[name] !== before[name])
    .flatMap((name) => groups.find((group) => group.includes(name)) ?? [name]);
  return Object.assign({ ...now }, ...changed.map((name) => ({ [name]: after[name] }))) as Values;
}

const isIn = (rows: readonly { key: string }[], row: { key: string }): boolean =>
  rows.some(({ key }) => key === row.key);

/**
 * A truck's place names it, also that of the empty one which a plan without trucks offers: one
 * colleague may enter its driver there, another its loads.
 */
function withTrucks(
  before: readonly PlanTruckForm[],
  after: readonly PlanTruckForm[],
  now: readonly PlanTruckForm[],
): PlanTruckForm[] {
  const kept = now.map((truck, place) => {
    const was = before[place];
    if (!was) return truck;
    const is = after.find(({ key }) => key === was.key);
    // After a removal another one stands here: it would take the changes, or go in its place.
    const hasMoved = !isNamedLike(truck, was) && before.some((other) => isNamedLike(truck, other));
    if (hasMoved || (!is && !isNamedLike(truck, was))) throw new Error();
    return is
      ? {
          ...withFields(was, is, truck, [PLATE, FACTORY]),
          loads: withLoads(was.loads, is.loads, truck.loads),
        }
      : removed(truck);
  });
  return [...kept, ...after.filter((truck) => !isIn(before, truck))];
}

const NAMES = ['driverName', ...PLATE] as const;

const contradicts = (one: PlanTruckForm, other: PlanTruckForm): boolean =>
  NAMES.some((name) => one[name] && other[name] && one[name] !== other[name]);

const isNamedLike = (one: PlanTruckForm, other: PlanTruckForm): boolean =>
  NAMES.every((name) => one[name] === other[name]);

/** Isn't sent, but shows that its place mattered if the truck has left for the factory. */
const removed = ({ sentToFactoryAt, processingSessionId }: PlanTruckForm): PlanTruckForm => ({
  ...emptyPlanTruck(),
  sentToFactoryAt,
  processingSessionId,
});

const isSameLoad = (one: PlanLoadForm, other: PlanLoadForm): boolean =>
  one.basketCount === other.basketCount &&
  one.fishCount === other.fishCount &&
  one.weight === other.weight;

/** Loads have neither ids nor lasting places: one is known by its figures. */
function withLoads(
  before: readonly PlanLoadForm[],
  after: readonly PlanLoadForm[],
  now: readonly PlanLoadForm[],
): PlanLoadForm[] {
  const loads = [...now];
  for (const was of before) {
    const is = after.find(({ key }) => key === was.key);
    if (is && isSameLoad(is, was)) continue;
    const place = loads.findIndex((load) => isSameLoad(load, was));
    if (place >= 0) loads.splice(place, 1, ...(is ? [is] : []));
    else if (is && !isSameLoad(was, emptyPlanLoad())) throw new Error();
    else if (is) loads.push(is);
  }
  return [...loads, ...after.filter((load) => !isIn(before, load))];
}
