import type { HttpOptions, httpRequest } from '../platform/http';

export interface SentRequest extends HttpOptions {
  method: string;
  /** What follows the gateway's base URL. */
  path: string;
}

export type Scripted =
  { status?: number; statusText?: string; body?: unknown; text?: string; date?: Date } | Error;

/** For tests: answers the gateway client's requests in place of a server, and lists them. */
export function scriptHttp(
  mock: { mockImplementation: (fake: typeof httpRequest) => unknown },
  answer: (request: SentRequest) => Scripted | Promise<Scripted>,
): SentRequest[] {
  const sent: SentRequest[] = [];
  mock.mockImplementation(async (url, options = {}) => {
    const request = { method: 'GET', ...options, path: url.replace(/^https:\/\/[^/]+\/gtw/, '') };
    sent.push(request);
    const scripted = await answer(request);
    if (scripted instanceof Error) throw scripted;
    const { status = 200, statusText, body, text, date } = scripted;
    return {
      ok: status >= 200 && status < 300,
      status,
      statusText,
      text: text ?? (body === undefined ? '' : JSON.stringify(body)),
      header: (name) => (name === 'date' && date ? date.toUTCString() : null),
    };
  });
  return sent;
}
