import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openSignedIn } from './app.mjs';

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

/** These close at once: a scanner that isn't used, a letter that was sent, a call that nobody makes. */
const SENT_BACK = [
  'QrAttendance',
  'CorrespondenceCompose',
  'OutgoingCall',
  'IncomingCall',
  'ActiveCall',
];

test('every screen opens', async () => {
  const phone = await openSignedIn();
  const navigation = phone.navigation();
  for (const name of navigation.getState().routeNames) {
    navigation.navigate(name, RECORDS);
    await phone.settle();
    if (!SENT_BACK.includes(name)) assert.equal(navigation.getState().routes.at(-1).name, name);
    navigation.popToTop();
    await phone.settle();
  }
  assert.deepEqual(phone.faults, []);
});
