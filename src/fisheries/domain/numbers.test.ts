/*
 * Checks the reading of typed numbers, the grouping of digits and rounding.
 */
import {
  formatGroupedNumber,
  invalidNumericInput,
  parseLooseNumber,
  rounded,
  withoutNoise,
} from './numbers';

// "1,5" is refused because its comma groups no three digits, while "1،250" reads as 1250.
test.each([
  ['۱۲٫۵', 12.5],
  ['۱۲.۵', 12.5],
  ['٣٤٥', 345],
  ['1،250', 1250],
  ['1,5', undefined],
  ['12/5', 12.5],
  [' .5 ', 0.5],
  ['1 000', undefined],
  ['Infinity', undefined],
  [',', undefined],
  ['abc', undefined],
  [0, 0],
])('"%s" reads %s', (typed, number) => {
  expect(parseLooseNumber(typed)).toBe(number);
  expect(invalidNumericInput(typed)).toBe(number === undefined);
});

// Blank input gives no number either, but must not raise an error.
test.each(['', '   ', null, undefined])('"%s" is empty, not wrong', (typed) => {
  expect(parseLooseNumber(typed)).toBeUndefined();
  expect(invalidNumericInput(typed)).toBe(false);
});

// Old commas are removed before grouping, so "12,34" becomes "1,234"; Persian digits come back
// unchanged.
test.each([
  ['1234567.891', '1,234,567.891'],
  ['-1234.', '-1,234.'],
  ['.5', '.5'],
  ['12,34', '1,234'],
  [1234.5, '1,234.5'],
  ['۱۲۳۴', '۱۲۳۴'],
  ['1-2', '1-2'],
  ['-', '-'],
  [undefined, ''],
])('groups %s', (typed, grouped) => {
  expect(formatGroupedNumber(typed)).toBe(grouped);
});

test('rounds halves up and keeps sums free of noise', () => {
  expect([2.5, -2.5].map((value) => rounded(value))).toEqual([3, -2]);
  expect(rounded(1.2345, 3)).toBe(1.235);
  expect(withoutNoise(0.1 + 0.2)).toBe(0.3);
});
