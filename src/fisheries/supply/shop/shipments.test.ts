/*
 * Checks filtering, sorting and the province list on four small shipments.
 */
import type { ShopHubShipment } from '../../../gateway/endpoints/fisheryRecords';
import { ALL, NO_FILTER, provincesOf, shownShipments, type ShopFilter } from './shipments';

const shipment = (id: string, fields: Partial<ShopHubShipment>) => ({ id, farmId: 'f', ...fields });
/**
 * The first has neither date nor tonnage, one province is padded with spaces, and two shipments
 * share a date and two a tonnage, to exercise ties.
 */
const SHIPMENTS = [
  shipment('none', { province: 'مازندران' }),
  shipment('old', { sentAt: '2026-01-01T08:00:00Z', amountTons: 2, province: ' گیلان ' }),
  shipment('new', { sentAt: '2026-01-02T08:00:00Z', amountTons: 2, province: 'گیلان' }),
  shipment('big', { sentAt: '2026-01-01T08:00:00Z', amountTons: 10, fishType: 'white' }),
];

// Ties keep the input order in both directions: "old" stands before "big" whether dates rise or
// fall.
test.each<[Partial<ShopFilter>, string[]]>([
  [{}, ['new', 'old', 'big', 'none']],
  [{ sort: 'sent_asc' }, ['none', 'old', 'big', 'new']],
  [{ sort: 'tons_desc' }, ['big', 'old', 'new', 'none']],
  [{ province: 'گیلان' }, ['new', 'old']],
  [{ fishType: 'white', province: ALL }, ['big']],
])('the shop lists for %j', (filter, ids) => {
  expect(shownShipments(SHIPMENTS, { ...NO_FILTER, ...filter }).map(({ id }) => id)).toEqual(ids);
});

test('provinces stand once each, in Persian order', () => {
  expect(provincesOf(SHIPMENTS)).toEqual(['گیلان', 'مازندران']);
});
