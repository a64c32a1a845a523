/*
 * Checks how drafts of estimate lines become the body to be sent, and which row and field
 * lineProblem points at.
 */
import { draftOfLine, estimateBody, lineProblem } from './estimateDraft';

const line = (typed: object) => ({ ...draftOfLine(), ...typed });

test('sends what was typed in either digits, without the lines that say nothing', () => {
  // The second line has a species but no number and is dropped. The third holds a space, which is
  // not the empty string, so it stays and its weight goes out as 0.
  const lines = [
    line({ estimatedTons: '2.5', pricePerKg: '۱۲۰,۰۰۰' }),
    line({ species: 'sturgeon' }),
    line({ species: 'shrimp', minWeightGrams: ' ' }),
  ];
  expect(lineProblem(lines)).toBeUndefined();
  expect(estimateBody(lines, ' by phone ')).toEqual({
    source: 'phone',
    lines: [
      {
        species: 'salmon_trout',
        estimatedTons: 2.5,
        pricePerKg: 120000,
        minWeightGrams: null,
        maxWeightGrams: null,
      },
      {
        species: 'shrimp',
        estimatedTons: null,
        pricePerKg: null,
        minWeightGrams: 0,
        maxWeightGrams: null,
      },
    ],
    notes: ' by phone ',
  });
});

test('names the number that would be lost', () => {
  // Each draft has its own key, so the expected key shows that the second line is meant.
  const lines = [line({ estimatedTons: '2' }), line({ maxWeightGrams: '1.2.3' })];
  expect(lineProblem(lines)).toMatchObject({ key: lines[1]!.key, field: 'maxWeightGrams' });
  expect(lineProblem([line({})])).toMatchObject({ text: 'fisheries.tonnage.needLine' });
});
