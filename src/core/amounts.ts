import { toLatinDigits, toPersianDigits } from './digits';
import { readNumber } from './numberInput';

const GROUP_SEPARATOR = '٬';
const GROUP_ENDS = /\B(?=(\d{3})+$)/g;
const NO_NUMBER = '—';
/** Keeps the minus sign before the digits in a line of either direction. */
const PERSIAN_MINUS = '\u200E\u2212';
const JOINER = ' و ';

const UP_TO_NINETEEN = [
  '',
  'یک',
  'دو',
  'سه',
  'چهار',
  'پنج',
  'شش',
  'هفت',
  'هشت',
  'نه',
  'ده',
  'یازده',
  'دوازده',
  'سیزده',
  'چهارده',
  'پانزده',
  'شانزده',
  'هفده',
  'هجده',
  'نوزده',
];
const TENS = ['', '', 'بیست', 'سی', 'چهل', 'پنجاه', 'شصت', 'هفتاد', 'هشتاد', 'نود'];
const HUNDREDS = ['', 'صد', 'دویست', 'سیصد', 'چهارصد', 'پانصد', 'ششصد', 'هفتصد', 'هشتصد', 'نهصد'];
const SCALES = ['', 'هزار', 'میلیون', 'میلیارد', 'تریلیون'];

/**
 * "۱٬۲۳۴٬۵۶۷" in Persian, "1,234,567" in English; rounded to whole numbers unless `decimals` says
 * how many places may follow. What is no number shows as a dash.
 */
export function formatNumber(value: unknown, language = 'fa', decimals = 0): string {
  if (typeof value !== 'number' || !Number.isFinite(value)) return NO_NUMBER;
  const [whole = '', fraction] = String(Number(Math.abs(value).toFixed(decimals))).split('.');
  const english = language === 'en';
  const grouped = whole.replace(GROUP_ENDS, english ? ',' : GROUP_SEPARATOR);
  const digits = fraction ? `${grouped}${english ? '.' : '٫'}${fraction}` : grouped;
  const sign = value < 0 && /[1-9]/.test(digits) ? (english ? '-' : PERSIAN_MINUS) : '';
  return sign + (english ? digits : toPersianDigits(digits));
}

/** The digits typed in any of the three digit sets, as ASCII; everything else is dropped. */
export function extractAmountDigits(text: unknown): string {
  return toLatinDigits(text).replace(/[^0-9]/g, '');
}

/**
 * The whole amount that was typed; NaN for anything that could mean another one. The fields group it
 * by "٬" themselves, which stands in odd places after the next digit.
 */
export const parseAmountNumber = (text: unknown): number =>
  readNumber(String(text ?? '').replace(/٬/g, ''), { whole: true });

/**
 * What a field holds of a typed amount: its digits, or the text as it stands where it is none. Zeros
 * at its beginning stay, as its first digit may just be corrected.
 */
export function typedAmount(text: string): string {
  const digits = toLatinDigits(text).replace(/٬/g, '');
  if (/^\d*$/.test(digits)) return digits;
  const amount = parseAmountNumber(text);
  return Number.isNaN(amount) ? text : String(amount);
}

/** Shows an amount while it is typed: Persian digits grouped by three. */
export function formatAmountInput(text: unknown): string {
  const amount = typedAmount(String(text ?? ''));
  const grouped = /^\d+$/.test(amount) ? amount.replace(GROUP_ENDS, GROUP_SEPARATOR) : amount;
  return toPersianDigits(grouped);
}

function groupWords(group: number): string {
  const rest = group % 100;
  const words = [HUNDREDS[Math.floor(group / 100)]];
  if (rest < 20) words.push(UP_TO_NINETEEN[rest]);
  else words.push(TENS[Math.floor(rest / 10)], UP_TO_NINETEEN[rest % 10]);
  return words.filter(Boolean).join(JOINER);
}

/** The number in Persian words; the empty text for negative numbers and from 10^15 on. */
export function amountToPersianWords(amount: number): string {
  let remaining = Math.floor(amount);
  if (!Number.isFinite(remaining) || remaining < 0 || remaining >= 1e15) return '';
  if (remaining === 0) return 'صفر';
  const groups: string[] = [];
  for (const scale of SCALES) {
    const group = remaining % 1000;
    if (group > 0) groups.unshift(scale ? `${groupWords(group)} ${scale}` : groupWords(group));
    remaining = Math.floor(remaining / 1000);
  }
  return groups.join(JOINER);
}

/** The typed amount in words with its unit; the empty text when there is nothing to spell. */
export function amountWordsWithUnit(text: unknown, unit = 'تومان'): string {
  const amount = parseAmountNumber(text);
  const words = amount > 0 ? amountToPersianWords(amount) : '';
  return words && `${words} ${unit}`;
}
