/*
 * Drives `licenseSender` against a board total kept in a variable, which the mocked creation
 * raises before it fails: the licence is stored, but its answer is lost. The sender then has just
 * the added kilograms to go by. The steps of a test build on each other, since each call meets
 * whatever attempt the one before it left, and the call counts run on.
 */
import { api } from '../gateway/api';
import { showAlert } from '../platform/alert';
import { licenseSender } from './licenseSender';

jest.mock('../platform/alert', () => ({ showAlert: jest.fn() }));

const ENTRY = { licenseNumber: '7', licensedAt: '2026-12-17', quantityKg: 0.2, note: '' };

test('a licence whose answer was lost is added once, and none passes for it', async () => {
  let totalLicensedKg = 0.1;
  let isCut = false;
  const cut = () => Promise.reject(new Error('Network request failed'));
  // The board can't be read either while cut, so whether the licence arrived stays open until
  // `isCut` is reset.
  jest
    .spyOn(api, 'getPmBoard')
    .mockImplementation(() =>
      isCut ? cut() : Promise.resolve({ data: { inventory: { totalLicensedKg } } }),
    );
  const create = jest.spyOn(api, 'createPmLicenseEntry').mockImplementation(() => {
    totalLicensedKg += 0.2;
    isCut = true;
    return cut();
  });
  const addLicense = licenseSender();
  await expect(addLicense('b', ENTRY)).rejects.toThrow('Network');
  isCut = false;
  // The total rose by 0.2, so the licence is found. Number and weight are the same and only the
  // note differs, so the attempt is kept, and the unchanged entry below settles it without a
  // second request.
  await expect(addLicense('b', { ...ENTRY, note: 'late' })).rejects.toThrow(/sent before|پیش‌تر/);
  await addLicense('b', ENTRY);
  expect(create).toHaveBeenCalledTimes(1);

  const other = { ...ENTRY, licenseNumber: '8' };
  await expect(addLicense('b', ENTRY)).rejects.toThrow('Network');
  isCut = false;
  // With another number the attempt is dropped after the error, so the same press again sends a
  // licence of its own.
  await expect(addLicense('b', other)).rejects.toThrow(/sent before|پیش‌تر/);
  create.mockResolvedValueOnce({ success: true });
  await addLicense('b', other);
  expect(create).toHaveBeenCalledTimes(3);

  create.mockRejectedValueOnce(Object.assign(new Error('Closed'), { status: 409 }));
  await expect(addLicense('b', ENTRY)).rejects.toThrow('Closed');
  create.mockResolvedValue({ success: true });
  await addLicense('b', ENTRY);
  expect(create).toHaveBeenCalledTimes(5);
});

test('one that may be among those of colleagues goes out again only after the user was told', async () => {
  const inventory: { totalLicensedKg?: number } = {};
  jest.spyOn(api, 'getPmBoard').mockImplementation(() => Promise.resolve({ data: { inventory } }));
  const create = jest
    .spyOn(api, 'createPmLicenseEntry')
    .mockReset()
    .mockImplementation(() => {
      inventory.totalLicensedKg = 50.2;
      return Promise.reject(new Error('Network request failed'));
    });
  const addLicense = licenseSender();
  await expect(addLicense('b', ENTRY)).rejects.toThrow('Network');
  // From no total, read as 0, to 50.2 is more than the 0.2 of this licence: the alert names the
  // sum and nothing is sent.
  await expect(addLicense('b', ENTRY)).resolves.toBe(false);
  expect(create).toHaveBeenCalledTimes(1);
  expect(jest.mocked(showAlert).mock.lastCall?.[1]).toContain('50.2');

  // The unclear attempt was forgotten, so this call starts from 50.2 and does send.
  create.mockResolvedValueOnce({ success: true });
  await expect(addLicense('b', ENTRY)).resolves.toBe(true);
});
