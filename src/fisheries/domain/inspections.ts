/*
 * Converts purchase inspections between stored records and editable text, in both directions. A
 * form starts from what the farm tells, a stored record is laid over that start, and the payload
 * builder parses the result for sending. Several values exist under an older and a newer name:
 * reading accepts either, and sending fills both. Samples pass through their own pair of
 * converters, sampleForm and samplePayload.
 */
import { todayGregorianTehran } from '../../core/dates';
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import type {
  FarmRecord,
  GeoPoint,
  InspectionBody,
  InspectionRecord,
  PurchaseSample,
} from '../../gateway/endpoints/fisheryRecords';
import { storedDay } from './days';
import { numberText, parseLooseNumber } from './numbers';
import { INSPECTION_KINDS, ROAD_ACCESS_OPTIONS } from './options';
import { newRowKey } from './rowKeys';
import { farmPurchaseSpeciesOptions, phoneTonsForSpecies } from './tonnage';

/**
 * Holds both when a record is opened and when a form is sent.
 */
export const MAX_SAMPLES = 20;

/** The oldest inspections don't say their kind. */
export const isPurchaseInspection = ({
  inspectionKind,
}: Pick<InspectionRecord, 'inspectionKind'>): boolean =>
  !inspectionKind || inspectionKind === 'purchase';

/** One dissected fish as typed. */
export interface PurchaseSampleForm {
  key: string;
  totalWeightGrams: string;
  headWeightGrams: string;
  visceraWeightGrams: string;
  caviarWeightGrams: string;
  /**
   * Filled from guttedWeightGrams when the record has no fillet weight, and sent under both names.
   */
  filletWeightGrams: string;
  meatColor: string;
}

export interface InspectionForm {
  /**
   * Any text may stand here; buildInspectionPayload sends "purchase" for one that is not in
   * INSPECTION_KINDS.
   */
  inspectionKind: string;
  /** A day key. */
  inspectedAt: string;
  inspectionHour: string;
  inspectorId: string;
  inspectorName: string;
  /** These three are the farm's, and not sent. */
  farmerName: string;
  farmerContact: string;
  provinceCity: string;
  address: string;
  location: GeoPoint | null;
  species: string;
  waterTempC: string;
  estimatedTons: string;
  smell: string;
  /**
   * Set from an older record's roadType only if that holds one of the access answers.
   */
  roadAccess: string;
  roadType: string;
  diseaseStatus: string;
  labSent: string;
  inspectorOpinion: string;
  dissections: PurchaseSampleForm[];
  notes: string;
  /**
   * Comes from a stored record only, and is not sent back.
   */
  createdByName?: string;
}

/**
 * Weights fall back with ?? so that a stored 0 stays "0"; the colour uses || so that an empty
 * meatColor also gives way to steakColor.
 */
const sampleForm = (sample: PurchaseSample): PurchaseSampleForm => ({
  key: newRowKey(),
  totalWeightGrams: numberText(sample.totalWeightGrams),
  headWeightGrams: numberText(sample.headWeightGrams),
  visceraWeightGrams: numberText(sample.visceraWeightGrams),
  caviarWeightGrams: numberText(sample.caviarWeightGrams),
  filletWeightGrams: numberText(sample.filletWeightGrams ?? sample.guttedWeightGrams),
  // It is a number on the colour scale, and so may come as one.
  meatColor: numberText(sample.meatColor || sample.steakColor),
});

/**
 * Goes through sampleForm with an empty record, so a blank sample has the same fields as a loaded
 * one, and a key of its own.
 */
export const emptyPurchaseSample = (): PurchaseSampleForm => sampleForm({});

/** A fish that was looked at more closely. */
export interface DissectionForm extends PurchaseSampleForm {
  guttedWeightGrams: string;
  steakColor: string;
  liverCondition: string;
  gillCondition: string;
  meatDensity: string;
  appearanceDamage: string;
  intestinalCondition: string;
  spleenCondition: string;
  caviarCondition: string;
  disease: string;
  breed: string;
}

export const emptyDissection = (): DissectionForm => ({
  ...emptyPurchaseSample(),
  guttedWeightGrams: '',
  steakColor: '',
  liverCondition: '',
  gillCondition: '',
  meatDensity: '',
  appearanceDamage: '',
  intestinalCondition: '',
  spleenCondition: '',
  caviarCondition: '',
  disease: '',
  breed: '',
});

/** Nothing unless both coordinates are known. */
function pointOf(location: Partial<GeoPoint> | null | undefined): GeoPoint | undefined {
  // Turns null into undefined, so that one check below covers both. A coordinate of 0 is a real
  // one and is kept.
  const lat = location?.lat ?? undefined;
  const lng = location?.lng ?? undefined;
  return lat === undefined || lng === undefined ? undefined : { lat, lng };
}

/**
 * The result is also the base for inspectionToForm, so a default changed here reaches stored
 * records wherever that function does not set the field itself.
 */
