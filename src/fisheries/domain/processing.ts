/*
 * Turns stored processing records into what forms and lists show, and typed values back into what
 * can be stored. Weights pass through a table of bands per process kind and through fixed
 * deductions for box and glaze. Stored instants are split into a local date and time for the
 * inputs and joined again afterwards. Values that can't be read end in a default, an empty text, a
 * dash or null instead of an exception, so callers have to handle those results.
 */
import { localDayKey } from '../../core/dates';
import type {
  InboundTruck,
  InboundTruckKey,
  ProcessKind,
  ProductType,
} from '../../gateway/endpoints/processingRecords';
import { numberText } from './numbers';

export const PRODUCT_TYPES = [
  { value: 'white', labelKey: 'processing.productType.white' },
  { value: 'colored', labelKey: 'processing.productType.colored' },
] as const;
export const PROCESS_KINDS = [
  { value: 'gutted', labelKey: 'processing.kind.gutted' },
  { value: 'ungutted', labelKey: 'processing.kind.ungutted' },
] as const;

/** Of the empty box. */
export const DEFAULT_BOX_WEIGHT_KG = 1;
/** What is left without the ice around the fish. */
export const GLAZE_FACTOR = 0.97;
export const CARTON_PAGE_SIZE = 15;

/**
 * Anything but "colored", also a missing value, counts as white.
 */
export const productTypeOf = (stored: unknown): ProductType =>
  stored === 'colored' ? 'colored' : 'white';
export const processKindOf = (stored: unknown): ProcessKind =>
  stored === 'ungutted' ? 'ungutted' : 'gutted';

/** Kilograms; the upper bound belongs to the next band. */
interface WeightBand {
  value: string;
  /**
   * Without it the band is open downwards, as without the next one it is open upwards.
   */
  minInclusive?: number;
  maxExclusive?: number;
  /** Only ever chosen by hand. */
  manual?: boolean;
}

/** Texts: `processing.bands`. */
export const WEIGHT_BANDS: Readonly<Record<ProcessKind, readonly WeightBand[]>> = {
  gutted: [
    { value: 'under_0_9', maxExclusive: 0.9 },
    { value: '0_9_1_4', minInclusive: 0.9, maxExclusive: 1.4 },
    { value: '1_4_1_8', minInclusive: 1.4, maxExclusive: 1.8 },
    { value: '1_8_2_7', minInclusive: 1.8, maxExclusive: 2.7 },
    { value: '2_7_3_5', minInclusive: 2.7, maxExclusive: 3.5 },
    { value: '3_5_plus', minInclusive: 3.5 },
    { value: 'grade_b', manual: true },
    { value: 'uncompleted', manual: true },
  ],
  ungutted: [
    { value: 'under_0_8', maxExclusive: 0.8 },
    { value: '0_8_2', minInclusive: 0.8, maxExclusive: 2 },
    { value: '2_3_6', minInclusive: 2, maxExclusive: 3.6 },
    { value: '3_6_plus', minInclusive: 3.6 },
  ],
};

/**
 * The kind is narrowed first, so the lookup finds a list even for a missing or unknown kind.
 */
export const bandsForKind = (kind: unknown): readonly WeightBand[] =>
  WEIGHT_BANDS[processKindOf(kind)];

export function suggestWeightBand(kind: unknown, weightKg: unknown): string {
  const weight = Number(weightKg);
  if (!Number.isFinite(weight)) return '';
  // A weight on a limit goes up: 0.9 fails "under 0.9" and matches the band from 0.9 to 1.4. Bands
  // chosen by hand have no bounds and would fit every weight, hence the check for them.
  const band = bandsForKind(kind).find(
    ({ minInclusive = -Infinity, maxExclusive = Infinity, manual }) =>
      !manual && weight >= minInclusive && weight < maxExclusive,
  );
  return band?.value ?? '';
}

/**
 * The scale reading includes the box, so it is also the weight with the box. The results are not
 * rounded; formatting does that.
 */
