import assert from 'node:assert/strict';
import { test } from 'node:test';
import { control, openPhone, openSignedIn, SARA } from './app.mjs';

test('somebody signs in and passes the face check', async () => {
  const phone = openPhone({ store: { '@velm/faceCaptureVariantId': '1' } });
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

/** Each screen takes what it knows of these. */
const RECORDS = {
  accountId: 'cash-farm',
  advanceId: 'advance-14',
  campaignId: 'campaign-autumn',
  competitionId: 'cup',
  factoryId: 'factory-1',
  farmId: 'farm-1',
  id: 'contract-feed',
  item: { farmName: 'Farm', productName: 'Trout' },
  inspectionId: 'inspection-1-1',
  kind: 'inspection',
  labId: 'lab-1-1',
  letterId: 'letter-pumps',
  missionId: 'mission-112',
  planId: 'plan-1-1',
  recordId: 'inspection-1-1',
  sessionId: 'session-1',
  userId: 'emp-sara',
};

test('every screen opens', async () => {
  const phone = await openSignedIn();
  await phone.settle();
  const navigation = phone.navigation();
  for (const name of navigation.getState().routeNames) {
    const before = phone.faults.length;
    navigation.navigate(name, RECORDS);
    await phone.settle();
    for (const f of phone.faults.slice(before)) console.log(name, f.slice(0, 500));
    navigation.popToTop();
    await phone.settle();
  }
  assert.deepEqual(phone.faults, []);
});
