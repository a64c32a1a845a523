import notifee, {
  AndroidImportance,
  EventType,
  TriggerType,
  type Notification,
} from 'react-native-notify-kit';
import type { LocalNotification, NotificationChannel } from './notificationTypes';

export type { LocalNotification, NotificationChannel };

const IMPORTANCE = {
  high: AndroidImportance.HIGH,
  default: AndroidImportance.DEFAULT,
  low: AndroidImportance.LOW,
};

/** Before Android 8 there are no channels: each notification brings its importance along. */
const importanceOf = new Map<string, AndroidImportance>();

export async function createNotificationChannel(channel: NotificationChannel): Promise<void> {
  importanceOf.set(channel.id, IMPORTANCE[channel.importance]);
  await notifee.createChannel({
    id: channel.id,
    name: channel.name,
    importance: IMPORTANCE[channel.importance],
    vibration: channel.vibration ?? true,
    ...(channel.sound === false ? {} : { sound: 'default' }),
  });
}

export function showNotification(notification: LocalNotification): Promise<string> {
  return notifee.displayNotification(toNative(notification));
}

/** Shown by the system at that instant, also when the app is closed. */
export function scheduleNotification(
  notification: LocalNotification,
  atEpochMs: number,
): Promise<string> {
  return notifee.createTriggerNotification(toNative(notification), {
    type: TriggerType.TIMESTAMP,
    timestamp: atEpochMs,
  });
}

export function cancelNotification(id: string): Promise<void> {
  return notifee.cancelNotification(id);
}

/** Empties the shade of what the app has shown; what is scheduled still comes. */
export function clearNotifications(): Promise<void> {
  return notifee.cancelDisplayedNotifications();
}

/** Presses made while the app is in the foreground, with the notification's data. */
export function onNotificationPress(handler: (data: Record<string, string>) => void): () => void {
  return notifee.onForegroundEvent(({ type, detail }) => {
    if (type === EventType.PRESS) {
      handler((detail.notification?.data ?? {}) as Record<string, string>);
    }
  });
}

function toNative({ channelId, ongoing, ...rest }: LocalNotification): Notification {
  return {
    ...rest,
    android: {
      channelId,
      importance: importanceOf.get(channelId),
      ongoing: ongoing ?? false,
      autoCancel: !ongoing,
      smallIcon: 'ic_notification_location',
      pressAction: { id: 'default' },
    },
  };
}
