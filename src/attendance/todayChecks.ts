import { idOf } from '../core/idOf';
import type { AttendanceCheck, Checks, PowerOutage } from '../gateway/endpoints/attendance';

export interface ParsedTodayChecks {
  /** Newest first. */
  checks: AttendanceCheck[];
  /** The employee's latest punch, maybe of an earlier day. */
  lastGlobalCheck: AttendanceCheck | null;
  powerOutages: PowerOutage[];
}

export function parseTodayChecksPayload(payload: Checks | null | undefined): ParsedTodayChecks {
  const day: Partial<ParsedTodayChecks> = Array.isArray(payload)
    ? { checks: payload }
    : (payload ?? {});
  const { checks, lastGlobalCheck, powerOutages } = day;
  if (!Array.isArray(checks)) return { checks: [], lastGlobalCheck: null, powerOutages: [] };
  return {
    checks,
    lastGlobalCheck: lastGlobalCheck ?? null,
    powerOutages: Array.isArray(powerOutages) ? powerOutages : [],
  };
}

/** The id of the punch's workplace, whichever way it is given; empty when it has none. */
export function workPlaceIdOf(check: AttendanceCheck | null | undefined): string {
  return idOf(check?.workPlaceId);
}
