/*
 * Follows a pond from typed texts to the record that is sent: derived volume and average weight,
 * defaults for empty choices, field errors and the one-line stock summary. The cases start from an
 * empty form and override single fields, so each expectation shows one rule.
 */
import {
  emptyPond,
  formatLots,
  pondErrors,
  pondPayload,
  pondVolumeM3,
  storedPondPayload,
} from './ponds';

/**
 * The trip through JSON drops keys that are undefined, as a request body would. Position 3 makes
 * the name "4".
 */
const sent = (pond: object) =>
  JSON.parse(JSON.stringify(pondPayload({ ...emptyPond(), ...pond }, 3))) as object;

// For the range, (900 + 1201) / 2 is 1050.5, which rounds to 1051.
test.each([
  ['sides make the volume', { lengthM: '۱۰', widthM: '5', depthM: '1.5' }, { volumeM3: 75 }],
  [
    'a typed volume holds',
    { volumeM3: '80', lengthM: '1', widthM: '1', depthM: '1' },
    { volumeM3: 80 },
  ],
  ['0 is a volume too', { volumeM3: '0', lengthM: '2' }, { volumeM3: 0 }],
  [
    'the middle rounds up',
    { minWeightGrams: '900', maxWeightGrams: '1201' },
    { avgWeightGrams: 1051 },
  ],
  ['one end is the average', { maxWeightGrams: '900' }, { avgWeightGrams: 900 }],
  ['a colour is rounded', { colorScale: '27.5' }, { colorScale: 28 }],
  ['a pond is called by its place', { name: 'x', kind: '' }, { name: '4', kind: 'concrete' }],
])('%s', (_rule, typed, expected) => {
  expect(sent(typed)).toMatchObject(expected);
});

test('leaves out what is not known', () => {
  // 33.4 lies off the colour scale, so it becomes undefined and its key is gone.
  expect(sent({ colorScale: '33.4', notes: '  ' })).toEqual({
    name: '4',
    kind: 'concrete',
    shape: 'rectangle',
    species: 'salmon_trout',
    notes: '',
  });
  expect(pondVolumeM3({ lengthM: 2.345, widthM: 1, depthM: 1 })).toBe(2.35);
});

test('a save of the list keeps what no form shows of a pond', () => {
  const stored = { _id: 'p1', biomassKg: 40, stage: 'fry', lengthM: 3, avgWeightGrams: 950 };
  expect(storedPondPayload(stored, 0)).toMatchObject(stored);
  // The emptied form clears the length, while biomass and stage still come from the stored pond.
  const edited = storedPondPayload(stored, 0, { ...emptyPond(), _id: 'p1' });
  expect(edited).toMatchObject({ _id: 'p1', biomassKg: 40, stage: 'fry', lengthM: undefined });
});

// A fraction in the fish count passes only because the same text is held as stored.
test.each([
  [{ minWeightGrams: '900', maxWeightGrams: '900', colorScale: '۲۵' }, []],
  [{ minWeightGrams: '1000', maxWeightGrams: '900', colorScale: '  ' }, ['maxWeightGrams']],
  [{ colorScale: '33.1', depthM: 'deep' }, ['depthM', 'colorScale']],
  [{ colorScale: 'red' }, ['colorScale']],
  [{ fishCount: '900.5', stored: { fishCount: '900.5' } }, []],
])('%j has errors in %j', (pond, fields) => {
  expect(Object.keys(pondErrors(pond))).toEqual(fields);
});

test('sums up a stock with a weight that has no upper end', () => {
  const pond = { minWeightGrams: 900, fishCount: 3000, biomassKg: 2500 };
  expect(formatLots(pond)).toBe('2500 kg 900–— g × 3000');
});
