/*
 * Keeps the harvest plans that hang on the farms in state.fisheries, along with the trucks listed
 * inside each plan. A plan is created, then changed piece by piece through one update route that
 * asks a different right for each kind of change. Sending a truck to processing writes onto the
 * truck itself, and the processing routes later find it there by those fields.
 */
import { randomUUID } from 'node:crypto';
import { feedCutoffOf } from '../fisheries/plans.mjs';
import { allow, can, farmOf, isAssigned, isOffice, planOf, truckOf } from '../fisheries/rights.mjs';
import { findById, refuse } from '../http.mjs';

/** What the factory's side writes down; the plan form never sends it. */
const FACTORY_FIELDS = [
  'sentToFactoryAt',
  'unloadedAt',
  'dirtyHallEnteredAt',
  'cleanHallEnteredAt',
];

const now = () => new Date().toISOString();

/** Trucks have no ids: what the factory knows stays with the place in the list. */
const mergeTrucks = (stored = [], sent) =>
  sent.map((truck, index) => {
    // Copies only marks that are stored, so a missing one adds no empty key. With unloadedAt
    // stored on truck 1, whatever is sent at index 1 gets that value, even over one of its own.
    const known = FACTORY_FIELDS.filter((key) => stored[index]?.[key] !== undefined);
    return { ...truck, ...Object.fromEntries(known.map((key) => [key, stored[index][key]])) };
  });

/**
 * Without plannedAt the fields pass unchanged, so an update that leaves the date alone keeps the
 * stored cutoff.
 */
const withCutoff = (fields) =>
  fields.plannedAt ? { ...fields, feedCutoffAt: feedCutoffOf(fields.plannedAt) } : fields;

export const routes = {
  /** @type {Answers<'listFisheriesPlans'>} */
  'GET /harvest-plans': ({ state }) => ({
    data: state.fisheries.farms.flatMap(({ harvestPlans }) => harvestPlans),
  }),

  /** @type {Answers<'createFisheriesPlan'>} */
  'POST /farms/:farmId/harvest-plans': (call) => {
    allow(can(call, 'harvest_plan_create'));
    const { trucks = [], ...fields } = call.body;
    // Date.parse('') gives NaN, so a missing date is caught together with an unreadable one.
    if (Number.isNaN(Date.parse(fields.plannedAt ?? ''))) refuse(400, 'The plan has no date');
    const plan = {
      ...withCutoff(fields),
      _id: randomUUID(),
      status: /** @type {const} */ ('planned'),
      createdByName: call.user.name,
      trucks: mergeTrucks([], trucks),
    };
    farmOf(call).harvestPlans.push(plan);
    return { data: plan };
  },

  /** @type {Answers<'updateFisheriesPlan'>} */
  'PUT /farms/:farmId/harvest-plans/:planId': (call) => {
    const plan = findById(farmOf(call).harvestPlans, call.params.planId, 'Plan');
    const { trucks, notifyFeedCutoff, confirmTeams, ...fields } = call.body;
    const assigned = isAssigned(call, plan);
    // A call that sends just trucks or flags leaves fields empty and skips this check, so holders
    // of the narrower rights below get through.
    if (Object.keys(fields).length) allow(assigned);
    // Tests for the key, not its value: clearing the inspector needs the office too.
    if ('inspectorId' in fields) allow(isOffice(call));
    if (trucks) allow(assigned || can(call, 'truck_write'));
    if (notifyFeedCutoff || confirmTeams) allow(assigned || can(call, 'harvest_plan_create'));
    Object.assign(plan, withCutoff(fields));
    // An empty list is truthy and clears the trucks; leaving trucks out keeps them.
    if (trucks) plan.trucks = mergeTrucks(plan.trucks, trucks);
    if (notifyFeedCutoff) plan.feedCutoffNotifiedAt = now();
    if (confirmTeams) plan.status = 'teams_confirmed';
    return { data: plan };
  },

  /** @type {Answers<'createFisheriesProcessing'>} */
  'POST /harvest-plans/:planId/processing': (call) => {
    const { farm, plan } = planOf(call, call.params.planId);
    const result = { ...call.body, _id: randomUUID(), planId: plan._id };
    farm.processing.push(result);
    return { data: result };
  },

  /** @type {Answers<'sendFisheriesTruckToProcessing'>} */
  'POST /harvest-plans/:planId/trucks/:index/send-to-processing': (call) => {
    const { truck } = truckOf(call, call.params.planId, call.params.index);
    const { processingFactoryId } = call.body;
    if (truck.sentToFactoryAt || truck.processingSessionId) {
      refuse(409, 'Already sent', { messageFa: 'این کامیون پیش‌تر به فراوری فرستاده شده است.' });
    }
    if (!processingFactoryId) refuse(400, 'The truck has no factory');
    return { data: Object.assign(truck, { processingFactoryId, sentToFactoryAt: now() }) };
  },
};
