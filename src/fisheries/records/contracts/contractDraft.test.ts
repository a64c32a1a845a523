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

test.each([
  ['1,2,3,4.5.6', '1,234.56'],
  ['۱۲۰٬۰۰۰', '120,000'],
  ['۲٫۵', '2.5'],
  ['۲/۵', '2.5'],
  ['٣ تن', '3'],
  ['1234.', '1,234.'],
])('a band shows "%s" as "%s"', (typed, shown) => expect(typedBandNumber(typed)).toBe(shown));

const sound = contractDraft({
  contractCode: ' 405-1 ',
  startedAt: '2026-03-21',
  expiresAt: '2026-06-21',
  sort: 'farm',
  fishType: 'white',
  weightBands: [{ minWeightGrams: '900', maxWeightGrams: '1200', pricePerKg: 120000, tons: '2.5' }],
});

test('sends what the bands say and come to, without the blank ones', () => {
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
  expect(contractBody({ ...sound, inspectionId: 'i1' })).toHaveProperty('inspectionId', 'i1');
});

test('tells the first thing that is missing, and lets a contract without a national ID be', () => {
  const firstProblem = (changes: Partial<typeof sound>) =>
    Object.values(contractProblems({ ...sound, ...changes })).find(Boolean);
  expect(firstProblem({})).toBeUndefined();
  expect(firstProblem({ ownerNationalId: typedNationalId('۰۰۱۲۳۴۵۶۷'), sort: '' })).toBe(
    'fisheries.contractRound.nationalIdInvalid',
  );
  expect(firstProblem({ bands: [emptyContractBand()] })).toBe(
    'fisheries.contractRound.bandsRequired',
  );
});

test('a preset fills the first blank band, else adds one', () => {
  const open = CONTRACT_WEIGHT_PRESETS[4];
  const [priced] = sound.bands;
  const blank = emptyContractBand();
  expect(withPreset([priced!, blank], open)).toEqual([
    priced,
    { ...blank, minWeightGrams: '1800' },
  ]);
  expect(withPreset([priced!], open)).toHaveLength(2);
});
