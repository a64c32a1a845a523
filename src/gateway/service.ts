import { currentSession } from './currentSession';
import { answered, isAccountLocked, RequestFailure } from './failures';
import { shareRead, write } from './sharedReads';
import {
  authFetch,
  DEFAULT_TIMEOUT_MS,
  fetchWithTimeout,
  getBaseUrl,
  getHeaders,
  getToken,
  handleErr,
  handleRes,
  type RawAnswer,
  type RequestOptions,
} from './transport';
import type { Path } from './url';

/** What a gateway service answers. An empty body counts as an empty object: nothing is certain. */
export interface Answer<T> {
  data?: T;
  /** Many operations that only do something say no more than this. */
  success?: boolean;
}

/** Time for requests that carry a recording or a file. */
export const LONG_TIMEOUT_MS = 180_000;
/** Time for requests that an answering machine has to think about. */
export const THINKING_TIMEOUT_MS = 120_000;

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

interface SendOptions extends Pick<RequestOptions, 'headers' | 'body'> {
  /** Starts with its "?". */
  query?: string;
  timeoutMs?: number;
  /** Without a session: no bearer token, and no refresh after a 401. */
  anonymous?: boolean;
  /** For work that knows whose it is: the answer counts after the session's end too. */
  outlivesSession?: boolean;
}

let tellAccountLocked: (() => void) | null = null;

/** The one callback told when the gateway refuses a request for the employee's lock; null for none. */
export function setAccountLockedHandler(handler: (() => void) | null): void {
  tellAccountLocked = handler;
}

const json = (body: unknown): string | undefined =>
  body === undefined ? undefined : JSON.stringify(body);

/** A long poll waits for what is new since its own caller last heard, so it is never shared. */
const read = (url: string, ask: () => Promise<RawAnswer>, timeoutMs: number) =>
  timeoutMs === DEFAULT_TIMEOUT_MS ? shareRead(url, ask) : ask();

/** The requests of one gateway service. `More` names what an answer holds beside its payload. */
export function service(name: string) {
  async function send<T = unknown, More = unknown>(
    method: Method,
    path: Path,
    {
      query = '',
      timeoutMs = DEFAULT_TIMEOUT_MS,
      anonymous,
      outlivesSession,
      ...rest
    }: SendOptions = {},
  ): Promise<Answer<T> & More> {
    const session = currentSession();
    const endsWithSession = !anonymous && !outlivesSession && getToken() !== null;
    try {
      const url = serviceUrl(name, path, query);
      const request = { method, headers: getHeaders(!anonymous), ...rest };
      const fetchAnswer = anonymous ? fetchWithTimeout : authFetch;
      const ask = () => fetchAnswer(url, request, null, timeoutMs);
      const answer = await (method === 'GET' ? read(url, ask, timeoutMs) : write(ask));
      const content = (handleRes(answer) ?? {}) as Answer<T> & More;
      // Work that goes on with this answer would do the rest in the next employee's name.
      if (endsWithSession && !session.stillMine()) {
        throw new RequestFailure('signedOut', 'session_changed');
      }
      return content;
    } catch (error) {
      if (isAccountLocked(error) && !anonymous && session.stillMine()) tellAccountLocked?.();
      return handleErr(error);
    }
  }

  return {
    send,
    /** Nothing at all is no answer to a question: what isn't there would be taken for a fact. */
    get: <T = unknown, More = unknown>(path: Path, query?: string, timeoutMs?: number) =>
      answered(send<T, More>('GET', path, { query, timeoutMs })),
    post: <T = unknown, More = unknown>(path: Path, body?: unknown, timeoutMs?: number) =>
      send<T, More>('POST', path, { body: json(body), timeoutMs }),
    put: <T = unknown, More = unknown>(path: Path, body?: unknown) =>
      send<T, More>('PUT', path, { body: json(body) }),
    patch: <T = unknown, More = unknown>(path: Path, body?: unknown) =>
      send<T, More>('PATCH', path, { body: json(body) }),
    delete: <T = unknown, More = unknown>(path: Path, query?: string) =>
      send<T, More>('DELETE', path, { query }),
  };
}

export function serviceUrl(name: string, path: Path, query = ''): string {
  return `${getBaseUrl()}/${name}/api/v1${path()}${query}`;
}
