import { toLatinDigits, toPersianDigits } from '../../core/digits';
import { fromLeft } from '../../core/twoScripts';

/** The longest one first: the others could be found inside it. */
export const IRAN_PLATE_LETTERS = [
  ...['الف', 'ب', 'پ', 'ت', 'ث', 'ج', 'د', 'ز', 'س', 'ش', 'ص', 'ط', 'ع'],
  ...['ف', 'ق', 'ک', 'گ', 'ل', 'م', 'ن', 'و', 'ه', 'ی', 'D', 'S'],
] as const;

/** A plate from its left: two digits, the letter, three digits and the region's two. */
export interface IranPlateParts {
  left: string;
  letter: string;
  mid: string;
  right: string;
}

/** The digits of a part of a plate, in any of the three digit sets. */
export const plateDigits = (text: string | undefined, length: number): string =>
  toLatinDigits(text)
    .replace(/[^0-9]/g, '')
    .slice(0, length);

/** Takes the letter wherever it stands, and the digits in their order. */
export function parseIranPlate(text: string | null | undefined): IranPlateParts {
  const plate = text ?? '';
  const digits = plateDigits(plate, 7);
  return {
    left: digits.slice(0, 2),
    // A lone "ا" stays visible in the form, although no plate has it.
    letter: [...IRAN_PLATE_LETTERS, 'ا'].find((letter) => plate.includes(letter)) ?? '',
    mid: digits.slice(2, 5),
    right: digits.slice(5),
  };
}

const soundParts = ({ left, letter, mid, right }: Partial<IranPlateParts>): string[] =>
  [
    plateDigits(left, 2),
    IRAN_PLATE_LETTERS.find((known) => known === letter) ?? '',
    plateDigits(mid, 3),
    plateDigits(right, 2),
  ].filter(Boolean);

/** "12 ب 345 67", as records hold it. On the screen it takes `shownPlate`. */
export const composeIranPlate = (parts: Partial<IranPlateParts>): string =>
  soundParts(parts).join(' ');

export const formatIranPlate = (text: string | null | undefined): string =>
  composeIranPlate(parseIranPlate(text));

/** For the eye: after a Persian letter the digits would change places. */
export function shownPlate(text: string | null | undefined): string {
  const parts = soundParts(parseIranPlate(text));
  return parts.length ? fromLeft(parts.map((part) => `\u2068${part}\u2069`).join(' ')) : '';
}

export const iranPlatePlaceholder = (): string => toPersianDigits('12 ب 345 67');
