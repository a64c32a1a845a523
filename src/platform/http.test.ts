/*
 * Runs httpRequest against a real local server whose routes each play one behaviour: echoing,
 * staying silent, dropping the socket or answering in two parts. It listens before the first test,
 * and the tests build their addresses from its origin. Stored files and the simulated device's
 * online flag supply the rest.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

import { updateDevice } from './browser/device';
import { cacheFileUri, writeBase64 } from './files';
import { httpRequest } from './http';

let server: Server;
let origin: string;

const read = async (request: IncomingMessage) => {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  // Joined before decoding, since a letter of several bytes may be split between two chunks.
  return Buffer.concat(chunks).toString();
};

const routes: Record<string, (request: IncomingMessage, response: ServerResponse) => unknown> = {
  '/echo': async (request, response) => {
    // A status outside 200 to 299, to show that such an answer resolves with ok false instead of
    // rejecting.
    response.statusCode = 418;
    response.setHeader('x-method', request.method ?? '');
    response.end(`${request.headers['content-type']}\n${await read(request)}`);
  },
  '/slow': () => undefined,
  '/drop': (request) => request.socket.destroy(),
  '/parts': (_, response) => {
    response.write('one,');
    // The pause lets the first part arrive alone.
    setTimeout(() => response.end('two'), 50);
  },
};

beforeAll(async () => {
  server = createServer((request, response) => {
    response.setHeader('Access-Control-Allow-Origin', '*');
    response.setHeader('Access-Control-Allow-Headers', '*');
    // Without this the browser hides x-method from a page of another origin.
    response.setHeader('Access-Control-Expose-Headers', 'x-method');
    // A preflight must get a successful status; on /echo the 418 would make the browser refuse the
    // real request.
    if (request.method === 'OPTIONS') response.end();
    else void routes[request.url ?? '']?.(request, response);
  });
  // Port 0 lets the system pick a free one, which is known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

afterAll(() => {
  // close() alone would wait for open connections, such as one that /slow has left unanswered.
  server.closeAllConnections();
  server.close();
});

test('an answer of any status is delivered with its headers', async () => {
  const answer = await httpRequest(`${origin}/echo`, { method: 'POST', body: 'سلام' });
  expect(answer).toMatchObject({ ok: false, status: 418 });
  expect(answer.text).toContain('سلام');
  expect(answer.header('x-method')).toBe('POST');
});

test('a form carries stored files, as often as it is sent', async () => {
  const uri = cacheFileUri('face.jpg');
  await writeBase64(uri, btoa('pixels'));
  const body = [
    { name: 'image', value: { uri, type: 'image/jpeg', name: 'me.jpg' } },
    { name: 'reason', value: 'new' },
  ];
  // The same body goes out twice, so sending must not use it up.
  for (let attempt = 0; attempt < 2; attempt++) {
    const { text } = await httpRequest(`${origin}/echo`, { method: 'POST', body });
    expect(text).toMatch(/^multipart\/form-data; boundary=/);
    // Type and file name come from the part: the stored file has no type and is called face.jpg.
    expect(text).toMatch(
      /name="image"; filename="me.jpg"\r\nContent-Type: image\/jpeg\r\n\r\npixels/,
    );
    expect(text).toMatch(/name="reason"\r\n\r\nnew/);
  }
});

test('the text so far is reported while the answer arrives', async () => {
  const seen: string[] = [];
  await httpRequest(`${origin}/parts`, { onText: (text) => seen.push(text) });
  // Each report holds the whole text so far, not just the new piece: "one," and in the end
  // "one,two".
  expect(seen[0]).toBe('one,');
  expect(seen.at(-1)).toBe('one,two');
});

test('a time-out and a cancellation end the request', async () => {
  const aborted = { name: 'AbortError', message: 'Aborted' };
  await expect(httpRequest(`${origin}/slow`, { timeoutMs: 20 })).rejects.toMatchObject(aborted);
  const controller = new AbortController();
  const waiting = httpRequest(`${origin}/slow`, { signal: controller.signal });
  controller.abort();
  await expect(waiting).rejects.toMatchObject(aborted);
  // The signal is already aborted here, and the request must still reject rather than go out and
  // succeed.
  await expect(httpRequest(`${origin}/echo`, { signal: controller.signal })).rejects.toMatchObject(
    aborted,
  );
});

test('a lost connection has one message', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await expect(httpRequest(`${origin}/drop`)).rejects.toThrow('Network request failed');
  // The server still runs, so this failure comes from the simulated device alone and must read
  // like the dropped socket.
  updateDevice({ online: false });
  await expect(httpRequest(`${origin}/echo`)).rejects.toThrow('Network request failed');
  // The device state is shared, so a later request would fail if it stayed offline.
  updateDevice({ online: true });
});
