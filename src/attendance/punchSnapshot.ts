import { todayGregorianTehran } from '../core/dates';
import type { AttendanceCheck } from '../gateway/endpoints/attendance';
import { setPunchSnapshot } from './nativeLocation';

/** The instant's day in Tehran; empty for an unreadable time. */
export function tehranYmdFromDate(instant: string | number | Date | null | undefined): string {
  const date = new Date(instant ?? '');
  return Number.isNaN(date.getTime()) ? '' : todayGregorianTehran(date);
}

/**
 * Tells the native service the last punch and the day of the last entry. The gateway lists the
 * newest first, so a bare list's last punch is its first.
 */
export function syncPunchSnapshotToNative(
  checks: AttendanceCheck[],
  lastGlobalCheck: AttendanceCheck | null,
): void {
  const last = lastGlobalCheck ?? checks[0];
  const type = last?.type === 'enter' || last?.type === 'exit' ? last.type : '';
  const enter =
    checks.find((check) => check.type === 'enter' && check.timestamp) ??
    (type === 'enter' ? last : undefined);
  setPunchSnapshot(type, tehranYmdFromDate(enter?.timestamp));
}
