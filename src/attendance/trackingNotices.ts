import { i18n, type TextKey } from '../core/i18n';
import { keyValueStore } from '../platform/keyValueStore';
import { createNotificationChannel, showNotification } from '../platform/notifications';

const CHANNEL_ID = 'velm_attendance_info';
const SOFT_AWAY_SHOWN_KEY = 'velm_soft_away_notif_at';
const SOFT_AWAY_PAUSE_MS = 1_800_000;

let hasChannel = false;
let softAwayShown = false;

async function notify(id: string, title: TextKey, body: TextKey): Promise<void> {
  if (!hasChannel) {
    await createNotificationChannel({
      id: CHANNEL_ID,
      name: i18n.t('attendance.resumeNotifChannel'),
      importance: 'default',
      vibration: false,
    });
    hasChannel = true;
  }
  await showNotification({ id, title: i18n.t(title), body: i18n.t(body), channelId: CHANNEL_ID });
}

/** Hints once that the employee seems to be away although they punched in. */
export async function maybeNotifySoftAwayOnce(): Promise<void> {
  if (softAwayShown) return;
  softAwayShown = true;
  softAwayShown = await notifySoftAway().catch(() => false);
}

async function notifySoftAway(): Promise<boolean> {
  const shownAt = Number(await keyValueStore.getItem(SOFT_AWAY_SHOWN_KEY));
  if (shownAt > 0 && Date.now() - shownAt < SOFT_AWAY_PAUSE_MS) return false;
  await notify(
    'attendance-soft-away',
    'attendance.softAwayNotifTitle',
    'attendance.softAwayNotifBody',
  );
  await keyValueStore.setItem(SOFT_AWAY_SHOWN_KEY, String(Date.now())).catch(() => {});
  return true;
}

export interface EndedContext {
  leaveEnded: boolean;
  missionEnded: boolean;
}

export async function showAttendanceTrackingContextResumeNotification({
  leaveEnded,
  missionEnded,
}: EndedContext): Promise<void> {
  if (!leaveEnded && !missionEnded) return;
  const both = leaveEnded && missionEnded;
  const one = leaveEnded ? 'attendance.resumeNotifBodyLeave' : 'attendance.resumeNotifBodyMission';
  await notify(
    `attendance-resume-${Date.now()}`,
    'attendance.resumeNotifTitle',
    both ? 'attendance.resumeNotifBodyBoth' : one,
  ).catch(() => {});
}
