/*
 * Checks how typed weights become a request, which of them are validated for each kind of fish,
 * and how glaze is taken off a net weight.
 */
import {
  EMPTY_PROCESSING,
  netWithoutGlaze,
  processingBody,
  processingProblems,
} from './processingForm';

test('sends what was typed, and of ungutted fish no heads', () => {
  const form = { ...EMPTY_PROCESSING, inputKg: '1,250', headKg: '30' };
  expect(processingBody(form)).toEqual({ kind: 'gutted', inputKg: 1250, headKg: 30 });
  expect(processingBody({ ...form, kind: 'ungutted' })).toEqual({
    kind: 'ungutted',
    inputKg: 1250,
  });
  // `3,0` is no valid number, while a blank weight is no problem.
  const wrong = { ...form, headKg: '3,0', netWeightKg: '' };
  expect(Object.values(processingProblems(wrong)).filter(Boolean)).toHaveLength(1);
  expect(Object.values(processingProblems({ ...wrong, kind: 'ungutted' })).some(Boolean)).toBe(
    false,
  );
});

// 12.5 gives 12.125, which rounds up to 12.13.
test.each([
  ['100', 97],
  ['33', 32.01],
  ['12.5', 12.13],
  ['', undefined],
  ['ten', undefined],
])('a net weight of "%s" is %s without glaze', (typed, net) => {
  expect(netWithoutGlaze(typed)).toBe(net);
});
