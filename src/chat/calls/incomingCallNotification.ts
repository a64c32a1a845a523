/*
 * Shows and removes the system notification for a ringing call. One fixed id serves every call, so
 * cancelling needs no call id. Without a call id nothing is shown, and without a name the title
 * doubles as the text.
 */
import { i18n } from '../../core/i18n';
import {
  cancelNotification,
  createNotificationChannel,
  showNotification,
} from '../../platform/notifications';

const CHANNEL_ID = 'velm_incoming_call';
const NOTIFICATION_ID = 'velm-incoming-call';

let channel: Promise<void> | undefined;

/** Says for people outside the app that it rings; the answer screen takes it away again. */
export async function showIncomingCallNotification(callId: string, fromName: string) {
  if (!callId) return;
  const title = i18n.t('call.incoming');
  // Keeps the promise, not its result, so overlapping calls wait for the same channel.
  channel ??= createNotificationChannel({ id: CHANNEL_ID, name: title, importance: 'high' });
  await channel;
  await showNotification({
    id: NOTIFICATION_ID,
    channelId: CHANNEL_ID,
    title,
    body: fromName ? i18n.t('call.incomingFrom', { name: fromName }) : title,
    ongoing: true,
    data: { callId, type: 'incoming_call' },
  });
}

export const cancelIncomingCallNotification = (): Promise<void> =>
  cancelNotification(NOTIFICATION_ID);
