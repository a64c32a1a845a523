import { service } from '../service';
import { formQuery, path, type Id } from '../url';

const notifications = service('notifications');
const attendance = service('attendance');

/** The server holds the long poll for about 25 s. */
const LONG_POLL_TIMEOUT_MS = 40_000;

/** One notification of the server, as the notifications service and the pending inbox give it. */
export interface UnifiedInboxItem {
  _id?: string;
  type?: string;
  title?: string;
  body?: string;
  priority?: string;
  createdAt?: string;
  data?: Record<string, unknown>;
}

interface Feed {
  meta?: { nextCursor?: string };
}

export const notificationEndpoints = {
  getNotifications: (filter?: { limit?: string }) =>
    notifications.get<UnifiedInboxItem[], Feed>(path`/me`, formQuery(filter)),
  waitForNotifications: (filter?: { cursor?: string }) =>
    notifications.get<UnifiedInboxItem[], Feed>(
      path`/wait`,
      formQuery(filter),
      LONG_POLL_TIMEOUT_MS,
    ),
  markNotificationsDelivered: (ids: readonly Id[], deviceId?: string) =>
    notifications.post(path`/delivered`, { ids, deviceId }),
  markNotificationsRead: (ids: readonly Id[]) => notifications.post(path`/read`, { ids }),
  getUnifiedInbox: (filter?: { since?: Id }) =>
    attendance.get<UnifiedInboxItem[], { meta?: { nextSince?: Id } }>(
      path`/inbox/pending`,
      formQuery(filter),
    ),
  markUnifiedInboxRead: (marks: object) => attendance.post(path`/inbox/read`, marks),
};
