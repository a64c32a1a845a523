import { clamp } from '../core/clamp';
import { i18n } from '../core/i18n';
import {
  cancelNotification,
  createNotificationChannel,
  scheduleNotification,
} from '../platform/notifications';

const CHANNEL_ID = 'velm_session';
const REMINDER_ID = 'velm-refresh-expiring';
const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;

let channelCreated = false;

/** When to remind of a session's end: a fifth of the time left before it, within 1 to 7 days. */
export function reminderTime(expiresAt: unknown, now: number): number | undefined {
  const expiry = typeof expiresAt === 'string' ? Date.parse(expiresAt) : NaN;
  if (!Number.isFinite(expiry) || expiry <= now + 2 * MINUTE_MS) return undefined;
  const lead = clamp((expiry - now) * 0.2, DAY_MS, 7 * DAY_MS);
  const planned = expiry - lead;
  const at = planned > now + MINUTE_MS ? planned : now + 2 * MINUTE_MS;
  return at < expiry - MINUTE_MS / 2 ? at : undefined;
}

export async function scheduleRefreshTokenExpiryReminder(expiresAt: unknown): Promise<void> {
  await cancelRefreshTokenExpiryReminder();
  const at = reminderTime(expiresAt, Date.now());
  if (at === undefined) return;
  try {
    if (!channelCreated) {
      await createNotificationChannel({
        id: CHANNEL_ID,
        name: i18n.t('auth.refreshExpiringChannel'),
        importance: 'default',
        vibration: false,
      });
      channelCreated = true;
    }
    await scheduleNotification(
      {
        id: REMINDER_ID,
        title: i18n.t('auth.refreshExpiringTitle'),
        body: i18n.t('auth.refreshExpiringBody'),
        channelId: CHANNEL_ID,
      },
      at,
    );
  } catch {
    // Without notifications the session simply ends unannounced.
  }
}

export async function cancelRefreshTokenExpiryReminder(): Promise<void> {
  await cancelNotification(REMINDER_ID).catch(() => {});
}
