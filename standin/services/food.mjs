/*
 * Runs the office lunch from state.food: day plans, menus per restaurant and the orders of all
 * users. Days are handled as YYYY-MM-DD text in Tehran time, while an order stores noon of its day
 * as an instant and is turned back into a day for each comparison. Creating and changing an order
 * both pass through checkOrder; cancelling asks only whether the day is still open. When food
 * arrives, foodArrived marks the plan and notifies those who ordered.
 */
import { randomUUID } from 'node:crypto';
import { addDays, tehranDay, tehranInstant, tehranMinutes, weekdayOf } from '../dates.mjs';
import { findById, refuse } from '../http.mjs';
import { activeMission } from '../missions/course.mjs';
import { activeLeave } from './leave.mjs';
import { notify } from './notifications.mjs';

/**
 * Sent to the client under these names and also used to reckon whether today is open.
 */
const DEADLINE = { userOrderDeadlineHour: 11, userOrderDeadlineMinute: 0 };
/**
 * The same deadline as text for refusals. It isn't derived from DEADLINE, so the two must be
 * changed together.
 */
const DEADLINE_CLOCK = '11:00';
/**
 * Minutes after midnight: 12 × 60.
 */
const NOON = 720;
const FRIDAY = 5;
/** Whoever is on leave at this time doesn't eat at the office. */
const LUNCH = 14 * 60;

const item = (_id, name) => ({ _id, name });
const RESTAURANTS = [
  item('restaurant-baharan', 'رستوران بهاران'),
  item('restaurant-narenj', 'آشپزخانهٔ نارنج'),
  item('restaurant-dasht', 'کباب‌سرای دشت'),
];
const DRINKS = [item('drink-doogh', 'دوغ'), item('drink-water', 'آب معدنی')];

/**
 * Must not be called while the module is still loading, because noonOf is a const further down.
 */
export function initialState() {
  const today = tehranDay();
  // Fourteen days from today hold two Fridays, so twelve plans remain. All of them share the one
  // RESTAURANTS array, so changing it in place for one day would change it for the others.
  return {
    settings: { maxDailyOrders: 1 },
    restaurants: RESTAURANTS,
    menus: {
      'restaurant-baharan': {
        foods: [
          item('food-gheymeh', 'قیمه'),
          item('food-ghormeh', 'قورمه‌سبزی'),
          item('food-zereshk', 'زرشک‌پلو با مرغ'),
        ],
        drinks: DRINKS,
      },
      'restaurant-narenj': {
        foods: [item('food-mirza', 'میرزاقاسمی'), item('food-fish', 'سبزی‌پلو با ماهی')],
        drinks: [...DRINKS, item('drink-cola', 'نوشابه')],
      },
      'restaurant-dasht': {
        foods: [item('food-koobideh', 'چلوکباب کوبیده'), item('food-joojeh', 'جوجه‌کباب')],
        drinks: [],
      },
    },
    dayPlans: Array.from({ length: 14 }, (_, index) => addDays(today, index))
      .filter((day) => weekdayOf(day) !== FRIDAY)
      .map((day) => ({
        _id: `plan-${day}`,
        dateKey: day,
        date: noonOf(day),
        restaurantIds: RESTAURANTS,
        restaurantArrivedIds: [],
      })),
    /** @type {Stored<'getMyFoodOrders'>[]} */
    orders: [],
    blockedUserIds: [],
  };
}

