/*
 * Gets the number of unread notifications: the answer's own count, even if 0, or else the length
 * of its list.
 */
import { api } from '../gateway/api';

export async function fetchPmUnreadCount(): Promise<number> {
  const answer = await api.getPmNotifications({ unread: '1' });
  if (typeof answer.unreadCount === 'number') return answer.unreadCount;
  return Array.isArray(answer.data) ? answer.data.length : 0;
}
