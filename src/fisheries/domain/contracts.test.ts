/*
 * Checks how contracts are gathered into rounds and how weight bands are priced, summed and opened
 * for the form. The rounds are tested for their status, their grouping and order, and the contract
 * that lends its terms. The bands are tested with typed text, including blanks and text that is no
 * number.
 */
import type { ContractRecord } from '../../gateway/endpoints/fisheryRecords';
import {
  bandsFromStored,
  contractBandLineTotal,
  contractBandsSummary,
  groupContractRounds,
} from './contracts';

test.each<[ContractRecord['status'][], string]>([
  [['signed', 'signed'], 'signed'],
  [['signed', undefined], 'partial'],
  [['pending_sign', 'draft'], 'pending_sign'],
  [['cancelled'], 'draft'],
])('contracts %j make a round %s', (statuses, status) => {
  // A shared `roundId` puts all the contracts into one round, so the expected list has a single
  // status.
  const contracts = statuses.map((each) => ({ roundId: 'r1', status: each }));
  expect(groupContractRounds(contracts).map((round) => round.status)).toEqual([status]);
});

// Contracts a and b fall into the hour 09 and c into 10. The round of e wins over its inspection,
// and as 'soon' is no date, it comes last.
test('groups by round, else by inspection, else by the hour, the newest first', () => {
  const rounds = groupContractRounds([
    { _id: 'a', createdAt: '2026-05-01T09:05:00Z' },
    { _id: 'b', createdAt: '2026-05-01T09:55:00Z' },
    { _id: 'c', createdAt: '2026-05-01T10:05:00Z' },
    { _id: 'd', inspectionId: '7f3', signedAt: '2026-05-03T08:00:00Z' },
    { _id: 'e', inspectionId: '7f3', roundId: 'r1', createdAt: 'soon' },
  ]);
  expect(rounds.map(({ id, items }) => [id, items.map(({ _id }) => _id).join()])).toEqual([
    ['insp_7f3', 'd'],
    ['legacy_2026-05-01T10', 'c'],
    ['legacy_2026-05-01T09', 'a,b'],
    ['r1', 'e'],
  ]);
});

// The price agreement comes second in the list, so taking the first contract's terms would fail
// here.
test('a round shows the terms of its price agreement', () => {
  const [round] = groupContractRounds([
    { _id: 'a', roundId: 'r1', kind: 'draft_sign', contractCode: 'A' },
    { _id: 'b', roundId: 'r1', kind: 'price_sort_fix', contractCode: 'B', inspectionId: '7f3' },
  ]);
  expect(round).toMatchObject({ contractCode: 'B', inspectionId: '7f3', head: { _id: 'b' } });
});

// 2.5 tons are 2,500 kg, and at 1,250,000 each they make 3,125,000,000.
test.each([
  ['2.5', '1,250,000', 3125000000],
  ['', '1000', 0],
  ['1.5', 'abc', null],
])('%s tons at %s make %s', (tons, pricePerKg, total) => {
  expect(contractBandLineTotal({ tons, pricePerKg })).toBe(total);
});

// In floating point 1.1 + 2.2 gives 3.3000000000000003. The band priced 'abc' still adds its tons,
// but no price.
test('sums bands without noise, and nothing for no bands', () => {
  const bands = [
    { tons: '1.1', pricePerKg: '1000' },
    { tons: '2.2', pricePerKg: 'abc' },
  ];
  expect(contractBandsSummary(bands)).toEqual({ agreedTons: 3.3, totalPrice: 1100000 });
  expect(contractBandsSummary([{ tons: '' }])).toEqual({ agreedTons: 0, totalPrice: 0 });
  expect(contractBandsSummary([])).toEqual({ agreedTons: null, totalPrice: null });
});

// A stored 0 must show as '0', while a missing limit shows as blank.
test('opens stored bands for the form', () => {
  expect(bandsFromStored([{ minWeightGrams: 1200, pricePerKg: 1250000, tons: 0 }])).toEqual([
    expect.objectContaining({
      minWeightGrams: '1200',
      maxWeightGrams: '',
      pricePerKg: '1,250,000',
      tons: '0',
    }),
  ]);
  expect(bandsFromStored([])).toHaveLength(1);
});
