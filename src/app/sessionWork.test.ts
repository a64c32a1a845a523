/*
 * Drives the hook through a sign-in, a new user record and a quick sign-out with fake timers, and
 * counts the NFC starts and stops on the way.
 */
import { renderHook } from '@testing-library/react';
import { setTrackingScheduleConfig } from '../attendance/nativeLocation';
import { startNfcAttendance, stopNfcAttendance } from '../attendance/nfcPunch';
import { GATEWAY_BASE } from '../gateway/config';
import { setToken } from '../gateway/transport';
import { useNfcAndSchedule } from './sessionWork';

jest.mock('../attendance/nativeLocation');
jest.mock('../attendance/nfcPunch');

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
  // The start is due at 800 ms: nothing at 799, one call a millisecond later.
  jest.advanceTimersByTime(799);
  expect(startNfcAttendance).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(startNfcAttendance).toHaveBeenCalledTimes(1);

  // A new object is enough to stop and restart the listening, whatever it holds.
  rerender({ user: { name: 'Sara, read again' } });
  expect(stopNfcAttendance).toHaveBeenCalledTimes(1);
  // The second start is still 300 ms away when the user signs out. Its timer must be cleared, so
  // the count stays at one though another second passes.
  jest.advanceTimersByTime(500);
  rerender({ user: null });
  jest.advanceTimersByTime(1000);
  expect(startNfcAttendance).toHaveBeenCalledTimes(1);
  expect(setTrackingScheduleConfig).toHaveBeenLastCalledWith('', '');
});
