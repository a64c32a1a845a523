/*
 * Checks how inspection forms are filled from a farm or a stored record and what is sent from
 * them. The clock is frozen because new forms take the current day.
 */
import type { InspectionRecord } from '../../gateway/endpoints/fisheryRecords';
import {
  buildInspectionPayload,
  emptyInspection,
  emptyPurchaseSample,
  inspectionToForm,
} from './inspections';

/**
 * In Tehran, three and a half hours ahead, this is already 00:30 on 2 May.
 */
const NIGHT_IN_TEHRAN = new Date('2026-05-01T21:00:00Z');

beforeEach(() => jest.useFakeTimers({ now: NIGHT_IN_TEHRAN }));
afterEach(() => jest.useRealTimers());

test('begins with what the farm is known for, on the day in Tehran', () => {
  const ponds = [{ species: 'shrimp' }];
  const tonnageEstimates = [{ lines: [{ species: 'shrimp', estimatedTons: 1.5 }] }];
  expect(emptyInspection({ ponds, tonnageEstimates, city: 'آمل' })).toMatchObject({
    species: 'shrimp',
    estimatedTons: '1.5',
    inspectedAt: '2026-05-02',
    provinceCity: 'آمل',
  });
  // With two species on the farm there is no single one to choose.
  expect(emptyInspection({ ponds: [...ponds, { species: 'other' }] }).species).toBe('');
});

// The first day is the one written in the timestamp, although Tehran had reached 21 March by then.
// The second text is no date, so the frozen today stands in.
test.each([
  ['2024-03-20T22:00:00Z', '2024-03-20'],
  ['soon', '2026-05-02'],
])('a stored inspection of "%s" opens with the day %s', (inspectedAt, day) => {
  expect(inspectionToForm({ _id: 'i1', inspectedAt }).inspectedAt).toBe(day);
});

// The record has only the older names; roadType "bad" is one of the access answers and so fills
// both road fields.
test('reads older names and writes both', () => {
  const record: InspectionRecord = {
    _id: 'i1',
    fishType: 'shrimp',
    roadType: 'bad',
    dissections: [{ guttedWeightGrams: 300, steakColor: '24' }],
  };
  expect(buildInspectionPayload(inspectionToForm(record))).toMatchObject({
    species: 'shrimp',
    fishType: 'shrimp',
    roadAccess: 'bad',
    roadType: 'bad',
    diseaseStatus: 'none',
    dissections: [{ filletWeightGrams: 300, guttedWeightGrams: 300, meatColor: '24' }],
  });
});

test('sends twenty samples at most, none of them empty, and no half position', () => {
  const samples = Array.from({ length: 21 }, () => ({ ...emptyPurchaseSample(), meatColor: '25' }));
  const form = emptyInspection({ location: { lat: 35.7 } });
  const body = buildInspectionPayload({
    ...form,
    inspectionKind: 'other',
    dissections: [emptyPurchaseSample(), ...samples],
  });
  // The list of 22 is cut to twenty first, and the blank sample among those is dropped afterwards,
  // leaving 19.
  expect(body.dissections).toHaveLength(19);
  expect(body).toMatchObject({ inspectionKind: 'purchase', location: undefined });
});
