import { deviceState, updateDevice } from '../platform/browser/device';
import { showAlert } from '../platform/alert';
import { nativeModule } from '../platform/nativeModules';
import type { BackgroundLocationModule } from '../platform/nativeModuleTypes';
import { requestPermission, type PermissionName } from '../platform/permissions';
import {
  acknowledgeFullScreenIntentSetup,
  getMandatorySetupStatus,
  isLikelyAggressiveOem,
  openSetupSteps,
  requestBatterySetupOnce,
  runFirstTimeSetup,
} from './deviceSetup';
import {
  checkLocationPermission,
  isLocationServicesEnabled,
  requestLocationPermission,
  requestNotificationPermission,
} from './permissions';

jest.mock('../platform/nativeModules');
jest.mock('../platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('../platform/permissions', () => ({
  ...jest.requireActual<object>('../platform/permissions'),
  requestPermission: jest.fn(),
}));

const FIRST = deviceState();
let phone: Partial<BackgroundLocationModule>;

/** The employee allows everything that the system asks for, apart from what is named here. */
function answerDialogs(refused: PermissionName[] = []) {
  jest.mocked(requestPermission).mockReset();
  jest.mocked(requestPermission).mockImplementation(async (name) => {
    const granted = !refused.includes(name);
    if (granted) allow(name);
    return granted ? 'granted' : 'denied';
  });
}

function allow(...names: PermissionName[]) {
  const granted = Object.fromEntries(names.map((name) => [name, 'granted' as const]));
  updateDevice({ permissions: { ...deviceState().permissions, ...granted } });
}

const asked = () => jest.mocked(requestPermission).mock.calls.map(([name]) => name);

beforeEach(() => {
  localStorage.clear();
  updateDevice({ ...FIRST, apiLevel: 34 });
  phone = {
    getDeviceManufacturer: async () => deviceState().manufacturer,
    isIgnoringBatteryOptimizations: async () => deviceState().batteryExempt,
    canUseFullScreenIntent: async () => deviceState().fullScreenAlerts,
    openAppSettings: jest.fn(async () => {}),
  };
  jest.mocked(nativeModule).mockImplementation((() => phone) as unknown as typeof nativeModule);
  jest.mocked(showAlert).mockImplementation((_title, _message, buttons) => {
    buttons?.[0]?.onPress?.();
    return () => {};
  });
  answerDialogs();
});

it.each([
  [28, ['location'], true],
  [29, ['location', 'backgroundLocation'], true],
  // From here on only the system settings allow it at any time.
  [30, ['location'], false],
])('asks for location on API level %d', async (apiLevel, permissions, granted) => {
  updateDevice({ apiLevel });
  expect(await requestLocationPermission()).toBe(granted);
  expect(asked()).toEqual(permissions);
  if (!granted) allow('backgroundLocation');
  expect(await checkLocationPermission()).toBe(true);
});

it('takes a refused background location for a refusal', async () => {
  updateDevice({ apiLevel: 29 });
  answerDialogs(['backgroundLocation']);
  expect(await requestLocationPermission()).toBe(false);
});

it.each([
  [32, []],
  [33, ['notifications']],
])('asks for notifications on API level %d', async (apiLevel, permissions) => {
  updateDevice({ apiLevel });
  expect(await requestNotificationPermission()).toBe(true);
  expect(asked()).toEqual(permissions);
});

it.each([
  ['HONOR', true],
  ['Xiaomi Communications', true],
  ['Google', false],
  ['', false],
])('knows whether %p ends background apps', async (manufacturer, aggressive) => {
  updateDevice({ manufacturer });
  expect(await isLikelyAggressiveOem()).toBe(aggressive);
});

describe('the set-up that the app needs', () => {
  const open = async () => openSetupSteps(await getMandatorySetupStatus());

  it('names the open steps in their order', async () => {
    updateDevice({ manufacturer: 'Samsung' });
    expect(await open()).toEqual([
      'location',
      'notification',
      'camera',
      'mic',
      'fsi',
      'battery',
      'autostart',
    ]);
  });

  it('asks for less on an older phone of another maker', async () => {
    updateDevice({ apiLevel: 32 });
    expect(await open()).toEqual(['location', 'camera', 'mic', 'battery']);
  });

  it('believes the employee about the full-screen display of calls, for good', async () => {
    expect(await open()).toContain('fsi');
    await acknowledgeFullScreenIntentSetup();
    expect(await open()).not.toContain('fsi');
  });

  it('is ready when nothing is open, and not before', async () => {
    allow('location', 'backgroundLocation', 'notifications', 'camera', 'microphone');
    updateDevice({ fullScreenAlerts: true });
    expect((await getMandatorySetupStatus()).ready).toBe(false);
    updateDevice({ batteryExempt: true });
    expect((await getMandatorySetupStatus()).ready).toBe(true);
  });
});

it('explains the battery exemption only to those who lack it', async () => {
  expect(await requestBatterySetupOnce()).toBe(true);
  expect(phone.openAppSettings).toHaveBeenCalledTimes(1);
  updateDevice({ batteryExempt: true });
  expect(await requestBatterySetupOnce()).toBe(true);
  expect(showAlert).toHaveBeenCalledTimes(1);
});

it('goes on when the notice about the battery is taken down, and opens no settings', async () => {
  jest.mocked(showAlert).mockImplementation((_title, _message, _buttons, options) => {
    options?.onDismiss?.();
    return () => {};
  });
  expect(await requestBatterySetupOnce()).toBe(true);
  expect(phone.openAppSettings).not.toHaveBeenCalled();
});

it.each([
  ['location refused', ['location'], true, ['location'], false],
  ['the exemption refused', [], false, ['location', 'notifications'], false],
  ['everything allowed', [], true, ['location', 'notifications'], true],
] as const)('first set-up with %s', async (_case, refused, batteryExempt, permissions, ready) => {
  allow('backgroundLocation');
  updateDevice({ batteryExempt });
  answerDialogs([...refused]);
  expect(await runFirstTimeSetup()).toBe(ready);
  expect(asked()).toEqual(permissions);
});

it('takes the location switch for on when the phone can not say', async () => {
  expect(await isLocationServicesEnabled()).toBe(true);
  phone.isLocationServicesEnabled = async () => false;
  expect(await isLocationServicesEnabled()).toBe(false);
});
