import { nativeModule, onNativeEvent } from '../platform/nativeModules';
import * as bridge from './nativeLocation';

jest.mock('../platform/nativeModules');

function usePhone(phone: Record<string, jest.Mock> | undefined) {
  jest.mocked(nativeModule).mockReturnValue(phone as never);
}

it('completes a fix that lacks a time or an accuracy', () => {
  const heard: bridge.LocationFix[] = [];
  bridge.addLocationListener((fix) => heard.push(fix));
  const emit = jest.mocked(onNativeEvent).mock.calls[0]?.[1] as (event: object) => void;
  const before = Date.now();
  emit({ latitude: 35, longitude: 51, isMock: 'true' });
  emit({ latitude: 35, longitude: 51, accuracy: 8, timestamp: '2026-03-01T08:00:00Z' });
  expect(heard[0]?.coords).toMatchObject({ accuracy: null, altitude: null, isMock: false });
  expect(heard[0]?.timestamp).toBeGreaterThanOrEqual(before);
  expect(heard[1]?.timestamp).toBe(Date.parse('2026-03-01T08:00:00Z'));
});

it('gives the service every setting in its place', async () => {
  const startService = jest.fn();
  usePhone({ startService });
  await bridge.startNativeBackgroundService({ intervalMinutes: 7 });
  const usual = [7, false, 0, 1440, '', false, '', 0, 1440, true, true, true, false, ''];
  expect(startService).toHaveBeenLastCalledWith(...usual);

  await bridge.startNativeBackgroundService({
    windowStartMinutes: 420,
    windowEndMinutes: 1020,
    shouldTrack: false,
    resolution: { state: 'mission', shouldShowComplianceAlerts: true },
  });
  expect(startService).toHaveBeenLastCalledWith(
    ...[10, false, 420, 1020, '', false, '', 420, 1020, true, false, true, true, 'mission'],
  );
});

it.each([-1, NaN, Infinity, 'soon'])('sends no face-session end for %p', (value) => {
  const setFaceVerifiedUntil = jest.fn();
  usePhone({ setFaceVerifiedUntil });
  bridge.setNativeFaceVerifiedUntil(value as number);
  expect(setFaceVerifiedUntil).toHaveBeenCalledWith(0);
});

it('remembers the last punch, with or without the module', () => {
  usePhone(undefined);
  bridge.setPunchSnapshot('ENTER', '2026-03-01');
  expect(bridge.getCachedLastCheckType()).toBe('enter');
  bridge.setPunchSnapshot('pause');
  expect(bridge.getCachedLastCheckType()).toBe('');
});

it('makes do without the module, and says so only where somebody waits for it', async () => {
  usePhone(undefined);
  bridge.setBackgroundAttendanceConfig('https://gateway', 'token');
  expect(await bridge.getLastGoodFix()).toBeNull();
  expect(await bridge.getPendingNativeLocationLogs()).toEqual([]);
  await expect(bridge.startNativeBackgroundService({})).rejects.toThrow('not available');
  await expect(bridge.getPositionFromNative()).rejects.toThrow('not available');
});

it('swallows the failures of what it merely tells the service', async () => {
  usePhone({ setAppLanguage: jest.fn().mockRejectedValue(new Error('gone')) });
  expect(() => bridge.setAppLanguage('de')).not.toThrow();
  await new Promise((resolve) => setTimeout(resolve));
});
