import { i18n } from '../core/i18n';
import { EMPTY_DRAFT, problemsOf, reportCaption, statusOf } from './bugReports';

test('only what is written counts, not the space around it', () => {
  const description = ' 1234567890 ';
  const wrong = (title: string, text: string) =>
    Object.values(problemsOf({ ...EMPTY_DRAFT, title, description: text })).filter(Boolean);
  expect(wrong(' ab  ', description)).toEqual(['bugReport.titleTooShort']);
  expect(wrong('abc', description)).toEqual([]);
  expect(wrong('abc', '123456789 ')).toEqual(['bugReport.descriptionTooShort']);
});

test('a report shows with whatever the server left out or added later', async () => {
  await i18n.changeLanguage('en');
  // After midnight in Tehran, still the day before elsewhere.
  const createdAt = '2026-03-20T21:00:00.000Z';
  expect(reportCaption({ _id: '1' }, i18n)).toBe('Other · —');
  expect(reportCaption({ _id: '1', category: 'ui', createdAt }, i18n)).toBe(
    'User interface · 2026/03/21',
  );
  await i18n.changeLanguage('fa');
  expect(reportCaption({ _id: '1', createdAt }, i18n)).toBe('سایر · ۱۴۰۵/۰۱/۰۱');
  expect(statusOf({ _id: '1', status: 'constructor' }).label).toBe('bugReport.statusOpen');
  expect(statusOf({ _id: '1', status: 'closed' }).label).toBe('bugReport.statusClosed');
});
