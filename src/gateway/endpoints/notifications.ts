import { service } from '../service';
import { formQuery, path, type Id } from '../url';

const notifications = service('notifications');

/** The server holds the long poll for about 25 s. */
const LONG_POLL_TIMEOUT_MS = 40_000;

interface Feed {
  meta?: { nextCursor?: string };
}

export const notificationEndpoints = {
  getNotifications: <Item>(filter?: { limit?: string }) =>
    notifications.get<Item[], Feed>(path`/me`, formQuery(filter)),
  waitForNotifications: <Item>(filter?: { cursor?: string }) =>
    notifications.get<Item[], Feed>(path`/wait`, formQuery(filter), LONG_POLL_TIMEOUT_MS),
  markNotificationsDelivered: <T>(ids: readonly Id[], deviceId?: string) =>
    notifications.post<T>(path`/delivered`, { ids, deviceId }),
  markNotificationsRead: <T>(ids: readonly Id[]) => notifications.post<T>(path`/read`, { ids }),
};
