/*
 * Checks which title and body `unifiedInboxText` picks for each type of item, including items with
 * missing data.
 */
import type { Translate } from '../core/i18n';
import { unifiedInboxText } from './notificationTexts';

/** Shows the key and its values, so that a wrong key or value stands out. */
const t = ((key: string, values?: object) =>
  values ? `${key} ${Object.values(values).join('|')}` : key) as Translate;

// Gaps get a fallback: page.someone for a missing name, a dash for a missing subject. An unknown
// leave stage takes the successor wording. The date key 2026-01-02 comes out in the Persian
// calendar, as ۱۴۰۴/۱۰/۱۲.
it.each([
  [{ type: 'page' }, 'page.notificationTitle', 'page.notificationBody page.someone'],
  [{ type: 'letter_cc', data: {} }, 'inbox.letterCcTitle', 'inbox.letterBody page.someone|—'],
  [
    { type: 'leave_approval', data: { stage: 'hr', requesterName: 'Sara' } },
    'inbox.leaveTitle',
    'inbox.leaveHrBody Sara',
  ],
  [
    { type: 'leave_approval', data: { stage: 'other' } },
    'inbox.leaveTitle',
    'inbox.leaveSuccessorBody page.someone',
  ],
  [{ type: 'leave_punch_adjust', title: 'T', body: 'B' }, 'T', 'B'],
  [
    { type: 'food_order_cancelled_item', data: { drinkName: 'Doogh', dateKey: '2026-01-02' } },
    'food.notificationCancelledItemTitle',
    'food.notificationCancelledItemBody Doogh||۱۴۰۴/۱۰/۱۲',
  ],
  [{ type: 'automation' }, 'projects.notificationAutomationTitle', '—'],
  [{ type: 'unheard of' }, 'inbox.genericTitle', ''],
])('words %j', (item, title, body) => {
  expect(unifiedInboxText(t, item)).toEqual({ title, body });
});
