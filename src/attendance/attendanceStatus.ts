/*
 * Derives from an overview what to tell the employee: one status with its text key, colour and
 * icon, whether the phone seems to be away, and today's presence. These are pure functions that
 * get the present as an argument, so callers can recompute them as time passes without loading
 * again.
 */
import type { TextKey } from '../core/i18n';
import { colors } from '../core/theme';
import type { AttendanceCheck } from '../gateway/endpoints/attendance';
import type { LocationLog } from '../gateway/endpoints/tracking';
import type { IconName } from '../platform/Icon';
import type { AttendanceOverview } from './attendanceOverview';
import { calculatePresenceMinutes, startOfDayTehranLocal } from './presence';
import type { ParsedTodayChecks } from './todayChecks';

export interface AttendanceStatus {
  text: TextKey;
  color: string;
  icon: IconName;
}

const SAMPLE_COUNTS_MS = 30 * 60_000;

const status = (text: TextKey, color: string, icon: IconName): AttendanceStatus => ({
  text,
  color,
  icon,
});
/**
 * Holds text keys and not texts, so the entries can be built once and translated where they are
 * shown.
 */
const STATUSES = {
  loading: status('common.loading', colors.tertiaryLabel, 'time-outline'),
  unknown: status('attendance.loadError', colors.tertiaryLabel, 'cloud-offline-outline'),
  mission: status('attendance.missionTab', colors.systemBlue, 'briefcase'),
  noWorkPlace: status('common.noWorkPlace', colors.systemOrange, 'alert-circle'),
  noPunch: status('common.noEntryExitToday', colors.tertiaryLabel, 'ellipse-outline'),
  outside: status('common.outsideWork', colors.systemOrange, 'exit'),
  away: status('attendance.latestLocationOutside', colors.systemOrange, 'location'),
  atWork: status('common.atWork', colors.systemGreen, 'checkmark-circle'),
};

/** The one thing that the employee wants to know at a glance. */
export function attendanceStatusOf(
  overview: AttendanceOverview | undefined,
  { loading, now }: { loading: boolean; now: number },
): AttendanceStatus {
  // The order is the priority: a mission hides a missing workplace, which in turn hides the
  // punches.
  if (!overview) return loading ? STATUSES.loading : STATUSES.unknown;
  if (overview.onMission) return STATUSES.mission;
  // Only a known zero counts. Null, when the settings couldn't be read, goes on to the punches.
  if (overview.allowedPlaces === 0) return STATUSES.noWorkPlace;
  // The newest punch comes first, and an exit settles the matter before the location is looked at.
  const latest = overview.checks[0];
  if (!latest) return STATUSES.noPunch;
  if (latest.type === 'exit') return STATUSES.outside;
  return isRecentlyOutside(overview.latestSample, now) ? STATUSES.away : STATUSES.atWork;
}

export function lastCheckOf(overview: AttendanceOverview | undefined): AttendanceCheck | null {
  // The global check may be from an earlier day; today's newest punch only stands in when there is
  // none.
  return overview?.lastGlobalCheck ?? overview?.checks[0] ?? null;
}

/** An older sample says nothing about where the phone is now. */
export function isRecentlyOutside(sample: LocationLog | null | undefined, now: number): boolean {
  // A missing time parses to NaN, and the comparison below is then false. The limit is exclusive:
  // 29 minutes count, exactly 30 don't.
  const at = Date.parse(sample?.timestamp ?? '');
  return sample?.inside === false && now - at < SAMPLE_COUNTS_MS;
}

/** Punched in, but the phone was somewhere else a moment ago. */
export function seemsAway(overview: AttendanceOverview, now: number): boolean {
  // Goes by the last global check, so an entry open since yesterday can count here although
  // attendanceStatusOf reports no punch today.
  return lastCheckOf(overview)?.type === 'enter' && isRecentlyOutside(overview.latestSample, now);
}

/** Today's presence; null where it isn't counted. */
export function presenceMinutesOf(overview: AttendanceOverview, now: number): number | null {
  // Null is not the same as 0, which is the result for somebody who hasn't been present.
  if (overview.onMission || overview.allowedPlaces === 0) return null;
  return presenceMinutesToday(overview, now);
}

/**
 * Looks at neither mission nor workplaces, so it also serves callers that have only the parsed
 * checks. An entry open from the day before counts from the start of today: at 10:00 that makes
 * 600 minutes.
 */
export function presenceMinutesToday(today: ParsedTodayChecks, now: number): number {
  return calculatePresenceMinutes(today.checks, {
    now,
    dayStart: startOfDayTehranLocal(new Date(now)),
    openEnterBeforeDay: today.lastGlobalCheck,
    powerOutages: today.powerOutages,
  });
}
