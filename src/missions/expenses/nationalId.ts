import { toLatinDigits } from '../../core/digits';

const LENGTH = 10;

const digitsOf = (text: string | null | undefined): string =>
  toLatinDigits(text).replace(/\D/g, '');

/** Keeps a national code as it is typed: at most ten ASCII digits. */
export const normalizeNationalIdDigits = (text: string | null | undefined): string =>
  digitsOf(text).slice(0, LENGTH);

/** Whether the last digit of an Iranian national code fits the others. */
export function isValidIranianNationalId(text: string | null | undefined): boolean {
  const digits = digitsOf(text);
  if (digits.length !== LENGTH || new Set(digits).size === 1) return false;
  const check = Number(digits.at(-1));
  const sum = [...digits.slice(0, -1)].reduce(
    (total, digit, index) => total + Number(digit) * (LENGTH - index),
    0,
  );
  const rest = sum % 11;
  return check === (rest < 2 ? rest : 11 - rest);
}
