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
