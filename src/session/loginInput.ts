import { toLatinDigits } from '../core/digits';

const CODE_LENGTH = 6;

const onlyDigits = (text: string) => toLatinDigits(text).replace(/[^0-9]/g, '');

export const cleanPhoneDigits = onlyDigits;

export function isMobileNumber(digits: string): boolean {
  return /^09\d{9}$/.test(digits);
}

export function cleanCode(text: string): string {
  return onlyDigits(text).slice(0, CODE_LENGTH);
}
