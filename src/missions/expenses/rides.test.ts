/*
 * Covers turning form rows into rides, checking and filing them, and adding photos to a row after
 * the fact. The first tests are pure: rows go in, problems or expenses come out. The later ones
 * share one stored draft for mission m1, which is saved anew before each test, and read it back as
 * a list of joined photo addresses.
 */
import { api } from '../../gateway/api';
import { pickImages } from '../../platform/photoLibrary';
import {
  clearMissionTaxiExpenseDraft,
  loadMissionTaxiExpenseDraft,
  saveMissionTaxiExpenseDraft,
} from './expenseDrafts';
import { emptyTaxiExpenseRow, type TaxiExpenseRow } from './expenseRows';
import { addPickedPhotos } from './receiptPhotos';
import { dropArrivedRows, fileRides, problemsOf, ridesOf } from './rides';

jest.mock('../../platform/photoLibrary', () => ({ pickImages: jest.fn() }));

/**
 * A row that passes every check, so a test overrides just the field it is about. The Persian
 * digits and the spaces around the origin are there to be normalised: the amount becomes 120000
 * and the origin loses its padding.
 */
const ride = (values: Partial<TaxiExpenseRow> = {}): TaxiExpenseRow => ({
  ...emptyTaxiExpenseRow(),
  amount: '۱۲۰٬۰۰۰',
  transportMode: 'agency',
  origin: ' انزلی ',
  destination: 'رشت',
  driverName: 'رحیمی',
  invoiceImageUrls: ['https://gateway/1'],
  ...values,
});
/**
 * Leaves the date as the empty row sets it, since a date alone does not make a row count as a
 * ride.
 */
const BLANK = { amount: '', transportMode: '', origin: '', destination: '', driverName: '' };

// Each case names the first problem expected. In the first one the national code is filled in but
// still says nothing, because no transport mode is chosen. In the last, the blank second row is
// skipped and so raises no problem.
test.each([
  ['NeedRow', [{ ...BLANK, invoiceImageUrls: [], driverNationalId: '1234567891' }]],
  ['InvalidAmount', [{ amount: '۰' }]],
  ['ReceiptRequired', [{}, { invoiceImageUrls: [] }]],
  ['DateRequired', [{ expenseDate: '' }]],
  ['TransportRequired', [{ transportMode: '' }]],
  ['RouteRequired', [{ destination: ' ' }]],
  ['DriverRequired', [{ transportMode: 'personal', driverName: '' }]],
  ['NationalIdRequired', [{ transportMode: 'charter', driverNationalId: '1111111111' }]],
  [undefined, [{}, { ...BLANK, invoiceImageUrls: [] }]],
])('says %s first', (text, rows) => {
  // Fields that are in order hold false, so the first truthy value is the first problem in form
  // order.
  const problems = Object.values(problemsOf(rows.map(ride)));
  expect(problems.find(Boolean)).toBe(text && `missionDetail.taxiExpense${text}`);
});

test('sends the national code of a charter only', () => {
  const code = { driverNationalId: '1234567891' };
  const [charter, agency] = ridesOf([ride({ ...code, transportMode: 'charter' }), ride(code)]);
  expect(charter?.expense.driverNationalId).toBe('1234567891');
  expect(agency?.expense).toEqual({
    amount: 120_000,
    expenseDate: expect.any(String),
    transportMode: 'agency',
    origin: 'انزلی',
    destination: 'رشت',
    driverName: 'رحیمی',
    invoiceImageUrls: ['https://gateway/1'],
    invoiceImageUrl: 'https://gateway/1',
  });
});

describe('a form with three rides', () => {
  const rows = ['a', 'b', 'c'].map((url) => ride({ invoiceImageUrls: [url] }));
  const left = () =>
    loadMissionTaxiExpenseDraft('m1')?.rows.map(({ invoiceImageUrls }) => invoiceImageUrls.join());

  beforeEach(() => saveMissionTaxiExpenseDraft('m1', { rows, showInput: true }));

  test('keeps those that were not filed, until the mission shows them', async () => {
    // The mock answers once with an object, which counts as filed even with an empty id, and then
    // with undefined, which counts as failed. So a leaves the form, b ends the loop and c is never
    // tried: two calls.
    const write = jest.fn().mockResolvedValueOnce({ id: '' });
    await fileRides('m1', ridesOf(rows), write, 'Sent');
    expect(left()).toEqual(['b', 'c']);
    expect(write).toHaveBeenCalledTimes(2);
    dropArrivedRows('m1', [{ _id: '1', invoiceImageUrls: ['b'] }]);
    expect(left()).toEqual(['c']);
    dropArrivedRows('m1', [{ _id: '2', invoiceImageUrl: 'c' }]);
    expect(left()).toBeUndefined();
  });

  test('takes late photos for a ride that is still on it, and for no other', async () => {
    const [first, second] = rows as [TaxiExpenseRow, TaxiExpenseRow];
    jest.mocked(pickImages).mockResolvedValue([{ uri: 'file:///1.jpg' }]);
    // Removes the first row while its photo is being uploaded, so the address arrives for a ride
    // that is gone.
    jest.spyOn(api, 'uploadMissionReceipt').mockImplementation(async () => {
      const remaining = loadMissionTaxiExpenseDraft('m1')!.rows.filter(
        (row) => row.id !== first.id,
      );
      saveMissionTaxiExpenseDraft('m1', { rows: remaining, showInput: true });
      return { data: { url: 'late' } };
    });
    expect(await addPickedPhotos('m1', first.id)).toBe(false);
    expect(left()).toEqual(['b', 'c']);
    expect(await addPickedPhotos('m1', second.id)).toBe(true);
    expect(left()).toEqual(['b,late', 'c']);

    clearMissionTaxiExpenseDraft('m1');
    expect(await addPickedPhotos('m1', second.id)).toBe(false);
    expect(left()).toBeUndefined();
  });
});
