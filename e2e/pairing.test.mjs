import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openSignedIn, pressNews, requests, SARA, until } from './app.mjs';

const qrOf = (pairing) => JSON.stringify({ type: 'velm-desktop-pairing', ...pairing });

const isApproved = async (id) => {
  const pairings = await control('GET', 'state/authentication/pairings');
  return pairings.find(({ _id }) => _id === id).approved;
};

test('a desktop is let in by its QR code, its typed code and a notification', async () => {
  const page = await openSignedIn(SARA, { language: 'en' });
  const [scanned, typed, notified] = [
    await control('POST', 'actions/pairDesktop', {}),
    await control('POST', 'actions/pairDesktop', {}),
    await control('POST', 'actions/pairDesktop', {}),
  ];
  await button(page, 'Settings').click();
  await button(page, 'Connect Windows').click();

  // A scanned id must not aim the request elsewhere.
  const elsewhere = '../../../../attendance/api/v1/face/session/clear?x=';
  await device(page, 'showQr', qrOf({ pairingId: elsewhere, code: 'ABCD1234' }));
  await button(page, 'Approve connection').click();
  await page.getByRole('alert').getByText('Pairing code not found or expired').waitFor();
  assert.equal((await requests('/face/session/clear')).length, 0);
  await button(page, 'Cancel').click();

  // The desktop's screen is still in front of the camera.
  await device(page, 'showQr', qrOf({ pairingId: elsewhere, code: 'ABCD1234' }));
  await until(async () => !(await device(page, 'device')).shownCode, 'the camera');
  assert.equal(await button(page, 'Approve connection').count(), 0);
  await device(page, 'showQr', 'https://example.org');
  await device(page, 'showQr', qrOf({ pairingId: scanned._id, code: scanned.code }));
  await control('POST', 'answers', { path: `/${scanned._id}/`, hold: true });
  await button(page, 'Approve connection').click();
  await page.getByRole('tab', { name: 'Enter code' }).click();
  const field = page.getByRole('textbox');
  await field.fill('abc');
  await control('DELETE', 'answers');
  await page.getByText('Desktop connected').waitFor();
  assert.ok(await isApproved(scanned._id));
  assert.equal(await field.inputValue(), 'ABC', 'typed for the next desktop');
  await button(page, 'Continue').click();
  await page.getByText('Invalid code.').waitFor();
  await field.fill(` ${typed.code.toLowerCase()} `);
  await button(page, 'Continue').click();
  await page.getByText(`Code: ${typed.code}`).waitFor();
  await control('POST', 'answers', { path: '/approve-by-code$', times: 1, drop: 'answer' });
  await button(page, 'Approve connection').click();
  await page.getByRole('alert').getByText('Look at the Windows PC.').waitFor();
  assert.ok(await isApproved(typed._id));
  await button(page, 'Approve connection').click();
  await page.getByRole('alert').getByText('may be signed in already').waitFor();
  await button(page, 'Cancel').click();

  const { _id: pairingId, code } = notified;
  const data = { pairingId, code, deviceName: 'OFFICE-PC' };
  await pressNews(page, 'emp-sara', 'DesktopPairing', data);
  await page.getByText('OFFICE-PC').waitFor();
  await button(page, 'Approve connection').click();
  await until(() => isApproved(pairingId), 'the desktop of the notification');
  assert.deepEqual(page.faults, []);
});
