import type { RawFix } from '../platform/nativeModuleTypes';
import { toLocationFix } from './nativeLocation';
import { newTestGateway, startTestApp, type TestGateway } from './trackingFixture';

jest.mock('../platform/http', () => ({
  ...jest.requireActual<object>('../platform/http'),
  httpRequest: jest.fn(),
}));

const AP = 'AA:BB:CC:DD:EE:FF';
const office = {
  _id: 'office',
  lat: 35,
  lng: 51,
  wifiAccessPoints: [{ ssid: 'Office', bssid: AP }],
};

let gateway: TestGateway;
let app: ReturnType<typeof startTestApp>;
let now: number;

const check = (fix: Partial<RawFix> | null) =>
  app.check.checkLocationAndClockWithPosition(
    fix && toLocationFix({ latitude: 35, longitude: 51, accuracy: 10, ...fix }),
  );
const logs = () => gateway.arrived.map(({ log }) => log);
const resolve = (resolution: object) => {
  gateway.answers['missions/tracking-state'] = { data: { resolution } };
};
const notificationState = () => app.nativeValues().notificationState;
const pass = (minutes: number) => {
  now += minutes * 60_000;
  jest.setSystemTime(now);
};

beforeEach(async () => {
  localStorage.clear();
  now = Date.UTC(2026, 4, 4, 8);
  // Only the clock stands still.
  jest.useFakeTimers({
    now,
    doNotFake: ['setTimeout', 'clearTimeout', 'nextTick', 'setImmediate'],
  });
  gateway = newTestGateway();
  gateway.answers['organization/api/v1/work-places'] = { data: [office] };
  gateway.answers['user-settings/me'] = { data: { allowedWorkPlaceIds: [office] } };
  app = startTestApp(gateway);
  app.updateDevice({ wifi: null, batteryLevel: 80 });
  await app.signIn('sara');
});
afterEach(() => jest.useRealTimers());

it('records where the phone is and shows it', async () => {
  await check({ altitude: 1200 });
  expect(logs()).toEqual([
    {
      timestamp: expect.stringContaining('T'),
      lat: 35,
      lng: 51,
      accuracy: 10,
      altitude: 1200,
      isMocked: false,
      workPlaceId: 'office',
      inside: true,
      batteryLevel: 80,
    },
  ]);
  expect(notificationState()).toBe('at_work');
  await check({ latitude: 36 });
  expect(notificationState()).toBe('outside');
});

it('records a spot again only after a while', async () => {
  await check({});
  pass(0.5);
  await check({ latitude: 35.000001 });
  expect(logs()).toHaveLength(1);
  pass(0.5);
  await check({});
  expect(logs()).toHaveLength(2);
});

it.each<[string, object, string]>([
  ['on leave', { state: 'leave' }, 'leave'],
  ['after the exit', { state: 'inactive', reason: 'checked_out' }, ''],
  ['during a resting mission', { state: 'mission', reason: 'holiday' }, 'before'],
])('records nothing %s', async (_case, resolution, shown) => {
  const { setNotificationState } =
    jest.requireActual<typeof import('./nativeLocation')>('./nativeLocation');
  setNotificationState('before' as never);
  resolve(resolution);
  await check({});
  expect(logs()).toEqual([]);
  expect(notificationState()).toBe(shown);
});

it('marks a mock fix and leaves the notification as it was', async () => {
  await check({});
  await check({ latitude: 36, isMock: true });
  expect(logs()[1]).toMatchObject({ isMocked: true, inside: false });
  expect(notificationState()).toBe('at_work');
});

it('keeps who punched in at the desk while the Wi-Fi drops', async () => {
  const enter = { type: 'enter', timestamp: '2026-05-04T05:00:00Z', workPlaceId: office };
  gateway.answers['location-checks/me'] = { data: { checks: [enter], lastGlobalCheck: enter } };
  app.updateDevice({ wifi: { ssid: 'Office', bssid: AP } });
  await check(null);
  app.updateDevice({ wifi: null });
  pass(4);
  await check(null);
  pass(2);
  await check(null);
  expect(logs().map(({ lat, inside }) => [lat, inside])).toEqual([
    [null, true],
    [null, true],
    [null, false],
  ]);
  expect(app.nativeValues().punchSnapshot).toEqual({ type: 'enter', tehranDay: '2026-05-04' });
});

