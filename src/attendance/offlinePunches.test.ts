import { scriptHttp, type Scripted, type SentRequest } from '../gateway/scriptedHttp';

jest.mock('../platform/http', () => ({
  ...jest.requireActual<object>('../platform/http'),
  httpRequest: jest.fn(),
}));

jest.mock('../platform/alert', () => ({ showAlert: jest.fn() }));

const QUEUE = 'velm_pending_nfc_qr_punches';
const at = (minute: number) => new Date(Date.UTC(2026, 4, 4, 4, minute)).toISOString();

const load = <Module>(path: string) => require(path) as Module;

let app: ReturnType<typeof startApp>;
let answer: (tag: string) => Scripted | Promise<Scripted>;
let sent: SentRequest[];
/** What the gateway holds, for whoever asks. */
let recorded: object[];
let history: () => Scripted;

const RECORDED = { body: { data: { type: 'enter' } } };

/** A new process of the app: only what is stored is left of the one before. */
function startApp() {
  jest.resetModules();
  const { httpRequest } = load<typeof import('../platform/http')>('../platform/http');
  sent = scriptHttp(jest.mocked(httpRequest), (request) =>
    request.method === 'POST' ? answer(tagOf(request)) : history(),
  );
  const { setToken } = load<typeof import('../gateway/transport')>('../gateway/transport');
  const { claimQueuesFor } = load<typeof import('./queueOwner')>('./queueOwner');
  const { setOfflinePunches } = load<typeof import('../platform/browser/modules/nfc')>(
    '../platform/browser/modules/nfc',
  );
  const signIn = async (user: string) => {
    setToken(null);
    await claimQueuesFor(user);
    setToken(`${user}-token`);
  };
  return {
    ...load<typeof import('./offlinePunches')>('./offlinePunches'),
    ...load<typeof import('./punchQueue')>('./punchQueue'),
    signIn,
    setOfflinePunches,
  };
}

const tagOf = ({ body }: SentRequest) => String(JSON.parse(String(body)).nfcUid);
const punchesSent = () => sent.filter(({ method }) => method === 'POST');
const tagsSent = () => punchesSent().map(tagOf);
const tagsWaiting = () =>
  (JSON.parse(localStorage.getItem(QUEUE) ?? '[]') as { body: { nfcUid: string } }[]).map(
    ({ body }) => body.nfcUid,
  );
const keep = (nfcUid: string, minute = 0) =>
  app.enqueueOfflinePunch({ channel: 'nfc', body: { nfcUid }, occurredAt: at(minute) });

beforeEach(async () => {
  localStorage.clear();
  recorded = [];
  history = () => ({ body: { data: { checks: recorded } } });
  answer = () => RECORDED;
  app = startApp();
  await app.signIn('sara');
});

it.each<[string, Scripted, string[]]>([
  ['the network is gone', new Error('Network request failed'), ['B', 'C']],
  ['the gateway is broken', { status: 500 }, ['B', 'C']],
  ['the gateway gave up waiting', { status: 408 }, ['B', 'C']],
  ['the gateway is too busy', { status: 429, body: { error: 'Too many requests' } }, ['B', 'C']],
  ['the session could not be renewed', { status: 401 }, ['B', 'C']],
  ['the face check is due', { status: 403, body: { reason: 'face_session_required' } }, ['B', 'C']],
  ['the punch is refused', { status: 409, body: { reason: 'duplicate_punch_type' } }, []],
  ['a refusal speaks of the network', { status: 403, body: { message: 'No network' } }, []],
  ['a refusal has words of its own', { status: 400, body: { errors: ['No such tag'] } }, []],
])('when %s, what was not judged stays', async (_case, failure, waiting) => {
  for (const tag of ['A', 'B', 'C']) await keep(tag);
  answer = (tag) => (tag === 'B' ? failure : RECORDED);
  await app.flushOfflinePunches();
  expect(tagsWaiting()).toEqual(waiting);

  answer = () => RECORDED;
  await app.flushOfflinePunches();
  expect(tagsWaiting()).toEqual([]);
  expect(tagsSent()).toEqual(['A', 'B', ...waiting, ...(waiting.length ? [] : ['C'])]);
});

