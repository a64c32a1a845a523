import { isValidSheba, normalizeSheba, type ShebaEntry } from '../core/iban';
import type { TextKey } from '../core/i18n';
import type { StoredSheba } from '../gateway/endpoints/authentication';

/** The typed IBAN as an entry, or why it can't be one of the list. */
export function newSheba(
  typed: { value: string; label: string },
  saved: readonly ShebaEntry[],
): { entry: StoredSheba } | { refusal: TextKey } {
  if (!isValidSheba(typed.value)) return { refusal: 'settings.shebaInvalid' };
  const value = normalizeSheba(typed.value);
  if (saved.some((entry) => entry.value === value)) return { refusal: 'settings.shebaDuplicate' };
  const label = typed.label.trim();
  return { entry: label ? { value, label } : { value } };
}
