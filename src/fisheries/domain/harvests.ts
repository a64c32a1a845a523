/*
 * Keeps a harvest as typed text and turns it into the body for the gateway. The empty builders
 * supply the first rows of a new form, each with its own key. Text becomes numbers only in
 * buildHarvestPayload and its two helpers, which leave out the keys and drop rows that hold too
 * little to record.
 */
import { todayGregorianTehran } from '../../core/dates';
import type {
  CatchSample,
  HarvestBody,
  HarvestTruck,
} from '../../gateway/endpoints/fisheryRecords';
import { parseLooseNumber } from './numbers';
import { newRowKey } from './rowKeys';

/** All values as typed. */
export interface HarvestBoxForm {
  key: string;
  /**
   * Text that gives no number, or 0, is replaced at sending by the box's place. Places are counted
   * before boxes without a weight are dropped: of three unnumbered boxes with the second
   * unweighed, 1 and 3 are sent.
   */
  boxNo: string;
  netWeightKg: string;
}

export interface HarvestTruckForm {
  key: string;
  /**
   * Falls back to the truck's place in the list in the same way, counted from 1.
   */
  truckNumber: string;
  driverName: string;
  carNo: string;
  boxes: HarvestBoxForm[];
}

export interface CatchDissectionForm {
  key: string;
  fishWeightGrams: string;
  visceraWeightGrams: string;
  guttedWeightGrams: string;
  guttedWithoutHeadGrams: string;
  meatColor: string;
  caviarWeightGrams: string;
}

export interface HarvestForm {
  harvestedAt: string;
  pondId: string;
  dayIndex: string;
  inspectorName: string;
  veinCuttingTeam: string;
  trucks: HarvestTruckForm[];
  gradeBKg: string;
  dissections: CatchDissectionForm[];
  /**
   * One text per sample; a new form starts with a single blank one.
   */
  sampleAveragesGrams: string[];
  tons: string;
  destination: string;
  notes: string;
}

/**
 * The index counts from 0, the number shown from 1: index 2 gives box "3".
 */
export const emptyHarvestBox = (index = 0): HarvestBoxForm => ({
  key: newRowKey(),
  boxNo: String(index + 1),
  netWeightKg: '',
});

export const emptyHarvestTruck = (index = 0): HarvestTruckForm => ({
  key: newRowKey(),
  truckNumber: String(index + 1),
  driverName: '',
  carNo: '',
  boxes: [emptyHarvestBox()],
});

export const emptyCatchDissection = (): CatchDissectionForm => ({
  key: newRowKey(),
  fishWeightGrams: '',
  visceraWeightGrams: '',
  guttedWeightGrams: '',
  guttedWithoutHeadGrams: '',
  meatColor: '',
  caviarWeightGrams: '',
});

export const emptyHarvest = (): HarvestForm => ({
  harvestedAt: todayGregorianTehran(),
  pondId: '',
  dayIndex: '',
  inspectorName: '',
  veinCuttingTeam: '',
  trucks: [emptyHarvestTruck()],
  gradeBKg: '',
  dissections: [emptyCatchDissection()],
  sampleAveragesGrams: [''],
  tons: '',
  destination: 'processing',
  notes: '',
});

/** Boxes without a weight are dropped, trucks never. */
const truckPayload = (truck: HarvestTruckForm, index: number): HarvestTruck => ({
  truckNumber: parseLooseNumber(truck.truckNumber) || index + 1,
  driverName: truck.driverName.trim(),
  carNo: truck.carNo.trim(),
  boxes: truck.boxes
    .map((box, place) => ({
      boxNo: parseLooseNumber(box.boxNo) || place + 1,
      netWeightKg: parseLooseNumber(box.netWeightKg),
    }))
    .filter(({ netWeightKg }) => netWeightKg !== undefined),
});

/**
 * A blank weight becomes undefined while a typed 0 stays 0, and the filter in buildHarvestPayload
 * relies on that difference.
 */
const samplePayload = (sample: CatchDissectionForm): CatchSample => ({
  fishWeightGrams: parseLooseNumber(sample.fishWeightGrams),
  visceraWeightGrams: parseLooseNumber(sample.visceraWeightGrams),
  guttedWeightGrams: parseLooseNumber(sample.guttedWeightGrams),
  guttedWithoutHeadGrams: parseLooseNumber(sample.guttedWithoutHeadGrams),
  meatColor: sample.meatColor.trim(),
  caviarWeightGrams: parseLooseNumber(sample.caviarWeightGrams),
});

/**
 * Blank day, pond and numbers go out as undefined, blank names and notes as empty strings. The
 * averages lose their blanks but keep zeros, so "500", "" and "0" become 500 and 0.
 */
export const buildHarvestPayload = (form: HarvestForm): HarvestBody => ({
  harvestedAt: form.harvestedAt || undefined,
  pondId: form.pondId || undefined,
  dayIndex: parseLooseNumber(form.dayIndex),
  inspectorName: form.inspectorName.trim(),
  veinCuttingTeam: form.veinCuttingTeam.trim(),
  trucks: form.trucks.map(truckPayload),
  gradeBKg: parseLooseNumber(form.gradeBKg),
  // The other weights say nothing without the fish's own.
  dissections: form.dissections
    .map(samplePayload)
    .filter(
      ({ fishWeightGrams, guttedWeightGrams, meatColor }) =>
        fishWeightGrams !== undefined || guttedWeightGrams !== undefined || meatColor,
    ),
  sampleAveragesGrams: form.sampleAveragesGrams.flatMap((weight) => parseLooseNumber(weight) ?? []),
  tons: parseLooseNumber(form.tons),
  destination: form.destination,
  notes: form.notes.trim(),
});
