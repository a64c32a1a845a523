import { i18n } from '../../../core/i18n';
import { unawaited } from '../../../core/unawaited';
import { api } from '../../../gateway/api';
import { currentSession } from '../../../gateway/currentSession';
import { createNotificationChannel, showNotification } from '../../../platform/notifications';
import { requestPermission } from '../../../platform/permissions';
import { vibrate } from '../../../platform/vibration';

const CHANNEL_ID = 'table-soccer';

/** The count that the last poll saw, and for whom: it tells which challenges are news. */
let seen = { pending: 0, session: currentSession() };

/** Counts the challenges that wait for the player, with an alert when there are more than before. */
export async function pollTableSoccerNotifications(): Promise<number> {
  const session = currentSession();
  const { pendingCount } = await api.getTableSoccerChallenges();
  session.assertMine();
  const pending = pendingCount || 0;
  const before = seen.session === session ? seen.pending : 0;
  seen = { pending, session };
  if (pending > before) await showChallengeNotification(pending);
  return pending;
}

async function showChallengeNotification(count: number): Promise<void> {
  unawaited(() => vibrate(120));
  try {
    await requestPermission('notifications');
    await createNotificationChannel({
      id: CHANNEL_ID,
      name: i18n.t('tableSoccer.notifChannelName'),
      importance: 'high',
    });
    await showNotification({
      channelId: CHANNEL_ID,
      title: i18n.t('tableSoccer.challengeNotifTitle'),
      body:
        count === 1
          ? i18n.t('tableSoccer.challengeNotifBodyOne')
          : i18n.t('tableSoccer.challengeNotifBodyMany', { count }),
    });
  } catch {
    // The menu shows the count as well.
  }
}
