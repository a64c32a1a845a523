export interface NotificationChannel {
  id: string;
  name: string;
  importance: 'high' | 'default' | 'low';
  vibration?: boolean;
  sound?: boolean;
}

export interface LocalNotification {
  /** A notification with the same id is replaced; without one the system makes an id. */
  id?: string;
  title: string;
  body: string;
  channelId: string;
  data?: Record<string, string>;
  ongoing?: boolean;
}

/** Stands in the shade, in a channel of its own, for as long as the app runs on without its screen. */
export interface ServiceNotification {
  id: string;
  channel: NotificationChannel;
  title: string;
  body: string;
}