it.each<[string, Scripted, number]>([
  ['soon while the network is missing', new Error('Network request failed'), 3],
  ['after a while when the gateway is out of order', { status: 503 }, 45],
  [
    'after a while when the gateway is busy',
    { status: 429, body: { error: 'Too many requests' } },
    45,
  ],
  ['after a while when the token was refused', { status: 401 }, 45],
])('a waiting punch is tried again %s', async (_case, failure, seconds) => {
  jest.useFakeTimers();
  await keep('A');
  answer = () => failure;
  app.startOfflinePunchSync();
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(tagsSent()).toEqual(['A']);
  await jest.advanceTimersByTimeAsync(100);
  expect(tagsSent()).toEqual(['A', 'A']);
  app.stopOfflinePunchSync();
  jest.useRealTimers();
});

it('sends nothing twice when asked twice, nor when the app dies in between', async () => {
  for (const tag of ['A', 'B', 'C']) await keep(tag);
  const atB = new Promise<void>((reached) => {
    answer = (tag) => {
      if (tag === 'A') return RECORDED;
      reached();
      return new Promise(() => {});
    };
  });
  void app.flushOfflinePunches();
  await atB;
  expect(await app.flushOfflinePunches()).toEqual({ flushed: 0, remaining: 2 });
  expect(tagsSent()).toEqual(['A', 'B']);

  answer = () => RECORDED;
  app = startApp();
  await app.signIn('sara');
  expect(await app.flushOfflinePunches()).toEqual({ flushed: 2, remaining: 0 });
  expect(tagsSent()).toEqual(['B', 'C']);
});

it('also sends punches that are made while others go out', async () => {
  await keep('A', 1);
  answer = async (tag) => {
    if (tag === 'A') await Promise.all([keep('B', 2), keep('C', 3)]);
    return RECORDED;
  };
  expect(await app.flushOfflinePunches()).toEqual({ flushed: 3, remaining: 0 });
  expect(tagsSent()).toEqual(['A', 'B', 'C']);
});

it('never sends them as the next employee on this phone', async () => {
  await keep('A', 1);
  await keep('B', 2);
  answer = async (tag) => {
    if (tag === 'A') await app.signIn('amir');
    return RECORDED;
  };
  await app.flushOfflinePunches();
  await app.enqueueOfflinePunch({ body: { nfcUid: 'failed late' } }, 'sara');
  await app.flushOfflinePunches();
  expect(tagsSent()).toEqual(['A']);

  await app.signIn('sara');
  await app.flushOfflinePunches();
  expect(tagsSent()).toEqual(['A', 'B', 'failed late']);
  expect(new Set(punchesSent().map(({ headers }) => headers?.Authorization))).toEqual(
    new Set(['Bearer sara-token']),
  );
});

it("puts the phone's own punches where they belong in time", async () => {
  await keep('last', 9);
  app.setOfflinePunches([
    { channel: 'nfc', body: { nfcUid: 'first' }, occurredAt: at(3) },
    { nfcUid: 'bare', occurredAt: at(5) },
    { note: 'no punch' },
  ]);
  await app.flushOfflinePunches();
  expect(tagsSent()).toEqual(['first', 'bare', 'last']);
  expect(JSON.parse(String(punchesSent()[0]?.body))).toEqual({
    nfcUid: 'first',
    occurredAt: at(3),
  });
});

it("keeps the phone's own punches when they can't be stored at first", async () => {
  app.setOfflinePunches([{ nfcUid: 'first' }]);
  const full = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('Storage is full');
  });
  await app.flushOfflinePunches();
  full.mockRestore();
  await app.flushOfflinePunches();
  expect(tagsSent()).toEqual(['first']);
});

it.each([
  { status: 500 },
  { status: 403, text: '<html>Forbidden</html>' },
  { status: 407, text: '' },
  { text: '<html>Rejected</html>' },
  { body: { success: true } },
])('no longer holds the others up for a punch that is answered %j for days', async (failure) => {
  for (const tag of ['A', 'B']) await keep(tag);
  answer = (tag) => (tag === 'A' ? failure : RECORDED);
  await app.flushOfflinePunches();
  expect(tagsWaiting()).toEqual(['A', 'B']);
  app = startApp();
  await app.signIn('sara');
  const tomorrow = Date.now() + 25 * 3_600_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(tomorrow);
  expect(await app.flushOfflinePunches()).toEqual({ flushed: 1, remaining: 1 });
  clock.mockRestore();
  expect(tagsWaiting()).toEqual(['A']);
});

