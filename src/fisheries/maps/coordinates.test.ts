/*
 * Checks that a corner of the box counts as Iran, and blanks or words don't.
 */
import { isIranCoord } from './coordinates';

test.each([
  ['35.7', '51.4', true],
  [24.5, 63.5, true],
  [24.4, 50, false],
  [35, 64, false],
  [null, 51, false],
  ['', 51, false],
  ['north', 51, false],
])('%p, %p is in Iran: %p', (lat, lng, expected) => {
  expect(isIranCoord(lat, lng)).toBe(expected);
});
