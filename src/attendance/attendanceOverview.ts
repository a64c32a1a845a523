import { failureText } from '../core/failureText';
import type { TextKey, Translate } from '../core/i18n';
import { isTransientServiceError, retryTransient } from '../core/retry';
import { api } from '../gateway/api';
import type { SystemSettings, UserSettings } from '../gateway/endpoints/settings';
import type { LocationLog } from '../gateway/endpoints/tracking';
import { allowedWorkPlaceIds } from './settings';
import { parseTodayChecksPayload, type ParsedTodayChecks } from './todayChecks';

/** The employee's day, as the attendance screen shows it. */
export interface AttendanceOverview extends ParsedTodayChecks {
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

const ifAnswered = <T>(answer: Promise<T>): Promise<T | undefined> => answer.catch(() => undefined);

function fetchParts() {
  return Promise.all([
    api.getMyTodayChecks(),
    ifAnswered(api.getMySettings()),
    ifAnswered(api.getWorkPlaces()),
    ifAnswered(api.getMyActiveMission()),
    ifAnswered(api.getSystemSettings()),
    ifAnswered(api.getMyActiveLeave()),
    ifAnswered(api.getMyLatestLocationLog()),
    ifAnswered(api.getMe()),
  ]);
}

/** Fails only when today's punches can't be read. */
export async function fetchAttendanceOverview(): Promise<AttendanceOverview> {
  const [today, mySettings, workPlaces, mission, system, leave, sample, me] = await retryTransient(
    fetchParts,
    { attempts: 5, baseDelayMs: 350 },
  );
  const settings = mySettings?.data ?? null;
  const organizationId = me?.data?.organizationIds?.[0];
  const holiday = await ifAnswered(api.checkHolidayToday(organizationId));
  return {
    ...parseTodayChecksPayload(today.data),
    latestSample: sample?.data ?? null,
    allowedPlaces: new Set(allowedWorkPlaceIds(settings)).size,
    onMission: Boolean(mission?.data),
    // Nobody is sent to punch on what may be their day off.
    onLeave: !leave || Boolean(leave.data),
    settings,
    systemSettings: system?.data ?? {},
    isHolidayToday: holiday?.data?.isHoliday === true,
    incomplete: !settings && (!mySettings || !workPlaces),
    loadedAt: Date.now(),
  };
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
  return failureText(error, t('attendance.loadError'));
}
