/*
 * Turns stored trucks into form rows of plain texts and those rows back into payloads, and guards
 * the order of trucks that a factory already knows. Opening a plan goes through truckForm, which
 * settles older ice and permit data; saving goes through truckPayload, whose result also decides
 * whether a truck is empty. A truck is known by its index alone, so the functions at the end work
 * on positions and must judge emptiness just as serializeTrucks does. Weights are kilograms
 * throughout, also in fields and functions named after tons.
 */
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import type {
  PermitStatus,
  PlanTruck,
  PlanTruckBody,
  PlanTruckLoad,
} from '../../gateway/endpoints/fisheryRecords';
import {
  numberText,
  parseLooseNumber,
  rounded,
  wholeNumberIn,
  type NumberInput,
  type StoredTexts,
} from './numbers';
import { composeIranPlate, parseIranPlate } from './plates';
import { newRowKey } from './rowKeys';

/** Texts: `fisheries.plan.permitStatus`. */
export const PERMIT_STATUSES = ['not_done', 'in_progress', 'done'] as const;
/** Texts: `fisheries.plan.procKind`. */
export const PROC_KINDS = ['gutted', 'ungutted'] as const;

/** All values as typed. */
export interface PlanLoadForm {
  key: string;
  basketCount: string;
  fishCount: string;
  weight: string;
  /**
   * The count texts as they came from the record. They travel with the row so that a stored
   * fraction, such as 1.125 baskets, can go out again although typed counts must be whole.
   */
  stored?: StoredTexts;
}

/**
 * Gives the form its count fields and tells carriesSomething which counts make a truck worth
 * sending. A name added here must also be filled in truckForm and listed by hand in truckPayload,
 * or it is never sent.
 */
const TRUCK_COUNTS = [
  'iceBlockCount',
  'icePowderCount',
  'boxCount',
  'tubCount',
  'fullBasketCount',
  'emptyBasketCount',
] as const;
type TruckCounts = Record<(typeof TRUCK_COUNTS)[number], string>;

export interface PlanTruckForm extends TruckCounts {
  key: string;
  stored?: StoredTexts;
  /**
   * Holds kilograms. It is used only while no load has a readable weight; otherwise the sum of the
   * loads replaces it in the payload.
   */
  capacityTons: string;
  driverName: string;
  plateLeft: string;
  plateLetter: string;
  plateMid: string;
  plateRight: string;
  trackingCode: string;
  sealNo: string;
  destination: string;
  /** The factory's name, for a truck without a destination. */
  factory?: string;
  processingFactoryId: string;
  /**
   * This or sentToFactoryAt is enough for wasSent to hold the truck in its place.
   */
  processingSessionId: string;
  sentToFactoryAt: string;
  permitStatus: PermitStatus;
  /**
   * Rows made by truckForm have at least one load, blank if need be, so that there is something to
   * type into. Blank loads are dropped again in truckPayload.
   */
  loads: PlanLoadForm[];
}

export interface PlanForm {
  planId: string;
  date: string;
  factory: string;
  veinTeam: string;
  inspectorId: string;
  /** The inspector's name. */
  inspector: string;
  contractCode: string;
  notes: string;
  trucks: PlanTruckForm[];
}

export const toNum = parseLooseNumber;

function loadForm(load: PlanTruckLoad = {}): PlanLoadForm {
  // Has no weight, because weights may have fractions anyway and are read with toNum, without a
  // look at the stored text.
  const stored = {
    basketCount: numberText(load.basketCount),
    fishCount: numberText(load.fishCount),
  };
  return { key: newRowKey(), stored, ...stored, weight: numberText(load.weight) };
}

export const emptyPlanLoad = (): PlanLoadForm => loadForm();

/**
 * Narrows free text to a known status. Anything else becomes undefined, so callers can chain
 * fallbacks with ??.
 */
const permitOf = (status: string | undefined): PermitStatus | undefined =>
  PERMIT_STATUSES.find((known) => known === status);

const isKnown = (value: NumberInput) => numberText(value) !== '';

