/*
 * Answers who may do what, and looks up the records that a request names. The predicates return
 * booleans, which `allow` turns into a 403; the lookups throw a 404 when nothing matches. Lookups
 * hand back the state's own objects, so changing a result changes the state.
 */
import { findById, refuse } from '../http.mjs';

/** What the service itself checks; the app only hides what would be refused. */

const same = (one, other) => Boolean(one) && String(one) === String(other ?? '');

/**
 * Callers read fields of the result at once, so the user must have a profile.
 */
export const profileOf = ({ state, user }) =>
  state.fisheries.profiles.find((profile) => profile.id === user._id);

export const isOffice = (call) => profileOf(call).isOffice;

/** The office may do everything but run the shops. */
export function can(call, capability) {
  const { isOffice: office, capabilities } = profileOf(call);
  // The office reaches `shop_hub` only when its own capabilities list it.
  return capabilities.includes(capability) || (office && capability !== 'shop_hub');
}

export const isAssigned = (call, record) =>
  isOffice(call) || same(record.inspectorId, call.user._id);

export const isCreator = ({ user }, record) => same(record.createdBy, user._id);

/** Of any of the farm's purchases. */
export const isPurchaseInspector = (call, farm) =>
  isOffice(call) ||
  farm.inspections.some(
    ({ inspectionKind, inspectorId }) =>
      (!inspectionKind || inspectionKind === 'purchase') && same(inspectorId, call.user._id),
  );

export function allow(allowed) {
  if (!allowed) refuse(403, 'Not allowed', { messageFa: 'به این کار دسترسی ندارید.' });
}

export const farmOf = ({ state, params }) => findById(state.fisheries.farms, params.farmId, 'Farm');

export function planOf({ state }, planId) {
  for (const farm of state.fisheries.farms) {
    const plan = farm.harvestPlans.find(({ _id }) => _id === planId);
    if (plan) return { farm, plan };
  }
  return refuse(404, 'Plan not found');
}

export function truckOf(call, planId, index) {
  const { farm, plan } = planOf(call, planId);
  // The index may arrive as text: "1" picks the second truck, while "x" becomes NaN, finds nothing
  // and ends in the 404.
  const truck = plan.trucks?.[Number(index)] ?? refuse(404, 'Truck not found');
  return { farm, plan, truck };
}
