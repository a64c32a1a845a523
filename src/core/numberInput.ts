import { toLatinDigits } from './digits';

/**
 * What a number field holds: digits and the sign between thousands as Latin ones, "٫" as the point
 * where decimals are allowed.
 */
export function typedNumber(text: string, decimals: boolean): string {
  const latin = toLatinDigits(text)
    .replace(/\u2212/g, '-')
    .replace(/[٬،]/g, ',');
  return decimals ? latin.replace(/٫/g, '.') : latin;
}

/** A unit or a word beside the number, and the marks that keep it in its direction. */
const AROUND = /^[^\d.\-+]+|[^\d]+$/g;
const GROUPED_WHOLE = /^[1-9]\d{0,2}([,.]\d{3})+$/;
/** One point alone may be that of the decimals. */
const GROUPED_BY_POINTS = /^[1-9]\d{0,2}(\.\d{3}){2,}$/;
const NUMBER = /^([1-9]\d{0,2}(?:,\d{3})+|\d*)(?:[./](\d+))?$/;

/**
 * The number that was typed, in any digits, with "٬", "," or points between thousands and "٫", "/" or
 * "." before decimals. NaN for anything that could mean another number, and for nothing at all.
 */
export function readNumber(text: unknown, { whole = false } = {}): number {
  const typed = typedNumber(String(text ?? ''), true).replace(AROUND, '');
  const [, sign = '', digits = ''] = /^([-+]?)(.*)$/.exec(typed) ?? [];
  const isGrouped = (whole ? GROUPED_WHOLE : GROUPED_BY_POINTS).test(digits);
  const [, units = '', fraction = ''] =
    NUMBER.exec(isGrouped ? digits.replace(/[,.]/g, '') : digits) ?? [];
  if (!units && !fraction) return NaN;
  if (whole && /[1-9]/.test(fraction)) return NaN;
  const number = Number(`${sign}${units.replace(/,/g, '') || 0}.${fraction || 0}`);
  // Longer ones would be rounded.
  return Math.abs(number) <= Number.MAX_SAFE_INTEGER ? number : NaN;
}

/** For fields in which nothing means 0. */
export const readDecimal = (text: string): number => (text.trim() ? readNumber(text) : 0);
