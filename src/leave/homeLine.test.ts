/*
 * Runs the home line against a mocked api, in two languages, with and without a current leave.
 */
import { tell } from '../core/homeLineFixture';
import { i18n } from '../core/i18n';
import { api } from '../gateway/api';
import { leaveLine } from './homeLine';

jest.mock('../gateway/api', () => ({ api: {} }));

const QUOTA = { daysPerMonth: 2.5, daysUsedInMonth: 1 };

// Of 2.5 days 1 is used; the remaining 1.5 are told as 1 day and 4 hours.
test.each<[string, object | null, object, string]>([
  ['en', null, QUOTA, '1 day, 4 hours leave left this month'],
  ['fa', null, QUOTA, '1 روز و 4 ساعت مرخصی این ماه'],
  ['en', null, {}, 'Leave balance unavailable'],
  ['en', { to: '2026-05-04T18:00:00+03:30' }, QUOTA, 'On leave until May 4'],
])('%s: %o, %o', async (language, leave, quota, text) => {
  await i18n.changeLanguage(language);
  Object.assign(api, {
    getMyActiveLeave: async () => ({ data: leave }),
    getLeaveQuotaMonthly: async () => ({ data: quota }),
  });
  expect((await tell(leaveLine)).text).toBe(text);
});
