import { EMPTY_EXPENSE, placeOf, problemsOf } from './pettyCash';

test.each([
  [{ name: 'دفتر' }, 'دفتر'],
  ['place-1', 'place-1'],
  [{}, '—'],
  [null, '—'],
])('the place %p reads %p', (workPlaceId, place) => {
  expect(placeOf({ workPlaceId })).toBe(place);
});

test('an expense needs an amount and a receipt', () => {
  const problems = (amount: string, receipt: string) =>
    problemsOf({ ...EMPTY_EXPENSE, amount, receipt });
  expect(problems('12.5', 'data:')).toEqual({ amount: false, receipt: false });
  for (const amount of ['', '0', '-5', '1,5']) {
    expect(problems(amount, ' ')).toEqual({
      amount: 'pettyCash.amountInvalid',
      receipt: 'pettyCash.receiptRequired',
    });
  }
});
