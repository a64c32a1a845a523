import { formatLeaveBalanceDays, formatQuotaBalance } from './quota';

test.each([
  [4, '4 days', '4 روز'],
  [1.5, '1 day, 4 hours', '1 روز و 4 ساعت'],
  [2.3, '2 days, 2 hours, 24 minutes', '2 روز و 2 ساعت و 24 دقیقه'],
  [0.01, '5 minutes', '5 دقیقه'],
  [-0.25, '−2 hours', 'منفی 2 ساعت'],
  [0, '0', '۰'],
  ['?', '0', '۰'],
])('%s days of leave', (days, en, fa) => {
  expect(formatLeaveBalanceDays(days, 'en')).toBe(en);
  expect(formatLeaveBalanceDays(days, 'fa-IR')).toBe(fa);
});

test('prefers the server’s own words, but never those of the other language', () => {
  const quota = {
    remainingLabelFa: 'دو روز',
    remainingParts: { days: 2, totalMinutes: -960 },
    daysUsedInMonth: 0.5,
    hoursPerDay: 6,
  };
  expect(formatQuotaBalance(quota)).toBe('دو روز');
  expect(formatQuotaBalance(quota, 'en')).toBe('−2 days');
  expect(formatQuotaBalance(quota, 'en', 'used')).toBe('3 hours');
});
