import type { FoodDayPlan, FoodOrderRecord } from '../../gateway/endpoints/food';
import { lunchDaysOf, orderToOpen, type Lunches } from './orders';

const DAY = '2026-05-05';
const order = (_id: string, restaurantId: string | null = 'baharan'): FoodOrderRecord => ({
  _id,
  // The day's first moments in Tehran are still the day before in London.
  date: '2026-05-04T20:45:00Z',
  restaurantId: restaurantId && { _id: restaurantId },
});
const lunches = (
  orders: FoodOrderRecord[] = [],
  plan: FoodDayPlan = {},
  rest: Partial<Lunches> = {},
): Lunches => ({
  plans: [{ dateKey: DAY, ...plan }],
  orders,
  blocked: false,
  maxDailyOrders: 1,
  ...rest,
});
const TWO = { maxDailyOrders: 2 };
const CLOSED = { canOrder: false };

test.each([
  ['open', lunches(), 'open', { canAdd: true, canCancel: false, disabled: false }, null],
  ['closed', lunches([], CLOSED), 'closed', { canAdd: false, disabled: true }, null],
  ['ordered', lunches([order('a')]), 'ordered', { canAdd: false, canCancel: true }, 'a'],
  ['one of two', lunches([order('a')], {}, TWO), 'partial', { canAdd: true, remaining: 1 }, 'a'],
  [
    'one of two, too late',
    lunches([order('a')], CLOSED, TWO),
    'partial',
    { canAdd: false, canCancel: false, disabled: false },
    'a',
  ],
  [
    'barred',
    lunches([order('a')], {}, { blocked: true }),
    'blocked',
    { canAdd: false, canCancel: false, disabled: true },
    'a',
  ],
])('a day is %s', (_case, given, status, able, opened) => {
  const [day] = lunchDaysOf(given);
  expect(day).toMatchObject({ date: DAY, status, ...able });
  expect(orderToOpen(day!)).toBe(opened);
});

test.each<[string, FoodOrderRecord[], number]>([
  ['all lunches have arrived', [order('a'), order('b', 'narenj')], 0],
  ['one has not arrived', [order('a'), order('b', 'dasht')], 1],
  ['one has no restaurant', [order('a'), order('b', null)], 1],
  ['nothing was ordered', [], 1],
])('a day stays until its lunches are here: %s', (_case, orders, shown) => {
  const plan = { restaurantArrivedIds: ['baharan', { _id: 'narenj' }] };
  expect(lunchDaysOf(lunches(orders, plan))).toHaveLength(shown);
});
