/*
 * Checks how phone estimates are flattened into products, summed, and read for prices and species.
 * One set of two estimates serves all cases, mixing both id fields, both time fields and lines
 * that lack a species, tons or a price.
 */
import type { TonnageEstimate } from '../../gateway/endpoints/fisheryRecords';
import { SPECIES } from './options';
import {
  estimatedTotal,
  farmPurchaseSpeciesOptions,
  latestTonnagePrices,
  phoneTonsForSpecies,
  tonnageEstimatesTotalTons,
  tonnageProductsFromEstimates,
} from './tonnage';

const tonnageEstimates: TonnageEstimate[] = [
  {
    _id: 'e1',
    reportedAt: '2026-05-01T09:00:00Z',
    lines: [{ estimatedTons: 5 }, { species: 'sturgeon', estimatedTons: 0.1, pricePerKg: 900 }],
  },
  {
    id: 'e2',
    createdAt: '2026-06-01T09:00:00Z',
    lines: [
      { species: 'sturgeon', estimatedTons: 0.2, pricePerKg: 800 },
      { species: 'shrimp', estimatedTons: null, pricePerKg: 800 },
      { species: 'shrimp' },
    ],
  },
];

test('makes one product of each line with a species', () => {
  const products = tonnageProductsFromEstimates(tonnageEstimates);
  // The first key starts at 1 because the line without a species still takes up place 0.
  expect(products.map(({ key }) => key)).toEqual([
    'e1-1-sturgeon',
    'e2-0-sturgeon',
    'e2-1-shrimp',
    'e2-2-shrimp',
  ]);
  // Added plainly, 0.1 and 0.2 give 0.30000000000000004.
  expect(estimatedTotal(products)).toBe(0.3);
  expect(estimatedTotal([])).toBeUndefined();
});

test('sums tons without noise and takes the prices of the newest estimate', () => {
  expect(tonnageEstimatesTotalTons(tonnageEstimates)).toBe(0.3);
  expect(phoneTonsForSpecies({ tonnageEstimates }, 'sturgeon')).toBe('0.3');
  // Missing tons count as 0, and a sum of 0 leaves the field empty.
  expect(phoneTonsForSpecies({ tonnageEstimates }, 'shrimp')).toBe('');
  // The newer estimate names 800 twice and is listed once; the older 900 is ignored.
  expect(latestTonnagePrices(tonnageEstimates)).toEqual([800]);
});

test('offers the species that the farm has, or all', () => {
  const farm = { tonnageEstimates, ponds: [{ species: 'shrimp' }, { species: 'other' }, {}] };
  // Species from estimates come before those of ponds, and shrimp, found in both, appears once.
  expect(farmPurchaseSpeciesOptions(farm)).toEqual(['sturgeon', 'shrimp', 'other']);
  expect(farmPurchaseSpeciesOptions({})).toBe(SPECIES);
});
