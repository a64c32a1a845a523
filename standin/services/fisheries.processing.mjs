/*
 * Serves the processing side from three lists in state.fisheries: factories, their sessions and
 * the sessions' cartons. Trucks have no list here; they are searched for in the harvest plans of
 * all farms, and fields on the truck tell where it stands. Being sent sets processingFactoryId and
 * sentToFactoryAt, and joining a session adds processingSessionId. Carton totals and truck lists
 * are worked out anew for each answer, so nothing has to be updated when a carton or truck
 * changes.
 */
import { randomUUID } from 'node:crypto';
import { exampleCartons, exampleFactories, exampleSessions } from '../fisheries/factories.mjs';
import { truckOf } from '../fisheries/rights.mjs';
import { findById, refuse } from '../http.mjs';

/**
 * Cartons point to sessions by sessionId and sessions to factories by factoryId. The truck search
 * also needs farms on the same object, which this function doesn't supply.
 */
export function initialState() {
  return {
    factories: exampleFactories(),
    sessions: exampleSessions(),
    cartons: exampleCartons(),
  };
}

const factoryOf = ({ state, params }) =>
  findById(state.fisheries.factories, params.factoryId, 'Factory');
const sessionOf = ({ state, params }) =>
  findById(state.fisheries.sessions, params.sessionId, 'Session');

/** The trucks of all plans, as factories see them. */
const trucksWhere = ({ farms }, wanted) =>
  farms
    .flatMap((farm) => farm.harvestPlans.map((plan) => ({ farm, plan })))
    .flatMap(({ farm, plan }) =>
      (plan.trucks ?? []).map((truck, truckIndex) => ({ farm, plan, truck, truckIndex })),
    )
    .filter(({ truck }) => wanted(truck));

/**
 * Joins plan, farm and truck into one flat row. truckIndex is counted before trucksWhere filters:
 * if just the third truck of a plan matches, it still says 2. Together with harvestPlanId it is
 * the address that the inbound-trucks route takes.
 */
const shownTruck = ({ farm, plan, truck, truckIndex }) => ({
  harvestPlanId: plan._id,
  truckIndex,
  farmName: farm.name,
  contractCode: plan.contractCode,
  driverName: truck.driverName,
  carNo: truck.carNo,
  sealNo: truck.sealNo,
  fullBasketCount: truck.fullBasketCount,
  emptyBasketCount: truck.emptyBasketCount,
  unloadedAt: truck.unloadedAt,
  dirtyHallEnteredAt: truck.dirtyHallEnteredAt,
  cleanHallEnteredAt: truck.cleanHallEnteredAt,
});

const cartonsOf = ({ cartons }, session) =>
  cartons.filter(({ sessionId }) => sessionId === session._id);
/**
 * Rounding to three decimals removes floating-point noise: 0.1 + 0.2 becomes 0.3 instead of
 * 0.30000000000000004. Number turns the text from toFixed back into a number. No cartons give 0,
 * but a carton without the field would make the whole sum NaN.
 */
const total = (cartons, field) =>
  Number(cartons.reduce((sum, carton) => sum + carton[field], 0).toFixed(3));

/**
 * Answers with a copy, so the computed totals never get stored on the session.
 */
function shownSession(fisheries, session) {
  const cartons = cartonsOf(fisheries, session);
  return {
    ...session,
    cartonCount: cartons.length,
    totalWithoutBoxKg: total(cartons, 'weightWithoutBoxKg'),
    totalWithoutGlazeKg: total(cartons, 'weightWithoutGlazeKg'),
    inboundTrucks: trucksWhere(fisheries, (truck) => truck.processingSessionId === session._id).map(
      shownTruck,
    ),
  };
}

/** Takes its cartons along; its trucks wait at the factory again. */
function removeSession(fisheries, session) {
  fisheries.sessions = fisheries.sessions.filter((other) => other !== session);
  fisheries.cartons = fisheries.cartons.filter(({ sessionId }) => sessionId !== session._id);
  // Just the session mark is deleted. processingFactoryId and sentToFactoryAt stay, and that is
  // what makes the trucks match the waiting list again.
  const inside = trucksWhere(fisheries, (truck) => truck.processingSessionId === session._id);
  for (const { truck } of inside) delete truck.processingSessionId;
}

