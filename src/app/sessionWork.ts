/*
 * Ties NFC listening and the gateway settings of the tracking schedule to the signed-in user. The
 * effect follows the identity of the user record, so the old record's clean-up runs before the new
 * one is set up.
 */
import { useEffect } from 'react';
import { setTrackingScheduleConfig } from '../attendance/nativeLocation';
import { startNfcAttendance, stopNfcAttendance } from '../attendance/nfcPunch';
import { GATEWAY_BASE } from '../gateway/config';
import { getToken } from '../gateway/transport';
import { unawaited } from '../core/unawaited';

const NFC_START_DELAY_MS = 800;

/** Every new user record starts NFC listening afresh, a moment after the screen has settled. */
export function useNfcAndSchedule(user: unknown): void {
  useEffect(() => {
    if (!user) {
      setTrackingScheduleConfig('', '');
      return;
    }
    setTrackingScheduleConfig(GATEWAY_BASE, getToken());
    const start = setTimeout(() => unawaited(startNfcAttendance), NFC_START_DELAY_MS);
    // The stop is sent even if the delayed start never ran.
    return () => {
      clearTimeout(start);
      unawaited(stopNfcAttendance);
    };
  }, [user]);
}
