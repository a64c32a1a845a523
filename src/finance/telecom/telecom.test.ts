import { monthLabel, paysTelecom, toggleMonth } from './telecom';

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
