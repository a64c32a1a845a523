import { formatDateJalali } from '../../core/dates';
import type { Translate } from '../../core/i18n';
import { isEncryptedPreview } from '../encryption/envelope';

const MINUTE_MS = 60_000;

/** How long ago, and the date after a week. */
export function formatChatTime(time: string | undefined, t: Translate): string {
  const instant = Date.parse(time ?? '');
  if (Number.isNaN(instant)) return '';
  const minutes = Math.floor((Date.now() - instant) / MINUTE_MS);
  if (minutes < 1) return t('chat.timeNow');
  if (minutes < 60) return `${minutes}m`;
  const hours = Math.floor(minutes / 60);
  if (hours < 24) return `${hours}h`;
  const days = Math.floor(hours / 24);
  return days < 7 ? `${days}d` : formatDateJalali(time);
}

export function previewLabel(preview: string, t: Translate): string {
  const text = preview.trim();
  if (!text) return t('chat.noMessages');
  return isEncryptedPreview(text) ? t('chat.encryptedPreview') : text;
}
