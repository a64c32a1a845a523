/*
 * Checks that a plate typed in mixed digit sets and order comes out as one stored text, and that
 * its screen form wraps each part in direction marks.
 */
import { composeIranPlate, formatIranPlate, parseIranPlate, shownPlate } from './plates';

// "ABC-123" gives 12 and 3: digits fill the places from the left, and letters no plate has fall
// out.
test.each([
  ['۱۲ب۳۴۵ ۶۷', '12 ب 345 67'],
  ['الف 12 345 67', '12 الف 345 67'],
  ['ABC-123', '12 3'],
  ['12 ا 345 67', '12 345 67'],
  [' ', ''],
])('"%s" is the plate "%s"', (written, plate) => {
  expect(formatIranPlate(written)).toBe(plate);
});

test('keeps only what a plate can hold', () => {
  expect(composeIranPlate({ left: '1a2b3', letter: 'X', right: '٦٧' })).toBe('12 67');
  expect(parseIranPlate('12 ب 3')).toEqual({ left: '12', letter: 'ب', mid: '3', right: '' });
});

test('draws each part at its place, whatever stands before it', () => {
  expect(shownPlate('12 ب 345 67')).toBe(
    '\u2066\u206812\u2069 \u2068ب\u2069 \u2068345\u2069 \u206867\u2069\u2069',
  );
  expect(shownPlate('')).toBe('');
});
