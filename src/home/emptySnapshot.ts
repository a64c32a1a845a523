import type { HomeSnapshot } from './homeSnapshot';

/** What tests start from. */
export const EMPTY_SNAPSHOT: HomeSnapshot = {
  checks: [],
  allowedWorkPlaceIds: [],
  latestLocationLog: null,
  activeMission: null,
  activeLeave: null,
  leaveQuota: null,
  pageInbox: [],
  bookings: [],
  financeAdvance: [],
  foodDay: null,
  foodOrderToday: null,
  foodBlocked: false,
  correspondenceUnread: {},
  pmBoardCount: 0,
  pmUnreadCount: 0,
  loadedAt: 0,
  lang: 'en',
  apiErrors: 0,
  totalCalls: 12,
};
