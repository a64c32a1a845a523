import { httpRequest } from '../platform/http';
import { abortError } from '../platform/httpFailures';
import { api } from './api';
import { clearStoredSession, loadSession } from './sessionStore';
import { answered } from './failures';
import { scriptHttp, type Scripted, type SentRequest } from './scriptedHttp';
import {
  authFetch,
  GatewayError,
  getBaseUrl,
  getGamesWsPath,
  getGamesWsUrl,
  getRefreshToken,
  getToken,
  handleErr,
  logoutAuth,
  refreshSession,
  setBaseUrl,
  setRefreshToken,
  setSessionExpiredHandler,
  setToken,
} from './transport';

jest.mock('../platform/http', () => ({
  ...jest.requireActual<object>('../platform/http'),
  httpRequest: jest.fn(),
}));

jest.mock('../platform/secureStore', () => {
  const held = new Map<string, string>();
  const later = () => new Promise((resolve) => setTimeout(resolve, 2));
  return {
    secureStore: {
      getItem: async (key: string) => held.get(key) ?? null,
      setItem: async (key: string, value: string) => {
        await later();
        held.set(key, value);
      },
      removeItem: async (key: string) => void held.delete(key),
    },
  };
});

const answerRequests = (answer: Parameters<typeof scriptHttp>[1]) =>
  scriptHttp(jest.mocked(httpRequest), answer);

const REFRESH = '/authentication/api/v1/refresh';
const renewed = { token: 'new', refreshToken: 'refresh-2', refreshExpiresAt: '2030-01-01' };
const bearer = (request: SentRequest) => request.headers?.Authorization;
const expired = jest.fn();

/** Accepts only the renewed token, and answers a refresh as given. */
function gatewayWithExpiredToken(refreshAnswer: Scripted | Promise<Scripted>) {
  return answerRequests((request) => {
    if (request.path === REFRESH) return refreshAnswer;
    return bearer(request) === 'Bearer new'
      ? { body: { data: request.path } }
      : { status: 401, body: { error: `no ${request.path}` } };
  });
}

beforeEach(async () => {
  await clearStoredSession();
  setToken('old');
  setRefreshToken('refresh-1');
  setSessionExpiredHandler(expired);
  expired.mockReset();
});

test('requests refused at the same time share one refresh and are each sent once more', async () => {
  const sent = gatewayWithExpiredToken({ body: renewed });

  const answers = await Promise.all([api.getMe(), api.getMySettings(), api.getMyActiveLeave()]);

  expect(answers.every((answer) => answer.data)).toBe(true);
  expect(sent.filter(({ path }) => path === REFRESH)).toEqual([
    expect.objectContaining({
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: '{"refreshToken":"refresh-1"}',
    }),
  ]);
  expect(sent).toHaveLength(7);
  expect(await loadSession()).toEqual(renewed);
});

test('what was refused with an older token is only sent again, and a lost refresh asked for twice', async () => {
  const answers = [new Error('Network request failed'), { body: renewed }];
  const sent = answerRequests(async (request) => {
    if (request.path === REFRESH) return answers.shift()!;
    // Refused only after the other one has renewed the token.
    if (request.path.includes('settings')) while (getToken() === 'old') await Promise.resolve();
    return bearer(request) === 'Bearer new' ? { body: { data: 1 } } : { status: 401 };
  });
  await Promise.all([api.getMe(), api.getMySettings()]);
  expect(sent.filter(({ path }) => path === REFRESH)).toHaveLength(2);
  expect(getRefreshToken()).toBe('refresh-2');
});

test('a refresh during the storing of new tokens joins the running one', async () => {
  const sent = gatewayWithExpiredToken({ body: renewed });
  const first = refreshSession();
  while (getToken() !== 'new') await Promise.resolve();
  await Promise.all([first, refreshSession()]);
  expect(sent).toHaveLength(1);
});

