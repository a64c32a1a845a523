import type { PunchType } from './nativeLocation';

/** One recorded punch. */
export interface AttendanceCheck {
  _id?: string;
  type?: PunchType | string;
  timestamp?: string;
  source?: string;
  receivedAt?: string;
  /** An id, or the workplace itself. */
  workPlaceId?: string | { _id?: string; name?: string; code?: string } | null;
}

export interface PowerOutage {
  startAt?: string;
  endAt?: string;
  graceMinutesAfterEnd?: number | string | null;
}

/** What the gateway tells about today's punches; older ones send the bare list. */
export type TodayChecks = AttendanceCheck[] | Partial<ParsedTodayChecks>;

export interface ParsedTodayChecks {
  /** Newest first. */
  checks: AttendanceCheck[];
  /** The employee's latest punch, maybe of an earlier day. */
  lastGlobalCheck: AttendanceCheck | null;
  powerOutages: PowerOutage[];
}

export function parseTodayChecksPayload(payload: unknown): ParsedTodayChecks {
  const { checks, lastGlobalCheck, powerOutages } = (
    Array.isArray(payload) ? { checks: payload } : (payload ?? {})
  ) as Partial<ParsedTodayChecks>;
  if (!Array.isArray(checks)) return { checks: [], lastGlobalCheck: null, powerOutages: [] };
  return {
    checks,
    lastGlobalCheck: lastGlobalCheck ?? null,
    powerOutages: Array.isArray(powerOutages) ? powerOutages : [],
  };
}

/** The id of the punch's workplace, whichever way it is given; empty when it has none. */
export function workPlaceIdOf(check: AttendanceCheck | null | undefined): string {
  const place = check?.workPlaceId;
  if (!place) return '';
  return String((typeof place === 'object' ? place._id : place) ?? '');
}
