import { failureText } from '../core/failureText';
import type { TextKey, Translate } from '../core/i18n';

interface Failure {
  status?: unknown;
  statusCode?: unknown;
  reason?: unknown;
}

export const NO_FACE_SESSION = 'face_session_required';

const REASON_TEXTS = new Map<string, TextKey>([
  ['presence_required', 'attendance.punchPresenceRequired'],
  ['presence_unproven', 'attendance.punchPresenceUnproven'],
  ['gps_outside', 'attendance.punchGpsOutside'],
  ['qr_not_allowed', 'attendance.punchQrNotAllowed'],
  [NO_FACE_SESSION, 'attendance.punchFaceSessionRequired'],
  ['wifi_required', 'attendance.punchWifiRequired'],
  ['wifi_unreadable', 'attendance.punchWifiUnreadable'],
  ['early_leave_exit', 'attendance.earlyLeaveExitConfirm'],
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

/**
 * Whether the punch may still be taken later. Only an answer that judges the punch refuses it:
 * its words may speak of the network too, and an ended session or a gateway out of order says
 * nothing about the punch.
 */
export function isLikelyNetworkError(error: unknown): boolean {
  const { status, statusCode } = (error ?? {}) as Failure;
  const answered = Number(status ?? statusCode ?? 0);
  return !(answered >= 400 && answered < 500) || answered === 401 || answered === 408;
}