it('keeps a position that could not be sent, and sends it with the next one', async () => {
  gateway.intercept = (request, handle) => (request.method === 'POST' ? { status: 500 } : handle());
  await check({});
  expect(logs()).toEqual([]);

  gateway.intercept = (_request, handle) => handle();
  pass(10);
  await check({ latitude: 36 });
  await app.queue.flushPending();
  expect(logs().map(({ lat }) => lat)).toEqual([35, 36]);
});

it('goes by the last answers of the day while there is no network', async () => {
  Object.assign(gateway.answers, {
    'user-settings/me': {
      data: {
        allowedWorkPlaceIds: [office],
        workingDays: [1],
        workingHoursStart: '08:00',
        workingHoursEnd: '17:00',
      },
    },
    'system-settings': { data: { nonMissionLocationTrackingEnabled: true } },
    'leave/api/v1/my-active': { data: null },
  });
  const goOffline = () => (gateway.intercept = () => new Error('Network request failed'));
  await check({});
  await app.controller.refreshAttendanceTrackingIfLeaveOrMissionChanged();
  goOffline();
  pass(10);
  await check({ latitude: 35.0001 });
  // Of tomorrow's leave nothing is known yet.
  pass(24 * 60);
  await check({ latitude: 35.0002 });

  gateway.intercept = (_request, handle) => handle();
  await app.queue.flushPending();
  expect(logs().map(({ lat, inside }) => [lat, inside])).toEqual([
    [35, true],
    [35.0001, true],
  ]);
});

it('answers every ping that can be answered', async () => {
  gateway.answers['location-pings/me/pending'] = {
    data: [{ _id: 'a/b' }, {}, { _id: 'b' }, { _id: 'c' }],
  };
  gateway.intercept = (request, handle) =>
    request.path.includes('/b/') ? { status: 500 } : handle();
  app.updateDevice({ fix: { latitude: 35, longitude: 51, accuracy: 9 } });
  await app.pings.runPendingLocationPingResponses();
  const answered = app.sent.filter(({ path }) => path.endsWith('/complete'));
  expect(answered.map(({ path }) => path.split('/').at(-2))).toEqual(['a%2Fb', 'b', 'c']);
  expect(JSON.parse(String(answered[0]!.body))).toEqual({
    lat: 35,
    lng: 51,
    accuracy: 9,
    isMocked: false,
    batteryLevel: 80,
  });
});

describe('presence of a punch', () => {
  it('gives what the phone really knows', async () => {
    app.updateDevice({ wifi: { ssid: 'Office', bssid: AP }, fix: { latitude: 35, longitude: 51 } });
    const fields = { lat: 35, lng: 51, wifiSsid: 'Office', wifiBSSID: AP };
    expect(await app.presence.collectPunchPresenceFields()).toEqual(fields);

    // Without the permission the phone answers with placeholders.
    app.updateDevice({ permissions: { location: 'denied', nearbyWifi: 'denied' } as never });
    expect(await app.presence.collectPunchPresenceFields()).toEqual({});
  });
});

it('hints at being away once, and again only after half an hour', async () => {
  const shown = () => app.shownNotifications().length;
  await Promise.all([app.notices.maybeNotifySoftAwayOnce(), app.notices.maybeNotifySoftAwayOnce()]);
  expect(shown()).toBe(1);
  pass(10);
  app = startTestApp(gateway);
  await app.notices.maybeNotifySoftAwayOnce();
  expect(shown()).toBe(0);
  pass(30);
  await app.notices.maybeNotifySoftAwayOnce();
  expect(shown()).toBe(1);
});
