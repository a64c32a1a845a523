import { reminderTime } from './refreshReminder';

const NOW = Date.parse('2026-03-01T08:00:00Z');
const SECOND = 1000;
const DAY = 86_400 * SECOND;

it.each([
  ['60 days', 60 * DAY, 53 * DAY],
  ['30 days', 30 * DAY, 24 * DAY],
  ['3 days', 3 * DAY, 2 * DAY],
  ['one day', DAY, 120 * SECOND],
  ['151 seconds', 151 * SECOND, 120 * SECOND],
  ['150 seconds', 150 * SECOND, undefined],
])('reminds of a session that ends in %s', (_left, left, after) => {
  const at = reminderTime(new Date(NOW + left).toISOString(), NOW);
  expect(at).toBe(after && NOW + after);
});

it('leaves an unreadable end alone', () => {
  expect(reminderTime('soon', NOW)).toBeUndefined();
});
