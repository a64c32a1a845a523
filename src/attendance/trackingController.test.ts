import { newTestGateway, startTestApp, type TestGateway } from './trackingFixture';

jest.mock('../platform/http', () => ({
  ...jest.requireActual<object>('../platform/http'),
  httpRequest: jest.fn(),
}));

let gateway: TestGateway;
let app: ReturnType<typeof startTestApp>;
let now: number;

const attendance = {
  state: 'attendance',
  shouldTrack: true,
  shouldRunForegroundService: true,
  shouldPersistLocation: true,
};
const off = { state: 'leave' };
const window = {
  intervalMinutes: 10,
  windowStartMinutes: 390,
  windowEndMinutes: 990,
  workingDaysCsv: '7,1',
  weeklyWindowsJson: '{"7":[390,990]}',
  complianceWindowStartMinutes: 450,
  complianceWindowEndMinutes: 870,
};

const decide = (resolution: object, more: object = {}) => {
  gateway.answers['missions/tracking-state'] = {
    data: { resolution, normalTrackingConfig: window, ...more },
  };
};
const start = () => app.controller.startAttendanceTracking();
const look = () => app.controller.refreshAttendanceTrackingIfLeaveOrMissionChanged();
const starts = () => app.nativeCalls('startService');
const notices = () => app.shownNotifications().map(({ body }) => body);
const setMission = (status: string) => {
  gateway.answers['missions/my-active'] = { data: { _id: 'm1', status } };
};
const fail = (end: string) => {
  gateway.intercept = (request, handle) =>
    request.path.endsWith(end) ? { status: 500 } : handle();
};

beforeEach(async () => {
  localStorage.clear();
  now = Date.UTC(2026, 4, 4, 8);
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  gateway = newTestGateway();
  decide(attendance);
  app = startTestApp(gateway);
  await app.signIn('sara');
});
afterEach(() => {
  app.controller.stopTrackingOnLogout();
  jest.restoreAllMocks();
});

it('starts the service with the windows of the gateway, once for a burst of calls', async () => {
  await Promise.all([start(), start()]);
  now += 5_000;
  await start();
  expect(starts()).toEqual([
    [
      10,
      false,
      390,
      990,
      '7,1',
      false,
      '{"7":[390,990]}',
      450,
      870,
      true,
      true,
      true,
      false,
      'attendance',
    ],
  ]);
  expect(app.controller.isTracking()).toBe(true);
  now += 20_000;
  await start();
  expect(starts()).toHaveLength(2);
});

it('tracks after a punch that was recorded while the service was being started', async () => {
  decide(off);
  let punched: Promise<void> | undefined;
  gateway.intercept = (request, handle) => {
    const answer = handle();
    if (!punched && request.path.includes('tracking-state')) {
      decide(attendance);
      punched = app.controller.startAttendanceTracking({ anew: true });
    }
    return answer;
  };
  await start();
  await punched;
  expect(app.controller.isTracking()).toBe(true);
});

it.each([
  [0, 1],
  [600, 480],
])('keeps an interval of %s minutes within its bounds', async (given, used) => {
  decide(attendance, { normalTrackingConfig: { ...window, intervalMinutes: given } });
  await start();
  expect(starts()[0]![0]).toBe(used);
});

it('starts again at once when the service could not follow the last change', async () => {
  await start();
  const service = jest.requireActual<typeof import('../platform/browser/modules/locationService')>(
    '../platform/browser/modules/locationService',
  );
  jest.spyOn(service, 'startService').mockImplementationOnce(() => {
    throw new Error('Not now');
  });
  decide(attendance, { normalTrackingConfig: { ...window, intervalMinutes: 5 } });
  await start();
  expect(app.controller.isTracking()).toBe(false);
  decide(attendance);
  await start();
  expect(app.controller.isTracking()).toBe(true);
});

it('leaves an idle service with a wake-up when tracking is off', async () => {
  decide({ ...off, shouldShowComplianceAlerts: true });
  await start();
  await start();
  expect(starts()).toHaveLength(2);
  expect(starts()[0]!.slice(9)).toEqual([false, false, false, false, 'leave']);
  expect(app.nativeCalls('scheduleNextAttendanceWake')).toHaveLength(2);
  expect(app.controller.isTracking()).toBe(false);
});

it('idles when neither gateway nor leave service answer', async () => {
  gateway.intercept = () => ({ status: 500 });
  await start();
  expect(starts()[0]!.slice(9)).toEqual([false, false, false, false, 'leave']);
});

it('does not start after a sign-out, and tracks the next employee', async () => {
  let release = () => {};
  const asked = new Promise<void>((reached) => {
    gateway.intercept = (request, handle) => {
      if (!request.path.includes('tracking-state')) return handle();
      reached();
      return new Promise((answer) => {
        release = () => answer(handle());
      });
    };
  });
  const first = start();
  await asked;
  app.controller.stopTrackingOnLogout();
  await app.signIn('reza');
  gateway.intercept = (_request, handle) => handle();
  await start();
  release();
  await first;
  expect(starts()).toHaveLength(1);
  expect(app.controller.isTracking()).toBe(true);
});

it('checks the fixes of a mission at the pace of the mission', async () => {
  setMission('IN_PROGRESS');
  decide({ ...attendance, state: 'mission' }, { trackingConfig: { intervalMinutes: 30 } });
  await start();
  expect(starts()[0]!.slice(0, 5)).toEqual([60, true, 0, 1440, '1,2,3,4,5,6,7']);
  const emit = async (latitude: number) => {
    app.emitNativeEvent('BackgroundLocation', { latitude, longitude: 51 });
    await new Promise((resolve) => setTimeout(resolve, 50));
  };
  await emit(35);
  now += 59 * 60_000;
  await emit(36);
  now += 60_000;
  await emit(37);
  expect(gateway.arrived.map(({ log }) => log.lat)).toEqual([35, 37]);
});

describe('when a leave or a mission ends', () => {
  const { i18n } = jest.requireActual<typeof import('../core/i18n')>('../core/i18n');
  const missionEnded = i18n.t('attendance.resumeNotifBodyMission');

  it('says so once the mission is really over', async () => {
    setMission('IN_PROGRESS');
    await look();
    fail('/missions/my-active');
    await look();
    expect(notices()).toEqual([]);

    gateway.intercept = (_request, handle) => handle();
    setMission('COMPLETED');
    await look();
    await look();
    expect(notices()).toEqual([missionEnded]);
  });

  it('says nothing of a leave that was never known', async () => {
    await look();
    fail('/leave/api/v1/my-active');
    await look();
    gateway.intercept = (_request, handle) => handle();
    await look();
    expect(notices()).toEqual([]);

    gateway.answers['leave/api/v1/my-active'] = {
      data: { _id: 'leave-1' },
      windowsToday: [{ from: 1 }],
    };
    await look();
    expect(app.nativeValues().leaveWindows).toEqual([{ from: 1 }]);
    gateway.answers['leave/api/v1/my-active'] = { data: null };
    await look();
    expect(notices()).toEqual([i18n.t('attendance.resumeNotifBodyLeave')]);
  });
});
