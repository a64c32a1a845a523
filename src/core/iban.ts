import { toLatinDigits } from './digits';

export type ShebaEntry = { label: string; value: string };

/** The user record's fields that hold payout IBANs, as the server stores them. */
type ShebaOwner = { missionShebas?: unknown; shebaMission?: unknown };

/** Brings an IBAN text as far as it goes to "IR" and 24 digits; neither cuts nor rejects. */
export function normalizeSheba(value: unknown): string {
  const text = toLatinDigits(
    String(value || '')
      .replace(/[\s\-_.]/g, '')
      .toUpperCase(),
  );
  return /^[0-9]{24}$/.test(text) ? `IR${text}` : text;
}

/** Tests the form only; the check digits are left to the bank. */
export function isValidSheba(value: unknown): boolean {
  return /^IR[0-9]{24}$/.test(normalizeSheba(value));
}

export function maskSheba(value: unknown): string {
  const sheba = normalizeSheba(value);
  return sheba.length < 8 ? sheba : `${sheba.slice(0, 4)}…${sheba.slice(-4)}`;
}

/** The user's payout IBANs without duplicates; the single older field counts only without a list. */
export function resolveUserMissionShebas(user: ShebaOwner | null | undefined): ShebaEntry[] {
  const items: unknown[] = Array.isArray(user?.missionShebas) ? user.missionShebas : [];
  const entries = new Map<string, ShebaEntry>();
  for (const item of items) {
    const entry = item as { label?: unknown; value?: unknown } | null | undefined;
    const value = normalizeSheba(entry?.value ?? item);
    if (!isValidSheba(value) || entries.has(value)) continue;
    entries.set(value, { label: String(entry?.label ?? '').trim(), value });
  }
  if (entries.size === 0 && isValidSheba(user?.shebaMission)) {
    return [{ label: '', value: normalizeSheba(user?.shebaMission) }];
  }
  return [...entries.values()];
}
