import { AppEvent, onAppEvent } from '../core/events';
import { registerAppToast } from '../core/toast';
import { scriptHttp, type Scripted, type SentRequest } from '../gateway/scriptedHttp';
import { setToken } from '../gateway/transport';
import { closeAlerts, showAlert } from '../platform/alert';
import { updateDevice } from '../platform/browser/device';
import { holdTag } from '../platform/browser/modules/nfc';
import { httpRequest } from '../platform/http';
import { keyValueStore } from '../platform/keyValueStore';
import { createFaceGuard } from '../session/faceGuard';
import {
  noteFaceCheckPassed,
  noteFaceLock,
  registerFaceSessionLockHandler,
} from '../session/faceLock';
import { resumeNfcPunchAfterFaceVerify, startNfcAttendance, stopNfcAttendance } from './nfcPunch';
import { flushOfflinePunches } from './offlinePunches';
import { enqueueOfflinePunch } from './punchQueue';
import { claimQueuesFor } from './queueOwner';
import { clearPendingNfcPunchAfterFace } from './refusedPunches';

jest.mock('../platform/http', () => ({
  ...jest.requireActual<object>('../platform/http'),
  httpRequest: jest.fn(),
}));
jest.mock('../platform/alert', () => ({ showAlert: jest.fn(), closeAlerts: jest.fn() }));
jest.mock('./trackingController', () => ({ startAttendanceTracking: jest.fn() }));
jest.mock('./punchPresence', () => ({
  collectPunchPresenceFields: async () => ({ wifiSsid: 'Velm' }),
}));

const QUEUE = 'velm_pending_nfc_qr_punches';
const HOUR = 3_600_000;
const FACE_DUE = { status: 403, body: { reason: 'face_session_required' } };
const RECORDED = { body: { data: { type: 'enter' } } };
const LEAVE_SOON = { status: 409, body: { reason: 'early_leave_exit', messageFa: 'مطمئنید؟' } };

let answers: (Scripted | Promise<Scripted>)[];
let sent: SentRequest[];
let history: object[] | null;
let toasts: string[];
const askForFace = jest.fn();

const bodies = () => sent.map(({ body }) => JSON.parse(String(body)) as Record<string, unknown>);
const waiting = () => JSON.parse(localStorage.getItem(QUEUE) ?? '[]') as { body: object }[];
const settle = () => jest.advanceTimersByTimeAsync(5);
const verifyFace = () =>
  localStorage.setItem('velmFaceVerifiedUntil', String(Date.now() + 24 * HOUR));

async function tap(uid = 'tag') {
  holdTag(uid);
  await settle();
}

async function signIn(user: string) {
  setToken(null);
  await claimQueuesFor(user);
  setToken(`${user}-token`);
  verifyFace();
}

beforeEach(async () => {
  jest.useFakeTimers({ now: Date.UTC(2026, 4, 4, 5) });
  localStorage.clear();
  answers = [];
  history = [];
  toasts = [];
  sent = [];
  scriptHttp(jest.mocked(httpRequest), (request) => {
    if (request.method === 'GET') return { body: { data: history } };
    sent.push(request);
    return answers.shift() ?? RECORDED;
  });
  registerAppToast((message) => toasts.push(message.replace(/[\u2067\u2069]/g, '')));
  registerFaceSessionLockHandler(askForFace);
  jest.mocked(showAlert).mockReset();
  askForFace.mockReset();
  // Each test has an employee of its own, without the last one's cooldown.
  await signIn('before');
  await signIn('leila');
  await startNfcAttendance();
  await settle();
});

afterEach(async () => {
  await stopNfcAttendance();
  await clearPendingNfcPunchAfterFace();
  jest.useRealTimers();
});

