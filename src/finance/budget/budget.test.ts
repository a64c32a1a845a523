/*
 * Pins down the week arithmetic around the turn of the year and the way typed amounts are read,
 * using the plain functions without any screen.
 */
import {
  allocationProblems,
  EMPTY_LINE,
  isoWeekOf,
  lineProblems,
  newAllocation,
  newLine,
} from './budget';

// Months count from 0, so 11 is December. 1 January 2023 is a Sunday; its week's Thursday is 29
// December 2022, hence week 52 of 2022.
test.each([
  [new Date(2024, 11, 30), { year: 2025, week: 1 }],
  [new Date(2023, 0, 1), { year: 2022, week: 52 }],
  [new Date(2026, 11, 31, 23, 59), { year: 2026, week: 53 }],
  [new Date(2026, 0, 4), { year: 2026, week: 1 }],
])('%p lies in the ISO week %p', (day, week) => {
  expect(isoWeekOf(day)).toEqual(week);
});

test('a line may ask for nothing, but not for less or for what is no number', () => {
  const problem = (amount: string) => lineProblems({ ...EMPTY_LINE, amount }).amount;
  expect(['', '0', '12.5', '-1', '1,5'].map(problem)).toEqual([
    ...[false, false, false],
    ...['budget.invalidAmount', 'budget.invalidAmount'],
  ]);
  expect(newLine({ ...EMPTY_LINE, description: ' پمپ ', expenseTypeKey: ' ' })).toEqual({
    description: 'پمپ',
    expenseTypeKey: 'general',
    requestType: 'hard_order',
    requestedAmount: 0,
  });
});

// "0" is a filled-in amount and is sent, while an empty text drops its key altogether.
test('an allocation sends what was filled in, and nothing unreadable', () => {
  expect(newAllocation({ approved: '', allocated: '0' })).toEqual({ allocatedAmount: 0 });
  expect(allocationProblems({ approved: '۱,۵', allocated: ' ' })).toEqual({
    approved: 'budget.invalidAmount',
    allocated: false,
  });
});
