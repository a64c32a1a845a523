import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openSignedIn, openSignedInPhone, SARA, until } from './app.mjs';

const KAVEH = '09120000016';
const SMALL = { width: 360, height: 640 };

/** Lets the test see what the page does with sound; before its first call. */
const listenIn = (page) =>
  page.evaluate(() => {
    window.connections = [];
    window.microphones = [];
    window.RTCPeerConnection = class extends window.RTCPeerConnection {
      constructor(configuration) {
        super(configuration);
        window.connections.push(this);
      }
    };
    const media = window.navigator.mediaDevices;
    const open = media.getUserMedia.bind(media);
    media.getUserMedia = async (kinds) => {
      const stream = await open(kinds);
      window.microphones.push(...stream.getTracks());
      return stream;
    };
  });

const openMicrophones = (page) =>
  page.evaluate(() => window.microphones.filter((one) => one.readyState === 'live').length);

/** What has come out of the loudspeaker so far, for each of the others on the line. */
const heard = (page) =>
  page.evaluate(async () => {
    const open = window.connections.filter((one) => one.connectionState === 'connected');
    const reports = await Promise.all(open.map((one) => one.getStats()));
    return reports.map(
      (report) =>
        [...report.values()].find(({ type }) => type === 'inbound-rtp')?.totalAudioEnergy ?? 0,
    );
  });

/** Waits until the phone hears so many others speak. */
async function hears(page, others = 1) {
  let before = [];
  await until(async () => {
    const now = await heard(page);
    const louder = now.filter((energy, index) => energy > before[index]);
    before = now;
    return louder.length === others;
  }, `${others} voices`);
}

/** What the shade says of the call that goes on. */
const ongoing = async (page) =>
  (await device(page, 'notifications')).filter((one) => one.ongoing).map(({ body }) => body);

/** A phone looks for calls whenever the user comes back to it. */
async function lookAt(page) {
  await device(page, 'setAppState', 'background');
  await device(page, 'setAppState', 'active');
}

test('two colleagues talk, leave, come back and agree on the end', async () => {
  const sara = await openSignedIn(SARA, { viewport: SMALL });
  const kaveh = await openSignedInPhone(KAVEH, { viewport: SMALL, language: 'en' });
  const both = [sara, kaveh];
  for (const page of both) await listenIn(page);

  await button(sara, /^تماس/).click();
  await button(sara, 'تماس با کاوه نوری').dblclick();
  await sara.getByText('در حال برقراری').waitFor();
  await lookAt(kaveh);
  await button(kaveh, 'Answer').dblclick();
  for (const page of both) await hears(page);
  assert.deepEqual([await ongoing(sara), await ongoing(kaveh)], [['کاوه نوری'], ['سارا محمدی']]);

  await button(sara, 'قطع میکروفون').click();
  await device(sara, 'back');
  await button(sara, 'برای بازگشت به تماس بزنید').click();
  await button(sara, 'وصل میکروفون').click();

  for (let times = 0; times < 2; times += 1) {
    await button(kaveh, 'Leave call').click();
    await until(async () => (await openMicrophones(kaveh)) === 0, 'the closed microphone');
    assert.deepEqual(await ongoing(kaveh), []);
    await button(kaveh, 'Tap to rejoin').click();
    await button(kaveh, 'Leave call').waitFor();
  }
  for (const page of both) await hears(page);

  await button(sara, 'پایان تماس').click();
  await button(sara, 'تأیید پایان').click();
  await button(kaveh, 'Confirm end').click();
  for (const page of both) {
    await until(async () => (await openMicrophones(page)) === 0, 'the closed microphone');
    assert.deepEqual([await ongoing(page), page.faults], [[], []]);
  }
});

test('a phone stops ringing when the caller gives up, and a call without a microphone is over', async () => {
  const sara = await openSignedIn(SARA, { viewport: SMALL });
  const kaveh = await openSignedInPhone(KAVEH, { viewport: SMALL, language: 'en' });
  for (const page of [sara, kaveh]) await listenIn(page);
  const rings = async () => {
    const calls = await device(kaveh, 'nativeCalls');
    return calls.findLast(({ module }) => module === 'Vibration').method === 'vibrate';
  };

  await button(sara, /^تماس/).click();
  await button(sara, 'تماس با کاوه نوری').click();
  await sara.getByText('در حال برقراری').waitFor();
  await lookAt(kaveh);
  await button(kaveh, 'Answer').waitFor();
  assert.ok(await rings());
  await device(sara, 'back');
  await button(kaveh, 'Answer').waitFor({ state: 'detached' });
  assert.ok(!(await rings()));
  assert.deepEqual(await device(kaveh, 'notifications'), []);

  await button(sara, 'تماس با کاوه نوری').click();
  await lookAt(kaveh);
  await button(kaveh, 'Decline').click();
  await sara.getByText('در حال برقراری').waitFor({ state: 'detached' });

  // A refused microphone leaves no call behind in which nobody can be heard.
  await button(sara, 'تماس با کاوه نوری').click();
  await lookAt(kaveh);
  await device(kaveh, 'setPermission', 'microphone', 'denied');
  await button(kaveh, 'Answer').click();
  await kaveh.getByText('allow Velm to use the microphone').waitFor();
  await button(sara, 'تماس با کاوه نوری').waitFor();
  for (const page of [sara, kaveh]) {
    await until(async () => (await openMicrophones(page)) === 0, 'the closed microphone');
    assert.deepEqual(page.faults, []);
  }
});

test('three colleagues of a group talk to each other', async () => {
  const memberIds = ['emp-sara', 'emp-kaveh', 'emp-hossein'];
  const group = { id: 'north', type: 'group', title: 'صید شمال', memberIds };
  const conversation = { ...group, createdAt: new Date().toISOString(), readAt: {}, groupKeys: {} };
  const sara = await openSignedIn(SARA, {
    viewport: SMALL,
    prepare: () => control('PUT', 'state/messaging/conversations', [conversation]),
  });
  const others = [
    await openSignedInPhone(KAVEH, { viewport: SMALL }),
    await openSignedInPhone('09120000014', { viewport: SMALL }),
  ];
  const all = [sara, ...others];
  for (const page of all) {
    await listenIn(page);
    await button(page, /^چت/).click();
    await button(page, /^صید شمال/).click();
    await button(page, 'تماس').dblclick();
    await page.getByText('تماس گروهی برقرار است').waitFor();
  }
  for (const page of all) await hears(page, 2);
  assert.deepEqual(await ongoing(others[0]), ['تماس گروهی']);

  await device(others[0], 'back');
  await until(async () => (await openMicrophones(others[0])) === 0, 'the closed microphone');
  assert.deepEqual(await ongoing(others[0]), []);
  await hears(sara, 1);
  // Both of them have talked with those who stayed: one had offered the connection, the other not.
  for (const page of [others[0], sara]) {
    if (await openMicrophones(page)) await device(page, 'back');
    await button(page, 'تماس').click();
    for (const one of all) await hears(one, 2);
  }
  await button(sara, 'پایان').click();
  for (const page of all) {
    await until(async () => (await openMicrophones(page)) === 0, 'the closed microphone');
    assert.deepEqual(page.faults, []);
  }
  await button(others[1], 'تماس').waitFor();
});