export function emptyInspection(farm: Partial<FarmRecord> = {}): InspectionForm {
  const products = farmPurchaseSpeciesOptions(farm);
  // Chosen only when the farm leaves no choice; with none or several the user has to pick. The
  // estimated tons below are looked up for this same species.
  const species = (products.length === 1 && products[0]) || '';
  return {
    inspectionKind: 'purchase',
    inspectedAt: todayGregorianTehran(),
    inspectionHour: '',
    inspectorId: '',
    inspectorName: '',
    farmerName: farm.ownerName || '',
    farmerContact: farm.ownerPhone || '',
    provinceCity: [farm.city, farm.province].filter(Boolean).join('-'),
    address: farm.address || '',
    location: pointOf(farm.location) ?? null,
    species,
    waterTempC: '',
    estimatedTons: phoneTonsForSpecies(farm, species),
    smell: '',
    roadAccess: '',
    roadType: '',
    diseaseStatus: 'none',
    labSent: '',
    inspectorOpinion: '',
    dissections: [],
    notes: '',
  };
}

export function inspectionToForm(
  record: InspectionRecord = {},
  farm: Partial<FarmRecord> = {},
): InspectionForm {
  // Supplies the farmer's details, and the day, address and location where the record has none.
  // Species and tons do not fall back to the farm: a stored inspection without them opens with
  // blanks.
  const empty = emptyInspection(farm);
  // A record without an id is not stored yet, so none of its other values are used.
  if (!record._id) return empty;
  // Older records may keep the access answer in roadType. "bad" there fills both form fields; a
  // value outside the access options stays in roadType alone.
  const isRoadAccess = ROAD_ACCESS_OPTIONS.some((option) => option === record.roadType);
  const roadAccess = record.roadAccess || (isRoadAccess && record.roadType) || '';
  return {
    ...empty,
    inspectionKind: record.inspectionKind || 'purchase',
    inspectedAt: storedDay(record.inspectedAt) ?? empty.inspectedAt,
    inspectionHour: record.inspectionHour || '',
    inspectorId: idOf(record.inspectorId),
    inspectorName: record.inspectorName || '',
    createdByName: record.createdByName || '',
    address: record.address || empty.address,
    location: pointOf(record.location) ?? empty.location,
    species: record.species || record.fishType || '',
    waterTempC: numberText(record.waterTempC),
    estimatedTons: numberText(record.estimatedTons),
    smell: record.smell || '',
    roadAccess,
    roadType: roadAccess || record.roadType || '',
    diseaseStatus: record.diseaseStatus || 'none',
    labSent: record.labSent || '',
    inspectorOpinion: record.inspectorOpinion || '',
    dissections: listOf(record.dissections).slice(0, MAX_SAMPLES).map(sampleForm),
    notes: record.notes || '',
  };
}

/** Nothing for a sample that holds neither a weight nor a colour. */
function samplePayload(sample: PurchaseSampleForm): PurchaseSample | undefined {
  // Read once because it goes out under two names.
  const filletWeightGrams = parseLooseNumber(sample.filletWeightGrams);
  const meatColor = sample.meatColor.trim();
  const weights = {
    totalWeightGrams: parseLooseNumber(sample.totalWeightGrams),
    headWeightGrams: parseLooseNumber(sample.headWeightGrams),
    visceraWeightGrams: parseLooseNumber(sample.visceraWeightGrams),
    caviarWeightGrams: parseLooseNumber(sample.caviarWeightGrams),
    filletWeightGrams,
    guttedWeightGrams: filletWeightGrams,
  };
  // Compares with undefined so that a typed 0 counts as a weight. A sample with only the colour
  // "25" is known too.
  const isKnown = meatColor || Object.values(weights).some((weight) => weight !== undefined);
  return isKnown ? { ...weights, meatColor } : undefined;
}

/**
 * Undoes inspectionToForm: trims texts, parses numbers and writes the doubled names. Blank
 * numbers, an empty day and a missing location become undefined. The samples are cut to
 * MAX_SAMPLES before blank ones are dropped, so blank rows count towards the limit.
 */
export function buildInspectionPayload(form: InspectionForm): InspectionBody {
  const inspectionKind =
    INSPECTION_KINDS.find((kind) => kind === form.inspectionKind) ?? 'purchase';
  // For a purchase, roadType simply repeats the access, so a changed answer also replaces the old
  // value that the form still carries. Other kinds keep a roadType of their own and get no default
  // disease status.
  const isPurchase = inspectionKind === 'purchase';
  const roadAccess = form.roadAccess || form.roadType;
  const species = form.species.trim();
  return {
    inspectionKind,
    inspectedAt: form.inspectedAt || undefined,
    inspectionHour: form.inspectionHour.trim(),
    inspectorId: form.inspectorId.trim(),
    inspectorName: form.inspectorName.trim(),
    address: form.address.trim(),
    location: pointOf(form.location),
    species,
    fishType: species,
    waterTempC: parseLooseNumber(form.waterTempC),
    estimatedTons: parseLooseNumber(form.estimatedTons),
    smell: form.smell.trim(),
    roadAccess,
    roadType: isPurchase ? roadAccess : form.roadType || roadAccess,
    diseaseStatus: form.diseaseStatus || (isPurchase ? 'none' : ''),
    labSent: form.labSent,
    inspectorOpinion: form.inspectorOpinion.trim(),
    dissections: form.dissections
      .slice(0, MAX_SAMPLES)
      .flatMap((sample) => samplePayload(sample) ?? []),
    notes: form.notes.trim(),
  };
}
