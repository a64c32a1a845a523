import { tell } from '../../core/homeLineFixture';
import { i18n } from '../../core/i18n';
import { api } from '../../gateway/api';
import { foodLine } from './homeLine';

jest.mock('../../gateway/api', () => ({ api: {} }));

const ORDER = { restaurantId: { _id: 'baharan' } };
const ARRIVED = { canOrder: false, restaurantArrivedIds: ['baharan'] };
const TASK = "You haven't ordered lunch — still open";

beforeAll(() => i18n.changeLanguage('en'));

test.each<[string, object[], object, string, string]>([
  ['open', [{}, { canOrder: false }], {}, 'You can order lunch today', TASK],
  ['closed', [{ canOrder: false }], {}, "Today's order window is closed", ''],
  ['barred', [{}], { meta: { blocked: true } }, 'Food ordering is temporarily disabled', ''],
  ['ordered', [{}], { data: [ORDER] }, "Today's order is placed", ''],
  ['delivered', [ARRIVED], { data: [ORDER] }, "Today's order window is closed", ''],
  ['not planned', [], {}, '', ''],
])('lunch is %s', async (_case, days, orders, text, task) => {
  // Past midnight in Tehran.
  jest.useFakeTimers({ now: Date.parse('2026-05-04T20:45:00Z') });
  const getMyFoodOrders = jest.fn(async () => orders);
  Object.assign(api, { getFoodAvailableDays: async () => ({ data: days }), getMyFoodOrders });
  expect(await tell(foodLine)).toMatchObject({ text, task });
  expect(getMyFoodOrders).toHaveBeenCalledWith({ from: '2026-05-05', to: '2026-05-05' });
  jest.useRealTimers();
});