test('the resend keeps time-out, progress and body, and its own 401 is final', async () => {
  const sent = answerRequests(({ path }) =>
    path === REFRESH ? { body: renewed } : { status: 401, body: { error: 'still no' } },
  );
  const url = `${getBaseUrl()}/attendance/api/v1/x`;
  const body = [{ name: 'image', value: { uri: 'file:///a', type: 'image/jpeg', name: 'a' } }];
  const answer = await authFetch(url, { method: 'POST', body }, jest.fn(), 5);
  expect(answer.status).toBe(401);
  const attempts = sent.filter(({ path }) => path !== REFRESH);
  expect(attempts).toHaveLength(2);
  for (const attempt of attempts) {
    expect(attempt).toMatchObject({ body, timeoutMs: 5, onUploadProgress: expect.any(Function) });
  }
  expect(expired).not.toHaveBeenCalled();
});

test.each([
  [
    'refused for good',
    { status: 401, body: { error: 'Invalid or expired refresh token' } },
    1,
    'signedOut',
  ],
  ['timed out', abortError(), 0, 'slow'],
  ['unreachable', new Error('Network request failed'), 0, 'offline'],
  ['broken', { status: 500, body: { error: 'database' } }, 0, 'refused'],
])('a refresh that is %s', async (_, refreshAnswer, sessionsEnded, kind) => {
  gatewayWithExpiredToken(refreshAnswer);
  expired.mockImplementation(() => {
    throw new Error('handler');
  });
  await expect(api.getMe()).rejects.toMatchObject({
    status: 401,
    message: 'no /authentication/api/v1/me',
    kind,
  });
  expect(expired).toHaveBeenCalledTimes(sessionsEnded);
  expect(getToken()).toBe('old');
  expect(getRefreshToken()).toBe('refresh-1');
});

describe('a refresh answered after the session it belonged to', () => {
  function lateRefresh() {
    let answer!: (value: Scripted) => void;
    const answered = new Promise<Scripted>((resolve) => (answer = resolve));
    gatewayWithExpiredToken(answered);
    return { answer, waiting: api.getMe().catch((error: unknown) => error) };
  }

  test('does not bring a signed-out session back', async () => {
    const { answer, waiting } = lateRefresh();
    await new Promise((resolve) => setTimeout(resolve));
    setToken(null);
    setRefreshToken(null);
    answer({ body: renewed });
    expect(await waiting).toMatchObject({ status: 401 });
    expect(getToken()).toBeNull();
    expect(await loadSession()).toEqual({
      token: null,
      refreshToken: null,
      refreshExpiresAt: null,
    });
    expect(expired).not.toHaveBeenCalled();
  });

  test('neither replaces nor ends the next session', async () => {
    for (const late of [
      { body: renewed },
      { status: 401, body: { error: 'Invalid or expired refresh token' } },
    ]) {
      setToken('old');
      setRefreshToken('refresh-1');
      const { answer, waiting } = lateRefresh();
      await new Promise((resolve) => setTimeout(resolve));
      setToken('other user');
      setRefreshToken('other refresh');
      answer(late);
      await waiting;
      expect([getToken(), getRefreshToken()]).toEqual(['other user', 'other refresh']);
      expect(expired).not.toHaveBeenCalled();
    }
  });

  test('leaves nothing stored when the sign-out comes during the storing', async () => {
    gatewayWithExpiredToken({ body: renewed });
    const outcome = refreshSession().catch((error: Error) => error.message);
    while (getToken() !== 'new') await Promise.resolve();
    setToken(null);
    setRefreshToken(null);
    await clearStoredSession();
    expect(await outcome).toBe('session_changed');
    expect((await loadSession()).token).toBeNull();
  });
});

