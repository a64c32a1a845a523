import { useEffect } from 'react';
import { flushPending, flushPendingNativeLogs } from '../attendance/locationQueue';
import {
  setBackgroundAttendanceConfig,
  setTrackingScheduleConfig,
} from '../attendance/nativeLocation';
import { startNfcAttendance, stopNfcAttendance } from '../attendance/nfcPunch';
import { flushOfflinePunches } from '../attendance/offlinePunches';
import { startAttendanceTracking } from '../attendance/trackingController';
import { GATEWAY_BASE } from '../gateway/config';
import { getToken } from '../gateway/transport';
import { onAppReturn } from '../platform/appState';
import { unawaited } from '../core/unawaited';

const RESUME_DELAY_MS = 1500;
const NFC_START_DELAY_MS = 800;

/** What a return to the foreground owes the queues and the location service. */
export function useResumeWork(unlocked: boolean): void {
  useEffect(() => {
    if (!unlocked) return;
    return onAppReturn(() => setTimeout(resume, RESUME_DELAY_MS));
  }, [unlocked]);
}

/** Sends what waits on the phone and sets the tracking right. */
export function catchUp(): void {
  unawaited(flushPendingNativeLogs);
  unawaited(flushPending);
  unawaited(flushOfflinePunches);
  unawaited(startAttendanceTracking);
}

function resume() {
  setBackgroundAttendanceConfig(GATEWAY_BASE, getToken());
  catchUp();
  setTrackingScheduleConfig(GATEWAY_BASE, getToken());
}

/** Every new user record starts NFC listening afresh, a moment after the screen has settled. */
export function useNfcAndSchedule(user: unknown): void {
  useEffect(() => {
    if (!user) {
      setTrackingScheduleConfig('', '');
      return;
    }
    setTrackingScheduleConfig(GATEWAY_BASE, getToken());
    const start = setTimeout(() => unawaited(startNfcAttendance), NFC_START_DELAY_MS);
    return () => {
      clearTimeout(start);
      unawaited(stopNfcAttendance);
    };
  }, [user]);
}