export const routes = {
  /** @type {Answers<'getFoodAvailableDays'>} */
  'GET /day-plans/available': ({ state, query }) => ({
    data: state.food.dayPlans
      .filter((plan) => isBetween(plan.dateKey, query))
      .map((plan) => ({ ...plan, canOrder: isOpen(plan) })),
    meta: { ...DEADLINE, setupHint: setupHint(state.food) },
  }),

  /** @type {Answers<'getMyFoodOrders'>} */
  'GET /orders/me': ({ user, state, query }) => ({
    data: ordersOf(state, user, query).map((order) => expanded(state, order)),
    meta: { blocked: isBlocked(state, user), maxDailyOrders: state.food.settings.maxDailyOrders },
  }),

  /** @type {Answers<'getFoodOrderEligibility'>} */
  'GET /orders/eligibility': ({ user, state, query: { date } }) => {
    const plan = state.food.dayPlans.find(({ dateKey }) => dateKey === date);
    const { maxDailyOrders } = state.food.settings;
    const ordered = ordersOf(state, user, { from: date, to: date }).length;
    // Stays at 0 if the limit is lowered below what was already ordered.
    const remainingOrders = Math.max(0, maxDailyOrders - ordered);
    // canOrder speaks only of the plan and its deadline, and canAddOrder only of the count.
    // Blocks, missions and leave are told apart from them, and checkOrder refuses for any of
    // these.
    return {
      data: {
        ...DEADLINE,
        canOrder: Boolean(plan && isOpen(plan)),
        blocked: isBlocked(state, user),
        missionBlocked: isTravelling(state, user, date),
        leaveBlocked: isOnLeave(state, user, date),
        maxDailyOrders,
        remainingOrders,
        canAddOrder: remainingOrders > 0,
      },
    };
  },

  /** @type {Answers<'getFoodRestaurantMenu'>} */
  'GET /restaurants/:id/menu': ({ state, params }) => ({
    data: state.food.menus[params.id] ?? refuse(404, 'No such restaurant', RESTAURANT_UNKNOWN),
  }),

  /** @type {Answers<'createFoodOrder'>} */
  'POST /orders': ({ user, state, body }) => {
    const choice = checkOrder(state, user, body, 'FOOD_ORDER_CLOSED');
    const { maxDailyOrders } = state.food.settings;
    if (ordersOf(state, user, { from: body.date, to: body.date }).length >= maxDailyOrders) {
      // With a limit of 1 the user hears that there is an order already, with a higher one that
      // the limit is reached.
      const code = maxDailyOrders > 1 ? 'FOOD_DAILY_LIMIT' : 'FOOD_ALREADY_ORDERED';
      refuse(409, 'The day is full', { code });
    }
    const order = { _id: randomUUID(), userId: user._id, ...choice };
    state.food.orders.push(order);
    return { data: expanded(state, order) };
  },

  /** @type {Answers<'updateFoodOrder'>} */
  'PUT /orders/:id': ({ user, state, params, body }) => {
    const order = ownOrder(state, user, params.id);
    // checkOrder runs before anything is assigned, so a refusal leaves the order as it was. It
    // returns no _id or userId, so those stay.
    Object.assign(order, checkOrder(state, user, body, 'FOOD_EDIT_CLOSED'));
    return { data: expanded(state, order) };
  },

  /** @type {Answers<'cancelFoodOrder'>} */
  'DELETE /orders/:id': ({ user, state, params }) => {
    const order = ownOrder(state, user, params.id);
    const day = tehranDay(order.date);
    // If the day has no plan any more, isOpen gets undefined and answers false, so the order can't
    // be cancelled.
    if (!isOpen(state.food.dayPlans.find(({ dateKey }) => dateKey === day))) {
      refuseClosed('FOOD_CANCEL_CLOSED');
    }
    state.food.orders = state.food.orders.filter((other) => other !== order);
    return { data: expanded(state, order) };
  },
};

/** Lunch is here: the day's plan says so, and whoever ordered there hears of it. */
export function foodArrived(state, { restaurantId, day = tehranDay() }) {
  const restaurant = findById(state.food.restaurants, restaurantId, 'Restaurant');
  const plan =
    state.food.dayPlans.find(({ dateKey }) => dateKey === day) ?? refuse(404, 'No lunch that day');
  // The Set keeps a restaurant from being listed twice when its arrival is reported again.
  plan.restaurantArrivedIds = [...new Set([...plan.restaurantArrivedIds, restaurantId])];
  const data = { restaurantName: restaurant.name, dateKey: day };
  const eaters = state.food.orders.filter(
    (order) => order.restaurantId === restaurantId && tehranDay(order.date) === day,
  );
  // Someone with two orders from this restaurant is notified once per call.
  for (const userId of new Set(eaters.map((order) => order.userId))) {
    notify(state, userId, { type: 'food_arrived', data });
  }
  return plan;
}

const RESTAURANT_UNKNOWN = { code: 'FOOD_RESTAURANT_NOT_FOUND' };

/**
 * Tehran is less than twelve hours ahead of UTC, so its noon falls on the same calendar date in
 * both.
 */
const noonOf = (day) => new Date(tehranInstant(day, NOON)).toISOString();

function setupHint({ restaurants, dayPlans }) {
  if (restaurants.length === 0) return 'no_restaurants';
  return dayPlans.length === 0 ? 'no_week_plan' : null;
}

/** A plan may be shut by hand, whatever the time. */
const isOpen = (plan) => plan?.canOrder ?? isOrderingOpen(plan?.dateKey);

