/*
 * Serves the fish farms of the purchasing workflow: registration, search, editing, verification
 * and reports. Most routes on one farm get it with farmOf, ask allow whether the user may act,
 * change the object in place and answer with showFarm. Editing details and deleting belong to the
 * creator, ponds and inventory to the purchase inspector, and the verdict to holders of
 * farm_verify. A new farm starts as pending and registered, and a positive verdict moves it on to
 * initial_inspection.
 */
import { randomUUID } from 'node:crypto';
import { exampleFarms } from '../fisheries/farms.mjs';
import { dashboardOf, factoryWeekOf, qcFarms } from '../fisheries/reports.mjs';
import { allow, can, farmOf, isCreator, isOffice, profileOf } from '../fisheries/rights.mjs';
import { isPurchaseInspector } from '../fisheries/rights.mjs';
import { facetsOf, findFarms, negotiate, showFarm, summarise } from '../fisheries/view.mjs';
import { refuse } from '../http.mjs';
import { initialFisheriesProfiles } from '../organisation.mjs';

export function initialState() {
  return {
    profiles: initialFisheriesProfiles(),
    config: { neshanWebKey: 'standin-map-key' },
    farms: exampleFarms(),
  };
}

const now = () => new Date().toISOString();
/**
 * An item sent back with its _id keeps it, so it remains the same item after an edit; a missing or
 * empty one gets a new id.
 */
const withId = (item) => ({ ...item, _id: item._id || randomUUID() });

