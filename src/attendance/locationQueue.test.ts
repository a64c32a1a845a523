import type { LocationLog } from '../gateway/endpoints/tracking';
import type { Scripted } from '../gateway/scriptedHttp';
import { newTestGateway, startTestApp, type TestGateway } from './trackingFixture';

jest.mock('../platform/http', () => ({
  ...jest.requireActual<object>('../platform/http'),
  httpRequest: jest.fn(),
}));

const QUEUE = 'pending_location_logs';
const SAMPLES = 'simulated-location-samples';
const NO_NETWORK = new Error('Network request failed');

let gateway: TestGateway;
let app: ReturnType<typeof startTestApp>;

const HOUR = 3_600_000;
const START = Date.now() - HOUR;
const timeOf = (index: number) => new Date(START + index * 1000).toISOString();
const logs = (from: number, to: number): LocationLog[] =>
  Array.from({ length: to - from }, (_, index) => ({ timestamp: timeOf(from + index), lat: 35 }));
const store = (key: string, entries: unknown) => localStorage.setItem(key, JSON.stringify(entries));
const stored = (key: string) => JSON.parse(localStorage.getItem(key) ?? '[]') as LocationLog[];
const times = (entries: LocationLog[]) => entries.map(({ timestamp }) => timestamp);
const arrivedOf = (user: string) =>
  gateway.arrived.filter((entry) => entry.user === user).map(({ log }) => log);

/** Answers the n-th sending of positions in its own way; 0 is the first. */
function atSending(
  place: number,
  answer: (arrive: () => Scripted) => Scripted | Promise<Scripted>,
) {
  let sendings = 0;
  gateway.intercept = (request, handle) => {
    const isSending = request.method === 'POST' && request.path.endsWith('/location-logs');
    return isSending && sendings++ === place ? answer(handle) : handle();
  };
}

beforeEach(async () => {
  localStorage.clear();
  gateway = newTestGateway();
  app = startTestApp(gateway);
  await app.signIn('sara');
});

describe('every position arrives exactly once', () => {
  it.each<[string, (arrive: () => Scripted) => Scripted]>([
    ['the network is cut on the way there', () => NO_NETWORK],
    [
      'the network is cut on the way back',
      (arrive) => {
        arrive();
        return NO_NETWORK;
      },
    ],
    ['the gateway fails', () => ({ status: 500 })],
    ['the gateway does not confirm', () => ({ body: {} })],
  ])('when %s', async (_case, failure) => {
    store(QUEUE, logs(0, 450).reverse());
    atSending(1, failure);
    await app.queue.flushPending();
    expect(times(stored(QUEUE))).toEqual(times(logs(200, 450)));

    await app.queue.flushPending();
    expect(times(arrivedOf('sara'))).toEqual(times(logs(0, 450)));
    expect(stored(QUEUE)).toEqual([]);
  });

  it.each([true, false])('when the app dies before the answer (arrived: %s)', async (arrives) => {
    store(QUEUE, logs(0, 450));
    const died = new Promise<void>((resolve) =>
      atSending(1, (arrive) => {
        if (arrives) arrive();
        resolve();
        return new Promise(() => {});
      }),
    );
    void app.queue.flushPending();
    await died;

    app = startTestApp(gateway);
    await app.signIn('sara');
    await app.queue.flushPending();
    expect(times(arrivedOf('sara'))).toEqual(times(logs(0, 450)));
    expect(stored(QUEUE)).toEqual([]);
  });

  it('and in the time of the gateway, whenever it comes in', async () => {
    for (let moment = 0; moment < 150; moment += 1) {
      store(QUEUE, logs(moment, moment + 1));
      const flush = app.queue.flushPending();
      for (let step = 0; step < moment; step += 1) await null;
      const clock = { run: 0, jumps: 0 };
      store(QUEUE, [...stored(QUEUE), { timestamp: timeOf(1000 + moment), lat: 35, clock }]);
      await flush;
      await app.queue.flushPending();
    }
    expect(arrivedOf('sara').filter((log) => 'clock' in log)).toEqual([]);
  });

  it('when flushes overlap and new positions come in meanwhile', async () => {
    store(QUEUE, logs(0, 3));
    store(SAMPLES, logs(3, 6));
    const owner = (await app.queue.currentPositionOwner())!;
    let recorded: Promise<void> | undefined;
    atSending(0, async (arrive) => {
      // Taken by the app and by the service while the first request is under way.
      recorded = app.queue.recordLocationLog(owner, logs(6, 7)[0]!);
      store(SAMPLES, [...stored(SAMPLES), ...logs(7, 9)]);
      await new Promise((resolve) => setTimeout(resolve, 5));
      return arrive();
    });
    await Promise.all([
      app.queue.flushPendingNativeLogs(),
      app.queue.flushPending(),
      app.queue.flushPendingNativeLogs(),
      app.queue.flushPending(),
    ]);
    await recorded;
    await app.queue.flushPendingNativeLogs();
    expect(times(arrivedOf('sara')).sort()).toEqual(times(logs(0, 9)));
    expect([...stored(QUEUE), ...stored(SAMPLES)]).toEqual([]);
  });
});

