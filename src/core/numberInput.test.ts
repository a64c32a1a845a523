import { readDecimal, readNumber, typedNumber } from './numberInput';

/** The text, what it means where decimals make sense, and what where they don't. */
test.each([
  ['۱۲٫۵', 12.5, NaN],
  ['٣', 3, 3],
  ['۲/۵', 2.5, NaN],
  [' -4. ', -4, -4],
  ['.5', 0.5, NaN],
  ['۱٬۲۵۰', 1250, 1250],
  ['1,250.75', 1250.75, NaN],
  ['5.000.000', 5000000, 5000000],
  ['1.250', 1.25, 1250],
  ['1250.00', 1250, 1250],
  ['۵۰۰۰ تومان', 5000, 5000],
  ['\u200E\u2212۱۲', -12, -12],
  ['1,5', NaN, NaN],
  ['0,500', NaN, NaN],
  ['12,5000', NaN, NaN],
  ['1/2/3', NaN, NaN],
  ['12 13', NaN, NaN],
  ['1e3', NaN, NaN],
  ['12345678901234567890', NaN, NaN],
  ['.', NaN, NaN],
  ['', NaN, NaN],
])('"%s" reads %d, or %d as a whole number', (text, number, whole) => {
  expect(readNumber(text)).toBe(number);
  expect(readNumber(text, { whole: true })).toBe(whole);
});

test('a field shows what was typed in Latin signs, and nothing may mean 0', () => {
  expect(typedNumber('۱٬۲۵۰٫۵', true)).toBe('1,250.5');
  expect(['', ' ', '2', 'x'].map(readDecimal)).toEqual([0, 0, 2, NaN]);
});
