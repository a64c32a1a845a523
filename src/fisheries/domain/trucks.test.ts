/*
 * Pins down how trucks travel between stored records, the typed form and the payload, and how
 * places of trucks already sent to a factory are protected. Most tests start from the empty form
 * builders and override a few texts, then look at what serializing, opening or validating makes of
 * them. The last test shares one set of trucks between the removal check, the order check and the
 * merge with stored trucks, since all three rest on a truck's index in the list.
 */
import type { PlanTruck } from '../../gateway/endpoints/fisheryRecords';
import {
  emptyPlanLoad,
  emptyPlanTruck,
  mayRemoveTruck,
  movesSentTruck,
  serializeTrucks,
  sumTruckKg,
  trucksFromStored,
  truckLoadKg,
  validatePlanLoads,
  type PlanLoadForm,
  withSentKept,
} from './trucks';

const loaded = (...loads: Partial<PlanLoadForm>[]) => ({
  ...emptyPlanTruck(),
  loads: loads.map((load) => ({ ...emptyPlanLoad(), ...load })),
});

test('weighs a truck by its loads, else by what was stored', () => {
  // Grouped, fractional and Persian digits add up in one sum: 1200 + 800.5 + 5 = 2005.5.
  const truck = loaded({ weight: '1,200' }, { weight: '800.5' }, { weight: '۵' });
  expect(truckLoadKg(truck)).toBe(2005.5);
  expect(serializeTrucks([truck])).toMatchObject([{ capacityTons: 2005.5 }]);
  // A plain sum of 0.1 and 0.2 in floating point is slightly above 0.3, so this holds only because
  // the payload rounds to three decimals.
  expect(serializeTrucks([loaded({ weight: '0.1' }, { weight: '0.2' })])).toMatchObject([
    { capacityTons: 0.3 },
  ]);
  // A point between thousands, where there are no fractions.
  const [read] = serializeTrucks([
    { ...emptyPlanTruck(), fullBasketCount: '۱٬۲۰۰', boxCount: '1.200' },
  ]);
  expect(read).toMatchObject({ fullBasketCount: 1200, boxCount: 1200 });
  const stored: PlanTruck = { capacityTons: 12, loads: [{ basketCount: 3 }] };
  // The load has baskets but no weight, so the stored 12 stands; a null truck adds nothing.
  expect(sumTruckKg([stored, null])).toBe(12);
  expect(serializeTrucks(trucksFromStored([stored]))).toMatchObject([{ capacityTons: 12 }]);
});

test('counts that are stored with a fraction go out as they came, typed ones have none', () => {
  const weighedIce: PlanTruck = { iceType: 'block', iceKg: 12.5, loads: [{ basketCount: 1.125 }] };
  const [truck] = trucksFromStored([weighedIce]);
  // The seal is edited while ice and baskets stay untouched, so 12.5 and 1.125 survive; the typed
  // 2.5 boxes are no whole number and go out as undefined.
  expect(serializeTrucks([{ ...truck!, sealNo: 'P-1', boxCount: '2.5' }])).toMatchObject([
    { iceBlockCount: 12.5, boxCount: undefined, loads: [{ basketCount: 1.125 }] },
  ]);
});

test('sends no truck that carries nothing, also not one with a factory alone', () => {
  const trucks = [
    { ...emptyPlanTruck(), driverName: 'رضا' },
    { ...emptyPlanTruck(), processingFactoryId: 'f1' },
    { ...emptyPlanTruck(), plateLeft: '12', plateLetter: 'ب' },
  ];
  expect(serializeTrucks(trucks).map(({ driverName, carNo }) => driverName || carNo)).toEqual([
    'رضا',
    '12 ب',
  ]);
});

test.each<[string, PlanTruck, object]>([
  [
    'ice of older trucks',
    { iceType: 'powder', iceKg: 300 },
    { icePowderCount: '300', iceBlockCount: '' },
  ],
  ['the permit of the plan', { permitStatus: undefined }, { permitStatus: 'done' }],
  ['the factory as destination', { factory: 'ساحل' }, { destination: 'ساحل' }],
  ['a plate in its parts', { carNo: '12 ب 345 67' }, { plateLeft: '12', plateRight: '67' }],
])('opens %s for the form', (_what, stored, form) => {
  expect(trucksFromStored([stored], 'done')).toMatchObject([form]);
});

test.each([
  ['baskets and weight are enough', { basketCount: '3', weight: '40' }, undefined],
  ['a fish count alone is not', { fishCount: '3' }, { truck: 2, load: 2 }],
  ['nor are baskets', { basketCount: '0' }, { truck: 2, load: 2 }],
  ['an empty load is none', {}, undefined],
])('of a load, %s', (_rule, load, found) => {
  // The empty truck in front and the empty load in front show that blanks are skipped but still
  // counted, hence truck 2, load 2.
  expect(validatePlanLoads([emptyPlanTruck(), loaded({}, load)])).toEqual(found);
});

test('keeps the place of each truck that the factory knows', () => {
  const driven = { ...emptyPlanTruck(), driverName: 'رضا' };
  const sent = { ...driven, sentToFactoryAt: '2026-05-01T09:00:00Z' };
  const trucks = [driven, sent, driven];
  expect(trucks.map((_truck, index) => mayRemoveTruck(trucks, index))).toEqual([
    false,
    false,
    true,
  ]);
  expect(movesSentTruck([driven, sent, emptyPlanTruck()])).toBe(false);
  expect(movesSentTruck([emptyPlanTruck(), sent])).toBe(true);
  const redirected = { ...driven, sealNo: 'P-1', processingFactoryId: 'f', destination: 'F' };
  expect(withSentKept([redirected], [driven])).toEqual([redirected]);
  // The seal is kept, but factory and destination return to those of the sent truck.
  expect(withSentKept([redirected], [sent])).toEqual([{ ...driven, sealNo: 'P-1' }]);
  const removed = emptyPlanTruck();
  // The first emptied truck comes back because a sent one follows it; the last may stay empty.
  expect(withSentKept([removed, sent, removed], [driven, sent, driven])).toEqual([
    driven,
    sent,
    removed,
  ]);
});