test('signing in and out is never followed by a refresh, a look-alike path is', async () => {
  const sent = answerRequests(() => ({ status: 401 }));
  await expect(api.loginWithOtp('0912', '123456')).rejects.toMatchObject({
    status: 401,
    kind: 'refused',
  });
  await expect(api.getPublicAppUpdatePolicy()).rejects.toMatchObject({ status: 401 });
  expect(sent.map(bearer)).toEqual([undefined, undefined]);

  await api.setUserLanguage('fa');
  expect(sent.at(-1)?.path).toBe(REFRESH);

  sent.length = 0;
  await logoutAuth();
  expect(sent).toMatchObject([{ path: '/authentication/api/v1/logout', body: '{}' }]);
  expect([getToken(), getRefreshToken()]).toEqual([null, null]);
  await expect(refreshSession()).rejects.toThrow('no_refresh_token');
  expect(sent).toHaveLength(1);
});

test.each([
  [{ status: 500, body: { error: '', message: 'x' } }, { message: '' }],
  [{ status: 500, body: { message: 'x' } }, { message: 'x' }],
  [{ status: 502, statusText: 'Bad Gateway', text: '<html>' }, { message: 'Bad Gateway' }],
  [{ status: 502, text: '[1]' }, { message: 'HTTP 502' }],
  [
    { status: 429, body: { error: 5, reason: 'punch_cooldown', code: 7, retryAfterSeconds: 30 } },
    { message: '5', reason: 'punch_cooldown', code: '7', retryAfterSeconds: 30, status: 429 },
  ],
  [
    { status: 409, body: { error: 'e', code: '', details: { a: 1 }, messageFa: 'نه' } },
    { code: undefined, details: { a: 1 }, messageFa: 'نه' },
  ],
  [{ text: '<!doctype html><h1>Log in to the Wi-Fi</h1>' }, { kind: 'offline' }],
  [abortError(), { kind: 'slow', message: 'Request timeout. Check network and try again.' }],
  [
    new Error('Network request failed'),
    { kind: 'offline', message: 'Network error. Check connection and try again.' },
  ],
])('answer %j fails as its caller expects', async (answer, expected) => {
  answerRequests(() => answer);
  await expect(api.getSystemSettings()).rejects.toMatchObject(expected);
});

test('a refusal that speaks of a network error stays a refusal', () => {
  const refusal = new GatewayError({ status: 409 }, { error: 'Network error at the gate' });
  expect(() => handleErr(refusal)).toThrow(refusal);
});

test.each(['ok', '"ok"'])('%j answers no question, and any change', async (text) => {
  answerRequests(() => ({ text }));
  await expect(api.getMe()).rejects.toMatchObject({ kind: 'offline' });
  expect(await answered(api.cancelMission(1))).toBeDefined();
});

test.each([
  ['', undefined],
  ['null', undefined],
  ['{}', undefined],
  ['{"success":true}', undefined],
  ['[{"_id":"1"}]', [{ _id: '1' }]],
  // Fields and entries that hold nothing are not there.
  ['{"data":[null,{},{"_id":"1","role":null}]}', [{ _id: '1', role: undefined }]],
  // A truck is known by its place.
  ['{"data":{"trucks":[null,{},{"carNo":"1"}]}}', { trucks: [{}, {}, { carNo: '1' }] }],
  // Here null says 0.
  ['{"data":{"trackingAfterWorkMinutes":null}}', { trackingAfterWorkMinutes: null }],
])('the answer %s is read as it was meant', async (text, data) => {
  answerRequests(() => ({ text }));
  expect((await api.getMyLeaveRequests()).data).toEqual(data);
});

test('the games socket stands on the origin of the gateway', () => {
  const before = getBaseUrl();
  setBaseUrl('https://gw.example:8443/gtw/');
  setBaseUrl('');
  expect(getBaseUrl()).toBe('https://gw.example:8443/gtw');
  expect(getGamesWsUrl()).toBe('https://gw.example:8443');
  expect(getGamesWsPath()).toBe('/gtw/games/socket.io');
  setBaseUrl(before);
});
