import assert from 'node:assert/strict';
import { dirname } from 'node:path';
import { test } from 'node:test';
import { AMIR, control, HOSSEIN, NIMA, openPhone, openSignedIn, SARA } from './app.mjs';
import { PUBLIC } from './files.mjs';
import { PICTURE } from './media.mjs';

const PICKED_PHOTO = `data:image/jpeg;base64,${PICTURE.toString('base64')}`;

test('somebody signs in and passes the face check', async () => {
  const phone = openPhone({ store: { '@velm/faceCaptureVariantId': '1' } });
  assert.ok(!phone.mirrors(), 'The system mirrors the app on Persian phones');
  await phone.type(0, SARA);
  await phone.press('Send code');
  await phone.waitFor('Code sent to your phone.');
  const { code } = await control('GET', `otp?phone=${SARA}`);
  await phone.type(1, code);
  await phone.press('Login');
  // The app asks for one permission after the other, the face check last.
  for (const step of ['Always-on location', 'Notifications', 'Camera for face']) {
    await phone.waitFor(step);
    await phone.press('Continue');
  }
  await phone.press('Allow microphone');
  await phone.press('Open auto-start settings');
  await phone.press('I enabled it, continue');
  await phone.until(() => phone.cameraRuns, 'the camera');
  await phone.press('Verify face');
  await phone.waitFor('My tasks today');
  assert.deepEqual(phone.faults, []);
});

test('photos from the gallery fill their fields', async () => {
  const phone = await openSignedIn(NIMA);
  phone.navigation().navigate('FisheriesLabForm', { farmId: 'farm-1', labId: 'lab-1-1' });
  await phone.press('Change box code photo');
  await phone.until(() => phone.shownPictures().includes(PICKED_PHOTO), 'the photo');
  assert.deepEqual(phone.faults, []);

  const traveller = await openSignedIn();
  traveller.navigation().navigate('MissionDetail', { missionId: 'mission-109' });
  await traveller.press('Expenses');
  await traveller.press('Add travel expense');
  await traveller.press('Gallery');
  await traveller.press('Remove photo');
  assert.deepEqual(traveller.faults, []);
});

test('a door code in front of the camera is punched', async () => {
  const phone = await openSignedIn(AMIR);
  await phone.press(/^Attendance/);
  await phone.press(/^Enter & exit with QR/);
  const showCode = await phone.until(() => phone.showCode, 'the scanner');
  const [{ workPlaceId, qrToken }] = await control('GET', 'state/attendance/qrCodes');
  showCode(`velm-att:v1:${workPlaceId}:${qrToken}`);
  await phone.waitFor('At work');
  assert.deepEqual(phone.faults, []);
});

test('a tag held to the phone is punched, and the phone told', async () => {
  const phone = await openSignedIn();
  const reader = (call) =>
    phone.until(
      () => phone.calls.some(({ name }) => name === `NfcAttendanceModule.${call}`),
      `the reader's ${call}`,
    );
  await reader('startListening');
  const [{ uid }] = await control('GET', 'state/attendance/tags');
  phone.emit('velmNfcTag', { uid });
  await reader('markSuccess');
  assert.deepEqual(phone.faults, []);
});

/** Sara and Hossein, each on a phone of their own, in a call. */
async function talk() {
  const sara = await openSignedIn();
  const hossein = await openSignedIn(HOSSEIN);
  await sara.press(/^Call/);
  await sara.press(/^Call .*احمدی/);
  await sara.waitFor(/Calling/);
  hossein.setInFront(false);
  hossein.setInFront(true);
  await hossein.press('Answer');
  for (const phone of [sara, hossein]) await phone.waitFor(/^00:/);
  return [sara, hossein];
}

async function hangUp(phones) {
  await phones[0].press('End call');
  for (const phone of phones) await phone.press('Confirm end');
  for (const phone of phones) {
    await phone.until(() => phone.microphones.size === 0 && !phone.service, 'silence');
    assert.deepEqual(phone.faults, []);
  }
}

test('two phones talk until both hang up', async () => {
  await hangUp(await talk());
});

test('a locked phone still hears its call', async () => {
  const [sara, hossein] = await talk();
  sara.setInFront(false);
  assert.ok(sara.service?.hears, 'Android silences the microphone');
  const earlier = sara.calls.length;
  const asks = ({ name, values }) => name === 'Networking.sendRequest' && /signals/.test(values[1]);
  await sara.until(() => sara.calls.slice(earlier).some(asks), 'a look for signals');
  sara.setInFront(true);
  await hangUp([sara, hossein]);
});

test('a spreadsheet is saved on old and new phones, and not without a connection', async () => {
  const places = { 28: 'Download', 34: 'Download/Velm' };
  for (const [apiLevel, folder] of Object.entries(places)) {
    const phone = await openSignedIn(SARA, { apiLevel: Number(apiLevel) });
    phone.navigation().navigate('MissionDetail', { missionId: 'mission-109' });
    await phone.press('Expenses');
    phone.setOnline(false);
    await phone.press('Download travel expense Excel');
    const { message } = await phone.until(() => phone.dialog, 'the failure');
    assert.match(message, /^Network error/);
    await phone.press('OK');
    phone.setOnline(true);
    await phone.press('Download travel expense Excel');
    const isSaved = (path) => dirname(path) === `${PUBLIC}/${folder}` && path.endsWith('.xlsx');
    await phone.until(() => [...phone.files.held.keys()].some(isSaved), `the file in ${folder}`);
    assert.deepEqual(phone.faults, []);
  }
});

test('a question that the phone still shows after the lock answers nothing', async () => {
  const phone = await openSignedIn();
  await phone.press('Settings');
  await phone.press('Log out');
  const { buttons } = await phone.until(() => phone.dialog, 'the question');
  phone.store.set('velmFaceVerifiedUntil', '1');
  phone.setInFront(false);
  phone.setInFront(true);
  await phone.waitFor('Verify face');
  buttons.find(({ text }) => text === 'Log out').press();
  await phone.settle();
  assert.ok(phone.sees('Verify face'), 'The question has signed out');
  assert.deepEqual(phone.faults, []);
});