export function deriveWeights(
  scaleWeightKg: unknown,
  boxWeightKg: unknown = DEFAULT_BOX_WEIGHT_KG,
) {
  const scale = Number(scaleWeightKg);
  // Without a usable reading all four are null together, so no figure is derived from a missing
  // one.
  if (!Number.isFinite(scale)) {
    return {
      scaleWeightKg: null,
      weightWithBoxKg: null,
      weightWithoutBoxKg: null,
      weightWithoutGlazeKg: null,
    };
  }
  const box = Number(boxWeightKg);
  // A given box weight of 0 is kept; only one that is no number falls back to the default.
  const withoutBox = scale - (Number.isFinite(box) ? box : DEFAULT_BOX_WEIGHT_KG);
  return {
    scaleWeightKg: scale,
    weightWithBoxKg: scale,
    weightWithoutBoxKg: withoutBox,
    weightWithoutGlazeKg: withoutBox * GLAZE_FACTOR,
  };
}

/** Two capitals of the name's Latin letters, or its first two characters where it has none. */
export function factoryCodeFromName(name: string | null | undefined): string {
  // NFKD splits an accented letter into its base and a mark, and the mark is then removed:
  // "Ångström" gives "Angstrom" and the code "AN".
  const latin = (name ?? '').normalize('NFKD').replace(/[^A-Za-z]/g, '');
  const letters = latin || (name ?? '').replace(/\s/g, '');
  // A single letter is filled up, "a" to "AX", and an empty name becomes "XX".
  return letters.slice(0, 2).toUpperCase().padEnd(2, 'X');
}

/** "12.500"; a dash for what is no number. */
export function formatKg3(value: unknown): string {
  const weight = Number(value);
  return Number.isFinite(weight) ? weight.toFixed(3) : '—';
}

/**
 * Spaces around it are allowed, but the hour needs two digits: "8:30" fails.
 */
export const isValidHHMM = (text: string | null | undefined): boolean =>
  /^([01]\d|2[0-3]):[0-5]\d$/.test((text ?? '').trim());

/** Receipts stand on the phone's own clock. */
export function splitLocalDateTime(stored: string | null | undefined): {
  date: string;
  time: string;
} {
  // NaN makes an invalid date on purpose: a null passed on as it is would be read as the start of
  // 1970.
  const instant = new Date(stored || NaN);
  if (Number.isNaN(instant.getTime())) return { date: '', time: '' };
  const time = [instant.getHours(), instant.getMinutes()]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');
  return { date: localDayKey(instant), time };
}

/**
 * Undoes the split to the minute; seconds of the stored instant are lost on the way.
 */
export function joinLocalDateTime(date: string, time: string): string | null {
  // A text with a time but no zone is read as local time, whereas a date alone would be taken as
  // UTC. So an empty time becomes local midnight, and "7" makes an invalid date and thus null.
  const instant = new Date(date ? `${date}T${time || '00:00'}:00` : NaN);
  return Number.isNaN(instant.getTime()) ? null : instant.toISOString();
}

/** What the factory writes down of a truck, as typed. */
export interface ReceiptDraft {
  sealNo: string;
  fullBasketCount: string;
  emptyBasketCount: string;
  unloadDate: string;
  unloadTime: string;
  dirtyHallDate: string;
  dirtyHallTime: string;
  cleanHallDate: string;
  cleanHallTime: string;
}

/**
 * A truck that has not arrived yet gives a draft of empty texts, never undefined ones.
 */
export function receiptDraftFromTruck(truck: Partial<InboundTruck>): ReceiptDraft {
  const unload = splitLocalDateTime(truck.unloadedAt);
  const dirtyHall = splitLocalDateTime(truck.dirtyHallEnteredAt);
  const cleanHall = splitLocalDateTime(truck.cleanHallEnteredAt);
  return {
    sealNo: truck.sealNo || '',
    fullBasketCount: numberText(truck.fullBasketCount),
    emptyBasketCount: numberText(truck.emptyBasketCount),
    unloadDate: unload.date,
    unloadTime: unload.time,
    dirtyHallDate: dirtyHall.date,
    dirtyHallTime: dirtyHall.time,
    cleanHallDate: cleanHall.date,
    cleanHallTime: cleanHall.time,
  };
}

/** A plan's truck has no id of its own. */
export const truckKey = ({ harvestPlanId, truckIndex }: InboundTruckKey): string =>
  `${harvestPlanId}:${truckIndex}`;
