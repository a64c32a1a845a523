import { arePaid, monthLabel, paysTelecom, toggleMonth, withOutcome } from './telecom';

test.each([
  [{ role: ' Admin ' }, true],
  [{ role: 'telecom_accountant' }, true],
  [{ role: 'user', missionJobSlugs: ['telecom_accountant'] }, true],
  [{ role: 'user', missionJobSlugs: ['Telecom_accountant', 'hr'] }, false],
  [null, false],
])('%p pays the allowance: %s', (user, pays) => {
  expect(paysTelecom(user)).toBe(pays);
});

test('a month that the calendar lacks shows its number', () => {
  const labels = [7, 13, undefined].map((month) => monthLabel({ year: 1404, month }, 'en'));
  expect(labels).toEqual(['Mehr 1404', '13 1404', '1404']);
});

test('a month chosen again goes to the end', () => {
  const [mehr, aban] = [
    { year: 1404, month: 7 },
    { year: 1404, month: 8 },
  ];
  const withoutMehr = toggleMonth(toggleMonth([mehr], aban), { ...mehr });
  expect(toggleMonth(withoutMehr, mehr)).toEqual([aban, mehr]);
});

test('a payment counts as recorded when everybody has it in each of its months', () => {
  const [mehr, aban] = [
    { year: 1404, month: 7 },
    { year: 1404, month: 8 },
  ];
  const rows = [
    { userId: 'a', amount: 300, paid: false },
    { userId: 'b', amount: 200, paid: true },
  ];
  const unpaid = { jalaliYear: 1404, jalaliMonth: 7, rows, summary: { unpaidCount: 1 } };
  const paid = withOutcome(unpaid, ['a'], true);
  expect(arePaid([unpaid], ['a', 'b'], [mehr])).toBe(false);
  expect(arePaid([paid], ['a', 'b'], [mehr])).toBe(true);
  expect(arePaid([paid], ['a'], [mehr, aban])).toBe(false);
  expect(paid.summary).toEqual({ unpaidCount: 0, paidCount: 2, unpaidAmount: 0 });
});
