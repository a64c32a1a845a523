/*
 * Puts several phones into group calls and checks who hears whom, which microphones are open and
 * what the call screen tells. `addGroups` stores the groups before the first sign-in, and
 * `joinGroup` takes a page from the home screen into the call of the northern group. The tests
 * then disturb the call with a personal call, a notification, leaving and a refused microphone.
 * After each change they look at the other members too, since a call can be right on one phone and
 * wrong on the next.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  button,
  control,
  device,
  openSignedIn,
  openSignedInPhone,
  pressNews,
  SARA,
  until,
} from './app.mjs';
import {
  hears,
  hearsNobody,
  HOSSEIN,
  KAVEH,
  listenIn,
  lookAt,
  ongoing,
  openMicrophones,
  SMALL,
} from './calls.mjs';

/** Leaves groups of these members with the gateway. */
function addGroups({ north, south = [] }) {
  // Writing the state replaces the whole list of conversations, so these two groups are the only
  // ones at the start.
  const begun = { type: 'group', createdAt: new Date().toISOString(), readAt: {}, groupKeys: {} };
  return control('PUT', 'state/messaging/conversations', [
    { ...begun, id: 'north', title: 'صید شمال', memberIds: north },
    { ...begun, id: 'south', title: 'صید جنوب', memberIds: south },
  ]);
}

/** Follows a notification from Sara's call to a group's room, and calls from there. */
async function callFromNews(sara, conversationId) {
  await pressNews(sara, 'emp-sara', 'ChatRoom', { conversationId });
  await button(sara, 'تماس').click();
  await button(sara, 'پایان').waitFor();
}

async function joinGroup(page) {
  // Listening is set up before the call begins, so that the connections made by joining are
  // covered.
  await listenIn(page);
  await button(page, /^چت/).click();
  await button(page, /^صید شمال/).click();
  await button(page, 'تماس').dblclick();
  await page.getByText('تماس گروهی برقرار است').waitFor();
}

test('who talks to somebody else during a group call is not heard by the group', async () => {
  const kaveh = await openSignedIn(KAVEH, {
    viewport: SMALL,
    // The third colleague isn't in the northern group, so a call from him is a personal one beside
    // the group call. One member belongs to both groups and can later move from one call to the
    // other.
    prepare: () =>
      addGroups({ north: ['emp-sara', 'emp-kaveh'], south: ['emp-sara', 'emp-hossein'] }),
  });
  const sara = await openSignedInPhone(SARA, { viewport: SMALL });
  const hossein = await openSignedInPhone(HOSSEIN, { viewport: SMALL });
  for (const page of [kaveh, sara]) await joinGroup(page);
  // A separate loop, because nobody can be heard until both have joined.
  for (const page of [kaveh, sara]) await hears(page);

  await listenIn(hossein);
  await button(hossein, /^تماس/).click();
  await button(hossein, 'تماس با کاوه نوری').click();
  await lookAt(kaveh);
  await button(kaveh, 'پاسخ').click();
  // The text can be on the call screen and on the banner at once, so the locator is narrowed to
  // what is visible.
  const warning = kaveh.getByText('گروه صدای شما را نمی‌شنود').filter({ visible: true });
  await warning.waitFor();
  await hears(hossein);
  await hearsNobody(sara);

  await button(kaveh, 'کوچک کردن').first().click();
  const wayBack = button(kaveh, 'برای بازگشت به تماس بزنید');
  await wayBack.waitFor();
  // The call's own screen shows it until it has gone.
  await until(async () => (await warning.count()) === 1, 'the warning on the banner');
  await wayBack.click();
  await button(kaveh, 'خروج از تماس').click();
  // Leaving the personal call gives the voice back to the group without joining again.
  await hears(sara);

  // The call of another group takes this one's place.
  await callFromNews(sara, 'south');
  await hearsNobody(kaveh);
  for (const page of [kaveh, sara, hossein]) assert.deepEqual(page.faults, []);
});

test('three colleagues of a group talk to each other', async () => {
  const sara = await openSignedIn(SARA, {
    viewport: SMALL,
    prepare: () => addGroups({ north: ['emp-sara', 'emp-kaveh', 'emp-hossein'] }),
  });
  const others = [
    await openSignedInPhone(KAVEH, { viewport: SMALL }),
    await openSignedInPhone(HOSSEIN, { viewport: SMALL }),
  ];
  const all = [sara, ...others];
  for (const page of all) await joinGroup(page);
  // Two is the number of others each of the three must hear.
  for (const page of all) await hears(page, 2);
  assert.deepEqual(await ongoing(others[0]), ['تماس گروهی']);

  // Who reads a message meanwhile comes back to the same call, and isn't in it twice.
  await callFromNews(sara, 'north');

  await device(others[0], 'back');
  await until(async () => (await openMicrophones(others[0])) === 0, 'the closed microphone');
  assert.deepEqual(await ongoing(others[0]), []);
  await hears(sara, 1);
  // A second microphone here would mean that returning from the notification had joined the call
  // again.
  assert.equal(await sara.evaluate(() => window.microphones.length), 1);
  // Both of them have talked with those who stayed: one had offered the connection, the other not.
  for (const page of [others[0], sara]) {
    // The first of these has already left above, so just the second still has to press back. Each
    // is in the call again before the next one leaves, so two always remain to come back to.
    if (await openMicrophones(page)) await device(page, 'back');
    await until(async () => (await openMicrophones(page)) === 0, 'the closed microphone');
    await button(page, 'تماس').click();
    for (const one of all) await hears(one, 2);
  }

  // A failed call begins anew.
  await device(sara, 'back');
  // Without the microphone the call fails on this phone. Once the permission is back, the same
  // press has to start a fresh call and not return to the failed one.
  await device(sara, 'setPermission', 'microphone', 'denied');
  await button(sara, 'تماس').click();
  await sara.getByText('خطا در تماس').waitFor();
  await device(sara, 'setPermission', 'microphone', 'granted');
  await callFromNews(sara, 'north');
  for (const page of all) await hears(page, 2);

  await button(sara, 'پایان').click();
  // Ending the call on one phone must close the microphones on all three, unlike going back, which
  // left the others talking.
  for (const page of all) {
    await until(async () => (await openMicrophones(page)) === 0, 'the closed microphone');
    assert.deepEqual(page.faults, []);
  }
  await button(others[1], 'تماس').waitFor();
});
