import { api } from '../gateway/api';
import { scriptHttp, type Scripted, type SentRequest } from '../gateway/scriptedHttp';
import { loadSession, saveSession } from '../gateway/sessionStore';
import { getToken, setRefreshToken, setToken } from '../gateway/transport';
import { updateDevice } from '../platform/browser/device';
import { httpRequest } from '../platform/http';
import { requestFaceSessionLock } from './faceLock';
import { enterGameplaySession, leaveGameplaySession } from './gameplaySession';
import { resumePunchesAfterFaceCheck } from './punchHandover';
import { createSession, SIGNED_OUT, type SessionState } from './sessionControl';

jest.mock('./punchHandover', () => ({
  resumePunchesAfterFaceCheck: jest.fn(),
  endAttendanceAtSignOut: jest.fn(),
  collectNativeQueues: async () => {},
}));
jest.mock('../platform/http', () => ({
  ...jest.requireActual<object>('../platform/http'),
  httpRequest: jest.fn(),
}));
jest.mock('../platform/secureStore', () => {
  const held = new Map<string, string>();
  return {
    secureStore: {
      getItem: async (key: string) => held.get(key) ?? null,
      setItem: async (key: string, value: string) => void held.set(key, value),
      removeItem: async (key: string) => void held.delete(key),
    },
  };
});

const MINUTE = 60_000;
const SARA = { _id: 'sara', name: 'Sara' };
const OFFLINE = new Error('Network request failed');
const DEAD_REFRESH = { status: 401, body: { error: 'INVALID or expired refresh token' } };
const RENEWED = { body: { token: 'token-2', refreshToken: 'refresh-2' } };

type Answers = Record<string, Scripted | ((request: SentRequest) => Scripted | Promise<Scripted>)>;

let answers: Answers;
let sent: SentRequest[];
let state: SessionState;
let session: ReturnType<typeof createSession>;
let stop: () => void;

/** Starts the app's session and waits until what is stored has been restored. */
async function startApp() {
  state = { ...SIGNED_OUT, loading: true };
  session = createSession((change) => (state = { ...state, ...change }));
  stop = session.start();
  await until(() => !state.loading);
}

async function until(holds: () => boolean) {
  for (let turn = 0; turn < 200 && !holds(); turn += 1) await settle(1);
  expect(holds()).toBe(true);
}

const settle = (ms = 20) => new Promise((resolve) => setTimeout(resolve, ms));
const storedUntil = () => Number(localStorage.getItem('velmFaceVerifiedUntil'));
const sentTo = (end: string) => sent.filter(({ path }) => path.endsWith(end));

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  answers = {
    '/me': { body: { data: SARA } },
    '/refresh': RENEWED,
    '/login/otp': { body: { token: 'token-1', refreshToken: 'refresh-1', data: SARA } },
  };
  sent = scriptHttp(jest.mocked(httpRequest), (request) => {
    const end = Object.keys(answers).find((key) => request.path.endsWith(key));
    const answer = end ? answers[end] : undefined;
    return (typeof answer === 'function' ? answer(request) : answer) ?? {};
  });
});

afterEach(async () => {
  stop();
  await settle();
  setToken(null);
  setRefreshToken(null);
  await saveSession({ token: null, refreshToken: null, refreshExpiresAt: null });
  localStorage.clear();
  updateDevice({ appState: 'active' });
  jest.restoreAllMocks();
});

