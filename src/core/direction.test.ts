/*
 * Checks that a `dir` function outranks the language, and that a missing language reads as right
 * to left.
 */
import { getI18nDir } from './direction';

test.each([
  [{ dir: () => 'rtl', language: 'en' }, 'rtl'],
  [{ dir: () => 'auto', language: 'fa' }, 'ltr'],
  [{ language: 'ar-EG' }, 'rtl'],
  [{ language: 'en' }, 'ltr'],
  [{}, 'rtl'],
])('%o reads %s', (i18n, direction) => {
  expect(getI18nDir(i18n)).toBe(direction);
});
