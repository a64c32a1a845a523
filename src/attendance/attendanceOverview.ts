import { isTransientServiceError, retryTransient } from '../core/retry';
import type { TextKey, Translate } from '../core/i18n';
import { api } from '../gateway/api';
import type { SessionUser } from '../session/sessionUser';
import type { LocationLog } from './pendingLogs';
import type { SystemSettings, UserSettings } from './settings';
import {
  parseTodayChecksPayload,
  type AttendanceCheck,
  type PowerOutage,
  type TodayChecks,
} from './todayChecks';

/** The employee's day, as the attendance screen shows it. */
export interface AttendanceOverview {
  /** Newest first. */
  checks: AttendanceCheck[];
  /** The latest punch, maybe of an earlier day. */
  lastGlobalCheck: AttendanceCheck | null;
  powerOutages: PowerOutage[];
  latestSample: LocationLog | null;
  allowedPlaces: number;
  onMission: boolean;
  onLeave: boolean;
  settings: UserSettings | null;
  systemSettings: SystemSettings;
  isHolidayToday: boolean;
  /** The settings could not be read, so what depends on them is a guess. */
  incomplete: boolean;
  /** Epoch ms. */
  loadedAt: number;
}

const FAILED = Symbol('failed');
const orFailed = <T>(answer: Promise<{ data?: T }>): Promise<T | undefined | typeof FAILED> =>
  answer.then(
    ({ data }) => data,
    () => FAILED,
  );
const known = <T>(answer: T | typeof FAILED): T | undefined =>
  answer === FAILED ? undefined : (answer as T);

function fetchParts() {
  return Promise.all([
    api.getMyTodayChecks<TodayChecks>(),
    orFailed(api.getMySettings<UserSettings>()),
    orFailed(api.getWorkPlaces<unknown>()),
    orFailed(api.getMyActiveMission<object>()),
    orFailed(api.getSystemSettings<SystemSettings>()),
    orFailed(api.getMyActiveLeave<object>()),
    orFailed(api.getMyLatestLocationLog<LocationLog | null>()),
    orFailed(api.getMe<SessionUser>()),
  ]);
}

/** Fails only when today's punches can't be read. */
export async function fetchAttendanceOverview(): Promise<AttendanceOverview> {
  const [today, mySettings, workPlaces, mission, system, leave, sample, me] = await retryTransient(
    fetchParts,
    { attempts: 5, baseDelayMs: 350 },
  );
  const settings = known(mySettings) ?? null;
  const organizationId = known(me)?.organizationIds?.[0];
  const holiday = await orFailed(api.checkHolidayToday(organizationId));
  return {
    ...parseTodayChecksPayload(today.data),
    latestSample: known(sample) ?? null,
    allowedPlaces: countPlaces(settings),
    onMission: Boolean(known(mission)),
    // Nobody is sent to punch on what may be their day off.
    onLeave: leave === FAILED || Boolean(leave),
    settings,
    systemSettings: known(system) ?? {},
    isHolidayToday: known(holiday)?.isHoliday === true,
    incomplete: !settings && (mySettings === FAILED || workPlaces === FAILED),
    loadedAt: Date.now(),
  };
}

function countPlaces(settings: UserSettings | null): number {
  const ids = (settings?.allowedWorkPlaceIds ?? []).map((place) =>
    String((place && typeof place === 'object' ? place._id : place) ?? ''),
  );
  return new Set(ids.filter(Boolean)).size;
}

const UNAVAILABLE: TextKey = 'common.attendanceServiceUnavailable';

/** Why the screen shows less than it should; empty when all went well. */
export function overviewProblem(
  error: unknown,
  overview: AttendanceOverview | undefined,
  t: Translate,
): string {
  if (error === undefined) return overview?.incomplete ? t(UNAVAILABLE) : '';
  if (isTransientServiceError(error)) return t(UNAVAILABLE);
  return String((error as Error | null)?.message ?? '') || t('attendance.loadError');
}
