/*
 * Checks a typed IBAN against the saved ones and turns it into the entry to store. Both steps
 * normalize the value, so different spellings of one IBAN count as the same.
 */
import { isValidSheba, normalizeSheba, type ShebaEntry } from '../core/iban';
import type { Problems } from '../core/useDraft';
import type { StoredSheba } from '../gateway/endpoints/authentication';

export interface TypedSheba {
  value: string;
  label: string;
}

/** Why the typed IBAN can't be one of the list. */
export function shebaProblems(
  { value }: TypedSheba,
  saved: readonly ShebaEntry[],
): Problems<TypedSheba> {
  // Format comes first, so only a valid value is normalized and compared.
  if (!isValidSheba(value)) return { value: 'settings.shebaInvalid' };
  const known = saved.some((entry) => entry.value === normalizeSheba(value));
  return { value: known && 'settings.shebaDuplicate' };
}

export function newSheba({ value, label }: TypedSheba): StoredSheba {
  const name = label.trim();
  // A label of " Home " is stored as "Home"; one of spaces only leaves the label property out
  // altogether.
  return { value: normalizeSheba(value), ...(name && { label: name }) };
}
