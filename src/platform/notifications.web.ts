/*
 * Carries out the app's notification calls on the page's own notification shade. The one-off calls
 * go straight to the shade; being async, they turn a throw into a rejected promise. The ongoing
 * notification is different: its id is remembered between calls, so that repeated calls post it
 * once and a null takes it away.
 */
import {
  addChannel,
  cancel,
  clearShade,
  onPress,
  post,
  schedule,
} from './browser/notificationShade';
import { deviceState } from './browser/device';
import type {
  LocalNotification,
  NotificationChannel,
  ServiceNotification,
} from './notificationTypes';

export type { LocalNotification, NotificationChannel, ServiceNotification };

export async function createNotificationChannel(channel: NotificationChannel): Promise<void> {
  addChannel(channel);
}

export async function showNotification(notification: LocalNotification): Promise<string> {
  return post(notification);
}

export async function scheduleNotification(
  notification: LocalNotification,
  atEpochMs: number,
): Promise<string> {
  return schedule(notification, atEpochMs);
}

export async function cancelNotification(id: string): Promise<void> {
  cancel(id);
}

export async function clearNotifications(): Promise<void> {
  clearShade();
}

export function onNotificationPress(handler: (data: Record<string, string>) => void): () => void {
  return onPress(handler);
}

let shownId: string | undefined;

/** A browser's timers and microphone go on by themselves; only the notification is missing. */
export function keepTalking(notification: ServiceNotification | null): void {
  if (!notification) {
    if (shownId) cancel(shownId);
    shownId = undefined;
    return;
  }
  const { appState, permissions } = deviceState();
  // While one is up, a later call changes nothing, even with another text; a null has to come
  // first. A call turned away by the other two conditions leaves no id behind, so the next one can
  // still post.
  if (shownId || appState !== 'active' || permissions.microphone !== 'granted') return;
  const { channel, ...shown } = notification;
  addChannel(channel);
  shownId = post({ ...shown, channelId: channel.id, ongoing: true });
}
