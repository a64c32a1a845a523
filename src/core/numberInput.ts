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

/** For fields in which nothing means 0; it also reads "+2" and "1e3". NaN for anything else. */
export function readDecimal(text: string): number {
  const trimmed = text.trim();
  const isNumber = /^([+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?)?$/i.test(trimmed);
  const number = isNumber ? Number(trimmed) : NaN;
  return Number.isFinite(number) ? number : NaN;
}
