const NOON = Date.UTC(2026, 4, 4, 12);
const MINUTE = 60_000;

const start = () => {
  jest.resetModules();
  return require('./gatewayClock') as typeof import('./gatewayClock');
};

beforeEach(() => void jest.useFakeTimers({ now: NOON }));
afterEach(() => void jest.useRealTimers());

/** A phone whose clock people set, and which sleeps: all in minutes. */
function openPhone(fast: number) {
  let [gateway, error] = [0, fast];
  const showClock = () => jest.setSystemTime(NOON + (gateway + error) * MINUTE);
  showClock();
  const clock = start();
  return {
    awake: (minutes: number) => {
      jest.advanceTimersByTime(minutes * MINUTE);
      gateway += minutes;
    },
    // The app's own count stands still meanwhile.
    asleep: (minutes: number) => {
      gateway += minutes;
      showClock();
    },
    set: (fastNow: number) => {
      error = fastNow;
      showClock();
    },
    hear: (sleptOver = 0) => {
      const sentAt = new Date(NOON + (gateway - sleptOver) * MINUTE);
      clock.noteGatewayTime(sentAt.toUTCString(), sleptOver * MINUTE);
    },
    tap: () => {
      const [stamp, right] = [clock.stampOf(), NOON + gateway * MINUTE];
      return () => (Date.parse(clock.settledTime(stamp)) - right) / MINUTE;
    },
  };
}

/** What happens to the phone before and after a tap. */
interface Story {
  before?: (phone: ReturnType<typeof openPhone>) => void;
  after?: (phone: ReturnType<typeof openPhone>) => void;
}
const HEARD: Story = { before: (p) => p.hear() };

test.each<[story: string, fast: number, Story]>([
  ['a clock that is fast', 50, HEARD],
  ['a clock that is slow', -50, HEARD],
  ['a clock that is a little slow', -0.5, HEARD],
  ['a clock that was set right', 50, { before: (p) => (p.hear(), p.awake(10), p.set(0)) }],
  ['a clock that was set wrong', 0, { before: (p) => (p.hear(), p.awake(10), p.set(-50)) }],
  ['a clock that will be set', 0, { ...HEARD, after: (p) => p.set(50) }],
  [
    'one set before and after',
    0,
    { before: (p) => (p.hear(), p.set(50)), after: (p) => p.set(20) },
  ],
  ['one set before the gateway was ever heard', 50, { after: (p) => p.set(0) }],
  ['a phone that slept', 0, { before: (p) => (p.hear(), p.asleep(120)) }],
  ['a phone that will sleep', 0, { ...HEARD, after: (p) => p.asleep(120) }],
  ['one that slept for as long as it is slow', -20, { before: (p) => (p.hear(), p.asleep(20)) }],
  [
    'a clock that was set right unseen, after some sleep',
    60,
    { before: (p) => (p.hear(), p.asleep(30), p.awake(10), p.set(0)) },
  ],
  ['an answer slept over', 0, { before: (p) => (p.hear(), p.asleep(120), p.hear(120)) }],
])('a tap has the gateway’s time with %s', (_story, fast, { before, after }) => {
  const phone = openPhone(fast);
  before?.(phone);
  const errorOfTap = phone.tap();
  after?.(phone);
  phone.awake(1);
  phone.hear();
  expect(errorOfTap()).toBe(0);
});
