import { i18n } from '../../core/i18n';
import { initialsOf } from '../ChatAvatar';
import { formatChatTime, previewLabel } from './labels';

test('the time of a message reads as its age, and as a date after a week', () => {
  const now = Date.parse('2026-03-21T12:00:00Z');
  jest.spyOn(Date, 'now').mockReturnValue(now);
  const MINUTE = 60_000;
  const [HOUR, DAY] = [60 * MINUTE, 24 * 60 * MINUTE];
  const ages: [number, string][] = [
    [-HOUR, 'الان'],
    [MINUTE / 2, 'الان'],
    [59 * MINUTE, '59m'],
    [DAY - MINUTE, '23h'],
    [7 * DAY - HOUR, '6d'],
    [7 * DAY, '۱۴۰۴/۱۲/۲۳'],
  ];
  for (const [age, label] of ages) {
    expect(formatChatTime(new Date(now - age).toISOString(), i18n.t)).toBe(label);
  }
  expect([undefined, 'soon'].map((time) => formatChatTime(time, i18n.t))).toEqual(['', '']);
});

test('a preview that is empty or sealed says so', () => {
  const labels = ['  ', '[encrypted]', 'e2e1:a:b', 'سلام'].map((text) =>
    previewLabel(text, i18n.t),
  );
  expect(labels).toEqual(['هنوز پیامی نیست', 'پیام رمزگذاری‌شده', 'پیام رمزگذاری‌شده', 'سلام']);
});

test('initials come from the first two words, and Persian ones stay apart', () => {
  expect(['  ada  king lovelace ', 'سارا محمدی', ''].map(initialsOf)).toEqual([
    'AK',
    'س\u200Cم',
    '?',
  ]);
});
