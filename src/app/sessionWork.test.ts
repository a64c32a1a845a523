import { renderHook } from '@testing-library/react';
import { setTrackingScheduleConfig } from '../attendance/nativeLocation';
import { startNfcAttendance, stopNfcAttendance } from '../attendance/nfcPunch';
import { startAttendanceTracking } from '../attendance/trackingController';
import { GATEWAY_BASE } from '../gateway/config';
import { setToken } from '../gateway/transport';
import { updateDevice } from '../platform/browser/device';
import { useNfcAndSchedule, useResumeWork } from './sessionWork';

jest.mock('../attendance/locationQueue');
jest.mock('../attendance/nativeLocation');
jest.mock('../attendance/nfcPunch');
jest.mock('../attendance/offlinePunches');
jest.mock('../attendance/trackingController');

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  setToken('t1');
});
afterEach(() => jest.useRealTimers());

test('NFC starts afresh for each user record, and never after a quick sign-out', () => {
  const { rerender } = renderHook(({ user }) => useNfcAndSchedule(user), {
    initialProps: { user: { name: 'Sara' } as object | null },
  });
  expect(setTrackingScheduleConfig).toHaveBeenLastCalledWith(GATEWAY_BASE, 't1');
  jest.advanceTimersByTime(799);
  expect(startNfcAttendance).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(startNfcAttendance).toHaveBeenCalledTimes(1);

  rerender({ user: { name: 'Sara, read again' } });
  expect(stopNfcAttendance).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(500);
  rerender({ user: null });
  jest.advanceTimersByTime(1000);
  expect(startNfcAttendance).toHaveBeenCalledTimes(1);
  expect(setTrackingScheduleConfig).toHaveBeenLastCalledWith('', '');
});

test('a return to the foreground is followed up only while the app is unlocked', () => {
  const { rerender } = renderHook(({ unlocked }) => useResumeWork(unlocked), {
    initialProps: { unlocked: false },
  });
  const comeBack = () => {
    updateDevice({ appState: 'background' });
    updateDevice({ appState: 'active' });
    jest.advanceTimersByTime(1500);
  };
  comeBack();
  expect(startAttendanceTracking).not.toHaveBeenCalled();
  rerender({ unlocked: true });
  comeBack();
  expect(startAttendanceTracking).toHaveBeenCalledTimes(1);
});
