/*
 * Checks how typed days and appointments become Gregorian day keys and UTC instants, and how
 * stored dates are read back. The tables mix calendars, digits and separators with dates that
 * don't exist.
 */
import { readDay, readInstant, storedDay, timeOf } from './days';

test.each([
  ['2026-10-25', '2026-10-25'],
  [' ۲۰۲۶-۱۰-۲۵ ', '2026-10-25'],
  ['1404-08-03', '2025-10-25'],
  ['۱۴۰۳-۱۲-۳۰', '2025-03-20'],
  ['1404-12-30', undefined],
  ['1404-13-01', undefined],
  ['2026-02-30', undefined],
  ['2026-00-10', undefined],
  ['5', undefined],
  ['2026/10/25', '2026-10-25'],
  ['۱۴۰۴/۰۸/۰۳', '2025-10-25'],
  ['1404/8/3', '2025-10-25'],
  ['2026/10-25', undefined],
  ['25/10/2026', undefined],
  ['', undefined],
])('the day "%s" is %s', (typed, day) => {
  expect(readDay(typed)).toBe(day);
});

// A time without a zone is Tehran's, so 09:30 at +03:30 becomes 06:00 UTC.
test.each([
  ['2026-11-01', '2026-11-01T00:00:00.000Z'],
  ['2026-11-01T09:30:00Z', '2026-11-01T09:30:00.000Z'],
  ['۱۴۰۵-۰۸-۱۰ ۰۹:۳۰', '2026-11-01T06:00:00.000Z'],
  ['2026-11-01T25:00Z', undefined],
  ['2026-02-30T09:30Z', undefined],
  ['2026-11-01 9', undefined],
])('the appointment "%s" is at %s', (typed, instant) => {
  expect(readInstant(typed)).toBe(instant);
});

// At 22:00 UTC it is already the 21st in Tehran, yet the stored day stays the 20th.
test('a stored date that is none counts as no date', () => {
  expect(storedDay('2024-03-20T22:00:00Z')).toBe('2024-03-20');
  expect([storedDay('soon'), storedDay(null), timeOf('soon')]).toEqual([undefined, undefined, 0]);
});
