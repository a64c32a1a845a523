import { isSame, withEdits } from '../../domain/edits';
import {
  emptyPlanLoad,
  emptyPlanTruck,
  type PlanForm,
  type PlanLoadForm,
  type PlanTruckForm,
} from '../../domain/trucks';

/** Parts of one thing. */
const PLATE = ['plateLeft', 'plateLetter', 'plateMid', 'plateRight'] as const;
const FACTORY = ['processingFactoryId', 'destination', 'factory'] as const;
const INSPECTOR = ['inspectorId', 'inspector'] as const;

/**
 * What the user changed since the plan was opened, put upon the plan as colleagues have left it
 * meanwhile. What both changed is as the user wants it, also a truck that a colleague removed.
 */
export const withChanges = (opened: PlanForm, edited: PlanForm, now: PlanForm): PlanForm => ({
  ...withEdits(opened, edited, now, [INSPECTOR]),
  trucks: withRows(opened.trucks, edited.trucks, now.trucks, {
    tests: [isNamedLike, sharesName],
    mayStandFor: mayBeTruck,
    merge: (was, is, truck) =>
      is
        ? {
            ...withEdits(was, is, truck, [PLATE, FACTORY]),
            loads: withLoads(was.loads, is.loads, truck.loads),
          }
        : removedTruck(truck),
  }),
});

const withLoads = (
  before: readonly PlanLoadForm[],
  after: readonly PlanLoadForm[],
  now: readonly PlanLoadForm[],
): PlanLoadForm[] =>
  withRows(before, after, now, {
    tests: [isSameLoad],
    mayStandFor: (was) => !isSameLoad(was, emptyPlanLoad()),
    merge: (was, is, load) => (is && isSameLoad(is, was) ? load : is),
  });

interface Row {
  key: string;
}

interface RowRules<Kept extends Row> {
  /** By what a row is known, the surest first. */
  tests: ((was: Kept, stored: Kept) => boolean)[];
  /** Whether an unknown one at an edited row's place is that row, as a colleague has changed it. */
  mayStandFor: (was: Kept, is: Kept, stored: Kept) => boolean;
  /** Gives nothing for a row that goes. */
  merge: (was: Kept, is: Kept | undefined, stored: Kept) => Kept | undefined;
}

/** Neither trucks nor loads have ids, and their places change when others are removed. */
function withRows<Kept extends Row>(
  before: readonly Kept[],
  after: readonly Kept[],
  now: readonly Kept[],
  { tests, mayStandFor, merge }: RowRules<Kept>,
): Kept[] {
  const rowOf = new Map<Kept, Kept>();
  const found = new Set<string>();
  const isOf = ({ key }: Row) => after.find((row) => row.key === key);
  const pairUp = (isPair: (was: Kept, stored: Kept) => boolean) => {
    for (const was of before) {
      const stored = !found.has(was.key) && now.find((one) => !rowOf.has(one) && isPair(was, one));
      if (!stored) continue;
      rowOf.set(stored, was);
      found.add(was.key);
    }
  };
  tests.forEach(pairUp);
  pairUp((was, stored) => {
    const is = isOf(was);
    return is !== undefined && now[before.indexOf(was)] === stored && mayStandFor(was, is, stored);
  });

  const kept = now.flatMap((stored) => {
    const was = rowOf.get(stored);
    return was ? (merge(was, isOf(was), stored) ?? []) : stored;
  });
  const others = after.filter((is) => !found.has(is.key) && !before.some((was) => isSame(was, is)));
  return [...kept, ...others];
}

const NAMES = ['driverName', ...PLATE] as const;

const isNamedLike = (one: PlanTruckForm, other: PlanTruckForm): boolean =>
  NAMES.every((name) => one[name] === other[name]);

const sharesName = (one: PlanTruckForm, other: PlanTruckForm): boolean =>
  [['driverName'] as const, PLATE].some(
    (names) => names.some((name) => one[name]) && names.every((name) => one[name] === other[name]),
  );

const isNamed = (truck: PlanTruckForm): boolean => NAMES.some((name) => truck[name]);

/**
 * Another truck may have come in its place. One without a name is the same for whoever enters its
 * driver and whoever enters its loads, but not where two enter a driver each.
 */
const mayBeTruck = (was: PlanTruckForm, is: PlanTruckForm, truck: PlanTruckForm): boolean =>
  isNamed(was)
    ? isNamed(truck)
    : !NAMES.some((name) => is[name] && truck[name] && is[name] !== truck[name]);

/** Isn't sent, but shows that its place mattered if the truck has left for the factory. */
const removedTruck = ({ sentToFactoryAt, processingSessionId }: PlanTruckForm): PlanTruckForm => ({
  ...emptyPlanTruck(),
  sentToFactoryAt,
  processingSessionId,
});

const isSameLoad = (one: PlanLoadForm, other: PlanLoadForm): boolean =>
  one.basketCount === other.basketCount &&
  one.fishCount === other.fishCount &&
  one.weight === other.weight;
