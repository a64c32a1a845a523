/*
 * Checks the verdict on a lost licence of 0.2 kg after 0, about 0.2 and 50.2 kg were added.
 */
import { isLicensed } from './licenses';

const ENTRY = { licenseNumber: '7', licensedAt: '2026-12-17', quantityKg: 0.2, note: '' };

test.each([
  [0.1, 'notDone'],
  [0.1 + 0.2, 'done'],
  [50.3, 'untold'],
])('of a lost licence %d kg on the board say "%s"', (totalLicensedKg, verdict) => {
  expect(isLicensed(ENTRY).judge({ totalLicensedKg }, { totalLicensedKg: 0.1 })).toBe(verdict);
});
