import { keyValueStore } from '../platform/keyValueStore';
import * as updates from './appUpdates';
import type { AppUpdateCheck, OtaUpdateCheck } from './appUpdates';
import { createUpdateGate } from './updateGate';

jest.mock('./appUpdates', () => ({
  ...jest.requireActual<object>('./appUpdates'),
  checkForOtaUpdate: jest.fn(),
  checkForAppUpdate: jest.fn(),
  canInstallApkUpdates: jest.fn(),
  installUpdate: jest.fn(),
  openInstallPermissionSettings: jest.fn(async () => {}),
}));

const server = jest.mocked(updates);
const bundle = (version: number) =>
  server.checkForOtaUpdate.mockResolvedValue({
    updateAvailable: version > 0,
    latestJsVersion: version,
  } as OtaUpdateCheck);
const apk = (version: number) =>
  server.checkForAppUpdate.mockResolvedValue({
    updateAvailable: version > 0,
    latestVersionCode: version,
  } as AppUpdateCheck);

let stop = () => {};
async function startGate() {
  const gate = createUpdateGate();
  stop = gate.start();
  await settle();
  return gate;
}
const settle = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
const shown = ({ getView }: ReturnType<typeof createUpdateGate>) => {
  const view = getView();
  return view.state === 'idle' ? 'idle' : `${view.state} ${view.offer.kind}`;
};

beforeEach(() => {
  jest.useFakeTimers();
  localStorage.clear();
  bundle(0);
  apk(0);
});
afterEach(() => {
  stop();
  jest.useRealTimers();
});

test('a declined bundle gives way to an APK, and only a higher version is offered again', async () => {
  bundle(7);
  apk(1400);
  const gate = await startGate();
  expect(shown(gate)).toBe('available ota');

  await gate.decline();
  expect(shown(gate)).toBe('idle');
  await settle(600);
  expect(shown(gate)).toBe('available apk');
  await gate.decline();
  await settle(600);
  expect(shown(gate)).toBe('idle');

  stop();
  bundle(8);
  expect(shown(await startGate())).toBe('available ota');
  expect(await keyValueStore.getItem('velmAutoUpdateDismissedJsVersion')).toBe('7');
});

test('the way to the install permission stays until the user has been there', async () => {
  apk(1400);
  server.canInstallApkUpdates.mockResolvedValue(false);
  const gate = await startGate();
  await settle(600);
  await gate.install();
  await settle(5000);
  expect(shown(gate)).toBe('need_permission apk');

  await gate.openSettings();
  server.canInstallApkUpdates.mockResolvedValue(true);
  await settle(800);
  expect(server.installUpdate).toHaveBeenCalledTimes(1);
});

test('a failed install offers the update again, and a failed check changes nothing', async () => {
  bundle(7);
  const gate = await startGate();
  await settle(600);
  server.installUpdate.mockRejectedValueOnce(new Error('ota_unsigned'));
  server.checkForOtaUpdate.mockRejectedValue(new Error('offline'));
  server.checkForAppUpdate.mockRejectedValue(new Error('offline'));
  await gate.install();
  await settle(600);
  expect(shown(gate)).toBe('available ota');
});

test('a second press while an install runs does not start another', async () => {
  bundle(7);
  const gate = await startGate();
  await settle(600);
  server.installUpdate.mockClear();
  server.installUpdate.mockReturnValue(new Promise(() => {}));
  void gate.install();
  void gate.install();
  await settle(600);
  expect(shown(gate)).toBe('downloading ota');
  expect(server.installUpdate).toHaveBeenCalledTimes(1);
});

test('a check that hangs holds up neither an install nor the next check', async () => {
  bundle(7);
  const gate = await startGate();
  server.checkForOtaUpdate.mockReturnValue(new Promise(() => {}));
  await settle(600);
  server.installUpdate.mockClear();
  server.installUpdate.mockRejectedValueOnce(new Error('offline'));
  await gate.install();
  expect(server.installUpdate).toHaveBeenCalledTimes(1);
  expect(shown(gate)).toBe('available ota');

  bundle(8);
  await settle(20_000);
  await gate.check();
  expect(gate.getView()).toMatchObject({ offer: { info: { latestJsVersion: 8 } } });
});

test('an unforced check looks for an app version only once in fifteen minutes', async () => {
  const gate = await startGate();
  stop();
  apk(1400);
  await gate.check({ forced: false });
  expect(shown(gate)).toBe('idle');
  jest.setSystemTime(Date.now() + 900_000);
  await gate.check({ forced: false });
  expect(shown(gate)).toBe('available apk');
});
