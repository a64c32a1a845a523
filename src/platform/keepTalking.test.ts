/*
 * Runs the phone's `keepTalking` against a mocked notification library, with permission and app
 * state set through the simulated phone. It checks when the foreground service begins and ends,
 * and whether the task behind it is still pending. The module's state outlives a test, so each
 * test ends with `keepTalking(null)`.
 */
import notifee from 'react-native-notify-kit';
import { updateDevice } from './browser/device';
import { setPermission } from './browser/permissionRequests';
import type * as Notifications from './notifications';

// Jest lifts this above the imports. The empty enums must exist because the module reads their
// members while loading; the values may be undefined.
jest.mock('react-native-notify-kit', () => ({
  __esModule: true,
  default: {
    createChannel: jest.fn(async () => ''),
    displayNotification: jest.fn(async () => ''),
    stopForegroundService: jest.fn(async () => {}),
    registerForegroundService: jest.fn(),
  },
  ...{ AndroidImportance: {}, AndroidForegroundServiceType: {}, EventType: {}, TriggerType: {} },
}));

// The phone's own side: without its ending the browser's twin would be taken.
const { keepTalking } = jest.requireActual<typeof Notifications>('./notifications.ts');
const phone = jest.mocked(notifee);
/**
 * Registered once, while the module loads, so it is taken here before `beforeEach` clears the
 * recorded calls.
 */
const [runTask] = phone.registerForegroundService.mock.calls[0]!;

/**
 * `keepTalking` returns nothing to await; a timer fires only after the queued promise steps have
 * run.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));
const call: Notifications.ServiceNotification = {
  id: 'call',
  channel: { id: 'calls', name: 'Calls', importance: 'low' },
  title: 'Ongoing call',
  body: 'Kaveh',
};
/**
 * Starts the task as the phone would and tells whether its promise is still pending a moment
 * later.
 */
const runs = async () => {
  let running = true;
  void runTask({}).then(() => (running = false));
  await settled();
  return running;
};

beforeEach(() => {
  setPermission('microphone', 'granted');
  jest.clearAllMocks();
});

test('the timers go on for as long as the call, whose end and beginning may meet', async () => {
  keepTalking(call);
  await settled();
  expect(await runs()).toBe(true);
  // Both calls come before either queued step runs, so both steps find the call wanted and the
  // service already there: nothing stops or shows twice.
  keepTalking(null);
  keepTalking(call);
  await settled();
  expect(phone.displayNotification).toHaveBeenCalledTimes(1);
  expect(phone.stopForegroundService).not.toHaveBeenCalled();
  keepTalking(null);
  await settled();
  expect(phone.stopForegroundService).toHaveBeenCalledTimes(1);
  // The phone may begin the task only now.
  expect(await runs()).toBe(false);
});

test('nothing begins that Android would close the app for', async () => {
  setPermission('microphone', 'denied');
  keepTalking(call);
  await settled();
  setPermission('microphone', 'granted');
  updateDevice({ appState: 'background' });
  keepTalking(call);
  await settled();
  updateDevice({ appState: 'active' });
  expect(phone.displayNotification).not.toHaveBeenCalled();

  // A failed display must end the task and forget it, so that the later null finds no service to
  // stop.
  phone.displayNotification.mockRejectedValueOnce(new Error('Not allowed'));
  keepTalking(call);
  await settled();
  expect(await runs()).toBe(false);
  keepTalking(null);
  await settled();
  expect(phone.stopForegroundService).not.toHaveBeenCalled();
});