it.each<[string, Scripted, number, number]>([
  ['finds invalid', { status: 400, body: { error: 'Invalid' } }, 0, 0],
  ['refuses', { status: 404, body: { error: 'No such route' } }, 0, 1],
  ['never sees', { status: 400, text: '<html>Bad request</html>' }, 25 * HOUR, 1],
  ['fails on for a day', { status: 500 }, 25 * HOUR, 1],
])('sends all but the one that the gateway %s', async (_case, failure, age, left) => {
  const odd = new Date(START - age).toISOString();
  store(QUEUE, [...logs(1, 450), { timestamp: odd, lat: 999 }]);
  gateway.intercept = ({ body }, handle) => (String(body).includes('999') ? failure : handle());
  await app.queue.flushPending();
  expect(times(arrivedOf('sara')).sort()).toEqual(times(logs(1, 450)));
  expect(stored(QUEUE)).toHaveLength(left);
});

it('keeps all positions while the gateway refuses them all, and asks little', async () => {
  store(QUEUE, logs(0, 450));
  const sendings = () => app.sent.filter(({ method }) => method === 'POST');
  gateway.intercept = ({ method }, handle) =>
    method === 'POST' ? { status: 403, body: { error: 'Forbidden' } } : handle();
  await app.queue.flushPending();
  expect(sendings()).toHaveLength(2);
  gateway.intercept = (_request, handle) => handle();
  await app.queue.flushPending();
  expect(times(arrivedOf('sara'))).toEqual(times(logs(0, 450)));
});

it('keeps the positions of two employees of one phone apart', async () => {
  store(QUEUE, logs(0, 2));
  const owner = (await app.queue.currentPositionOwner())!;
  const underWay = new Promise<() => void>((resolve) =>
    atSending(0, () => new Promise<Scripted>((answer) => resolve(() => answer(NO_NETWORK)))),
  );
  const flush = app.queue.flushPending();
  const cutNetwork = await underWay;
  store(SAMPLES, logs(2, 3));

  await app.signIn('reza');
  cutNetwork();
  await flush;
  // A check that began before the change ends only now.
  await app.queue.recordLocationLog(owner, logs(3, 4)[0]!);
  const own = (await app.queue.currentPositionOwner())!;
  await app.queue.recordLocationLog(own, logs(9, 10)[0]!);
  await app.queue.flushPending();
  expect(times(arrivedOf('reza'))).toEqual(times(logs(9, 10)));

  await app.signIn('sara');
  await app.queue.flushPending();
  expect(times(arrivedOf('sara'))).toEqual(times(logs(0, 4)));
});

it('does not resend under the next session what the ended one was refused for', async () => {
  store(QUEUE, logs(0, 2));
  const { setRefreshToken } =
    jest.requireActual<typeof import('../gateway/transport')>('../gateway/transport');
  setRefreshToken('sara-refresh');
  atSending(0, async () => {
    await app.signIn('reza');
    setRefreshToken('reza-refresh');
    return { status: 401 };
  });
  await app.queue.flushPending();
  expect(gateway.arrived).toEqual([]);
});

it('sends nothing while the gateway wants no positions, and keeps them in order', async () => {
  gateway.answers['missions/tracking-state'] = { data: { resolution: { state: 'leave' } } };
  store(QUEUE, [{ lat: 1 }, ...logs(0, 3).reverse()]);
  store(SAMPLES, logs(5, 6));
  await app.queue.flushPending();
  await app.queue.flushPendingNativeLogs();
  expect(gateway.arrived).toEqual([]);
  expect(stored(QUEUE)).toEqual([...logs(0, 3), { lat: 1 }]);
  expect(stored(SAMPLES)).toEqual(logs(5, 6));
});

it('drops the oldest when more than 4000 wait', async () => {
  gateway.answers['missions/tracking-state'] = {};
  store(QUEUE, logs(0, 4100));
  await app.queue.flushPending();
  expect(times(stored(QUEUE))).toEqual(times(logs(100, 4100)));
});
