/*
 * Runs `createAssistantChat` against a fake `api` and checks the state it shows: lines, draft,
 * `busy` and `failure`. Before each test the endpoints are set to succeed at once, except the
 * message stream, which stays open until the test ends it. The test thus plays the server: `tell`
 * sends events into the latest stream, `stream` resolves or rejects it, and `settled` lets the
 * chat react before anything is checked.
 */
import { i18n } from '../../core/i18n';
import { Outcome } from '../../core/outcomes';
import type { StreamOptions } from '../../gateway/answerStream';
import { api } from '../../gateway/api';
import type { DataAssistantAnswer } from '../../gateway/endpoints/dataAssistant';
import { abortError } from '../../platform/httpFailures';
import { createAssistantChat } from './assistantChat';

// Jest lifts this call above the imports, so the chat gets this same empty object. Endpoints must
// be assigned into it, as `beforeEach` does; another object would not reach the chat.
jest.mock('../../gateway/api', () => ({ api: {} }));

/** An answer that comes when the test wants it to. */
function later<T>() {
  // These two do nothing and are replaced at once: a promise runs its executor synchronously, so
  // the returned functions are the real ones.
  let resolve = (_value: T) => {};
  let reject = (_failure: unknown) => {};
  const promise = new Promise<T>((yes, no) => ([resolve, reject] = [yes, no]));
  return { promise, resolve, reject };
}
/**
 * A timer fires only after the queued promise callbacks, and those they queue in turn, have run.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 0));

/**
 * Conversation `a` brings this draft along as `resume`; `b` has neither a draft nor a mode.
 */
const DRAFT = { type: 'confirmation', draftId: 'd1', confirmation: { action: 'create' } };
const CONVERSATIONS: Record<string, object> = {
  a: { _id: 'a', chatMode: 'create', messages: [{ role: 'user', content: 'A?' }], resume: DRAFT },
  b: { _id: 'b', messages: [{ role: 'assistant', content: 'B!' }] },
};

/**
 * Both belong to the latest `daChatMessageStream` call, which replaces them, so a test must send
 * before it tells or settles anything.
 */
let stream = later<{ data?: DataAssistantAnswer }>();
let options: StreamOptions = {};
const tell = (event: string, data?: object) => options.onEvent?.({ event, data });

// The expected words, such as `Stopped.`, are the English texts.
beforeAll(() => i18n.changeLanguage('en'));
beforeEach(() => {
  Object.assign(api, {
    daGetCapabilities: async () => ({ data: { aiWriteEnabled: true } }),
    daListChatSessions: async () => ({ data: [{ _id: 'a', hasPendingDraft: true }] }),
    daGetChatSession: async (id: string) => ({ data: CONVERSATIONS[id] }),
    daChatConfirm: jest.fn(async () => ({ data: { trackingCode: 'T1' } })),
    daChatCancel: jest.fn(async () => ({ success: true })),
    daChatMessageStream: jest.fn((_message: object, given: StreamOptions) => {
      stream = later();
      options = given;
      // Aborting the signal makes the open answer fail with an abort error, as a cancelled request
      // does.
      given.signal?.addEventListener('abort', () => stream.reject(abortError()));
      return stream.promise;
    }),
  });
});

/**
 * `said` reads the state anew at each call, so one copy serves a whole test.
 */
async function chatWith(id?: string) {
  const chat = createAssistantChat();
  chat.load();
  await settled();
  if (id) await chat.open(id);
  return { chat, said: () => chat.state().lines.map(({ content }) => content) };
}

test('an answer grows word by word, and the final one may say nothing new', async () => {
  const { chat, said } = await chatWith();
  void chat.send(' How many? ');
  // Sent while the first answer is still open, so it must not cause a second request.
  void chat.send('Again');
  expect(api.daChatMessageStream).toHaveBeenCalledTimes(1);
  // With the two events after the loop this makes 32, of which 24 steps are expected to remain,
  // the newest at the end. A status without a label reads `working`, and a tool with `ok: false`
  // counts as failed.
  for (let index = 1; index <= 30; index += 1) tell('thinking', { label: `step ${index}` });
  tell('status');
  tell('tool', { tool: 'search', ok: false });
  expect(chat.state().lines[1]).toMatchObject({ pending: true, content: '' });
  const steps = chat.state().lines[1]?.steps;
  expect(steps).toHaveLength(24);
  expect(steps?.slice(-3)).toMatchObject([
    { label: 'step 30', failed: false },
    { label: 'working' },
    { label: 'search', failed: true },
  ]);
  tell('answer_delta', { text: 'Wrong' });
  // The reset discards `Wrong`; the two pieces after it join to `Forty-two`.
  tell('answer_reset');
  tell('answer_delta', { text: 'Forty' });
  tell('answer_delta', { text: '-two' });
  expect(said()).toEqual(['How many?', 'Forty-two']);
  // An empty final text must not wipe out the words already streamed.
  stream.resolve({ data: { conversationId: 'c', reply: { text: '' } } });
  await settled();
  expect(said()).toEqual(['How many?', 'Forty-two']);
  expect(chat.state()).toMatchObject({ conversationId: 'c', busy: undefined });
});

