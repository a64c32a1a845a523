/** @typedef {NonNullable<Stored<'getFisheriesFarm'>['harvestPlans']>[number]} Plan */
/** @typedef {NonNullable<Plan['trucks']>[number]} Truck */

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
/** How long before the harvest the fish get their last feed. */
const FEED_CUTOFF_MS = 72 * HOUR;

/** So many days and hours from now. */
export const instant = (days, hours = 0) =>
  new Date(Date.now() + days * DAY + hours * HOUR).toISOString();
/**
 * Cuts the UTC date out of the instant, so the result is midnight in UTC, not local time.
 */
const midnight = (days) => `${instant(days).slice(0, 10)}T00:00:00.000Z`;
export const feedCutoffOf = (plannedAt) =>
  new Date(Date.parse(plannedAt) - FEED_CUTOFF_MS).toISOString();

const VARNO = { processingFactoryId: 'factory-1', destination: 'وارنو', factory: 'وارنو' };
const PELMAR = { processingFactoryId: 'factory-2', destination: 'پلمار', factory: 'پلمار' };
const DRIVERS = ['جواد سلیمانی', 'بهروز قنبری', 'اکبر توکلی', 'صادق میرزایی'];

/** @returns {Plan[]} */
export function plansOf(index) {
  // Shared by both plans below; whatever they set after the spread wins, as the first plan's
  // `notes` does.
  const plan = {
    veinTeam: 'گروه آقای درویشی',
    inspectorId: index % 2 ? 'emp-pouya' : 'emp-sara',
    inspectorName: index % 2 ? 'پویا مرادی' : 'سارا محمدی',
    contractCode: `405-${10_350 + index}`,
    notes: '',
    createdByName: 'حسین احمدی',
  };
  // Two to six days ahead, while the feed cutoff is three days before the harvest. So for index 0
  // the cutoff passed a day ago, and for index 2, four days ahead, it is still to come.
  const soon = midnight(2 + (index % 5));
  const past = midnight(-12);
  // One open plan and one finished plan per farm. The second plan's `_id` must keep its `-2`
  // ending, because `processingOf` refers to it. An index such as 3 leaves the open plan without a
  // factory, and index 0 gets the truck list with mixed states.
  return [
    {
      ...plan,
      _id: `plan-${index + 1}-1`,
      plannedAt: soon,
      feedCutoffAt: feedCutoffOf(soon),
      status: index % 3 ? 'teams_confirmed' : 'planned',
      factory: index % 4 === 3 ? '' : 'وارنو',
      notes: 'کامیون‌ها پیش از ساعت ۶ صبح در مزرعه باشند.',
      trucks: index ? [truck(index, VARNO)] : trucksInEveryState(),
    },
    {
      ...plan,
      _id: `plan-${index + 1}-2`,
      plannedAt: past,
      feedCutoffAt: feedCutoffOf(past),
      feedCutoffNotifiedAt: feedCutoffOf(past),
      status: 'done',
      factory: 'پلمار',
      trucks: [
        truck(index + 1, {
          ...PELMAR,
          permitStatus: 'done',
          sentToFactoryAt: instant(-12),
          processingSessionId: 'session-3',
        }),
      ],
    },
  ];
}

/** @returns {Truck} */
function truck(number, more = {}) {
  // `more` is spread last so that callers can replace any default. The two loads add up to 2420.5,
  // the same as `capacityTons`, and their baskets to 81, the `fullBasketCount` of the received
  // truck.
  return {
    driverName: DRIVERS[number % DRIVERS.length],
    carNo: `${12 + (number % 80)} ع ${345 + (number % 600)} 67`,
    permitStatus: 'in_progress',
    iceBlockCount: 40,
    trackingCode: `TR-${7100 + number}`,
    tubCount: 12,
    capacityTons: 2420.5,
    loads: [
      { basketCount: 40, fishCount: 1050, weight: 1200 },
      { basketCount: 41, weight: 1220.5 },
    ],
    ...more,
  };
}

/** @returns {Truck[]} */
function trucksInEveryState() {
  // Times count forward from a day ago: unloaded after six hours, in the dirty hall after seven.
  // The null means the clean hall has not been entered yet.
  const received = {
    sentToFactoryAt: instant(-1),
    processingSessionId: 'session-1',
    sealNo: 'P-2280',
    fullBasketCount: 81,
    emptyBasketCount: 4,
    unloadedAt: instant(-1, 6),
    dirtyHallEnteredAt: instant(-1, 7),
    cleanHallEnteredAt: null,
  };
  // In order: received, sent but not received, permit in progress, permit not done, and the old
  // ice fields. The explicit `undefined` in the last one is needed to override the default of 40
  // blocks.
  return [
    truck(0, { ...VARNO, permitStatus: 'done', ...received }),
    truck(1, { ...VARNO, permitStatus: 'done', sentToFactoryAt: instant(0, -5), sealNo: 'P-2281' }),
    truck(2, VARNO),
    { driverName: 'صادق میرزایی', carNo: '31 الف 118 10', permitStatus: 'not_done', loads: [] },
    // As older versions wrote their ice.
    truck(4, { iceBlockCount: undefined, iceType: 'powder', iceKg: 300, loads: [] }),
  ];
}

/** @returns {NonNullable<Stored<'getFisheriesFarm'>['processing']>} */
export function processingOf(index) {
  // The net weight is the gross less box and glaze: 2105 - 96 - 61 = 1948. Keep them in step when
  // changing one.
  return [
    {
      _id: `processing-${index + 1}`,
      planId: `plan-${index + 1}-2`,
      kind: 'gutted',
      inputKg: 2420.5,
      grossWeightKg: 2105,
      boxWeightKg: 96,
      glazeWeightKg: 61,
      netWeightKg: 1948,
      headKg: 180,
      liverKg: 22,
      gradeBKg: 74,
    },
  ];
}
