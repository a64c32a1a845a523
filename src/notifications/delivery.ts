import { AppEvent, emitAppEvent } from '../core/events';
import type { Translate } from '../core/i18n';
import { listOf } from '../core/listOf';
import { api } from '../gateway/api';
import type { UnifiedInboxItem } from '../gateway/endpoints/notifications';
import { currentSession } from '../gateway/currentSession';
import { vibrate } from '../platform/vibration';
import { showUnifiedInboxNotification } from './channels';
import {
  bootstrapNotificationDelivery,
  getNotificationCursor,
  getUnifiedInboxSince,
  isNotificationDeliveryBootstrapped,
  isUnifiedInboxBootstrapped,
  setNotificationCursor,
  setUnifiedInboxBootstrapped,
  setUnifiedInboxSince,
} from './deliveryStore';

/** What this run of the app has handled, so that two rounds never show one item twice. */
const seen = new Set<string>();
/** Items whose display failed once; the next round tries those again, the one after gives up. */
const retried = new Set<string>();

const idOf = ({ _id }: UnifiedInboxItem) => (_id ? String(_id) : undefined);

/**
 * One delivery round: waits on the server's long poll and shows what comes. The first round on a
 * phone only notes the position, or the whole backlog would ring. What comes after a sign-out is
 * left for the employee's next phone.
 */
export async function receiveNotifications(
  t: Translate,
): Promise<{ count: number; bootstrapped: boolean }> {
  const session = currentSession();
  const started = await isNotificationDeliveryBootstrapped();
  const cursor = await getNotificationCursor();
  const answer = started
    ? await api.waitForNotifications(cursor ? { cursor } : undefined)
    : await api.getNotifications({ limit: '100' });
  if (!session.stillMine()) return { count: 0, bootstrapped: false };
  const nextCursor = answer.meta?.nextCursor || cursor;
  if (!started) {
    await bootstrapNotificationDelivery(nextCursor);
    return { count: 0, bootstrapped: true };
  }

  const delivered: string[] = [];
  for (const item of listOf(answer.data)) {
    const id = idOf(item);
    if (!id || !seen.has(id)) {
      if (id) seen.add(id);
      vibrate(item.priority === 'high' || item.priority === 'critical' ? 400 : 150);
      await showOrRetryOnce(t, item, id);
      // A screen that says "no pages" would belie the ring.
      if (item.type === 'page') emitAppEvent(AppEvent.PAGE);
    }
    if (id) delivered.push(id);
  }
  if (delivered.length) await api.markNotificationsDelivered(delivered).catch(() => {});
  await setNotificationCursor(nextCursor);
  return { count: delivered.length, bootstrapped: false };
}

async function showOrRetryOnce(t: Translate, item: UnifiedInboxItem, id?: string): Promise<void> {
  try {
    await showUnifiedInboxNotification(t, item);
  } catch (error) {
    if (id && !retried.has(id)) {
      retried.add(id);
      seen.delete(id);
    }
    throw error;
  }
}

/** The fallback while delivery fails: what the pending inbox holds since the last look. */
export async function pollUnifiedInbox(t: Translate): Promise<void> {
  const session = currentSession();
  const started = await isUnifiedInboxBootstrapped();
  const since = await getUnifiedInboxSince();
  const answer = await api.getUnifiedInbox(since ? { since } : undefined);
  if (!session.stillMine()) return;
  const nextSince = answer.meta?.nextSince ? String(answer.meta.nextSince) : undefined;
  if (!started) return setUnifiedInboxBootstrapped(nextSince ?? new Date().toISOString());

  let newest = since ? Date.parse(since) : NaN;
  for (const item of listOf(answer.data)) {
    vibrate(item.priority === 'high' ? 400 : 200);
    await showUnifiedInboxNotification(t, item);
    const time = Date.parse(item.createdAt ?? '');
    if (time > newest || Number.isNaN(newest)) newest = time;
  }
  const fallback = Number.isNaN(newest) ? undefined : new Date(newest).toISOString();
  const hasItems = listOf(answer.data).length > 0;
  await setUnifiedInboxSince(nextSince ?? (hasItems ? fallback : undefined));
}
