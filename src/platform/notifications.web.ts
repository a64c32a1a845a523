import {
  addChannel,
  cancel,
  clearShade,
  onPress,
  post,
  schedule,
} from './browser/notificationShade';
import type { LocalNotification, NotificationChannel } from './notificationTypes';

export type { LocalNotification, NotificationChannel };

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
