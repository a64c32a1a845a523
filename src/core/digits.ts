const PERSIAN_DIGITS = '۰۱۲۳۴۵۶۷۸۹';

/** The value's text with ASCII digits made Persian; the empty text for an absent value. */
export function toPersianDigits(value: unknown): string {
  return String(value ?? '').replace(/[0-9]/g, (digit) => PERSIAN_DIGITS.charAt(Number(digit)));
}

/** The value's text with Persian and Arabic-Indic digits made ASCII. */
export function toLatinDigits(value: unknown): string {
  // Both blocks start at a multiple of 16, so the low four bits are the digit's value.
  return String(value ?? '').replace(/[۰-۹٠-٩]/g, (digit) => String(digit.charCodeAt(0) & 15));
}
