import notifee, {
  AndroidForegroundServiceType,
  AndroidImportance,
  EventType,
  TriggerType,
  type Notification,
} from 'react-native-notify-kit';
import { currentAppState } from './appState';
import type {
  LocalNotification,
  NotificationChannel,
  ServiceNotification,
} from './notificationTypes';
import { hasPermission } from './permissions';

export type { LocalNotification, NotificationChannel, ServiceNotification };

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

let wanted: ServiceNotification | null = null;
/** Ends the task that keeps the timers going; there while the service runs. */
let endTask: (() => void) | undefined;
let task = Promise.resolve();
let changing = Promise.resolve();

// The phone may begin the task only after its reason is gone: it then ends at once.
notifee.registerForegroundService(() => task);

/**
 * Keeps the app's timers and microphone going while it is off the screen or the screen is locked;
 * null lets them rest. It begins only while the app is open and may use the microphone, so ask again
 * when that has changed.
 */
export function keepTalking(notification: ServiceNotification | null): void {
  wanted = notification;
  changing = changing.then(followWish).catch(() => {});
}

async function followWish(): Promise<void> {
  if (!wanted) {
    const end = endTask;
    endTask = undefined;
    // Stopping a service that doesn't run would start it first, which Android may punish.
    if (end) await notifee.stopForegroundService().finally(end);
    return;
  }
  // Android closes an app that shows such a service without the right to it.
  if (endTask || currentAppState() !== 'active' || !(await hasPermission('microphone'))) return;
  const { channel, ...notification } = wanted;
  await createNotificationChannel(channel);
  let end = () => {};
  task = new Promise((resolve) => (end = resolve));
  endTask = end;
  const { android, ...native } = toNative({
    ...notification,
    channelId: channel.id,
    ongoing: true,
  });
  try {
    await notifee.displayNotification({
      ...native,
      android: {
        ...android,
        asForegroundService: true,
        foregroundServiceTypes: [AndroidForegroundServiceType.FOREGROUND_SERVICE_TYPE_MICROPHONE],
      },
    });
  } catch (error) {
    end();
    endTask = undefined;
    throw error;
  }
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
