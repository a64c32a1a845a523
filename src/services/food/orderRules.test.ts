import { i18n } from '../../core/i18n';
import { foodErrorMessage } from './errorMessage';
import {
  closedReason,
  NO_CHOICE,
  offeredRestaurants,
  orderProblems,
  type OrderDay,
} from './orderRules';

beforeAll(() => i18n.changeLanguage('en'));

const PLAN = { restaurantIds: [{ _id: 'baharan' }, { _id: 'narenj' }] };
const dayWith = (rest: Partial<OrderDay> = {}): OrderDay => ({
  plan: PLAN,
  eligibility: undefined,
  orders: [{ _id: 'a', restaurantId: 'baharan' }],
  isNew: true,
  ...rest,
});

test.each<[string, Partial<OrderDay>, number]>([
  ['a second order', {}, 1],
  ['a second order where two are allowed', { eligibility: { maxDailyOrders: 2 } }, 2],
  ['a change', { isNew: false }, 2],
  ['orders that are not known', { orders: undefined }, 2],
])('restaurants offered for %s', (_case, day, count) => {
  expect(offeredRestaurants(dayWith(day))).toHaveLength(count);
});

test.each<[Partial<OrderDay>, RegExp]>([
  [{}, /^$/],
  [{ eligibility: { missionBlocked: true, leaveBlocked: true } }, /mission/],
  [
    {
      plan: { canOrder: false },
      eligibility: { userOrderDeadlineHour: 10, userOrderDeadlineMinute: 5 },
    },
    /after 10:05/,
  ],
  [{ eligibility: { canOrder: false } }, /after 11:00/],
  [{ plan: { canOrder: false } }, /after —/],
  [{ eligibility: { remainingOrders: 0 } }, /^Daily order limit/],
  [{ eligibility: { canAddOrder: false } }, /^Daily order limit/],
  [{ isNew: false, eligibility: { remainingOrders: 0 } }, /^$/],
  [{ eligibility: { remainingOrders: null } }, /^$/],
])('%j closes the day with its reason', (day, reason) => {
  expect(closedReason(i18n.t, dayWith(day))).toMatch(reason);
});

const MENU = { foods: [{ _id: 'f' }], drinks: [{ _id: 'd' }] };
const FOOD = { ...NO_CHOICE, restaurantId: 'baharan', foodItemId: 'f' };

test.each([
  [NO_CHOICE, MENU, 'food.selectRequired'],
  [FOOD, MENU, 'food.drinkRequired'],
  [FOOD, { foods: MENU.foods }, 'food.noDrinkItems'],
  [{ ...FOOD, drinkItemId: 'd' }, MENU, undefined],
])('%j of %j lacks %s', (choice, menu, problem) => {
  expect(Object.values(orderProblems(choice, menu)).find(Boolean)).toBe(problem);
});

test.each([
  [{ code: 'FOOD_CANCEL_CLOSED', details: { deadline: '10:30' } }, /after 10:30/],
  [{ code: 'FOOD_EDIT_CLOSED' }, /after —/],
  [{ code: 'FOOD_DAILY_LIMIT', message: 'x' }, /^Daily order limit reached\.$/],
  [{ code: 'toString', message: 'Kitchen on fire' }, /^Kitchen on fire$/],
  [{ code: 'SOMETHING', message: '' }, /^Could not save order\.$/],
  [undefined, /^Could not save order\.$/],
])('%j reads %s', (failure, text) => {
  expect(foodErrorMessage(i18n.t, failure)).toMatch(text);
});
