import { addDays, tehranDay, tehranInstant, tehranMinutes, weekdayOf } from '../dates.mjs';

const DEADLINE = { userOrderDeadlineHour: 11, userOrderDeadlineMinute: 0 };
const FRIDAY = 5;

const RESTAURANTS = [
  { _id: 'restaurant-baharan', name: 'رستوران بهاران' },
  { _id: 'restaurant-narenj', name: 'آشپزخانهٔ نارنج' },
];

export function initialState() {
  const today = tehranDay();
  return {
    restaurants: RESTAURANTS,
    dayPlans: Array.from({ length: 14 }, (_, index) => addDays(today, index))
      .filter((day) => weekdayOf(day) !== FRIDAY)
      .map((day) => ({
        _id: `plan-${day}`,
        dateKey: day,
        date: new Date(tehranInstant(day, 720)).toISOString(),
        restaurantIds: RESTAURANTS,
        restaurantArrivedIds: [],
      })),
    orders: [],
    blockedUserIds: [],
  };
}

export const routes = {
  /** @type {Answers<'getFoodAvailableDays'>} */
  'GET /day-plans/available': ({ state, query }) => ({
    data: state.food.dayPlans
      .filter((plan) => isBetween(plan.dateKey, query))
      .map((plan) => ({ ...plan, canOrder: plan.canOrder ?? isOrderingOpen(plan.dateKey) })),
    meta: DEADLINE,
  }),

  /** @type {Answers<'getMyFoodOrders'>} */
  'GET /orders/me': ({ user, state, query }) => ({
    data: state.food.orders.filter(
      ({ userId, date }) => userId === user._id && isBetween(tehranDay(date), query),
    ),
    meta: { blocked: state.food.blockedUserIds.includes(user._id), maxDailyOrders: 1 },
  }),
};

export function isOrderingOpen(day) {
  const today = tehranDay();
  const deadline = DEADLINE.userOrderDeadlineHour * 60 + DEADLINE.userOrderDeadlineMinute;
  return day > today || (day === today && tehranMinutes() < deadline);
}

function isBetween(day, { from, to }) {
  return (!from || day >= from) && (!to || day <= to);
}