export const routes = {
  /** @type {Answers<'getFisheriesMe'>} */
  'GET /me': (call) => {
    // Within this handler isOffice is the value from the profile and hides the imported function.
    // The list of capabilities becomes an object of true values, and a capability the user lacks
    // has no key.
    const { id, isOffice, capabilities } = profileOf(call);
    return {
      data: {
        id,
        isOffice,
        myCapabilities: Object.fromEntries(capabilities.map((name) => [name, true])),
        inspectorPool: call.state.fisheries.profiles
          .filter(({ isInspector }) => isInspector)
          .map((inspector) => ({ userId: inspector.id, name: inspector.name })),
      },
    };
  },

  /** @type {Answers<'getFisheriesConfig'>} */
  'GET /config': ({ state }) => ({ data: state.fisheries.config }),

  /** @type {Answers<'getFisheriesDashboard'>} */
  'GET /dashboard': ({ state }) => ({ data: dashboardOf(state.fisheries) }),

  /** @type {Answers<'getFisheriesFactoryWeek'>} */
  'GET /factory-week': ({ state, query }) => ({
    data: factoryWeekOf(state.fisheries.farms, query.start),
  }),

  'GET /qc/approved-farms': ({ state }) => ({
    data: qcFarms(state.fisheries.farms).map(summarise),
  }),

  /** @type {Answers<'reverseFisheriesGeocode'>} */
  'GET /geo/reverse': ({ state, query }) => {
    const lat = Number(query.lat);
    const lng = Number(query.lng);
    // A missing coordinate turns into NaN and is refused here, before it could spoil the
    // comparison of distances.
    if (!Number.isFinite(lat) || !Number.isFinite(lng)) refuse(400, 'Invalid coordinates');
    // A distance in degrees, good for ranking but not a length. Farms without a location count as
    // infinitely far and come last.
    const away = ({ location }) =>
      location ? Math.hypot(location.lat - lat, location.lng - lng) : Infinity;
    // Sorts a copy, since sort works in place and would upset the stored order of farms. With no
    // farms at all, province and city stay undefined and drop out of the address.
    const { province, city } =
      [...state.fisheries.farms].sort((a, b) => away(a) - away(b))[0] ?? {};
    // Makes a number from 1 to 40 that is the same for the same latitude: 36.5 gives 36500,
    // remainder 20, so 21.
    const number = (Math.round(Math.abs(lat * 1000)) % 40) + 1;
    const road = `کیلومتر ${number.toLocaleString('fa-IR')} جادهٔ روستایی`;
    return { data: { preciseAddress: [province, city, road].filter(Boolean).join('، ') } };
  },

  /** @type {Answers<'listFisheriesFarms'>} */
  'GET /farms': ({ state, query }) => {
    const found = findFarms(state.fisheries.farms, query);
    // Text that is no number, and zero, fall back to 30; a negative limit becomes 1. Page 3 with
    // limit 30 starts at index 60.
    const limit = Math.max(1, Number(query.limit) || 30);
    const from = (Math.max(1, Number(query.page) || 1) - 1) * limit;
    // total counts the matches before the cut, and pages is at least 1 even when nothing was
    // found.
    return {
      data: found.slice(from, from + limit).map(summarise),
      total: found.length,
      pages: Math.max(1, Math.ceil(found.length / limit)),
    };
  },

  /** @type {Answers<'getFisheriesFarmFacets'>} */
  'GET /farms/facets': ({ state }) => ({ data: facetsOf(state.fisheries.farms) }),

  /** @type {Answers<'createFisheriesFarm'>} */
  'POST /farms': ({ state, user, body }) => {
    if (!body.name?.trim()) {
      refuse(400, 'The farm has no name', { messageFa: 'نام مزرعه را بنویسید.' });
    }
    // The body is spread first, so the id, creator, status and workflow lists below win over
    // fields of the same name sent by the client.
    const farm = {
      ...body,
      _id: randomUUID(),
      ponds: (body.ponds ?? []).map(withId),
      createdBy: user._id,
      createdByName: user.name,
      verificationStatus: 'pending',
      workflowStage: 'registered',
      tonnageEstimates: [],
      inspections: [],
      labs: [],
      contracts: [],
      harvestPlans: [],
      processing: [],
      harvests: [],
      shopShipments: [],
    };
    state.fisheries.farms.unshift(farm);
    return { data: showFarm(farm) };
  },

  /** @type {Answers<'getFisheriesFarm'>} */
  'GET /farms/:farmId': (call) => ({ data: showFarm(farmOf(call)) }),

  /** @type {Answers<'updateFisheriesFarm'>} */
  'PUT /farms/:farmId': (call) => {
    const farm = farmOf(call);
    // Splits the body by who may change what: fields other than these three fall into identity and
    // need the creator.
    const { location, ponds, inventory, ...identity } = call.body;
    // Anybody may put a farm in its place on the map.
    if (Object.keys(identity).length) allow(isCreator(call, farm));
    if (ponds || inventory) allow(isPurchaseInspector(call, farm));
    // Both permissions are asked for before this first write, so a mixed request is not half
    // applied when one is refused. An absent location is undefined, which Object.assign skips.
    Object.assign(farm, identity, location && { location });
    // The list sent replaces the old one whole, so a pond left out of it is gone.
    if (ponds) farm.ponds = ponds.map(withId);
    if (inventory) farm.inventory = { lines: inventory.lines.map(withId) };
    return { data: showFarm(farm) };
  },

  /** @type {Answers<'deleteFisheriesFarm'>} */
  'DELETE /farms/:farmId': (call) => {
    const farm = farmOf(call);
    allow(isCreator(call, farm));
    const { fisheries } = call.state;
    fisheries.farms = fisheries.farms.filter((other) => other !== farm);
    return { success: true };
  },

  /** @type {Answers<'verifyFisheriesFarm'>} */
  'POST /farms/:farmId/verify': (call) => {
    const farm = farmOf(call);
    allow(can(call, 'farm_verify'));
    const { status } = call.body;
    if (!['verified', 'rejected'].includes(status)) refuse(400, 'No such verdict');
    // A verdict is given once: after verified or rejected a further call gets a 409, and the first
    // name and time stay.
    if (farm.verificationStatus !== 'pending') {
      refuse(409, 'Already decided', { messageFa: 'دربارهٔ این مزرعه پیش‌تر تصمیم گرفته شده است.' });
    }
    farm.verificationStatus = status;
    farm.verificationByName = call.user.name;
    farm.verificationAt = now();
    // A rejected farm keeps the stage it had.
    if (status === 'verified') farm.workflowStage = 'initial_inspection';
    return { data: showFarm(farm) };
  },

  /** @type {Answers<'getFisheriesNegotiation'>} */
  'GET /farms/:farmId/negotiation': (call) => ({
    data: negotiate(farmOf(call), isOffice(call)),
  }),
};
