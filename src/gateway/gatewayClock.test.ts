const NOON = Date.UTC(2026, 4, 4, 12);
const MINUTE = 60_000;

const start = () => {
  jest.resetModules();
  return require('./gatewayClock') as typeof import('./gatewayClock');
};
/** Reads the phone's clock, with its error, at so many minutes past noon. */
const phoneAt = (minute: number, error: number) =>
  new Date(NOON + (minute + error) * MINUTE).toISOString();
const gatewayAt = (minute: number) => new Date(NOON + minute * MINUTE).toISOString();

beforeEach(() => void jest.useFakeTimers({ now: NOON }));
afterEach(() => void jest.useRealTimers());

/** The phone's error before and after somebody sets its clock, in minutes. */
test.each([
  [50, 0],
  [-50, 0],
  [0, -50],
  [50, 20],
])('a clock that is %d minutes off and then %d', (before, after) => {
  jest.setSystemTime(NOON + before * MINUTE);
  const { noteGatewayTime, stampOf } = start();
  const timeOf = (instant: string) => stampOf(instant).at;
  noteGatewayTime(gatewayAt(0));
  expect(timeOf(phoneAt(0, before))).toBe(gatewayAt(0));
  jest.advanceTimersByTime(10 * MINUTE);
  jest.setSystemTime(NOON + (10 + after) * MINUTE);
  expect(timeOf(phoneAt(10, after))).toBe(gatewayAt(10));
});

/** Minutes that the phone sleeps, those that its clock is set on, and when the instant is read. */
test.each([
  ['slept before', 120, 0, 'after'],
  ['slept since', 120, 0, 'before'],
  ['was set on before', 0, 50, 'after'],
  ['was set on since', 0, 50, 'before'],
])('the gateway’s next answer tells that the phone %s', (_case, slept, setOn, read) => {
  const { noteGatewayTime, stampOf, settledTime } = start();
  noteGatewayTime(gatewayAt(0));
  let made = stampOf(phoneAt(0, 0));
  // The app's own count stands still meanwhile.
  jest.setSystemTime(NOON + (slept + setOn) * MINUTE);
  if (read === 'after') made = stampOf(phoneAt(slept, setOn));
  noteGatewayTime(gatewayAt(slept));
  expect(settledTime(made)).toBe(gatewayAt(read === 'after' ? slept : 0));
});

test('an instant read before the gateway was heard of follows the clock that was set since', () => {
  jest.setSystemTime(NOON + 50 * MINUTE);
  const { stampOf, settledTime, noteGatewayTime } = start();
  const made = stampOf(phoneAt(0, 50));
  jest.advanceTimersByTime(10 * MINUTE);
  jest.setSystemTime(NOON + 10 * MINUTE);
  noteGatewayTime(gatewayAt(10));
  expect(settledTime(made)).toBe(gatewayAt(0));
});
