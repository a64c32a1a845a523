import type { LocalNotification, NotificationChannel } from '../notificationTypes';
import { deviceState } from './device';
import { bringAppToFront } from './foreground';

export interface ShownNotification extends LocalNotification {
  id: string;
  channelName: string;
  at: number;
}

interface Scheduled {
  notification: LocalNotification & { id: string };
  at: number;
}

const SCHEDULE_KEY = 'simulated-notifications';
const TICK_MS = 1000;
const POST_NOTIFICATIONS_SINCE = 33;

const channels = new Map<string, NotificationChannel>();
const shown = new Map<string, ShownNotification>();
const pressHandlers = new Set<(data: Record<string, string>) => void>();
const listeners = new Set<() => void>();
let ticking: ReturnType<typeof setInterval> | undefined;
let lastId = 0;

/** What the shade holds, the newest first. */
export function shownNotifications(): ShownNotification[] {
  return [...shown.values()].reverse();
}

export function onShadeChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export function addChannel(channel: NotificationChannel): void {
  channels.set(channel.id, channel);
}

export function post(notification: LocalNotification): string {
  const id = notification.id ?? `notification-${Date.now()}-${++lastId}`;
  const { apiLevel, permissions } = deviceState();
  // The phone takes the call all the same and shows nothing.
  if (apiLevel >= POST_NOTIFICATIONS_SINCE && permissions.notifications !== 'granted') return id;
  const channelName = channels.get(notification.channelId)?.name ?? notification.channelId;
  shown.delete(id);
  shown.set(id, { ...notification, id, channelName, at: Date.now() });
  tell();
  return id;
}

export function schedule(notification: LocalNotification, at: number): string {
  const id = notification.id ?? `scheduled-${Date.now()}-${++lastId}`;
  const others = readSchedule().filter((entry) => entry.notification.id !== id);
  writeSchedule([...others, { notification: { ...notification, id }, at }]);
  keepSchedule();
  return id;
}

/** Takes the notification out of the shade and off the schedule. */
export function cancel(id: string): void {
  writeSchedule(readSchedule().filter((entry) => entry.notification.id !== id));
  if (shown.delete(id)) tell();
}

/** What a running service shows stays, as on the phone. */
export function clearShade(): void {
  for (const { id, ongoing } of shownNotifications()) if (!ongoing) shown.delete(id);
  tell();
}

export function onPress(handler: (data: Record<string, string>) => void): () => void {
  pressHandlers.add(handler);
  return () => pressHandlers.delete(handler);
}

/** The app hears of a press only while it is in the foreground; else the press brings it there. */
export function press(id: string): void {
  const notification = shown.get(id);
  if (!notification) throw new Error(`No notification "${id}" in the shade`);
  if (!notification.ongoing) {
    shown.delete(id);
    tell();
  }
  if (deviceState().appState !== 'active') return bringAppToFront();
  for (const handler of [...pressHandlers]) handler(notification.data ?? {});
}

/**
 * Shows what is due, now and from then on. It compares stored instants: one long timer would fire
 * at once when the instant is weeks away, and be lost with the page.
 */
export function keepSchedule(): void {
  const now = Date.now();
  const schedule = readSchedule();
  const due = schedule.filter((entry) => entry.at <= now);
  if (due.length > 0) writeSchedule(schedule.filter((entry) => entry.at > now));
  for (const { notification } of due) post(notification);

  const waiting = due.length < schedule.length;
  if (waiting) ticking ??= setInterval(keepSchedule, TICK_MS);
  else {
    clearInterval(ticking);
    ticking = undefined;
  }
}

export function scheduledNotifications(): Scheduled[] {
  return readSchedule();
}

function readSchedule(): Scheduled[] {
  try {
    return JSON.parse(localStorage.getItem(SCHEDULE_KEY) ?? '[]') as Scheduled[];
  } catch {
    return [];
  }
}

function writeSchedule(entries: Scheduled[]): void {
  if (entries.length > 0) localStorage.setItem(SCHEDULE_KEY, JSON.stringify(entries));
  else localStorage.removeItem(SCHEDULE_KEY);
}

function tell(): void {
  for (const listener of [...listeners]) listener();
}
