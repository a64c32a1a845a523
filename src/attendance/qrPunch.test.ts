import { AppEvent, onAppEvent } from '../core/events';
import { i18n } from '../core/i18n';
import { registerAppToast } from '../core/toast';
import { scriptHttp, type Scripted, type SentRequest } from '../gateway/scriptedHttp';
import { setToken } from '../gateway/transport';
import { httpRequest } from '../platform/http';
import { endAttendanceAtSignOut } from '../session/punchHandover';
import { parseAttendanceQrPayload, punchByQr, resumeQrPunchAfterFaceVerify } from './qrPunch';

jest.mock('../platform/http', () => ({
  ...jest.requireActual<object>('../platform/http'),
  httpRequest: jest.fn(),
}));
jest.mock('./trackingController', () => ({
  startAttendanceTracking: jest.fn(),
  stopTrackingOnLogout: jest.fn(),
}));
jest.mock('./punchPresence', () => ({ collectPunchPresenceFields: async () => ({}) }));

const CODE = { workPlaceId: 'vanak', qrToken: 'a:b' };
const QUEUE = 'velm_pending_nfc_qr_punches';

let answer: Scripted;
let sent: SentRequest[];
let toasts: string[];
const verifyFace = () => localStorage.setItem('velmFaceVerifiedUntil', String(Date.now() + 60_000));

beforeEach(async () => {
  localStorage.clear();
  await i18n.changeLanguage('en');
  setToken('sara-token');
  answer = { body: { data: { type: 'enter', workPlaceId: { name: 'Vanak' } } } };
  toasts = [];
  sent = [];
  scriptHttp(jest.mocked(httpRequest), (request) => {
    if (request.method === 'GET') return { body: { data: { checks: [] } } };
    sent.push(request);
    return answer;
  });
  registerAppToast((message) => toasts.push(message));
});

it.each([
  ['velm-att:v1:vanak:a:b', CODE],
  ['  velm-att:v1: vanak : a:b \n', CODE],
  ['velm-att:v1:vanak: ', null],
  ['velm-att:v1:vanak', null],
  ['velm-att:v2:vanak:a', null],
  ['Velm-att:v1:vanak:a', null],
  ['https://example.org', null],
  [undefined, null],
])('reads the door code %j', (text, code) => {
  expect(parseAttendanceQrPayload(text)).toEqual(code);
});

it('punches at once, or right after the face check, and tells the screens', async () => {
  const heard: unknown[] = [];
  const stop = onAppEvent(AppEvent.ATTENDANCE, (payload) => heard.push(payload));
  await punchByQr(CODE);
  expect(sent).toEqual([]);
  verifyFace();
  await resumeQrPunchAfterFaceVerify();
  expect(await punchByQr(CODE)).toEqual({ done: true });
  stop();
  expect(sent.map(({ body }) => JSON.parse(String(body)))).toMatchObject([CODE, CODE]);
  expect(heard).toEqual(Array(2).fill({ type: 'enter', source: 'qr' }));
  expect(toasts.at(-1)).toBe('Enter recorded — Vanak');
});

it.each([
  ['a moment ago', 299_000, 1],
  ['too long ago', 301_000, 0],
])('punches a code that was kept by an app closed %s', async (_case, age, punches) => {
  verifyFace();
  localStorage.setItem('velmPendingQrAfterFace', JSON.stringify(CODE));
  localStorage.setItem('velmPendingQrAfterFaceAt', String(Date.now() - age));
  await Promise.all([resumeQrPunchAfterFaceVerify(), resumeQrPunchAfterFaceVerify()]);
  expect(sent).toHaveLength(punches);
});

it("gives the kept code up at sign-out, and says so: it is not the next employee's", async () => {
  await punchByQr(CODE);
  endAttendanceAtSignOut();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(toasts.at(-1)).toMatch(/^Your punch at .+ was not recorded/);
  setToken('amir-token');
  verifyFace();
  await resumeQrPunchAfterFaceVerify();
  expect(sent).toEqual([]);
});

it.each<[string, Scripted, string]>([
  ['a known reason', { status: 403, body: { reason: 'gps_outside', message: 'x' } }, 'GPS shows'],
  [
    'words about the network',
    { status: 403, body: { reason: 'wifi_required', message: 'Connect to the company network' } },
    'Connect to company',
  ],
  [
    'its own words',
    { status: 409, body: { reason: 'x', message: 'Closed today' } },
    'Closed today',
  ],
  ['no words', { status: 409, body: { reason: 'x' }, statusText: '' }, 'QR attendance failed'],
])('says why a punch is refused with %s', async (_case, refusal, text) => {
  verifyFace();
  answer = refusal;
  const { done, failure } = await punchByQr(CODE);
  expect(done).toBe(false);
  expect(failure).toContain(text);
  expect(localStorage.getItem(QUEUE)).toBe('[]');
});