describe('start of the app', () => {
  it('asks nobody anything without a stored session', async () => {
    await startApp();
    expect(state).toEqual(SIGNED_OUT);
    expect(sent).toEqual([]);
  });

  it.each([
    ['the service knows the user', { body: { data: SARA } }, RENEWED, SARA],
    ['nobody answers', OFFLINE, OFFLINE, { token: 'token-1' }],
    ['the service is broken', { status: 500 }, { status: 500 }, { token: 'token-1' }],
    ['the refresh token has run out', { status: 500 }, DEAD_REFRESH, null],
  ] as const)('when %s', async (_case, me, refresh, user) => {
    answers = { ...answers, '/me': me, '/refresh': refresh };
    await saveSession({ token: 'token-1', refreshToken: 'refresh-1' });
    await startApp();
    expect(state.user).toEqual(user);
    expect((await loadSession()).token).toBe(user ? 'token-1' : null);
  });

  it('tells the service a language that was chosen without a network', async () => {
    localStorage.setItem('@velm_language', 'en');
    await saveSession({ token: 'token-1', refreshToken: 'refresh-1' });
    await startApp();
    expect(sentTo('/language')).toMatchObject([
      { body: '{"language":"en"}', headers: { Authorization: 'Bearer token-1' } },
    ]);
  });

  it('reads the user that an offline start left unknown on the next return', async () => {
    answers = { ...answers, '/me': OFFLINE, '/refresh': OFFLINE };
    await saveSession({ token: 'token-1', refreshToken: 'refresh-1' });
    await startApp();
    answers['/me'] = { body: { data: SARA } };
    updateDevice({ appState: 'background' });
    updateDevice({ appState: 'active' });
    await until(() => state.user?.name === 'Sara');
    await settle();
    expect(sentTo('/me')).toHaveLength(2);
  });

  it('finds an account that is locked', async () => {
    answers['/me'] = { body: { data: { ...SARA, locked: true } } };
    await saveSession({ token: 'token-1', refreshToken: 'refresh-1' });
    await startApp();
    expect(state.locked).toBe(true);
  });

  it('notices an account that is locked while the app runs, and unlocked again', async () => {
    await saveSession({ token: 'token-0', refreshToken: 'refresh-0' });
    await startApp();
    expect(state.locked).toBe(false);
    answers['/my-active'] = { status: 403, body: { code: 'account_locked' } };
    await expect(api.getMyActiveLeave()).rejects.toThrow();
    expect(state.locked).toBe(true);
    updateDevice({ appState: 'background' });
    updateDevice({ appState: 'active' });
    await until(() => !state.locked);
  });

  it('renews an access token that has run out', async () => {
    answers['/me'] = ({ headers }) =>
      headers?.Authorization === 'Bearer token-2' ? { body: { data: SARA } } : { status: 401 };
    await saveSession({ token: 'token-1', refreshToken: 'refresh-1' });
    await startApp();
    expect(state.user).toEqual(SARA);
    expect(await loadSession()).toMatchObject({ token: 'token-2', refreshToken: 'refresh-2' });
  });

  it('ends a session that can neither be confirmed nor renewed', async () => {
    answers['/me'] = OFFLINE;
    localStorage.setItem('velmFaceVerifiedUntil', String(Date.now() + MINUTE));
    await saveSession({ token: 'token-1' });
    await startApp();
    expect(state).toEqual(SIGNED_OUT);
    expect((await loadSession()).token).toBeNull();
    expect(localStorage.getItem('velmFaceVerifiedUntil')).toBeNull();
  });

  it.each([
    ['an end to come', { velmFaceVerifiedUntil: Date.now() + MINUTE }, true],
    [
      'an end in the past',
      { velmFaceVerifiedUntil: Date.now() - 1, velmFaceVerified: 'true' },
      false,
    ],
    ['a flag without an end', { velmFaceVerified: 'TRUE' }, true],
  ])('finds a face session with %s', async (_case, stored, granted) => {
    for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, String(value));
    await saveSession({ token: 'token-1' });
    await startApp();
    expect(state.faceVerified).toBe(granted);
  });
});