it('records one punch for a tag that is read twice, and says where', async () => {
  const heard: unknown[] = [];
  const stop = onAppEvent(AppEvent.ATTENDANCE, (payload) => heard.push(payload));
  answers = [{ body: { meta: { type: 'exit', nfcLabel: 'در اصلی', workPlaceName: 'ونک' } } }];
  holdTag('tag');
  holdTag('tag');
  await settle();
  stop();
  expect(bodies()).toEqual([{ nfcUid: 'tag', wifiSsid: 'Velm' }]);
  expect(toasts).toEqual(['خروج ثبت شد — در اصلی · ونک']);
  expect(heard).toEqual([{ type: 'exit', source: 'nfc' }]);
});

it('asks for patience until two minutes have passed', async () => {
  await tap();
  await jest.advanceTimersByTimeAsync(119_500 - 5);
  await tap();
  expect(toasts.at(-1)).toBe('برای جلوگیری از ثبت اشتباه، 1 ثانیه صبر کنید.');
  await jest.advanceTimersByTimeAsync(500);
  await tap();
  expect(sent).toHaveLength(2);
});

it('lets the next employee punch right after the last one', async () => {
  await tap();
  await signIn('amir');
  await tap();
  expect(sent.map(({ headers }) => headers?.Authorization).at(-1)).toBe('Bearer amir-token');
  expect(sent).toHaveLength(2);
});

it.each<[string, Scripted]>([
  ['network', new Error('Network request failed')],
  ['gateway', { status: 500 }],
])('keeps the punch when the %s fails', async (_case, failure) => {
  answers = [failure];
  await tap();
  const occurredAt = new Date(Date.now() - 5).toISOString();
  expect(waiting().map(({ body }) => body)).toEqual([
    { nfcUid: 'tag', wifiSsid: 'Velm', occurredAt },
  ]);
  expect(toasts).toHaveLength(1);
});

it('records a punch at the door also while nothing can be read', async () => {
  history = null;
  await tap();
  expect(bodies()).toEqual([{ nfcUid: 'tag', wifiSsid: 'Velm' }]);
  expect(waiting()).toEqual([]);
});

it('says at the door that a punch is recorded when only the answer was lost', async () => {
  const timestamp = new Date().toISOString();
  history = [{ _id: 'c1', type: 'exit', source: 'nfc', timestamp, receivedAt: timestamp }];
  answers = [new Error('Network request failed')];
  await tap();
  expect(toasts).toEqual(['خروج با NFC ثبت شد']);
  expect(waiting()).toEqual([]);
});

it('keeps a punch for its owner when somebody else signs in before it is through', async () => {
  await signIn('sara');
  let fail: (failure: Scripted) => void = () => {};
  answers = [new Promise((resolve) => (fail = resolve))];
  await tap();
  await signIn('amir');
  fail(new Error('Network request failed'));
  await settle();
  expect(waiting()).toEqual([]);
  await signIn('sara');
  expect(waiting()).toHaveLength(1);
});

it.each([
  ['confirmed', 1, [{}, { confirmEarlyLeaveExit: true }]],
  ['declined', 0, [{}]],
  ['dismissed', null, [{}]],
])('a leave question that is %s', async (_case, button, requests) => {
  answers = [LEAVE_SOON];
  await tap();
  const [title, message, buttons, options] = jest.mocked(showAlert).mock.calls[0]!;
  expect([title, message]).toEqual(['خروج زودتر از مرخصی', 'مطمئنید؟']);
  if (button === null) options?.onDismiss?.();
  else buttons?.[button]?.onPress?.();
  await settle();
  expect(bodies()).toEqual(requests.map((more) => ({ nfcUid: 'tag', wifiSsid: 'Velm', ...more })));

  // The reader is free again.
  await jest.advanceTimersByTimeAsync(120_000);
  await tap('next');
  expect(bodies().at(-1)).toMatchObject({ nfcUid: 'next' });
});

