import { currentSession } from './currentSession';
import { answered, isAccountLocked, noAnswer, RequestFailure } from './failures';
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
import { asMostlyStored, uriQuery, type Filter, type Path } from './url';

/** What a gateway service answers; nothing at all counts as an empty object. */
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

/** A record, or a bare list as its data. Anything else comes from something on the way. */
function told(said: unknown): object {
  if (Array.isArray(said)) return { data: said };
  if (typeof said === 'object' && said) return said;
  throw noAnswer();
}

const isNothing = ({ data }: Answer<unknown>): boolean => {
  const found = Array.isArray(data) ? data : (data as { items?: unknown[] } | undefined)?.items;
  return !found?.length;
};

/** The requests of one gateway service. `More` names what an answer holds beside its payload. */
export function service(name: string) {
  async function ask(
    method: Method,
    path: Path,
    {
      query = '',
      timeoutMs = DEFAULT_TIMEOUT_MS,
      anonymous,
      outlivesSession,
      ...rest
    }: SendOptions = {},
  ): Promise<unknown> {
    const session = currentSession();
    const endsWithSession = !anonymous && !outlivesSession && getToken() !== null;
    try {
      const url = serviceUrl(name, path, query);
      const request = { method, headers: getHeaders(!anonymous), ...rest };
      const fetchAnswer = anonymous ? fetchWithTimeout : authFetch;
      const fetchIt = () => fetchAnswer(url, request, null, timeoutMs);
      const answer = await (method === 'GET' ? read(url, fetchIt, timeoutMs) : write(fetchIt));
      const content = handleRes(answer);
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

  const send = async <T = unknown, More = unknown>(
    method: Method,
    path: Path,
    options?: SendOptions,
  ) => ((await ask(method, path, options)) ?? {}) as Answer<T> & More;

  const get = <T = unknown, More = unknown>(path: Path, query?: string, timeoutMs?: number) =>
    answered(ask('GET', path, { query, timeoutMs }).then((said) => told(said) as Answer<T> & More));

  /** Finds `q` as it was typed or else, as some keyboards type it otherwise, as it is mostly stored. */
  async function search<T = unknown, More = unknown>(
    path: Path,
    filter: Filter,
    toQuery: (filter: Filter) => string = uriQuery,
  ) {
    const found = await get<T, More>(path, toQuery(filter));
    const typed = String(filter.q ?? '');
    const q = asMostlyStored(typed);
    return q === typed || !isNothing(found) ? found : get<T, More>(path, toQuery({ ...filter, q }));
  }

  return {
    send,
    get,
    search,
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