function truckForm(truck: PlanTruck, planPermit?: string): PlanTruckForm {
  const plate = parseIranPlate(truck.carNo);
  // Older trucks have one iceKg with an iceType instead of two counts. A single known count is
  // enough to treat the truck as new, and iceKg is then ignored.
  const isOld = !isKnown(truck.iceBlockCount) && !isKnown(truck.icePowderCount);
  // For an old truck the amount lands only in the field of its own type: powder with 300 gives
  // icePowderCount '300' and an empty iceBlockCount.
  const ice = (type: PlanTruck['iceType'], count: NumberInput) =>
    numberText(isOld ? (truck.iceType === type ? truck.iceKg : '') : count);
  // Goes into the form twice: as the editable texts, and under `stored` as the untouched originals
  // that wholeNumberIn gets to see on saving. For old trucks the original is the converted ice
  // amount.
  const stored: TruckCounts = {
    iceBlockCount: ice('block', truck.iceBlockCount),
    icePowderCount: ice('powder', truck.icePowderCount),
    boxCount: numberText(truck.boxCount),
    tubCount: numberText(truck.tubCount),
    fullBasketCount: numberText(truck.fullBasketCount),
    emptyBasketCount: numberText(truck.emptyBasketCount),
  };
  // Stored loads without any figure are left out, so they don't open as blank rows; if none
  // remains, one empty load takes their place below.
  const loads = listOf(truck.loads)
    .map(loadForm)
    .filter(({ basketCount, fishCount, weight }) => basketCount || fishCount || weight);
  return {
    key: newRowKey(),
    stored,
    ...stored,
    driverName: truck.driverName || '',
    plateLeft: plate.left,
    plateLetter: plate.letter,
    plateMid: plate.mid,
    plateRight: plate.right,
    capacityTons: numberText(truck.capacityTons),
    trackingCode: truck.trackingCode || '',
    sealNo: truck.sealNo || '',
    destination: truck.destination || truck.factory || '',
    processingFactoryId: idOf(truck.processingFactoryId),
    processingSessionId: idOf(truck.processingSessionId),
    sentToFactoryAt: truck.sentToFactoryAt || '',
    permitStatus: permitOf(truck.permitStatus) ?? permitOf(planPermit) ?? 'not_done',
    loads: loads.length ? loads : [emptyPlanLoad()],
  };
}

export const emptyPlanTruck = (): PlanTruckForm => truckForm({});

/**
 * A function and not a constant, so each form gets its own truck and load with fresh row keys.
 */
export const emptyPlanForm = (): PlanForm => ({
  planId: '',
  date: '',
  factory: '',
  veinTeam: '',
  inspectorId: '',
  inspector: '',
  contractCode: '',
  notes: '',
  trucks: [emptyPlanTruck()],
});

/** Never empty. A truck without a permit status takes the plan's. */
export function trucksFromStored(
  trucks: readonly PlanTruck[] | null | undefined,
  permitStatus?: string,
): PlanTruckForm[] {
  // The plan's permit is only a fallback: a known status on the truck itself wins, and with
  // neither the truck is 'not_done'.
  const forms = listOf(trucks).map((truck) => truckForm(truck, permitStatus));
  return forms.length ? forms : [emptyPlanTruck()];
}

/** A truck as typed or as stored. */
interface LoadedTruck {
  capacityTons?: NumberInput;
  loads?: readonly { weight?: NumberInput }[];
}

/**
 * Tells "nothing weighed" (undefined) from "weighs 0". One readable weight is enough for a sum,
 * with unreadable ones counting as 0; only undefined lets callers fall back to capacityTons. So
 * loads of '5' and '' give 5, and a lone '0' gives 0 even if a capacity is stored.
 */
function weighedLoads({ loads }: LoadedTruck): number | undefined {
  const weights = listOf(loads).map(({ weight }) => toNum(weight));
  return weights.some((weight) => weight !== undefined)
    ? weights.reduce<number>((sum, weight) => sum + (weight ?? 0), 0)
    : undefined;
}

/** A plain sum: for the screen it goes through `inKilograms`. */
export const truckLoadKg = (truck: LoadedTruck | null | undefined): number =>
  (truck && (weighedLoads(truck) ?? toNum(truck.capacityTons))) || 0;

export const sumTruckKg = (
  trucks: readonly (LoadedTruck | null | undefined)[] | null | undefined,
): number => listOf(trucks).reduce((sum, truck) => sum + truckLoadKg(truck), 0);

/** These two are kilograms as well, whatever their names say. */
export const truckLoadTons = truckLoadKg;
export const sumTruckTons = sumTruckKg;

export const truckPlateString = (truck: PlanTruckForm): string =>
  composeIranPlate({
    left: truck.plateLeft,
    letter: truck.plateLetter,
    mid: truck.plateMid,
    right: truck.plateRight,
  });

/**
 * Validation uses this as well as saving, so both read the same numbers from the typed texts.
 */
const loadPayload = (load: PlanLoadForm): PlanTruckLoad => ({
  basketCount: wholeNumberIn(load, 'basketCount'),
  fishCount: wholeNumberIn(load, 'fishCount'),
  weight: toNum(load.weight),
});

