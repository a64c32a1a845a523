import { i18n } from '../../../core/i18n';
import {
  commercialData,
  emptyPackingRow,
  emptyShipment,
  exportBody,
  isListed,
  progressOf,
  shipmentProblems,
  type ShipmentForm,
} from './shipments';

const filled = (values: Partial<ShipmentForm>): ShipmentForm => ({ ...emptyShipment(), ...values });

/** The first problem, in words. */
function told(form: ShipmentForm): string | undefined {
  const problem = Object.values(shipmentProblems(form)).find(Boolean);
  return typeof problem === 'function' ? problem(i18n.t) : problem || undefined;
}

test('a shipment is nine steps from draft to done; a cancelled one has taken none', () => {
  const statuses = ['draft', 'packing', 'loading', 'customs_arrived', 'done', 'cancelled'] as const;
  expect(statuses.map((status) => progressOf({ status }))).toEqual([0, 13, 38, 63, 100, 0]);
});

test.each([
  ['packing', ['all', 'active']],
  ['russia_arrived', ['all', 'active', 'done']],
  ['done', ['all', 'done']],
  ['cancelled', ['all']],
] as const)('%s is listed under %j', (status, expected) => {
  const filters = ['all', 'active', 'done'] as const;
  expect(filters.filter((filter) => isListed({ status }, filter))).toEqual(expected);
});

test('sends the rows and the truck that say enough, with their numbers read', () => {
  const row = emptyPackingRow();
  const { truckCount, packingRows, trucks } = exportBody(
    filled({
      truckCount: '',
      packingRows: [
        { ...row, cut: 'fillet', boxesCount: '5' },
        { ...row, sort: 'A' },
        { ...row, netWeightKg: '1,250.5', boxesCount: '۱۲' },
      ],
      driverPhone: '0912',
    }),
  );
  expect([truckCount, trucks]).toEqual([1, []]);
  const texts = { cut: '', weightBand: '' };
  expect(packingRows).toEqual([
    { ...texts, sort: 'A' },
    { ...texts, sort: '', netWeightKg: 1250.5, boxesCount: 12 },
  ]);
});

test.each([
  ['2026-11-01', '2026-11-01T00:00:00.000Z'],
  ['۱۴۰۵-۰۸-۱۰', '2026-11-01T00:00:00.000Z'],
  ['2026-11-01T09:30:00Z', '2026-11-01T09:30:00.000Z'],
])('the customs appointment %s is %s', (customsAppointment, customsAppointmentAt) => {
  const form = filled({ customsAppointment });
  expect(told(form)).toBeUndefined();
  expect(commercialData(form)).toMatchObject({ customsAppointmentAt, commercialCardNumber: '' });
});

test('names what would be lost, and has nothing commercial to send where nothing was filled in', () => {
  expect(commercialData(emptyShipment())).toBeUndefined();
  expect(told(filled({ customsAppointment: '2026-02-30' }))).toMatch('نوبت گمرک');
  expect(told(filled({ truckCount: 'two' }))).toMatch('تعداد');
  const packingRows = [{ ...emptyPackingRow(), netWeightKg: '1.2.3' }];
  expect(told(filled({ packingRows }))).toMatch('وزن خالص');
});
