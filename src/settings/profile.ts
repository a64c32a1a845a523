/*
 * Turns the session's user into texts for display. Missing or blank values, and a missing user,
 * end in a translated substitute.
 */
import type { i18n, Translate } from '../core/i18n';
import type { SessionUser } from '../gateway/endpoints/authentication';

/**
 * Without the ??, a missing value would become the word "undefined" or "null".
 */
const trimmed = (value: unknown): string => String(value ?? '').trim();

export function profileName(user: SessionUser | null, t: Translate): string {
  return trimmed(user?.name) || t('settings.profileNameFallback');
}

/** The role in words; one that was added on the server later shows as it is. */
function roleLabel(role: unknown, tValue: typeof i18n.tValue): string {
  return typeof role === 'string' && role ? tValue('settings.roles.', role, role) : '';
}

export function profileFields(
  user: SessionUser | null,
  t: Translate,
  tValue: typeof i18n.tValue,
): { label: string; value: string }[] {
  const rows = [
    [t('common.phone'), user?.phone],
    [t('common.email'), user?.email],
    [t('settings.roleField'), roleLabel(user?.role, tValue)],
  ] as const;
  // Trimming comes before the fallback, so a phone number of spaces only counts as unavailable.
  return rows.map(([label, value]) => ({
    label,
    value: trimmed(value) || t('settings.fieldUnavailable'),
  }));
}