it('keeps a punch whose leave question the lock has closed', async () => {
  const guard = createFaceGuard(() => {});
  await guard.restore();
  answers = [LEAVE_SOON];
  await tap();
  const options = jest.mocked(showAlert).mock.calls[0]![3];
  jest.mocked(closeAlerts).mockImplementation(() => options?.onDismiss?.());
  const { removeMany } = keyValueStore;
  keyValueStore.removeMany = () => new Promise(() => {});
  guard.lockFaceSession();
  await settle();
  keyValueStore.removeMany = removeMany;
  expect(waiting()).toHaveLength(1);
  noteFaceLock(false);
});

describe('without a face session', () => {
  it('punches right after the face check, whichever side asked for it', async () => {
    answers = [FACE_DUE];
    await tap();
    expect(askForFace).toHaveBeenCalledTimes(1);
    await resumeNfcPunchAfterFaceVerify();
    expect(bodies().map(({ nfcUid }) => nfcUid)).toEqual(['tag', 'tag']);

    localStorage.removeItem('velmFaceVerifiedUntil');
    await tap('second');
    expect(askForFace).toHaveBeenCalledTimes(2);
    expect(sent).toHaveLength(2);
    const resumed = resumeNfcPunchAfterFaceVerify();
    await jest.advanceTimersByTimeAsync(300);
    verifyFace();
    await jest.advanceTimersByTimeAsync(120);
    await resumed;
    expect(bodies().at(-1)).toMatchObject({ nfcUid: 'second' });
    await resumeNfcPunchAfterFaceVerify();
    expect(sent).toHaveLength(3);
  });

  it('asks only once for the face when a waiting punch was refused before the check', async () => {
    await enqueueOfflinePunch({ body: { nfcUid: 'morning' } });
    let refuse: (answer: Scripted) => void = () => {};
    answers = [new Promise((resolve) => (refuse = resolve))];
    void flushOfflinePunches();
    localStorage.removeItem('velmFaceVerifiedUntil');
    await tap('evening');
    expect(askForFace).toHaveBeenCalledTimes(1);

    verifyFace();
    noteFaceCheckPassed();
    const resumed = resumeNfcPunchAfterFaceVerify();
    await settle();
    refuse(FACE_DUE);
    await settle();
    await resumed;
    expect(askForFace).toHaveBeenCalledTimes(1);
    expect(bodies().map(({ nfcUid }) => nfcUid)).toEqual(['morning', 'morning', 'evening']);
    expect(waiting()).toEqual([]);
  });

  it('punches nothing for somebody who has signed out', async () => {
    setToken(null);
    await tap();
    await signIn('amir');
    await resumeNfcPunchAfterFaceVerify();
    expect(sent).toEqual([]);
  });
});

it('lets punches that still wait go before a new one', async () => {
  await enqueueOfflinePunch({ body: { nfcUid: 'morning' } });
  let record: (answer: Scripted) => void = () => {};
  answers = [new Promise((resolve) => (record = resolve))];
  await tap('evening');
  expect(bodies().map(({ nfcUid }) => nfcUid)).toEqual(['morning']);
  record(RECORDED);
  await settle();
  expect(bodies().map(({ nfcUid }) => nfcUid)).toEqual(['morning', 'evening']);
});

it('keeps a refusal that nobody was there for in sight after the next punch', async () => {
  await enqueueOfflinePunch({ body: { nfcUid: 'unknown' } });
  answers = [{ status: 404, body: { error: 'This tag is not registered.' } }];
  await tap();
  expect(bodies()).toHaveLength(2);
  expect(JSON.parse(localStorage.getItem('velm_refused_punches') ?? '[]')).toHaveLength(1);
});

it('punches with the tap that opened the app, or brought it back', async () => {
  await stopNfcAttendance();
  holdTag('door');
  await startNfcAttendance();
  await settle();
  updateDevice({ appState: 'background' });
  await tap('gate');
  expect(bodies().map(({ nfcUid }) => nfcUid)).toEqual(['door', 'gate']);
});
