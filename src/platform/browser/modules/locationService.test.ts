/*
 * Checks when the location service takes samples and where they go. The first tests call the
 * window functions directly with fixed times; the others run the service on fake timers, which
 * also move the clock it reads, and look at the events heard and the samples stored.
 */
import type { RawFix } from '../../nativeModuleTypes';
import { updateDevice } from '../device';
import { onNativeEvent } from '../nativeEvents';
import { setPermission } from '../permissionRequests';
import { backgroundLocation } from './backgroundLocation';
import { isInsideWindow, nextWindowStart, type TrackingWindows } from './trackingWindow';

const MINUTE = 60_000;
/** A Saturday; the times are Tehran's. */
const at = (clock: string, day = '2026-05-02') => Date.parse(`${day}T${clock}:00+03:30`);

/**
 * Saturday to Wednesday from 08:00 to 16:00, except that Wednesday, weekday 4, has its own window
 * from 08:00 to 12:00. Thursday and Friday are free.
 */
const WORK_WEEK: TrackingWindows = {
  isMission24h: false,
  windowStartMinutes: 8 * 60,
  windowEndMinutes: 16 * 60,
  workingDaysCsv: '7,1,2,3,4',
  isHolidayToday: false,
  weeklyWindowsJson: '{"4":[480,720]}',
};

test.each([
  ['before the window', at('07:59'), {}, false],
  ['from its first minute', at('08:00'), {}, true],
  ['not in its last', at('16:00'), {}, false],
  ['on a free day', at('10:00', '2026-05-08'), {}, false],
  ['in the own window of a weekday', at('13:00', '2026-05-06'), {}, false],
  ['on a holiday', at('10:00'), { isHolidayToday: true }, false],
  ['all day on a mission', at('03:00', '2026-05-08'), { isMission24h: true }, true],
])('the service samples %s', (_when, now, change, expected) => {
  expect(isInsideWindow({ ...WORK_WEEK, ...change }, now)).toBe(expected);
});

test('the next window skips free days and a holiday', () => {
  // Wednesday's window opened at 08:00 and is past, and Thursday and Friday are free, so Saturday
  // the 9th is next.
  expect(nextWindowStart(WORK_WEEK, at('17:00', '2026-05-06'))).toBe(at('08:00', '2026-05-09'));
  const holiday = { ...WORK_WEEK, isHolidayToday: true };
  // At 06:00 Saturday's window would still be ahead, but the holiday rules out that day alone, so
  // Sunday follows.
  expect(nextWindowStart(holiday, at('06:00'))).toBe(at('08:00', '2026-05-03'));
});

describe('the running service', () => {
  let heard: RawFix[];
  let stopHearing: () => void;

  // The arrays are constant tuples because a spread into a fixed parameter list needs a known
  // length.
  const start = (tracks: boolean) =>
    backgroundLocation.startService(
      ...([10, false, 480, 960, '7,1,2,3,4', false, '', 480, 960] as const),
      ...([tracks, tracks, tracks, false, ''] as const),
    );
  const pass = (minutes: number) => jest.advanceTimersByTime(minutes * MINUTE);

  beforeEach(() => {
    // Leaves 25 minutes of the window, room for three samples ten minutes apart.
    jest.useFakeTimers({ now: at('15:35') });
    localStorage.clear();
    updateDevice({ appState: 'active', fix: { latitude: 35.7, longitude: 51.4 } });
    setPermission('location', 'granted');
    heard = [];
    stopHearing = onNativeEvent('BackgroundLocation', (fix) => heard.push(fix));
  });
  afterEach(async () => {
    // The service's interval belongs to the fake timers, so it is cleared before the real ones
    // return.
    await backgroundLocation.stopService();
    stopHearing();
    jest.useRealTimers();
  });

  test('reports at its interval and stops with the window', async () => {
    await start(true);
    pass(60);
    // The next sample would be due at 16:05, after the window has closed at 16:00.
    expect(heard.map(({ timestamp }) => timestamp)).toEqual([
      at('15:35'),
      at('15:45'),
      at('15:55'),
    ]);
    // The app was in front and heard each fix, so none was stored as well.
    expect(await backgroundLocation.getPendingNativeLocationLogs?.()).toEqual([]);
  });

  test('keeps what nobody hears until it was handed out and cleared', async () => {
    updateDevice({ appState: 'background' });
    await start(true);
    pass(1);
    const sent = await backgroundLocation.getPendingNativeLocationLogs?.();
    // 15:35 in Tehran is 12:05 UTC.
    expect(sent).toMatchObject([{ lat: 35.7, lng: 51.4, timestamp: '2026-05-02T12:05:00.000Z' }]);

    // The next sample is taken while the first is being sent.
    pass(10);
    await backgroundLocation.clearPendingNativeLocationLogs?.();
    // The sample of 15:45 came after the hand-out, so clearing removes just the one of 15:35.
    expect(await backgroundLocation.getPendingNativeLocationLogs?.()).toMatchObject([
      { timestamp: '2026-05-02T12:15:00.000Z' },
    ]);
    expect(heard).toEqual([]);
  });

  test('wakes by itself when the next window opens', async () => {
    await start(false);
    await backgroundLocation.scheduleNextAttendanceWake?.();
    pass(60);
    expect(await backgroundLocation.getPendingNativeLocationLogs?.()).toEqual([]);
    // From 16:35 this leads to 08:35 on Sunday, past the opening at 08:00, which is 04:30 UTC. The
    // app is in front all the while, yet samples taken after a wake-up are stored instead of
    // emitted.
    pass(16 * 60);
    const samples = (await backgroundLocation.getPendingNativeLocationLogs?.()) ?? [];
    expect(samples[0]).toMatchObject({ timestamp: '2026-05-03T04:30:00.000Z' });
  });
});
