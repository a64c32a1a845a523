/*
 * Checks the ledger helpers against the real translations, so the Persian strings expected here
 * depend on the catalogue as well as on the code.
 */
import { i18n } from '../../core/i18n';
import { isInDebt, lineStatus, lineTitle, netBalanceLabel, openMissionIds } from './ledger';

const words = { t: i18n.t, i18n };

test.each([
  [1_234_000, 'شرکت بدهکار ۱٬۲۳۴٬۰۰۰'],
  [-500, 'مأمور بدهکار ۵۰۰'],
  [0, 'بی‌حساب'],
  // A balance that failed to load is none.
  [undefined, '—'],
  [NaN, '—'],
])('a net balance of %s reads "%s"', (balance, label) => {
  expect(netBalanceLabel(words, balance)).toBe(label);
});

test('reads the lines of a ledger', () => {
  const lines = [
    { missionId: '64af00c1', accounting: { isSettled: true, advanceStatus: 'paid' } },
    { missionId: '64af00c2', missionNumber: 'M-7', endedEarly: true },
    { missionId: '64af00c3', accounting: { advanceStatus: 'frozen' } },
  ];
  // Only a line marked as settled is left out; one without any accounting counts as open.
  expect(openMissionIds({ lines })).toEqual(['64af00c2', '64af00c3']);
  expect(lines.map(lineTitle)).toEqual(['af00c1', 'M-7', 'af00c3']);
  // A status without a translation is shown as it came, as "frozen" is.
  expect(lines.map((line) => lineStatus(words, line))).toEqual([
    'پرداخت‌شده',
    'بدون وضعیت • زودتر پایان یافت',
    'frozen',
  ]);
});

test('half a toman is no debt', () => {
  // The limit itself is still no debt, since the comparison is strict.
  expect([0.5, 0.6, undefined].map(isInDebt)).toEqual([false, true, false]);
});