/**
 * YYYY-MM-DD sorts as text in date order. The deadline is 11 * 60 + 0 = 660 minutes: at 10:59
 * (659) today is open, at 11:00 it is closed. A missing day becomes '', which is before any date
 * and so closed.
 */
function isOrderingOpen(day = '') {
  const today = tehranDay();
  const deadline = DEADLINE.userOrderDeadlineHour * 60 + DEADLINE.userOrderDeadlineMinute;
  return day > today || (day === today && tehranMinutes() < deadline);
}

const isBlocked = (state, user) => state.food.blockedUserIds.includes(user._id);

const isOnLeave = (state, user, day) =>
  Boolean(activeLeave(state, user._id, tehranInstant(day, LUNCH)));

/**
 * The first and last day both count. A mission without an end date blocks each day from its start
 * on, as isBetween takes a missing limit as open.
 */
function isTravelling(state, user, day) {
  const mission = activeMission(state, user._id);
  return Boolean(
    mission && isBetween(day, { from: dayOf(mission.startDate), to: dayOf(mission.endDate) }),
  );
}

const dayOf = (date) => date?.slice(0, 10);

function ordersOf(state, user, range) {
  return state.food.orders.filter(
    ({ userId, date }) => userId === user._id && isBetween(tehranDay(date), range),
  );
}

/**
 * Another user's order gets the same 404 as one that doesn't exist.
 */
const ownOrder = (state, user, id) =>
  state.food.orders.find((order) => order._id === id && order.userId === user._id) ??
  refuse(404, 'No such order', { code: 'FOOD_ORDER_NOT_FOUND' });

/** What is to be stored, once nothing speaks against it. */
function checkOrder(state, user, { date, restaurantId, foodItemId, drinkItemId }, closedCode) {
  // refuse doesn't return, so the first check that fails ends the function. The order of the
  // checks thus decides which code a caller sees when several apply.
  const no = (code, status = 409) => refuse(status, `Not possible: ${code}`, { code });
  // Checks only the form, before the date is used to reckon times: 2024-13-45 passes here and then
  // fails for want of a day plan.
  if (!/^\d{4}-\d{2}-\d{2}$/.test(date ?? '')) no('FOOD_DATE_INVALID', 400);
  const plan =
    state.food.dayPlans.find(({ dateKey }) => dateKey === date) ?? no('FOOD_NO_DAY_PLAN');
  if (isBlocked(state, user)) no('FOOD_NOSHOW_BLOCKED', 403);
  if (isTravelling(state, user, date)) no('FOOD_MISSION_BLOCKED');
  if (isOnLeave(state, user, date)) no('FOOD_LEAVE_BLOCKED');
  if (!isOpen(plan)) refuseClosed(closedCode);
  if (!restaurantId || !foodItemId) no('FOOD_FIELDS_REQUIRED', 400);
  if (!drinkItemId) no('FOOD_DRINK_REQUIRED', 400);
  const menu = state.food.menus[restaurantId] ?? no('FOOD_RESTAURANT_NOT_FOUND', 404);
  const has = (list, id) => list.some(({ _id }) => _id === id);
  // A restaurant can have a menu and still not deliver on this day, so the plan is asked as well.
  if (!has(plan.restaurantIds, restaurantId)) no('FOOD_RESTAURANT_NOT_TODAY');
  if (!has(menu.foods, foodItemId)) no('FOOD_ITEM_INVALID', 400);
  if (!has(menu.drinks, drinkItemId)) no('FOOD_DRINK_INVALID', 400);
  // Names just these four fields, so nothing else from the body reaches the stored order.
  return { date: noonOf(date), restaurantId, foodItemId, drinkItemId };
}

/** @returns {never} */
function refuseClosed(code) {
  return refuse(409, 'Too late', { code, details: { deadline: DEADLINE_CLOCK } });
}

/** An order with the names of what it holds. */
function expanded({ food }, order) {
  const menu = food.menus[order.restaurantId];
  // An id that is no longer found stays as the plain id, so these fields hold either an object or
  // text.
  const find = (list, id) => list?.find(({ _id }) => _id === id) ?? id;
  return {
    ...order,
    restaurantId: find(food.restaurants, order.restaurantId),
    foodItemId: find(menu?.foods, order.foodItemId),
    drinkItemId: find(menu?.drinks, order.drinkItemId),
  };
}

/**
 * Both limits are included, and a missing or empty one leaves that side open.
 */
function isBetween(day, { from, to }) {
  return (!from || day >= from) && (!to || day <= to);
}
