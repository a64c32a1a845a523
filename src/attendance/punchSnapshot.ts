import type { AttendanceCheck } from './todayChecks';

/** Tells the native service the last punch and the day of the last entry. */
export function syncPunchSnapshotToNative(
  _checks: AttendanceCheck[],
  _lastGlobalCheck: AttendanceCheck | null,
): void {}
