/*
 * Reads a farm from the service, and turns the typed farm form into a request body or a list of
 * errors. Building and validating are separate: `buildFarmPayload` reports no errors, so
 * `validateFarmForm` has to be asked before its result is sent. Both take the ponds along and
 * leave their details to the pond helpers.
 */
import { api } from '../../gateway/api';
import type { FarmBody, FarmRecord } from '../../gateway/endpoints/fisheryRecords';
import { recordOf } from '../../gateway/failures';
import type { Id } from '../../gateway/url';
import { WordlessFailure } from '../../platform/wordlessFailure';
import { numericErrors, parseLooseNumber, type FieldErrors } from './numbers';
import { pondPayload, validatePonds, type PondForm } from './ponds';

/** Fails for an empty record too: its lists would all be taken for empty ones. */
export async function readFarm(farmId: Id): Promise<FarmRecord> {
  const farm = await recordOf(api.getFisheriesFarm(farmId));
  if (!farm._id) throw new WordlessFailure();
  return farm;
}

/**
 * This list feeds both the form's type and the numeric check. A name added here also needs its own
 * line in `buildFarmPayload`, which doesn't loop over the list.
 */
const FARM_NUMBERS = ['maxCapacityTons', 'yearsHarvesting', 'avgWaterTempC', 'lat', 'lng'] as const;

/** All values as typed. */
export type FarmForm = Record<
  | 'name'
  | 'ownershipType'
  | 'ownerName'
  | 'ownerPhone'
  | 'tenantName'
  | 'tenantPhone'
  | 'province'
  | 'city'
  | 'address'
  | 'notes'
  | 'waterSource'
  | 'harvestType'
  | 'status'
  | (typeof FARM_NUMBERS)[number],
  string
>;

/**
 * The tenant's fields go out empty unless the farm is rented, so text left from an earlier choice
 * isn't sent. Any ownership type other than 'rented' is sent as 'owned'.
 */
export function buildFarmPayload(
  form: Partial<FarmForm>,
  ponds: readonly PondForm[] = [],
): FarmBody {
  const text = (value = '') => value.trim();
  const rented = form.ownershipType === 'rented';
  // The location is left out only when neither coordinate gives a number. With just a latitude of
  // 35.7 it is sent as that latitude and an undefined longitude.
  const lat = parseLooseNumber(form.lat);
  const lng = parseLooseNumber(form.lng);
  return {
    name: text(form.name),
    ownershipType: rented ? 'rented' : 'owned',
    ownerName: text(form.ownerName),
    ownerPhone: text(form.ownerPhone),
    tenantName: rented ? text(form.tenantName) : '',
    tenantPhone: rented ? text(form.tenantPhone) : '',
    province: text(form.province),
    city: text(form.city),
    address: text(form.address),
    notes: text(form.notes),
    waterSource: form.waterSource,
    harvestType: form.harvestType,
    status: form.status,
    maxCapacityTons: parseLooseNumber(form.maxCapacityTons),
    yearsHarvesting: parseLooseNumber(form.yearsHarvesting),
    avgWaterTempC: parseLooseNumber(form.avgWaterTempC),
    location: lat === undefined && lng === undefined ? undefined : { lat, lng },
    ponds: ponds.map(pondPayload),
  };
}

/** These messages are Persian in either language. */
export function validateFarmForm(
  form: Partial<FarmForm>,
  ponds: readonly PondForm[] = [],
): { errs: FieldErrors; pondErrs: FieldErrors[]; valid: boolean } {
  // Spreading `false` adds nothing, so a key exists only where there is an error, and counting the
  // keys is enough below.
  const errs = {
    ...(!form.name?.trim() && { name: 'نام مزرعه الزامی است' }),
    ...numericErrors(form, FARM_NUMBERS),
  };
  const { pondErrs, valid } = validatePonds(ponds);
  // Both parts must pass: a faultless farm with a faulty pond is still invalid.
  return { errs, pondErrs, valid: valid && !Object.keys(errs).length };
}
