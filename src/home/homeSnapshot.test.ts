import { api } from '../gateway/api';
import { fetchHomeSnapshot, peekHomeSnapshot, prefetchHomeSnapshot } from './homeSnapshot';
import { keepHomeDataFor } from './userCache';

jest.mock('../gateway/api', () => ({ api: {} }));

const SARA = { _id: 'sara' };
const calls = api as unknown as Record<string, jest.Mock>;

/** Every call answers nothing, but for those given. */
function answer(answers: Record<string, unknown> = {}) {
  const names = [
    'getMyTodayChecks',
    'getMySettings',
    'getMyLatestLocationLog',
    'getMyActiveMission',
    'getMyActiveLeave',
    'getLeaveQuotaMonthly',
    'getPageInbox',
    'getRoomBookingsMy',
    'getMyAdvanceRequests',
    'getFoodAvailableDays',
    'getMyFoodOrders',
    'getCorrespondenceUnreadCounts',
    'getTrackingState',
  ];
  for (const name of names) calls[name] = jest.fn(async () => answers[name] ?? {});
}

beforeEach(() => {
  jest.useFakeTimers({ now: Date.parse('2026-05-04T20:45:00Z') });
  keepHomeDataFor(null);
  keepHomeDataFor(SARA);
  answer();
});
afterEach(() => jest.useRealTimers());

test('reads the services’ answers, whichever form they take', async () => {
  answer({
    getMyTodayChecks: { data: { checks: [{ type: 'enter' }] } },
    getMySettings: { data: { allowedWorkPlaceIds: ['a', { _id: 'b' }, null, {}] } },
    getFoodAvailableDays: { data: [{ _id: 'first' }, { _id: 'second' }] },
    getMyFoodOrders: { data: null, meta: { blocked: 1 } },
    getPageInbox: { data: { unexpected: true } },
  });
  expect(await fetchHomeSnapshot('en')).toMatchObject({
    checks: [{ type: 'enter' }],
    allowedWorkPlaceIds: ['a', 'b'],
    foodDay: { _id: 'first' },
    foodOrderToday: null,
    foodBlocked: true,
    pageInbox: [],
    lang: 'en',
    apiErrors: 0,
    totalCalls: 12,
  });
  // Past midnight in Tehran.
  expect(calls.getMyFoodOrders).toHaveBeenCalledWith({ from: '2026-05-05', to: '2026-05-05' });
});

test('a failed call leaves its part empty and is counted; the result is kept all the same', async () => {
  for (const name of Object.keys(calls)) {
    calls[name] = jest.fn().mockRejectedValue(new Error('offline'));
  }
  const snapshot = await fetchHomeSnapshot();
  expect(snapshot).toMatchObject({ apiErrors: 12, totalCalls: 12, checks: [], leaveQuota: null });
  jest.advanceTimersByTime(120_000);
  expect(peekHomeSnapshot()).toBe(snapshot);
  jest.advanceTimersByTime(1);
  expect(peekHomeSnapshot()).toBeNull();
});

test('prefetches share one load and reuse a fresh result', async () => {
  const first = prefetchHomeSnapshot();
  expect(prefetchHomeSnapshot()).toBe(first);
  const snapshot = await first;
  jest.advanceTimersByTime(45_000);
  expect(await prefetchHomeSnapshot()).toBe(snapshot);
  expect(calls.getMySettings).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1);
  expect(await prefetchHomeSnapshot()).not.toBe(snapshot);
});

test('the next user never sees the dashboard of the one before', async () => {
  await fetchHomeSnapshot();
  keepHomeDataFor({ _id: 'sara', name: 'Sara' });
  expect(peekHomeSnapshot()).not.toBeNull();

  const late = prefetchHomeSnapshot();
  jest.advanceTimersByTime(60_000);
  const running = prefetchHomeSnapshot();
  keepHomeDataFor(null);
  expect(peekHomeSnapshot()).toBeNull();
  await Promise.all([late, running]);
  expect(peekHomeSnapshot()).toBeNull();

  // Restored without a connection, the same person is known by the token alone at first.
  keepHomeDataFor({ token: 'x' });
  const own = await fetchHomeSnapshot();
  keepHomeDataFor({ token: 'x', _id: 'amir' });
  expect(peekHomeSnapshot()).toBe(own);
  keepHomeDataFor(SARA);
  expect(peekHomeSnapshot()).toBeNull();
});