function truckPayload(truck: PlanTruckForm): PlanTruckBody {
  // A load stays if any figure could be read, and 0 is a figure. Loads that were left blank or
  // hold only unreadable text don't reach the payload.
  const loads = truck.loads
    .map(loadPayload)
    .filter((load) => Object.values(load).some((value) => value !== undefined));
  // Taken from the loads that are really sent. Rounding to three decimals below removes
  // floating-point remainders, as in 0.1 + 0.2.
  const weighed = weighedLoads({ loads });
  return {
    driverName: truck.driverName.trim(),
    carNo: truckPlateString(truck),
    iceBlockCount: wholeNumberIn(truck, 'iceBlockCount'),
    icePowderCount: wholeNumberIn(truck, 'icePowderCount'),
    capacityTons: weighed === undefined ? toNum(truck.capacityTons) : rounded(weighed, 3),
    trackingCode: truck.trackingCode.trim(),
    sealNo: truck.sealNo.trim(),
    boxCount: wholeNumberIn(truck, 'boxCount'),
    tubCount: wholeNumberIn(truck, 'tubCount'),
    destination: truck.destination.trim(),
    processingFactoryId: truck.processingFactoryId.trim() || undefined,
    processingSessionId: truck.processingSessionId.trim() || undefined,
    factory: (truck.destination || truck.factory || '').trim(),
    fullBasketCount: wholeNumberIn(truck, 'fullBasketCount'),
    emptyBasketCount: wholeNumberIn(truck, 'emptyBasketCount'),
    permitStatus: permitOf(truck.permitStatus) ?? 'not_done',
    loads,
  };
}

/** A factory alone doesn't make a truck. */
const carriesSomething = (truck: PlanTruckBody): boolean =>
  [truck.driverName, truck.carNo, truck.destination, truck.trackingCode, truck.sealNo].some(
    Boolean,
  ) ||
  truck.capacityTons !== undefined ||
  TRUCK_COUNTS.some((name) => truck[name] !== undefined) ||
  truck.permitStatus !== 'not_done' ||
  listOf(truck.loads).length > 0;

/** Drops empty trucks, which moves the later ones up: a truck's place is all that names it. */
export const serializeTrucks = (trucks: readonly PlanTruckForm[] = []): PlanTruckBody[] =>
  trucks.map(truckPayload).filter(carriesSomething);

/** The first load that lacks its baskets or its weight, both counted from 1. */
export function validatePlanLoads(
  trucks: readonly PlanTruckForm[],
): { truck: number; load: number } | undefined {
  for (const [truckIndex, { loads }] of trucks.entries()) {
    // Blank loads are passed over but keep their index, so the reported number matches the row on
    // the form.
    const loadIndex = loads.findIndex((form) => {
      const { basketCount, fishCount, weight } = loadPayload(form);
      const missing = basketCount === undefined || weight === undefined;
      // The chain finds the first figure that was given, and 0 counts: baskets '0' without a
      // weight is reported, while a wholly blank load is not.
      return missing && (basketCount ?? fishCount ?? weight) !== undefined;
    });
    if (loadIndex >= 0) return { truck: truckIndex + 1, load: loadIndex + 1 };
  }
  return undefined;
}

/**
 * Partial, so that the checks need no whole form, just the two marks of a sent truck.
 */
type SentTruck = Partial<Pick<PlanTruckForm, 'sentToFactoryAt' | 'processingSessionId'>>;

export const wasSent = ({ sentToFactoryAt, processingSessionId }: SentTruck): boolean =>
  Boolean(sentToFactoryAt || processingSessionId);

/** The factory writes its receipts to a truck's place, so none may go from before a sent one. */
export const mayRemoveTruck = (trucks: readonly SentTruck[], index: number): boolean =>
  !trucks.slice(index).some(wasSent);

/**
 * The edited trucks, where those that have left for a factory by now stay with it and in their
 * places: their receipts could never be written again.
 */
export const withSentKept = (
  trucks: readonly PlanTruckForm[],
  stored: readonly PlanTruckForm[],
): PlanTruckForm[] =>
  trucks.map((truck, at) => {
    // Matched by index and not by key, as the place is what the factory writes to. Trucks beyond
    // the stored ones are new and pass unchanged.
    const now = stored[at];
    if (!now) return truck;
    // An emptied truck would be dropped on saving and shift the ones behind it. If a sent truck
    // stands here or later, the stored one is put back; otherwise it may go.
    if (!carriesSomething(truckPayload(truck)) && !mayRemoveTruck(stored, at)) return now;
    // Edits to a sent truck are kept as long as it still heads for the same factory.
    if (!wasSent(now) || truck.processingFactoryId === now.processingFactoryId) return truck;
    // Only these three fields return to the stored ones; a new seal or driver typed meanwhile
    // survives.
    const { processingFactoryId, destination, factory } = now;
    return { ...truck, processingFactoryId, destination, factory };
  });

/** A truck that was emptied before a sent one would hand it another's place. */
export function movesSentTruck(trucks: readonly PlanTruckForm[]): boolean {
  // Checking the first dropped truck is enough: a sent truck behind any later gap is also behind
  // this one. The check includes the dropped truck itself.
  const firstDropped = trucks.findIndex((truck) => !carriesSomething(truckPayload(truck)));
  return firstDropped >= 0 && !mayRemoveTruck(trucks, firstDropped);
}
