/*
 * Days of taps and positions on a bad phone, in a bad network, before a bad gateway. Whatever went
 * wrong, the gateway holds each of them once in the end, but for one of each that it never takes.
 * `SEED=7 npx jest badDays` walks other days.
 */
import type { LocationLog } from '../gateway/endpoints/tracking';
import { createDice, newBadGateway } from './badGatewayFixture';
import { toLocationFix } from './nativeLocation';
import { startTestApp } from './trackingFixture';

jest.mock('../platform/http', () => ({
  ...jest.requireActual<object>('../platform/http'),
  httpRequest: jest.fn(),
}));
// The real one takes its own time, and no two runs would be the same.
jest.mock('../platform/secureStore', () => ({
  secureStore: { getItem: async () => null, setItem: async () => {}, removeItem: async () => {} },
}));

const SEEDS = process.env.SEED ? [Number(process.env.SEED)] : [1, 2];
const DAYS = 2;
const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const FIRST_DAY = Date.UTC(2026, 4, 2);
const REFUSAL = { status: 400, body: { errors: ['Invalid'] } };
const ODD_ANSWERS = [
  REFUSAL,
  { status: 403, text: '<html>Forbidden</html>' },
  { status: 500 },
  { text: '<html>Rejected</html>' },
];

const stored = (key: string) => JSON.parse(localStorage.getItem(key) ?? '[]') as LocationLog[];

type BadGateway = ReturnType<typeof newBadGateway>;

/** Starts the app, and ends the one that ran before it. */
async function openApp(gateway: BadGateway) {
  gateway.process += 1;
  const time = Date.now();
  // This also sets the clock back.
  jest.clearAllTimers();
  jest.setSystemTime(time);
  const app = startTestApp(gateway.gateway);
  const transport = app.load<typeof import('../gateway/transport')>('../gateway/transport');
  const nfc = app.load<typeof import('./nfcPunch')>('./nfcPunch');
  const punches = app.load<typeof import('./offlinePunches')>('./offlinePunches');
  const { holdTag } = app.load<typeof import('../platform/browser/modules/nfc')>(
    '../platform/browser/modules/nfc',
  );
  await app.signIn('sara');
  transport.setToken(gateway.token);
  transport.setRefreshToken('refresh');
  await nfc.startNfcAttendance();
  punches.startOfflinePunchSync();
  const comeBack = () => {
    void app.queue.flushPending();
    void punches.flushOfflinePunches();
  };
  comeBack();
  return { holdTag, comeBack, look: app.check.checkLocationAndClockWithPosition };
}

afterEach(() => jest.useRealTimers());

test.each(SEEDS)(
  'after the bad days of seed %i each tap and position is there once',
  async (seed) => {
    jest.useFakeTimers({ now: FIRST_DAY });
    localStorage.clear();
    const dice = createDice(seed);
    /** How far the phone's clock is off. */
    let error = 0;
    const now = () => Date.now() - error;
    const gateway = newBadGateway(seed, now);
    const oddTap = dice.between(4, 8);
    const oddPlace = 35 + dice.between(1, 40) / 1000;
    gateway.odd.set(`"door ${oddTap}"`, dice.pick(ODD_ANSWERS));
    gateway.odd.set(`"lat":${oddPlace},`, REFUSAL);
    const taps: number[] = [];
    const positions = new Set<LocationLog['lat']>();
    let places = 0;

    let app = await openApp(gateway);
    const comeBackOften = async () => {
      for (let returns = 0; returns < 4; returns += 1) {
        app.comeBack();
        await jest.advanceTimersByTimeAsync(2 * MINUTE);
      }
    };
    for (let day = 0; day < DAYS; day += 1) {
      error = dice.pick([0, -7 * MINUTE, 3 * MINUTE, -50 * SECOND]);
      jest.setSystemTime(FIRST_DAY + day * 24 * HOUR + 4 * HOUR + error);
      localStorage.setItem('velmFaceVerifiedUntil', String(Date.now() + 20 * HOUR));
      const due = [0, 4, 5, 9].map((hour) => now() + hour * HOUR + dice.between(0, 40) * MINUTE);
      const evening = now() + 11 * HOUR;
      while (now() < evening) {
        gateway.trouble = dice.pick([0, 0, 0.3, 0.7]);
        gateway.online = dice.happens(0.75);
        if (dice.happens(0.1)) app = await openApp(gateway);
        if (dice.happens(0.3)) app.comeBack();
        if (due[0]! <= now()) {
          due.shift();
          app.holdTag(`door ${taps.length}`);
          taps.push(now());
          // Time to read the tag, though maybe not to send the punch.
          await jest.advanceTimersByTimeAsync(dice.pick([20, 3 * SECOND, MINUTE]));
          if (dice.happens(0.4)) app = await openApp(gateway);
        }
        places += 1;
        void app.look(toLocationFix({ latitude: 35 + places / 1000, longitude: 51, accuracy: 10 }));
        await jest.advanceTimersByTimeAsync(dice.between(2, 12) * MINUTE);
        stored('pending_location_logs').forEach(({ lat }) => positions.add(lat));
        // The phone sleeps.
        if (dice.happens(0.3)) jest.setSystemTime(Date.now() + 20 * MINUTE);
      }
      gateway.trouble = 0;
      gateway.online = true;
      await comeBackOften();
    }
    // For a day the others wait for the one that is never taken.
    jest.setSystemTime(Date.now() + 24 * HOUR);
    await comeBackOften();

    expect(gateway.refused).toEqual([]);
    taps.splice(oddTap, 1);
    const left = [...stored('velm_pending_nfc_qr_punches'), ...stored('velm_refused_punches')];
    expect(left).toHaveLength(1);
    const times = gateway.checks.map(({ timestamp }) => Date.parse(timestamp!)).sort();
    expect(times).toHaveLength(taps.length);
    for (const [index, at] of taps.entries()) {
      // The way there takes up to 40 s.
      expect(Math.abs(times[index]! - at)).toBeLessThan(45 * SECOND);
    }

    expect(stored('pending_location_logs')).toEqual([]);
    const arrived = gateway.gateway.arrived.map(({ log }) => log);
    expect(new Set(arrived.map(({ timestamp }) => timestamp)).size).toBe(arrived.length);
    positions.delete(oddPlace);
    expect(arrived.map(({ lat }) => lat)).toEqual(expect.arrayContaining([...positions]));
    expect(arrived.length).toBeGreaterThan(places / 2);
  },
  240_000,
);
