/*
 * Pins down how typed contract terms are read, checked and turned into the body that is sent. Most
 * tests start from one complete draft and change a single thing in it, so that a failure points to
 * that thing. The numbers follow the text from typing to totals, including Persian digits and
 * thousands set apart in different ways.
 */
import { emptyContractBand } from '../../domain/contracts';
import { CONTRACT_WEIGHT_PRESETS } from '../../domain/options';
import {
  contractBody,
  contractDraft,
  contractProblems,
  typedBandNumber,
  typedNationalId,
  withPreset,
} from './contractDraft';

// The columns are the text before, the text just typed and the text then shown. Separators that
// grouping itself had put in are renewed: a digit after "1,200" gives "12,000", and deleting one
// gives "120".
test.each([
  ['', '۱۲۰۰۰۰', '120,000'],
  ['120', '1200', '1,200'],
  ['1,200', '1,2000', '12,000'],
  ['1,200', '1,20', '120'],
  ['', '۲٫۵', '2.5'],
  // These were typed so: a comma or a second point may stand for anything.
  ['1', '1,', '1,'],
  ['1,', '1,5', '1,5'],
  ['1,200', '1,5', '1,5'],
  ['', '5.000.000', '5.000.000'],
])('after "%s" a band shows "%s" as "%s"', (before, typed, shown) =>
  expect(typedBandNumber(typed, before)).toBe(shown),
);

/**
 * The blanks around the code are there to show that it is trimmed. The national ID is left out,
 * which must not count as a problem.
 */
const sound = contractDraft({
  contractCode: ' 405-1 ',
  startedAt: '2026-03-21',
  expiresAt: '2026-06-21',
  sort: 'farm',
  fishType: 'white',
  weightBands: [{ minWeightGrams: '900', maxWeightGrams: '1200', pricePerKg: 120000, tons: '2.5' }],
});

test('sends what the bands say and come to, without the blank ones', () => {
  // The added blank band must leave no trace in `weightBands` or the sums. The total is 2.5 tons,
  // or 2,500 kg, at 120,000 each: 300,000,000.
  const body = contractBody({ ...sound, bands: [...sound.bands, emptyContractBand()] });
  expect(body).toEqual({
    contractCode: '405-1',
    ownerNationalId: '',
    startedAt: '2026-03-21',
    expiresAt: '2026-06-21',
    sort: 'farm',
    fishType: 'white',
    agreedTons: 2.5,
    totalPrice: 300_000_000,
    price: '300000000',
    weightBands: [
      {
        minWeightGrams: '900',
        maxWeightGrams: '1200',
        pricePerKg: '120000',
        tons: '2.5',
        lineTotal: 300_000_000,
      },
    ],
    content: '',
    notes: '',
  });
  // The body above has no link, as `toEqual` would report a defined one; it appears once an
  // inspection is set.
  expect(contractBody({ ...sound, inspectionId: 'i1' })).toHaveProperty('inspectionId', 'i1');
});

test('tells the first thing that is missing, and lets a contract without a national ID be', () => {
  // Takes the first problem in the order of the object's keys, so that order is part of what is
  // tested.
  const firstProblem = (changes: Partial<typeof sound>) =>
    Object.values(contractProblems({ ...sound, ...changes })).find(Boolean);
  expect(firstProblem({})).toBeUndefined();
  // Both the nine-digit ID and the empty sort are wrong here, and the ID has to be told first.
  expect(firstProblem({ ownerNationalId: typedNationalId('۰۰۱۲۳۴۵۶۷'), sort: '' })).toBe(
    'fisheries.contractRound.nationalIdInvalid',
  );
  expect(firstProblem({ bands: [emptyContractBand()] })).toBe(
    'fisheries.contractRound.bandsRequired',
  );
  const [band] = sound.bands;
  // A flaw within a band is reported as a function, unlike the plain text keys above.
  expect(firstProblem({ bands: [{ ...band!, tons: '2,5' }] })).toBeInstanceOf(Function);
});

test('reads a price in thousands, however they are set apart', () => {
  const [band] = sound.bands;
  // The point groups thousands here. Read as a decimal point, it would make the price 120 and the
  // total 300,000.
  const { totalPrice } = contractBody({ ...sound, bands: [{ ...band!, pricePerKg: '120.000' }] });
  expect(totalPrice).toBe(300_000_000);
});

test('a price that is stored with a fraction is no problem, and keeps it', () => {
  // 2,000 kg at 980,000.125 come to 1,960,000,250, so a price rounded beforehand would show in the
  // total.
  const stored = contractDraft({ weightBands: [{ pricePerKg: 980_000.125, tons: 2 }] });
  expect(contractProblems(stored).bands).toBeUndefined();
  const { totalPrice, weightBands } = contractBody(stored);
  expect([totalPrice, weightBands[0]?.pricePerKg]).toEqual([1_960_000_250, '980000.125']);
});

test('a preset fills the first blank band, else adds one', () => {
  // An open-ended preset: it sets the lower weight to 1800 and leaves the upper one blank.
  const open = CONTRACT_WEIGHT_PRESETS[4];
  const [priced] = sound.bands;
  const blank = emptyContractBand();
  expect(withPreset([priced!, blank], open)).toEqual([
    priced,
    { ...blank, minWeightGrams: '1800' },
  ]);
  // With no blank band to fill, the priced one is kept and a second is added.
  expect(withPreset([priced!], open)).toHaveLength(2);
});
