/*
 * Checks how a record is found in a farm, which title it gets, and when a contract may be edited.
 * One small farm serves all cases, and each lookup goes through recordView as the screen's does,
 * with English set beforehand because the expected titles and labels are English.
 */
import { i18n } from '../../../core/i18n';
import type { ContractRecord } from '../../../gateway/endpoints/fisheryRecords';
import { rightsOf } from '../../domain/access';
import { recordView } from './recordViews';

const nobody = rightsOf();
const office = rightsOf({ id: '1', isOffice: true });
const farmId = 'farm-1';
/**
 * Both share the roundId, so they form one round, of which only one contract is signed.
 */
const contracts: ContractRecord[] = [
  { _id: 'draft', roundId: 'r', kind: 'draft_sign', status: 'signed' },
  { _id: 'head', roundId: 'r', kind: 'price_sort_fix', totalPrice: 1250000, notes: 'n' },
];
/**
 * The second pond's name is only a space, which has to count as no name.
 */
const farm = {
  _id: farmId,
  inspections: [{ _id: 'i', inspectionKind: 'purchase' as const }],
  contracts,
  tonnageEstimates: [{ _id: 'e', lines: [{ species: 'sturgeon' }, { species: 'shrimp' }] }],
  ponds: [{ name: '1' }, { name: ' ' }],
};
beforeEach(() => i18n.changeLanguage('en'));

/**
 * The cast lets the cases pass what the route's type forbids, such as an unknown kind.
 */
const view = (record: object, rights = office) =>
  recordView(farm, { farmId, ...record } as Parameters<typeof recordView>[1], rights);

test.each([
  ['the first product of an estimate', { kind: 'tonnage', recordId: 'e' }, 'Sturgeon'],
  ['the one that was pressed', { kind: 'tonnage', recordId: 'e', lineIndex: 1 }, 'Shrimp'],
  ['a pond without a name, by the text of its place', { kind: 'pond', pondIndex: '1' }, 'Pond 2'],
  ['no pond there', { kind: 'pond', pondIndex: 2 }, undefined],
  ['no place given', { kind: 'pond', pondIndex: '' }, undefined],
  ['an inspection that is gone', { kind: 'inspection', recordId: 'x' }, undefined],
  ['an unknown kind', { kind: 'truck' }, undefined],
])('%s', (_case, record, title) => {
  expect(view(record)?.title).toBe(title);
});

test('a contract is shown by its round, and stays open to changes until all is signed', () => {
  // Asks for the contract that isn't the head: the round is still found, and its edit leads to the
  // head.
  const shown = view({ kind: 'contract', recordId: 'draft' });
  expect(shown?.pill?.label).toBe('Partial');
  expect(shown?.edit?.to.params).toEqual({ farmId, contractId: 'head' });
  expect(shown?.items.map(({ value }) => value)).toContain('1,250,000 toman');
  expect(view({ kind: 'contract', recordId: 'head' }, nobody)?.edit).toBeUndefined();
  // With both contracts signed, even the office, which could edit before, gets no edit.
  const signed = contracts.map((contract) => ({ ...contract, status: 'signed' as const }));
  const record = { farmId, kind: 'contract' as const, recordId: 'head' };
  expect(recordView({ ...farm, contracts: signed }, record, office)?.edit).toBeUndefined();
});