describe('sign-in and sign-out', () => {
  it('signs in on a phone that can store nothing', async () => {
    await startApp();
    const full = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
      throw new Error('Storage is full');
    });
    const answer = session.login('09120000011', '123456');
    await answer.finally(() => full.mockRestore());
    expect(state.user).toEqual(SARA);
  });

  it('signs in, marks a locked account and leaves no earlier face session', async () => {
    answers['/login/otp'] = { body: { token: 'token-1', user: { ...SARA, locked: true } } };
    localStorage.setItem('velmFaceVerifiedUntil', String(Date.now() + MINUTE));
    await startApp();
    await session.login('09120000011', '123456');
    expect(state).toMatchObject({ user: SARA, locked: true, faceVerified: false });
    expect((await loadSession()).token).toBe('token-1');
    expect(localStorage.getItem('velmFaceVerifiedUntil')).toBeNull();
  });

  it('reads the user that the sign-in told nothing of once the face is verified', async () => {
    await startApp();
    answers['/login/otp'] = { body: { token: 'token-1', refreshToken: 'refresh-1' } };
    await session.login('09120000011', '123456');
    expect(state.user).toEqual({ token: 'token-1' });
    await session.onFaceVerified();
    await until(() => state.user?.name === 'Sara');
  });

  it('refuses an answer without a token and keeps nothing of it', async () => {
    answers['/login/otp'] = { body: { message: 'Not today', refreshToken: 'refresh-1' } };
    await startApp();
    await expect(session.login('09120000011', '123456')).rejects.toThrow('Not today');
    expect(state.user).toBeNull();
    expect((await loadSession()).refreshToken).toBeNull();
  });

  it('ends the face session at the gateway while it still knows the user', async () => {
    await startApp();
    await session.login('09120000011', '123456');
    await session.logout();
    expect(sentTo('/face/session/clear')[0]?.headers?.Authorization).toBe('Bearer token-1');
    expect(state).toEqual(SIGNED_OUT);
    expect(await loadSession()).toMatchObject({ token: null, refreshToken: null });
  });

  it('keeps a sign-in made while the former sign-out still clears up', async () => {
    await startApp();
    await session.login('09120000011', '123456');
    answers['/logout'] = async () => {
      await settle();
      return {};
    };
    answers['/login/otp'] = { body: { token: 'token-9', data: { _id: 'amir' } } };
    const leaving = [session.logout(), session.logout()];
    await session.login('09120000012', '123456');
    await Promise.all(leaving);
    expect(sentTo('/logout')).toHaveLength(1);
    expect(state.user).toEqual({ _id: 'amir' });
    expect(getToken()).toBe('token-9');
    expect((await loadSession()).token).toBe('token-9');
  });

  it('is over at once, however long the gateway takes to hear of it', async () => {
    await startApp();
    await session.login('09120000011', '123456');
    answers['/logout'] = () => new Promise(() => {});
    await session.logout();
    expect(state.user).toBeNull();
    expect(getToken()).toBeNull();
    expect(sentTo('/logout')[0]?.headers?.Authorization).toBe('Bearer token-1');
  });

  it('never sends the queue of one employee as that of the next', async () => {
    await startApp();
    await session.login('09120000011', '123456');
    localStorage.setItem('velm_pending_nfc_qr_punches', '["of Sara"]');
    localStorage.setItem('@velm_home_layout', 'layout');
    await session.logout();
    answers['/login/otp'] = { body: { token: 'token-9', data: { _id: 'amir' } } };
    await session.login('09120000012', '123456');
    expect(localStorage.getItem('velm_pending_nfc_qr_punches')).toBe('[]');
    // The phone has one.
    expect(localStorage.getItem('@velm_home_layout')).toBe('layout');
  });
});

describe('the face session', () => {
  beforeEach(async () => {
    await startApp();
    await session.login('09120000011', '123456');
  });

  it('runs as long as the organisation says and completes waiting punches', async () => {
    answers['/system-settings'] = { body: { data: { faceVerifySessionMinutes: 5 } } };
    jest.mocked(resumePunchesAfterFaceCheck).mockImplementation(() => {
      expect(storedUntil()).toBeGreaterThan(Date.now() + 59 * MINUTE);
    });
    await session.onFaceVerified();
    expect(resumePunchesAfterFaceCheck).toHaveBeenCalled();
    await until(() => storedUntil() < Date.now() + 6 * MINUTE);
    expect(state.faceVerified).toBe(true);
  });

  it('stays locked when the answer about its length comes late', async () => {
    answers['/system-settings'] = async () => {
      await settle();
      return { body: { data: { faceVerifySessionMinutes: 5 } } };
    };
    await session.onFaceVerified();
    requestFaceSessionLock();
    await settle(50);
    expect(state.faceVerified).toBe(false);
    expect(localStorage.getItem('velmFaceVerifiedUntil')).toBeNull();
  });

  it.each([
    ['its end has passed', { velmFaceVerifiedUntil: -1 }, false],
    ['the phone lay unused for too long', { velmLastFaceActivityAt: -10 * MINUTE }, false],
    ['neither', { velmLastFaceActivityAt: -9 * MINUTE }, true],
  ])('on the return from the background, when %s', async (_case, stored, granted) => {
    answers['/system-settings'] = { body: { data: { inactivityReauthMinutes: 10 } } };
    await session.onFaceVerified();
    await settle();
    for (const [key, ago] of Object.entries(stored)) {
      localStorage.setItem(key, String(Date.now() + ago));
    }
    updateDevice({ appState: 'background' });
    updateDevice({ appState: 'active' });
    await settle();
    expect(state.faceVerified).toBe(granted);
  });

  it('waits for the last running game before it locks', async () => {
    await session.onFaceVerified();
    enterGameplaySession();
    enterGameplaySession();
    session.requireFaceVerification();
    leaveGameplaySession();
    expect(state.faceVerified).toBe(true);
    leaveGameplaySession();
    expect(state.faceVerified).toBe(false);
  });
});
