import type { TextKey, Translate } from '../core/i18n';

export function punchFailureMessage(
  _error: unknown,
  t: Translate,
  fallbackKey: TextKey = 'attendance.qrFailed',
): string {
  return t(fallbackKey);
}
