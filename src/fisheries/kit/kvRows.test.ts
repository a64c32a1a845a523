/*
 * Checks which values `kvRows` drops and which it pairs, by comparing the values row by row.
 */
import { kvRows } from './kvRows';

/**
 * These lie on either side of the limit: 28 characters may still share a row, 29 may not.
 */
const short = 'x'.repeat(28);
const long = 'x'.repeat(29);

test.each([
  ['an empty value is gone before pairing', [short, null, '', 0], [[short, 0]]],
  ['the third short one stands alone', [1, 2, 3], [[1, 2], [3]]],
  ['a short one before a long one stands alone', [1, long, 2], [[1], [long], [2]]],
  ['a line break takes a row', ['a\nb', 1], [['a\nb'], [1]]],
  ['nothing known', [undefined, null], []],
])('%s', (_rule, values, expected) => {
  // The leading null shows that a missing item is skipped like an empty value.
  const rows = kvRows([null, ...values.map((value, at) => ({ label: `${at}`, value }))]);
  expect(rows.map((row) => row.map((item) => item?.value))).toEqual(expected);
});

test('a wide value takes a row of its own', () => {
  const [first, wide] = [
    { label: 'a', value: 1 },
    { label: 'b', value: 2, wide: true },
  ];
  expect(kvRows([first!, wide!])).toEqual([[first], [wide]]);
});
