/*
 * Checks what the harvest and stocking forms send, and how a pond's figures open as size classes.
 * Forms start from the empty builders, so the tests fill in only what matters to them.
 */
import { buildHarvestPayload, emptyHarvest, emptyHarvestBox, emptyHarvestTruck } from './harvests';
import { buildStockingPayload, emptyLot, emptyStocking, lotsFromPond } from './stockings';

test('a harvest keeps its trucks and numbers them, but sends no box without a weight', () => {
  const boxes = [emptyHarvestBox(), { ...emptyHarvestBox(), boxNo: '', netWeightKg: '۲۰' }];
  // The typed '0' is no usable truck number, so the first truck goes out as 1, by its place.
  const trucks = [
    { ...emptyHarvestTruck(), truckNumber: '0' },
    { ...emptyHarvestTruck(1), boxes },
  ];
  // The box without a number becomes 2, its place among the typed boxes, although the first one is
  // dropped.
  expect(buildHarvestPayload({ ...emptyHarvest(), trucks })).toMatchObject({
    trucks: [
      { truckNumber: 1, boxes: [] },
      { truckNumber: 2, boxes: [{ boxNo: 2, netWeightKg: 20 }] },
    ],
    dissections: [],
    sampleAveragesGrams: [],
  });
});

// A typed '0' counts as no fish, while a count without a weight is enough to keep a class.
test('a stocking drops size classes without fish', () => {
  const lots = [
    { ...emptyLot(), estimatedKg: '0' },
    { ...emptyLot(), estimatedCount: '500' },
  ];
  expect(buildStockingPayload({ ...emptyStocking(), lots }).lots).toEqual([
    { band: '1400_1800', estimatedCount: 500 },
  ]);
});

// Figures of 0 open as a blank field and not as '0'.
test('a pond without size classes opens with its own figures', () => {
  expect(lotsFromPond({ biomassKg: 40 })).toMatchObject([{ estimatedKg: '40' }]);
  expect(lotsFromPond({ biomassKg: 0, fishCount: 0 })).toMatchObject([{ estimatedKg: '' }]);
});
