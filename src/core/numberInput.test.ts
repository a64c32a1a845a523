import { readNumber, typedNumber } from './numberInput';

test.each([
  ['۱۲٫۵', true, '12.5', 12.5],
  ['٣', false, '3', 3],
  ['12٫5', false, '12٫5', NaN],
  [' -4. ', true, ' -4. ', -4],
  ['۱٬۲۵۰', true, '1,250', NaN],
  ['1e3', true, '1e3', NaN],
  ['.', true, '.', NaN],
  ['', true, '', NaN],
])('"%s" with decimals (%s) stands as "%s" and reads %s', (text, decimals, shown, number) => {
  expect(typedNumber(text, decimals)).toBe(shown);
  expect(readNumber(shown)).toBe(number);
});
