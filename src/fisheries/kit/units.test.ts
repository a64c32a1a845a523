/*
 * Checks the texts that figures, dates and unreadable numbers get, in English and in Persian.
 */
import { i18n } from '../../core/i18n';
import { numberProblem } from './numberProblem';
import { fmtD, formatTruckLoadKg, inTons, inWeightRange } from './units';

// The language is shared by all tests here and the last one switches it, so each starts from
// English.
beforeEach(() => i18n.changeLanguage('en'));

// In floating point 0.1 + 0.2 is 0.30000000000000004 and 1.1 + 2.2 is 3.3000000000000003; both
// must come out without that tail.
test('leaves out what is not known, never what is 0', () => {
  expect([undefined, null, '', 0, 0.1 + 0.2].map(inTons)).toEqual(['', '', '', '0 t', '0.3 t']);
  expect(inWeightRange({ minWeightGrams: 900, maxWeightGrams: null })).toBe('900–— g');
  expect([inWeightRange({}), formatTruckLoadKg({})]).toEqual(['', '']);
  expect(formatTruckLoadKg({ loads: [{ weight: 1.1 }, { weight: 2.2 }] })).toBe('3.3 kg');
  expect([fmtD('2025-10-25'), fmtD(null), fmtD('soon')]).toEqual(['۱۴۰۴/۰۸/۰۳', null, null]);
});

// A comma is accepted only as a separator of thousands: `1,250,000.5` reads, `1,5` and `0,500`
// don't. The unit in brackets is cut from the label, so "Tons (t)" is named as "Tons".
test('names the field whose text is no number, in the language of the app', async () => {
  const problem = numberProblem('2,5', 'Tons (t)');
  expect(problem && problem(i18n.t)).toBe('Tons must be a valid number');
  await i18n.changeLanguage('fa');
  const persian = numberProblem('2,5', 'تناژ (تن)');
  expect(persian && persian(i18n.t)).toBe('تناژ باید عدد معتبر باشد');
  const isProblem = (typed: string) => Boolean(numberProblem(typed, 'تناژ'));
  expect([' ', '۱،۲۵۰', '1,250,000.5'].filter(isProblem)).toEqual([]);
  expect(['1,5', '۲،۵', '0,500'].filter((typed) => !isProblem(typed))).toEqual([]);
});
