import type { LocationLog } from '../gateway/endpoints/tracking';
import { scriptHttp, type Scripted, type SentRequest } from '../gateway/scriptedHttp';

/** What the gateway answers and holds in tests; it outlives the app's processes. */
export interface TestGateway {
  /** Answers by the end of the path; a missing one is an empty answer. */
  answers: Record<string, unknown>;
  /** What reached the gateway, by the user whose token came with it. */
  arrived: { user: string; log: LocationLog }[];
  /** Takes a request over: what it gives is answered in place of the normal answer. */
  intercept: (request: SentRequest, handle: () => Scripted) => Scripted | Promise<Scripted>;
}

export const newTestGateway = (): TestGateway => ({
  answers: {
    'missions/tracking-state': {
      data: {
        resolution: { state: 'attendance', shouldPersistLocation: true, shouldTrack: true },
      },
    },
  },
  arrived: [],
  intercept: (_request, handle) => handle(),
});

const userOf = ({ headers }: SentRequest) => String(headers?.Authorization).replace('Bearer ', '');

function handle(gateway: TestGateway, request: SentRequest): Scripted {
  const user = userOf(request);
  if (request.path.endsWith('/location-logs')) {
    const { logs } = JSON.parse(String(request.body)) as { logs: LocationLog[] };
    gateway.arrived.push(...logs.map((log) => ({ user, log })));
    return { body: { success: true } };
  }
  if (request.path.endsWith('/location-logs/me/latest')) {
    const own = gateway.arrived.filter((entry) => entry.user === user);
    const times = own.map(({ log }) => log.timestamp ?? '').sort();
    return { body: { data: times.length > 0 ? { timestamp: times.at(-1) } : null } };
  }
  const name = Object.keys(gateway.answers).find((end) =>
    request.path.split('?')[0]!.endsWith(end),
  );
  return { body: name ? gateway.answers[name] : { data: null } };
}

/** A new process of the app: only what is stored is left of the one before. */
export function startTestApp(gateway: TestGateway) {
  jest.resetModules();
  const load = <Module>(path: string) => require(path) as Module;
  load('../app/jestSetup');
  const { httpRequest } = load<typeof import('../platform/http')>('../platform/http');
  const sent = scriptHttp(jest.mocked(httpRequest), (request) =>
    gateway.intercept(request, () => handle(gateway, request)),
  );
  const { setToken } = load<typeof import('../gateway/transport')>('../gateway/transport');
  const { claimQueuesFor } = load<typeof import('./queueOwner')>('./queueOwner');
  const { queueNativeSamples } = load<typeof import('./nativeSamples')>('./nativeSamples');
  const { updateDevice } = load<typeof import('../platform/browser/device')>(
    '../platform/browser/device',
  );
  const { keptValues, recordedCalls } = load<
    typeof import('../platform/browser/modules/nativeLog')
  >('../platform/browser/modules/nativeLog');
  const { shownNotifications } = load<typeof import('../platform/browser/notificationShade')>(
    '../platform/browser/notificationShade',
  );
  const { emitNativeEvent } = load<typeof import('../platform/browser/nativeEvents')>(
    '../platform/browser/nativeEvents',
  );
  updateDevice({
    permissions: {
      location: 'granted',
      backgroundLocation: 'granted',
      notifications: 'granted',
      camera: 'ask',
      microphone: 'ask',
      nearbyWifi: 'granted',
    },
  });
  return {
    load,
    sent,
    async signIn(user: string) {
      setToken(null);
      await claimQueuesFor(user, queueNativeSamples);
      setToken(user);
    },
    signOut: () => setToken(null),
    updateDevice,
    nativeValues: keptValues,
    nativeCalls: (method: string) =>
      recordedCalls()
        .filter((call) => call.method === method)
        .map(({ args }) => args),
    shownNotifications,
    emitNativeEvent,
    queue: load<typeof import('./locationQueue')>('./locationQueue'),
    check: load<typeof import('./locationCheck')>('./locationCheck'),
    controller: load<typeof import('./trackingController')>('./trackingController'),
    notices: load<typeof import('./trackingNotices')>('./trackingNotices'),
    pings: load<typeof import('./locationPings')>('./locationPings'),
    presence: load<typeof import('./punchPresence')>('./punchPresence'),
  };
}
