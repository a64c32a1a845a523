import { emptyPurchaseSample, inspectionToForm } from '../../domain/inspections';
import { buildInspectionPayload } from '../../domain/inspections';
import { i18n } from '../../../core/i18n';
import { inspectionProblems, isSameInspection, withProduct } from './inspectionDraft';

const farm = {
  _id: 'farm-1',
  location: { lat: 36.3, lng: 52.3 },
  tonnageEstimates: [
    {
      lines: [
        { species: 'sturgeon', estimatedTons: 4 },
        { species: 'shrimp', estimatedTons: 2.5 },
      ],
    },
  ],
};
const sound = { ...inspectionToForm({}, farm), species: 'shrimp', inspectorId: '7' };
const sample = (typed: object) => ({ ...emptyPurchaseSample(), ...typed });
const isNew = { isNew: true, hasPool: true };

/** What the user is told: the first problem, in words. */
function told(typed: object, asked = isNew): string | undefined {
  const problem = Object.values(inspectionProblems({ ...sound, ...typed }, asked)).find(Boolean);
  return typeof problem === 'function' ? problem(i18n.t) : problem || undefined;
}

test.each([
  ['a sound one', {}, undefined],
  [
    'another kind, whatever else is wrong',
    { inspectionKind: 'catch', species: '' },
    'kindNotReady',
  ],
  ['no product', { species: ' ', location: null }, 'productRequired'],
  ['a pin in the sea', { location: { lat: 24.4, lng: 55 }, inspectorId: '' }, 'locationRequired'],
  ['nobody assigned', { inspectorId: '', waterTempC: 'x' }, 'inspectorRequired'],
  ['tons that are no number', { estimatedTons: '2,5' }, 'تناژ تقریبی این محصول باید'],
  [
    'a weight that is no number',
    { dissections: [sample({ headWeightGrams: '۱۶۰' }), sample({ filletWeightGrams: '6 10' })] },
    'وزن فیله باید',
  ],
])('%s', (_case, typed, expected) => {
  if (expected) expect(told(typed)).toContain(expected);
  else expect(told(typed)).toBeUndefined();
});

test('a stored one needs neither a place nor an inspector', () => {
  const stored = { isNew: false, hasPool: true };
  expect(told({ location: null, inspectorId: '' }, stored)).toBeUndefined();
  expect(told({ inspectorId: '' }, { isNew: true, hasPool: false })).toBeUndefined();
});

test("a product brings the farm's own tonnage, never over a typed one", () => {
  const first = withProduct(farm, { species: '', estimatedTons: '' }, 'sturgeon');
  expect(first).toEqual({ species: 'sturgeon', estimatedTons: '4' });
  expect(withProduct(farm, first, 'shrimp').estimatedTons).toBe('2.5');
  expect(withProduct(farm, first, 'other').estimatedTons).toBe('');
  expect(withProduct(farm, { ...first, estimatedTons: '3' }, 'shrimp').estimatedTons).toBe('3');
});

test('knows a lost inspection again, though it was recorded a minute earlier', () => {
  const sent = buildInspectionPayload({ ...sound, waterTempC: '۱۲' });
  const filed = { ...sent, inspectionHour: '09:31', inspectedAt: '2026-01-01', waterTempC: 12 };
  expect(isSameInspection(filed, sent)).toBe(true);
  expect(isSameInspection({ ...filed, species: 'sturgeon' }, sent)).toBe(false);
});
