/*
 * Checks the rules for national codes, for reading receipt photos and for keeping drafts in
 * memory.
 */
import { beginSession } from '../../gateway/currentSession';
import {
  clearMissionTaxiExpenseDraft,
  loadMissionTaxiExpenseDraft,
  saveMissionTaxiExpenseDraft,
} from './expenseDrafts';
import { rowImageUrls } from './expenseRows';
import { isValidIranianNationalId, normalizeNationalIdDigits } from './nationalId';

// For 1234567891 the weighted sum is 210, the remainder by 11 is 1, and so is the last digit.
// 0012345679 gives 112, remainder 2, and 11 - 2 = 9. Ten ones would fit the sum, so just the rule
// against equal digits refuses them.
test.each([
  ['1234567891', true],
  ['1234567892', false],
  ['۱۲۳-۴۵۶ ۷۸۹۱', true],
  ['0012345679', true],
  ['1111111111', false],
  ['123456789', false],
  ['12345678911', false],
  ['', false],
])('the national code %s is valid: %s', (code, valid) => {
  expect(isValidIranianNationalId(code)).toBe(valid);
});

test('a national code is kept as ten digits', () => {
  expect(normalizeNationalIdDigits('۱۲۳٤٥٦-789012')).toBe('1234567890');
});

test('reads the photos of new and of older rows', () => {
  // A filled list wins, so "c" is ignored.
  expect(rowImageUrls({ invoiceImageUrls: [' a ', '', 'b'], invoiceImageUrl: 'c' })).toEqual([
    'a',
    'b',
  ]);
  expect(rowImageUrls({ invoiceImageUrls: [], invoiceImageUrl: ' c ' })).toEqual(['c']);
  expect(rowImageUrls(undefined)).toEqual([]);
});

test('a draft stays with its mission and its employee', () => {
  // A blank mission id stores nothing.
  saveMissionTaxiExpenseDraft(' ', { showInput: true });
  expect(loadMissionTaxiExpenseDraft('')).toBeUndefined();
  // Rows that aren't a list become one empty row.
  saveMissionTaxiExpenseDraft('m1', { rows: 'x' as never });
  saveMissionTaxiExpenseDraft('m2', { activeTab: 'overview' });
  expect(loadMissionTaxiExpenseDraft(' m1 ')).toEqual({
    ...{ rows: [expect.anything()], showInput: false, activeTab: 'expenses' },
  });
  clearMissionTaxiExpenseDraft('m1');
  expect(loadMissionTaxiExpenseDraft('m1')).toBeUndefined();

  expect(loadMissionTaxiExpenseDraft('m2')).toBeDefined();
  // Comes last, as a new session ends access to "m2".
  beginSession();
  expect(loadMissionTaxiExpenseDraft('m2')).toBeUndefined();
});
