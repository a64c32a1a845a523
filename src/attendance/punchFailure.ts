import { failureMessage, failureText } from '../core/failureText';
import type { TextKey, Translate } from '../core/i18n';
import { isAccountLocked, isForeign } from '../gateway/failures';

interface Failure {
  status?: unknown;
  statusCode?: unknown;
  reason?: unknown;
}

export const NO_FACE_SESSION = 'face_session_required';
/** The phone's own reasons, for punches that it promised to send. */
export const NOT_CONFIRMED = 'not_confirmed';
export const FACE_TOO_LATE = 'face_too_late';

/** From then on what is answered without being judged no longer holds up what comes behind it. */
export const LONGEST_BLOCK_MS = 24 * 3_600_000;

const COOLDOWN_REASONS = ['nfc_cooldown', 'qr_cooldown', 'punch_cooldown', 'duplicate_punch_type'];
const COOLDOWN_WORDS = /صبر کنید|cooldown|duplicate/i;

const REASON_TEXTS = new Map<string, TextKey>([
  ['presence_required', 'attendance.punchPresenceRequired'],
  ['presence_unproven', 'attendance.punchPresenceUnproven'],
  ['gps_outside', 'attendance.punchGpsOutside'],
  ['qr_not_allowed', 'attendance.punchQrNotAllowed'],
  [NO_FACE_SESSION, 'attendance.punchFaceSessionRequired'],
  ['wifi_required', 'attendance.punchWifiRequired'],
  ['wifi_unreadable', 'attendance.punchWifiUnreadable'],
  ['early_leave_exit', 'attendance.earlyLeaveExitConfirm'],
  [NOT_CONFIRMED, 'attendance.punchNotConfirmed'],
  [FACE_TOO_LATE, 'attendance.punchFaceTooLate'],
]);

/** What the employee reads about a punch that was not taken. */
export function punchFailureMessage(
  error: unknown,
  t: Translate,
  fallbackKey: TextKey = 'attendance.qrFailed',
): string {
  const key = REASON_TEXTS.get(reasonOf(error));
  return key ? t(key) : failureText(error, t(fallbackKey));
}

export function reasonOf(error: unknown): string {
  return String((error as Failure | null)?.reason ?? '');
}

/** Refused only because it came too soon after another one. */
export function isCooldown(error: unknown): boolean {
  return COOLDOWN_REASONS.includes(reasonOf(error)) || COOLDOWN_WORDS.test(failureMessage(error));
}

/**
 * Whether the punch may still be taken later. Only an answer of the gateway that judges the punch
 * refuses it: its words may speak of the network too, while a proxy, an ended session, a locked
 * account or a gateway out of order say nothing about the punch.
 */
export function isLikelyNetworkError(error: unknown): boolean {
  const { status, statusCode } = (error ?? {}) as Failure;
  const answered = Number(status ?? statusCode ?? 0);
  const judged = answered >= 400 && answered < 500 && answered !== 401 && answered !== 408;
  // The gateway may be too busy to judge; a punch of its own may have come too soon, though.
  if (answered === 429 && !isCooldown(error)) return true;
  return !judged || isForeign(error) || isAccountLocked(error);
}