test.each([
  ['stopped', () => abortError(), 'Stopped.', false],
  ['lost', () => new Error('Network error'), 'Failed to get answer.', true],
])('an answer that is %s keeps its words, or says why there are none', async (...row) => {
  // The first column only names the test. The others are the failure, the words shown if none had
  // arrived, and whether the state reports a failure: stopping is not reported, a lost connection
  // is.
  const [, failure, words, isTold] = row;
  const { chat, said } = await chatWith();
  for (const [text, expected] of [
    ['', words],
    ['Half', 'Half'],
  ]) {
    // Both rounds use one chat, so the second also shows that a failed answer leaves it free to
    // send. An empty delta counts as no words.
    void chat.send('?');
    tell('answer_delta', { text });
    stream.reject(failure());
    await settled();
    expect(said().at(-1)).toBe(expected);
    expect(chat.state().failure !== undefined).toBe(isTold);
    expect(chat.state().busy).toBeUndefined();
  }
});

test('a draft stays with its conversation', async () => {
  const { chat } = await chatWith('a');
  expect(chat.state().draft).toMatchObject({ id: 'd1' });
  await chat.open('b');
  expect(chat.state().draft).toBeUndefined();

  // Opened with its draft, then once more from a reply that lacks `resume`: the draft already
  // known for `a` must survive.
  await chat.open('a');
  Object.assign(api, { daGetChatSession: async () => ({ data: { _id: 'a' } }) });
  await chat.open('a');
  expect(chat.state().draft).toMatchObject({ id: 'd1' });
});

test('a new chat is left alone by what was begun before it', async () => {
  const { chat, said } = await chatWith('a');
  // Pairs each endpoint to be held back with the call that uses it.
  const begun = {
    daGetChatSession: () => chat.open('b'),
    daChatConfirm: () => chat.confirm(),
    daChatCancel: () => chat.cancel(),
    daChatMessageStream: () => chat.send('Old?'),
  };
  for (const [name, begin] of Object.entries(begun)) {
    const late = later<object>();
    // Copied before one endpoint is held back, so that `New?` gets the ordinary stream again.
    const before = { ...api };
    await chat.open('a');
    Object.assign(api, { [name]: () => late.promise });
    // The order is the point: the old call begins, `newChat` drops it, a new question goes out,
    // and only then does the old reply arrive.
    void begin();
    chat.newChat();
    Object.assign(api, before);
    void chat.send('New?');
    // One reply that suits all four calls: it has a conversation's messages and a tracking code.
    late.resolve({ data: { ...CONVERSATIONS.b, trackingCode: 'T1' } });
    await settled();
    // Just the new question and its still empty answer; neither `B!` nor a saved message may slip
    // in.
    expect(said()).toEqual(['New?', '']);
    expect(chat.state()).toMatchObject({ busy: 'answering', draft: undefined });
    // Gives up the open answer, so the next round does not start busy.
    chat.newChat();
  }
});

test('a draft that is gone after a lost answer is not taken for saved', async () => {
  const { chat, said } = await chatWith('a');
  Object.assign(api, { daChatConfirm: jest.fn(() => Promise.reject(new Error('lost'))) });
  void chat.confirm();
  // Both come while the first confirmation is under way, and neither may reach the server.
  await Promise.all([chat.confirm(), chat.cancel()]);
  await settled();
  expect(api.daChatConfirm).toHaveBeenCalledTimes(1);
  expect(api.daChatCancel).not.toHaveBeenCalled();
  expect(chat.state()).toMatchObject({ busy: undefined, draft: { id: 'd1' } });
  expect(chat.state().failure).toBeDefined();

  // The conversation now comes back without a draft, which does not prove that the lost request
  // saved it. No second request may go out; the draft stays and the failure is an `Outcome`.
  Object.assign(api, { daGetChatSession: async () => ({ data: { _id: 'a' } }) });
  await chat.confirm();
  expect(api.daChatConfirm).toHaveBeenCalledTimes(1);
  expect(chat.state()).toMatchObject({ draft: { id: 'd1' }, failure: expect.any(Outcome) });

  // Confirming yet again does go through, although the conversation still has no draft, and clears
  // both the draft and the failure.
  Object.assign(api, { daChatConfirm: async () => ({ data: { trackingCode: 'T1' } }) });
  await chat.confirm();
  expect(chat.state()).toMatchObject({ draft: undefined, failure: undefined });
  expect(said().at(-1)).toBe('Saved. Tracking code: T1');
});

test('a draft is cancelled while the user asks on', async () => {
  const { chat, said } = await chatWith('a');
  // The second cancel is ignored, but the question is sent: a cancel under way does not block
  // asking. The last, empty line is the answer still open.
  void chat.cancel();
  void chat.cancel();
  void chat.send('And now?');
  await settled();
  expect(api.daChatCancel).toHaveBeenCalledTimes(1);
  expect(chat.state().draft).toBeUndefined();
  expect(said()).toEqual(['A?', 'And now?', '']);
});

test('a draft that could not be cancelled stays, and the user hears why', async () => {
  const { chat } = await chatWith('a');
  Object.assign(api, { daChatCancel: () => Promise.reject(new Error('lost')) });
  // The draft must stay in the state, so that the user can decide on it again.
  await chat.cancel();
  expect(chat.state()).toMatchObject({ draft: { id: 'd1' }, failure: expect.any(Error) });
});
