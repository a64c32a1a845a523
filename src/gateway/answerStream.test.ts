/*
 * Feeds scripted chunks to the stream reader through a fake `httpRequest` and checks the events it
 * reports and how its promise settles. The `stream` helper collects events in an array that fills
 * while the answer is still pending, so events can be checked even when the call fails. The cases
 * cover chunks cut at awkward places, error events, a lost connection and answers that end without
 * success.
 */
import { httpRequest, type HttpAnswer } from '../platform/http';
import { streamAnswer, type DataAssistantStreamEvent } from './answerStream';

jest.mock('../platform/http', () => ({
  ...jest.requireActual<object>('../platform/http'),
  httpRequest: jest.fn(),
}));

/** Streams the chunks, then ends the answer; what a report throws ends the request. */
function stream(chunks: string[], end: Partial<HttpAnswer> = {}) {
  const events: DataAssistantStreamEvent[] = [];
  // Each report carries the whole text so far, not just the new chunk. As this function is async,
  // an error thrown by `onText` rejects the request and later chunks are never reported.
  jest.mocked(httpRequest).mockImplementation(async (_, { onText } = {}) => {
    let text = '';
    for (const chunk of chunks) onText?.((text += chunk));
    return { ok: true, status: 200, statusText: '', text, header: () => null, ...end };
  });
  const answer = streamAnswer<{ reply?: string }>(
    { url: 'x', headers: {}, timeoutMs: 1 },
    { onEvent: (event) => events.push(event) },
  );
  return { events, answer };
}

/**
 * Has no blank line at its end, so as the last thing in an answer it is read only once the request
 * has finished.
 */
const DONE = 'event: done\ndata: {"success":true,"data":{"reply":"سلام"}}';

test('events cut anywhere arrive whole, and reading goes on after the final one', async () => {
  // The comment and the event without data are dropped, and the name `thinking` does not pass to
  // the next block. Two data lines are joined by a line feed, the carriage return is trimmed, and
  // what is not JSON arrives as `raw`.
  const text = `: hi\n\nevent:thinking\n\ndata:   {"a":\ndata: 1}\n\ndata: x\r\ndata: y\n\n${DONE}\n\nevent: status\ndata: 2`;
  // Spreading cuts the text into single characters, so every separator and field name is split
  // between reports.
  const { events, answer } = stream([...text]);
  expect(await answer).toEqual({ success: true, data: { reply: 'سلام' } });
  expect(events).toEqual([
    { event: 'message', data: { a: 1 } },
    { event: 'message', data: { raw: 'x\ny' } },
    { event: 'done', data: { success: true, data: { reply: 'سلام' } } },
    { event: 'status', data: 2 },
  ]);
});

test('what arrives together with an error event is still handed on', async () => {
  // The first chunk holds two complete blocks, so the 1 is reported before the failure is thrown.
  // The final answer sits in the second chunk, which is never reached.
  const { events, answer } = stream([`event: error\ndata: {"error":"busy"}\n\ndata: 1\n\n`, DONE]);
  await expect(answer).rejects.toThrow('busy');
  expect(events.map(({ data }) => data)).toEqual([{ error: 'busy' }, 1]);
});

test("a lost connection is told in the stream's own words", async () => {
  jest.mocked(httpRequest).mockRejectedValue(new Error('Network request failed'));
  const lost = streamAnswer({ url: 'x', headers: {}, timeoutMs: 1 });
  await expect(lost).rejects.toMatchObject({ message: 'Network error' });
});

// Whatever a row leaves out of its third cell stays a 200 answer. The last two bodies have no
// `data:` line, so they cause no event and their message comes from the body's text.
test.each<[string, string[], Partial<HttpAnswer>, object]>([
  ['no final answer', ['data: 1\n\n'], {}, { kind: 'refused', message: '' }],
  ['a failed answer', ['event: done\ndata: {"error":"no rights"}'], {}, { message: 'no rights' }],
  [
    'a cancelled answer',
    ['event: done\ndata: {"success":true,"data":{"cancelled":true}}'],
    {},
    { name: 'AbortError', message: 'Aborted' },
  ],
  [
    'a refusal',
    ['{"error":"","message":"sign in"}'],
    { ok: false, status: 401 },
    { message: 'sign in' },
  ],
  ['a bare refusal', ['<html>'], { ok: false, status: 502 }, { message: '' }],
])('%s fails the call', async (_, chunks, end, error) => {
  await expect(stream(chunks, end).answer).rejects.toMatchObject(error);
});