it('sends no exit before its enter after days without a network', async () => {
  for (const tag of ['enter', 'exit']) await keep(tag);
  const answers = [{ status: 502 }, new Error('Network request failed'), { status: 502 }];
  answer = () => answers.shift() ?? RECORDED;
  await app.flushOfflinePunches();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 25 * 3_600_000);
  for (let tries = 0; tries < 3; tries += 1) await app.flushOfflinePunches();
  clock.mockRestore();
  expect(tagsSent()).toEqual(['enter', 'enter', 'enter', 'enter', 'exit']);
});

it('keeps the punches of weeks without a network, and tells how many wait', async () => {
  const counts: number[] = [];
  const stop = app.subscribePendingPunchCount((count) => counts.push(count));
  for (let punch = 0; punch < 60; punch += 1) await keep(`tag ${punch}`, punch);
  stop();
  expect(counts.at(-1)).toBe(60);
  expect(tagsWaiting()[0]).toBe('tag 0');
});

it('counts a punch as recorded that comes too soon after its own late arrival', async () => {
  // The gateway may keep whole seconds.
  const occurredAt = at(0).replace('000Z', '345Z');
  await app.enqueueOfflinePunch({ channel: 'nfc', body: { nfcUid: 'A' }, occurredAt });
  answer = () => new Error('Network request failed');
  await app.flushOfflinePunches();
  answer = () => {
    recorded = [{ type: 'exit', timestamp: at(0), receivedAt: new Date().toISOString() }];
    return { status: 429, body: { reason: 'punch_cooldown' } };
  };
  expect(await app.flushOfflinePunches()).toEqual({ flushed: 1, remaining: 0 });
  expect(localStorage.getItem('velm_refused_punches')).toBeNull();
});

it.each<[Scripted, string[]]>([
  [{}, []],
  [{ body: { data: null } }, []],
  [{ text: '<html>Sign in to the network</html>' }, ['A']],
  [{ text: '{"data":' }, ['A']],
])('when the gateway says %j of the day, after a cut these wait: %j', async (day, waiting) => {
  await keep('A');
  answer = () => new Error('Network request failed');
  await app.flushOfflinePunches();
  history = () => day;
  answer = () => RECORDED;
  await app.flushOfflinePunches();
  expect(tagsWaiting()).toEqual(waiting);
});

it("doesn't take the record of a later punch for its own", async () => {
  await keep('A');
  answer = () => ({ status: 500 });
  await app.flushOfflinePunches();
  recorded = [{ _id: 'later', type: 'enter', timestamp: new Date().toISOString() }];
  await app.flushOfflinePunches();
  expect(tagsWaiting()).toEqual(['A']);
});

it("lets nobody else answer an employee's question", async () => {
  const { showAlert } = load<typeof import('../platform/alert')>('../platform/alert');
  await keep('A');
  answer = () => ({ status: 409, body: { reason: 'early_leave_exit' } });
  const asked = new Promise<() => void>((resolve) =>
    jest.mocked(showAlert).mockImplementation((_title, _text, buttons) => {
      resolve(() => buttons?.[0]?.onPress?.());
      return () => {};
    }),
  );
  const replay = app.flushOfflinePunches();
  const decline = await asked;
  await app.signIn('amir');
  decline();
  await replay;
  await app.signIn('sara');
  expect(tagsWaiting()).toEqual(['A']);
});

it('asks about a leave only when somebody is there, and tells what came of it', async () => {
  const { showAlert } = load<typeof import('../platform/alert')>('../platform/alert');
  const { updateDevice } = load<typeof import('../platform/browser/device')>(
    '../platform/browser/device',
  );
  const refused = () =>
    JSON.parse(localStorage.getItem('velm_refused_punches') ?? '[]') as object[];
  for (const tag of ['A', 'B']) await keep(tag);
  answer = (tag) =>
    tag === 'A' ? { status: 409, body: { reason: 'early_leave_exit' } } : RECORDED;
  updateDevice({ appState: 'background' });
  await app.flushOfflinePunches();
  expect(showAlert).not.toHaveBeenCalled();
  expect(tagsWaiting()).toEqual(['A', 'B']);

  updateDevice({ appState: 'active' });
  jest.mocked(showAlert).mockImplementation((_title, _text, buttons) => {
    buttons?.[0]?.onPress?.();
    return () => {};
  });
  await app.flushOfflinePunches();
  expect(tagsWaiting()).toEqual([]);
  expect(refused()).toMatchObject([{ occurredAt: at(0), reason: 'not_confirmed' }]);
});
