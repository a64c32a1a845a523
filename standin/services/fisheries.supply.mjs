/*
 * Follows fish on two separate ways out. Inventory lines of a farm go to the shop as shipments
 * stored on that farm, where the shop then decides on them. Exports form one list in
 * state.fisheries; four parties approve them, and the steps reported in updates set their status.
 */
import { randomUUID } from 'node:crypto';
import { exampleExports } from '../fisheries/exports.mjs';
import { allow, can, farmOf } from '../fisheries/rights.mjs';
import { findById, refuse } from '../http.mjs';

export function initialState() {
  return { exports: exampleExports() };
}

const now = () => new Date().toISOString();

/**
 * Renames _id to id and adds the farm's details, since a stored shipment doesn't say which farm it
 * belongs to.
 */
const shownShipment = ({ _id, ...shipment }, farm) => ({
  ...shipment,
  id: _id,
  farmId: farm._id,
  farmName: farm.name,
  city: farm.city,
  province: farm.province,
  ownerName: farm.ownerName,
});

const exportOf = ({ state, params }) => findById(state.fisheries.exports, params.id, 'Shipment');

/** Where a shipment stands is whatever was done last. */
const STATUS_AFTER = {
  markLoaded: 'loading',
  markSealed: 'sealed',
  customsArrivedAt: 'customs_arrived',
  customsExitedAt: 'customs_exited',
  russiaArrivedAt: 'russia_arrived',
};
/**
 * These names are both the allowed :party values and the full set that must approve.
 */
const PARTIES = ['fisheries', 'commercial', 'logistics', 'russianCompany'];

/**
 * A row without the field counts as 0, so one gap doesn't turn the total into NaN.
 */
const total = (rows, field) => rows.reduce((sum, row) => sum + (row[field] ?? 0), 0);

export const routes = {
  /** @type {Answers<'sendFisheriesInventoryToShop'>} */
  'POST /farms/:farmId/inventory/lines/:lineId/send-to-shop': (call) => {
    allow(can(call, 'inventory_shop_send'));
    const farm = farmOf(call);
    const line = findById(farm.inventory?.lines ?? [], call.params.lineId, 'Line');
    if (line.sentToShop) {
      refuse(409, 'Already sent', { messageFa: 'این ردیف پیش‌تر به فروشگاه فرستاده شده است.' });
    }
    const { price, colorScale } = call.body;
    // Written as a negated comparison so that a missing price fails too: undefined >= 0 is false,
    // whereas undefined < 0 would let it pass. A price of 0 is allowed.
    if (!(price >= 0)) refuse(400, 'The price is missing');
    if (!(colorScale >= 20 && colorScale <= 33)) refuse(400, 'No such colour');
    // Set after the checks, so a refused call leaves the line free to be sent later.
    line.sentToShop = true;
    const shipment = {
      _id: randomUUID(),
      fishWeightGrams: line.fishWeightGrams,
      amountTons: line.amountTons,
      fishType: line.fishType,
      price,
      colorScale,
      sentAt: now(),
      sentByName: call.user.name,
    };
    farm.shopShipments.push(shipment);
    return { data: shipment };
  },

  /** @type {Answers<'listFisheriesShopShipments'>} */
  'GET /shop-shipments': (call) => {
    allow(can(call, 'shop_hub'));
    return {
      data: call.state.fisheries.farms.flatMap((farm) =>
        farm.shopShipments.map((shipment) => shownShipment(shipment, farm)),
      ),
    };
  },

  /** @type {Answers<'setFisheriesShopShipmentDecision', { decision: string }>} */
  'POST /farms/:farmId/shop-shipments/:shipmentId/decision': (call) => {
    allow(can(call, 'shop_hub'));
    const farm = farmOf(call);
    const shipment = findById(farm.shopShipments, call.params.shipmentId, 'Shipment');
    const { decision } = call.body;
    if (!['approved', 'hold', 'rejected'].includes(decision)) refuse(400, 'No such decision');
    return { data: shownShipment(Object.assign(shipment, { decision }), farm) };
  },

  /** @type {Answers<'listFisheriesExports'>} */
  'GET /exports': ({ state }) => ({ data: state.fisheries.exports }),

  /** @type {Answers<'createFisheriesExport'>} */
  'POST /exports': ({ state, body }) => {
    const shipment = {
      ...body,
      _id: randomUUID(),
      status: /** @type {const} */ ('packing'),
      totalBoxes: total(body.packingRows, 'boxesCount'),
      totalNetKg: total(body.packingRows, 'netWeightKg'),
      approvals: {},
      vetLicense: {},
    };
    // Goes in at the front, so the export list shows the newest first.
    state.fisheries.exports.unshift(shipment);
    return { data: shipment };
  },

  /** @type {Answers<'updateFisheriesExport'>} */
  'PUT /exports/:id': (call) => {
    const shipment = exportOf(call);
    const { vetLicense, markSealed, ...fields } = call.body;
    // A command rather than data, so it isn't stored; the status loop still reads it from
    // call.body.
    delete fields.markLoaded;
    Object.assign(shipment, fields);
    // Merged key by key: sending just a status keeps the licence number.
    if (vetLicense) shipment.vetLicense = { ...shipment.vetLicense, ...vetLicense };
    // Takes the last five digits of the millisecond clock without leading zeros: 1700000012345
    // gives IVO-12345. ??= keeps a number once given.
    if (vetLicense?.status === 'issued')
      shipment.vetLicense.number ??= `IVO-${Date.now() % 100000}`;
    if (markSealed) Object.assign(shipment, { sealedAt: now(), qcByName: call.user.name });
    // Runs in the order of STATUS_AFTER, so the furthest step in the body wins: markSealed with
    // customsArrivedAt ends as 'customs_arrived'.
    for (const [step, status] of Object.entries(STATUS_AFTER)) {
      if (call.body[step]) shipment.status = status;
    }
    return { data: shipment };
  },

  /** @type {Answers<'approveFisheriesExport'>} */
  'POST /exports/:id/approve/:party': (call) => {
    const shipment = exportOf(call);
    const { party } = call.params;
    if (!PARTIES.includes(party)) refuse(404, 'No such party');
    const approval = { status: call.body.status, byName: call.user.name };
    shipment.approvals = { ...shipment.approvals, [party]: approval };
    const complete = PARTIES.every((one) => shipment.approvals[one]?.status === 'approved');
    // Checked with the new approval included. An approval that comes late doesn't pull a shipment
    // back, for instance from 'sealed'.
    if (complete && ['draft', 'packing'].includes(shipment.status)) shipment.status = 'approvals';
    return { data: shipment };
  },
};
