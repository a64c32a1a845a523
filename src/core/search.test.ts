/*
 * Looks up queries in the same four texts, one of them undefined, across Arabic letter forms,
 * Persian digits, word order and case.
 */
import { matchesSearch } from './search';

test.each([
  ['علی کریمی', true],
  ['كريمي علي', true],
  ['۰۹۱۲', true],
  ['HR', true],
  ['می‌خواهم', false],
  ['', true],
  ['علی رضایی', false],
])('a person is found by "%s": %s', (query, found) => {
  expect(matchesSearch(query, 'علی کریمی', '0912 000 0011', 'Hr manager', undefined)).toBe(found);
});