export const routes = {
  /** @type {Answers<'listProcessingFactories'>} */
  'GET /processing/factories': ({ state }) => ({ data: state.fisheries.factories }),

  /** @type {Answers<'createProcessingFactory'>} */
  'POST /processing/factories': ({ state, body }) => {
    if (!body.name?.trim()) refuse(400, 'The factory has no name');
    const factory = { ...body, _id: randomUUID() };
    state.fisheries.factories.push(factory);
    return { data: factory };
  },

  /** @type {Answers<'getProcessingFactory'>} */
  'GET /processing/factories/:factoryId': (call) => ({ data: factoryOf(call) }),

  /** @type {Answers<'updateProcessingFactory'>} */
  'PUT /processing/factories/:factoryId': (call) => ({
    data: Object.assign(factoryOf(call), call.body),
  }),

  /** @type {Answers<'deleteProcessingFactory'>} */
  'DELETE /processing/factories/:factoryId': (call) => {
    const factory = factoryOf(call);
    const { fisheries } = call.state;
    // removeSession puts a new filtered array in place of fisheries.sessions, while this loop goes
    // on over the old one. Were it to splice the list instead, the loop would skip the session
    // after each removed one.
    for (const session of fisheries.sessions) {
      if (session.factoryId === factory._id) removeSession(fisheries, session);
    }
    fisheries.factories = fisheries.factories.filter((other) => other !== factory);
    return { success: true };
  },

  /** @type {Answers<'listProcessingSessions'>} */
  'GET /processing/factories/:factoryId/sessions': (call) => {
    const { _id } = factoryOf(call);
    const { fisheries } = call.state;
    // filter has already made a new array, so sorting leaves the stored order alone. The highest
    // row number comes first.
    return {
      data: fisheries.sessions
        .filter(({ factoryId }) => factoryId === _id)
        .sort((a, b) => b.rowNo - a.rowNo)
        .map((session) => shownSession(fisheries, session)),
    };
  },

  /** @type {Answers<'createProcessingSession'>} */
  'POST /processing/factories/:factoryId/sessions': (call) => {
    const { _id: factoryId } = factoryOf(call);
    const { fisheries } = call.state;
    if (!call.body.contractName?.trim()) refuse(400, 'The session has no contract name');
    const rows = fisheries.sessions.filter((other) => other.factoryId === factoryId);
    // Fields set after the spread win over the body. Row numbers run per factory, one above the
    // highest in use: rows 1, 2 and 4 give 5, and a factory without sessions starts at 1 because
    // of the 0 in Math.max.
    const session = {
      ...call.body,
      _id: randomUUID(),
      factoryId,
      rowNo: Math.max(0, ...rows.map(({ rowNo }) => rowNo)) + 1,
      occurredAt: new Date().toISOString(),
    };
    fisheries.sessions.push(session);
    return { data: shownSession(fisheries, session) };
  },

  /** @type {Answers<'getProcessingSession'>} */
  'GET /processing/sessions/:sessionId': (call) => {
    const session = sessionOf(call);
    const { fisheries } = call.state;
    // A truck waits when it was sent to this session's factory and no session has taken it yet.
    const waits = ({ processingFactoryId, processingSessionId, sentToFactoryAt }) =>
      processingFactoryId === session.factoryId && sentToFactoryAt && !processingSessionId;
    // The filter lets through only trucks with a sentToFactoryAt, so the sort can compare it
    // without a check. ISO times in one format sort as text in time order, which puts the
    // longest-waiting truck first.
    return {
      data: {
        ...shownSession(fisheries, session),
        cartons: cartonsOf(fisheries, session),
        waitingTrucks: trucksWhere(fisheries, waits)
          .sort((a, b) => a.truck.sentToFactoryAt.localeCompare(b.truck.sentToFactoryAt))
          .map(shownTruck),
      },
    };
  },

  /** @type {Answers<'updateProcessingSession'>} */
  'PUT /processing/sessions/:sessionId': (call) => {
    // Merges: fields that the body leaves out keep their values.
    const session = Object.assign(sessionOf(call), call.body);
    return { data: shownSession(call.state.fisheries, session) };
  },

  /** @type {Answers<'deleteProcessingSession'>} */
  'DELETE /processing/sessions/:sessionId': (call) => {
    removeSession(call.state.fisheries, sessionOf(call));
    return { success: true };
  },

  /** @type {Answers<'assignProcessingInboundTruck'>} */
  'POST /processing/sessions/:sessionId/inbound-trucks': (call) => {
    const session = sessionOf(call);
    const { truck } = truckOf(call, call.body.harvestPlanId, call.body.truckIndex);
    if (truck.processingSessionId) {
      refuse(409, 'In a session already', {
        messageFa: 'این کامیون پیش‌تر به فراوری اضافه شده است.',
      });
    }
    // Asks the same as the waiting list does, so a truck shown there is accepted until another
    // call takes it.
    if (!truck.sentToFactoryAt || truck.processingFactoryId !== session.factoryId) {
      refuse(409, 'The truck was not sent here', {
        messageFa: 'این کامیون به این کارخانه فرستاده نشده است.',
      });
    }
    // This one field moves the truck from waitingTrucks to inboundTrucks.
    truck.processingSessionId = session._id;
    return { success: true };
  },

  /** @type {Answers<'updateProcessingFactoryInboundTruck'>} */
  'PUT /processing/factories/:factoryId/inbound-trucks/:planId/:index': (call) => {
    const { truck } = truckOf(call, call.params.planId, call.params.index);
    // A truck of another factory is answered as not found, so one factory's address can't be used
    // to change another's truck.
    if (truck.processingFactoryId !== factoryOf(call)._id) refuse(404, 'Truck not found');
    return { data: Object.assign(truck, call.body) };
  },

  /** @type {Answers<'deleteProcessingCarton'>} */
  'DELETE /processing/cartons/:cartonId': ({ state, params }) => {
    const { fisheries } = state;
    const carton = findById(fisheries.cartons, params.cartonId, 'Carton');
    fisheries.cartons = fisheries.cartons.filter((other) => other !== carton);
    return { success: true };
  },
};
