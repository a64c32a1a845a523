import { allowedWorkPlaceIds } from '../attendance/settings';
import { parseTodayChecksPayload } from '../attendance/todayChecks';
import { localDayKey, shiftDayKey, todayGregorianTehran } from '../core/dates';
import { SHOW_PROJECTS_IN_APP } from '../core/moduleChannels';
import { api } from '../gateway/api';
import type { AttendanceCheck } from '../gateway/endpoints/attendance';
import type { UnreadCounts } from '../gateway/endpoints/correspondence';
import type { AdvanceRequest } from '../gateway/endpoints/finance';
import type { FoodDayPlan, FoodOrderRecord } from '../gateway/endpoints/food';
import type { ActiveLeave, LeaveQuotaMonthly } from '../gateway/endpoints/leave';
import type { RoomBooking } from '../gateway/endpoints/meetings';
import type { ActiveMission } from '../gateway/endpoints/missions';
import type { PageRequest } from '../gateway/endpoints/paging';
import type { LocationLog } from '../gateway/endpoints/tracking';
import { fetchPmUnreadCount } from '../projects/notifications';
import { fetchTrackingStatus } from './trackingStatus';
import { createUserCache, homeSession } from './userCache';

/** Everything the dashboard tells, read from many services at once. */
export interface HomeSnapshot {
  /** Newest first. */
  checks: AttendanceCheck[];
  allowedWorkPlaceIds: string[];
  latestLocationLog: LocationLog | null;
  activeMission: ActiveMission | null;
  activeLeave: ActiveLeave | null;
  leaveQuota: LeaveQuotaMonthly | null;
  pageInbox: PageRequest[];
  bookings: RoomBooking[];
  financeAdvance: AdvanceRequest[];
  foodDay: FoodDayPlan | null;
  foodOrderToday: FoodOrderRecord | null;
  foodBlocked: boolean;
  correspondenceUnread: UnreadCounts;
  pmBoardCount: number;
  pmUnreadCount: number;
  loadedAt: number;
  lang: string;
  /** How many of the calls failed; each left its part empty. */
  apiErrors: number;
  totalCalls: number;
}

const PEEK_MAX_AGE_MS = 120_000;
const PREFETCH_MAX_AGE_MS = 45_000;
const BOOKING_DAYS = 14;

const cache = createUserCache<HomeSnapshot>();
let running: { load: Promise<HomeSnapshot | null>; session: number } | null = null;

export function peekHomeSnapshot(maxAgeMs = PEEK_MAX_AGE_MS): HomeSnapshot | null {
  return cache.read(maxAgeMs);
}

/** Warms the home screen's data, one load at a time; null when that failed. */
export function prefetchHomeSnapshot(language = 'fa'): Promise<HomeSnapshot | null> {
  const session = homeSession();
  if (running?.session === session) return running.load;
  const fresh = peekHomeSnapshot(PREFETCH_MAX_AGE_MS);
  if (fresh) return Promise.resolve(fresh);
  const load: Promise<HomeSnapshot | null> = fetchHomeSnapshot(language)
    .catch(() => null)
    .finally(() => {
      if (running?.load === load) running = null;
    });
  running = { load, session };
  // Its notice stands above the cards and would push them down if it came later.
  fetchTrackingStatus().catch(() => {});
  return load;
}

/** Loads the dashboard; a part whose call fails stays empty and is counted. */
export function fetchHomeSnapshot(language = 'fa'): Promise<HomeSnapshot> {
  return cache.load(() => readHomeSnapshot(language));
}

async function readHomeSnapshot(language: string): Promise<HomeSnapshot> {
  let apiErrors = 0;
  let totalCalls = 0;
  const ask = async <Answer>(call: () => Promise<Answer>): Promise<Partial<Answer>> => {
    totalCalls += 1;
    try {
      return (await call()) ?? {};
    } catch {
      apiErrors += 1;
      return {};
    }
  };

  const today = todayGregorianTehran();
  const foodDay = { from: today, to: today };
  const [
    checks,
    settings,
    locationLog,
    mission,
    leave,
    quota,
    pages,
    bookings,
    advances,
    foodDays,
    foodOrders,
    letters,
    workspaces,
    projectNews,
  ] = await Promise.all([
    ask(() => api.getMyTodayChecks()),
    ask(() => api.getMySettings()),
    ask(() => api.getMyLatestLocationLog()),
    ask(() => api.getMyActiveMission()),
    ask(() => api.getMyActiveLeave()),
    ask(() => api.getLeaveQuotaMonthly()),
    ask(() => api.getPageInbox({})),
    ask(() => api.getRoomBookingsMy(bookingRange())),
    ask(() => api.getMyAdvanceRequests()),
    ask(() => api.getFoodAvailableDays(foodDay)),
    ask(() => api.getMyFoodOrders(foodDay)),
    ask(() => api.getCorrespondenceUnreadCounts()),
    SHOW_PROJECTS_IN_APP ? ask(() => api.getPmWorkspaces()) : null,
    SHOW_PROJECTS_IN_APP ? ask(async () => ({ unread: await fetchPmUnreadCount() })) : null,
  ]);

  return {
    checks: parseTodayChecksPayload(checks.data).checks,
    allowedWorkPlaceIds: allowedWorkPlaceIds(settings.data),
    latestLocationLog: locationLog.data ?? null,
    activeMission: mission.data || null,
    activeLeave: leave.data || null,
    leaveQuota: quota.data || null,
    pageInbox: listOf(pages.data),
    bookings: listOf(bookings.data),
    financeAdvance: listOf(advances.data),
    foodDay: listOf(foodDays.data)[0] ?? null,
    foodOrderToday: listOf(foodOrders.data)[0] ?? null,
    foodBlocked: Boolean(foodOrders.meta?.blocked),
    correspondenceUnread: letters.data ?? {},
    pmBoardCount: listOf(workspaces?.data).reduce(
      (count, { boards }) => count + listOf(boards).length,
      0,
    ),
    pmUnreadCount: Number(projectNews?.unread) || 0,
    loadedAt: Date.now(),
    lang: language,
    apiErrors,
    totalCalls,
  };
}

function listOf<Entry>(value: Entry[] | null | undefined): Entry[] {
  return Array.isArray(value) ? value : [];
}

/** Days of the phone's own calendar, as the booking screen shows them. */
function bookingRange(): { from: string; to: string } {
  const from = localDayKey();
  return { from, to: shiftDayKey(from, BOOKING_DAYS) };
}
