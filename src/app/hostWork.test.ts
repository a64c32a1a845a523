/*
 * Checks when the app's background work runs, with fake timers and with the modules that do the
 * work mocked. The delivery loop is measured by the seconds at which its rounds start, the host
 * timers and the tracking set-up by how often they call their work. Moves between foreground and
 * background are played through the simulated device.
 */
import { pollUnifiedInbox, receiveNotifications } from '../notifications/delivery';
import { updateDevice } from '../platform/browser/device';
import { flushPending, flushPendingNativeLogs } from '../attendance/locationQueue';
import { startOfflinePunchSync } from '../attendance/offlinePunches';
import {
  refreshAttendanceTrackingIfLeaveOrMissionChanged,
  startAttendanceTracking,
} from '../attendance/trackingController';
import { runFirstTimeSetup } from '../session/deviceSetup';
import { startDeliveryLoop, startHostTimers, startTrackingSetup } from './hostWork';
import { i18n } from '../core/i18n';

jest.mock('../notifications/delivery');
jest.mock('../notifications/channels');
jest.mock('../attendance/locationQueue');
jest.mock('../attendance/locationPings');
jest.mock('../attendance/offlinePunches');
jest.mock('../attendance/trackingController');
jest.mock('../session/deviceSetup');

const receive = jest.mocked(receiveNotifications);
const pollInbox = jest.mocked(pollUnifiedInbox);

// Resetting also drops the mocks' implementations, so each test has to give those it relies on.
// The app starts each test in the foreground, or the loop would only wait.
beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  updateDevice({ appState: 'active' });
});
afterEach(() => jest.useRealTimers());

describe('delivery loop', () => {
  it('backs off by 5 s a failure, and looks into the inbox at the first and every fourth', async () => {
    const rounds: number[] = [];
    const inbox: number[] = [];
    const start = Date.now();
    const seconds = () => (Date.now() - start) / 1000;
    receive.mockImplementation(async () => {
      rounds.push(seconds());
      throw new Error('unreachable');
    });
    // This has to return a promise, since the loop chains a catch onto the result.
    pollInbox.mockImplementation(async () => {
      inbox.push(seconds());
    });

    const stop = startDeliveryLoop(i18n.t);
    await jest.advanceTimersByTimeAsync(51_000);
    // The pauses after the failures are 5, 10, 15 and 20 s, which gives starts at 0, 5, 15, 30 and
    // 50; the next would be at 75. The first and the fourth failure fall at 0 and 30, where the
    // inbox is polled.
    expect(rounds).toEqual([0, 5, 15, 30, 50]);
    expect(inbox).toEqual([0, 30]);

    stop();
    await jest.advanceTimersByTimeAsync(300_000);
    expect(rounds).toHaveLength(5);
  });

  it('is not driven round and round by answers that come at once', async () => {
    receive.mockResolvedValue({ count: 0, bootstrapped: false });
    const stop = startDeliveryLoop(i18n.t);
    await jest.advanceTimersByTimeAsync(60_000);
    // Each answer that comes at once adds 250 ms to the pause. After 21 pauses 57.75 s have gone
    // by and the next would end at 63.25 s, so about 22 rounds fit into the minute.
    expect(receive.mock.calls.length).toBeLessThan(30);
    stop();
  });

  it('asks for nothing while the app is in the background', async () => {
    updateDevice({ appState: 'background' });
    // A poll that never settles holds the loop in its first round, so the count below can't grow
    // past one.
    receive.mockReturnValue(new Promise(() => {}));
    const stop = startDeliveryLoop(i18n.t);
    await jest.advanceTimersByTimeAsync(20_000);
    expect(receive).not.toHaveBeenCalled();
    updateDevice({ appState: 'active' });
    // The loop looks every 3 s whether the app is back in front, so this is the longest it can
    // take to notice.
    await jest.advanceTimersByTimeAsync(3_000);
    expect(receive).toHaveBeenCalledTimes(1);
    stop();
  });
});

it('catches up once on each return, and looks each minute whether a leave ended', async () => {
  const look = jest.mocked(refreshAttendanceTrackingIfLeaveOrMissionChanged);
  const stop = startHostTimers();
  expect(look).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(look).toHaveBeenCalledTimes(2);
  expect(startAttendanceTracking).not.toHaveBeenCalled();

  updateDevice({ appState: 'background' });
  updateDevice({ appState: 'active' });
  await jest.advanceTimersByTimeAsync(5000);
  // The look each minute calls none of these three, so a count of one comes from the catch-up
  // alone.
  for (const work of [startAttendanceTracking, flushPending, flushPendingNativeLogs]) {
    expect(work).toHaveBeenCalledTimes(1);
  }
  stop();
});

// The last value of a row is the number of tracking starts expected. Offline punches start once in
// every row, by the normal path or by the catch.
it.each([
  ['all is set up', async () => true, 1],
  ['the battery exemption is refused', async () => false, 0],
  ['the set-up fails', async () => Promise.reject(new Error('no dialog')), 0],
])(
  'sends offline punches when %s; tracks only when all is set up',
  async (_case, setup, starts) => {
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    jest.mocked(runFirstTimeSetup).mockImplementation(setup);
    startTrackingSetup();
    // Advancing by nothing still lets the pending promise steps run.
    await jest.advanceTimersByTimeAsync(0);
    expect(startOfflinePunchSync).toHaveBeenCalledTimes(1);
    expect(startAttendanceTracking).toHaveBeenCalledTimes(starts);
  },
);
