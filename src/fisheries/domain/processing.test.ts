/*
 * Pins down the helpers of the processing screens at their edges: band limits, unusable numbers,
 * short or non-Latin names, and times that are empty or incomplete.
 */
import {
  deriveWeights,
  factoryCodeFromName,
  formatKg3,
  isValidHHMM,
  joinLocalDateTime,
  receiptDraftFromTruck,
  splitLocalDateTime,
  suggestWeightBand,
} from './processing';

// A lower bound is inside its band and the lowest band is open downwards, so -0.5 still finds one.
// An unknown kind uses the gutted bands.
test.each([
  ['gutted', 0.9, '0_9_1_4'],
  ['gutted', 0.8999, 'under_0_9'],
  ['gutted', 3.5, '3_5_plus'],
  ['ungutted', '2', '2_3_6'],
  ['ungutted', -0.5, 'under_0_8'],
  ['other', 1, '0_9_1_4'],
  ['gutted', 'heavy', ''],
])('%s fish of %s kg are in band "%s"', (kind, weight, band) => {
  expect(suggestWeightBand(kind, weight)).toBe(band);
});

test('takes the box and the glaze off the weight', () => {
  // A box weight that is no number counts as 1 kg: 12.5 - 1 = 11.5, and 11.5 × 0.97 = 11.155.
  expect(deriveWeights(12.5, 'heavy')).toMatchObject({
    weightWithoutBoxKg: 11.5,
    weightWithoutGlazeKg: 11.155,
  });
  expect(deriveWeights(undefined).scaleWeightKg).toBeNull();
});

test.each([
  ['Pelmar Fish', 'PE'],
  ['Ångström', 'AN'],
  ['a', 'AX'],
  [' ساحل', 'سا'],
  ['  ', 'XX'],
])('the code of "%s" is %s', (name, code) => {
  expect(factoryCodeFromName(name)).toBe(code);
});

test.each([
  ['07:05 ', true],
  ['8:30', false],
  ['24:00', false],
  ['12:60', false],
])('"%s" is a time: %s', (text, valid) => {
  expect(isValidHHMM(text)).toBe(valid);
});

test('keeps receipt times on the clock of the phone', () => {
  // Built from local parts, with month 4 being May, so the test holds in any time zone.
  const stored = new Date(2026, 4, 1, 7, 5).toISOString();
  expect(splitLocalDateTime(stored)).toEqual({ date: '2026-05-01', time: '07:05' });
  expect(joinLocalDateTime('2026-05-01', '07:05')).toBe(stored);
  expect(joinLocalDateTime('2026-05-01', '')).toBe(new Date(2026, 4, 1).toISOString());
  expect([joinLocalDateTime('', '07:05'), joinLocalDateTime('2026-05-01', '7')]).toEqual([
    null,
    null,
  ]);
  expect(Object.values(receiptDraftFromTruck({})).join('')).toBe('');
  expect([formatKg3('12'), formatKg3(undefined)]).toEqual(['12.000', '—']);
});
