import { toLatinDigits } from './digits';

/**
 * What a number field holds: digits and the sign between thousands as Latin ones, "٫" as the point
 * where decimals are allowed.
 */
export function typedNumber(text: string, decimals: boolean): string {
  const latin = toLatinDigits(text)
    .replace(/\u2212/g, '-')
    .replace(/٬/g, ',');
  return decimals ? latin.replace(/٫/g, '.') : latin;
}

/** The number that was typed; NaN for anything else, also for nothing, so that neither counts as 0. */
export function readNumber(text: string): number {
  const trimmed = text.trim();
  return /^-?(\d+\.?\d*|\.\d+)$/.test(trimmed) ? Number(trimmed) : NaN;
}
