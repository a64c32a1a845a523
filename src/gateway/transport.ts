import { httpRequest, type HttpAnswer, type MultipartPart } from '../platform/http';
import { isAbortError } from '../platform/httpFailures';
import { GAMES_WS_PATH, GAMES_WS_URL, GATEWAY_BASE } from './config';
import { beginSession, currentSession } from './currentSession';
import { failureKindOf, RequestFailure, type FailureKind } from './failures';
import { noteGatewayTime } from './gatewayClock';
import { saveSession } from './sessionStore';

export const DEFAULT_TIMEOUT_MS = 60_000;

const TIMEOUT_MESSAGE = 'Request timeout. Check network and try again.';
const NETWORK_MESSAGE = 'Network error. Check connection and try again.';

export interface RequestOptions {
  method?: string;
  headers?: Record<string, string>;
  body?: string | readonly MultipartPart[];
  /** Keeps a 401 from leading to a token refresh. */
  __skipAuthRetry?: boolean;
}

export type UploadProgress = (percent: number, sentBytes: number, totalBytes: number) => void;

export interface RawAnswer extends Pick<HttpAnswer, 'ok' | 'status' | 'statusText' | 'text'> {
  /** Why a 401 stayed one, where the answer itself doesn't say it. */
  kind?: FailureKind;
}

export interface RefreshAnswer {
  token?: string;
  refreshToken?: string;
  refreshExpiresAt?: string;
}

type SessionExpiredHandler = (error: unknown) => void;
type JsonFields = Record<string, unknown>;

const textOrNothing = (value: unknown): string | undefined =>
  value === undefined || value === null || value === '' ? undefined : String(value);

const ERROR_FIELDS = ['error', 'message', 'reason', 'messageFa'];

/** An answer whose status lies outside 200 to 299. */
export class GatewayError extends RequestFailure {
  override readonly name = 'GatewayError';
  readonly status: number;
  readonly code?: string;
  readonly details?: object;
  readonly reason?: string;
  /** A Persian message that some screens show first. */
  readonly messageFa?: string;
  readonly retryAfterSeconds?: unknown;
  /** It has no words of the gateway's own. */
  readonly bare: boolean;

  /** Without `json`, something on the way has answered. */
  constructor(answer: Omit<RawAnswer, 'ok' | 'text'>, json?: JsonFields) {
    const body = json ?? {};
    const message = body.error ?? body.message ?? answer.statusText ?? `HTTP ${answer.status}`;
    super(answer.kind ?? 'refused', String(message), !json);
    this.status = answer.status;
    this.code = textOrNothing(body.code);
    this.details = body.details && typeof body.details === 'object' ? body.details : undefined;
    this.reason = textOrNothing(body.reason);
    this.messageFa = textOrNothing(body.messageFa);
    this.retryAfterSeconds = body.retryAfterSeconds;
    this.bare = !ERROR_FIELDS.some((name) => textOrNothing(body[name]));
  }
}

let baseUrl: string = GATEWAY_BASE;
let velmToken: string | null = null;
let velmRefreshToken: string | null = null;
let sessionExpiredHandler: SessionExpiredHandler | null = null;
/** The running refresh and the refresh token that it answers for. */
let sharedRefresh: { token: string | null; outcome: Promise<RefreshAnswer> } | null = null;

export const getBaseUrl = (): string => baseUrl;

export function setBaseUrl(url: string): void {
  if (url) baseUrl = url.replace(/\/$/, '');
}

export const getToken = (): string | null => velmToken;

export function setToken(token: string | null | undefined): void {
  if (velmToken !== (token ?? null)) beginSession();
  velmToken = token ?? null;
}

export const getRefreshToken = (): string | null => velmRefreshToken;

export function setRefreshToken(token: string | null | undefined): void {
  if (velmRefreshToken !== (token ?? null)) beginSession();
  velmRefreshToken = token ?? null;
}

/** The one callback told when a refresh shows that the session is over; null for none. */
export function setSessionExpiredHandler(handler: SessionExpiredHandler | null): void {
  sessionExpiredHandler = typeof handler === 'function' ? handler : null;
}

export function authorization(): Record<string, string> {
  return velmToken ? { Authorization: `Bearer ${velmToken}` } : {};
}

export function getHeaders(
  withBearer = true,
  extra: Record<string, string> = {},
): Record<string, string> {
  return {
    'Content-Type': 'application/json',
    ...(withBearer ? authorization() : {}),
    ...extra,
  };
}

/** Sends one request and gives its answer, whatever the status. */
export async function fetchWithTimeout(
  url: string,
  options: RequestOptions = {},
  onProgress?: UploadProgress | null,
  timeoutMs = DEFAULT_TIMEOUT_MS,
): Promise<RawAnswer> {
  const { method, headers, body } = options;
  const begunAt = Date.now();
  const answer = await httpRequest(url, {
    method,
    headers,
    body,
    timeoutMs,
    onUploadProgress: onProgress
      ? (sent, total) => onProgress((sent * 100) / total, sent, total)
      : undefined,
  });
  // A page of the network's own comes from another clock.
  if (/^\s*[{[]/.test(answer.text)) noteGatewayTime(answer.header('date'), Date.now() - begunAt);
  if (answer.ok) onProgress?.(100, answer.text.length, answer.text.length);
  return answer;
}

/** An empty object where nothing was said; undefined for what is no JSON. */
function parseJson(text: string): unknown {
  try {
    const body: unknown = JSON.parse(text.trim() || 'null');
    return (/null|\{\s*\}/.test(text) ? withoutNulls(body) : body) ?? {};
  } catch {
    return undefined;
  }
}

/**
 * To the gateway, null is a field without a value or a list's entry that isn't there, and so is an
 * entry that says nothing. Changed in place, as answers can be long.
 */
function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter(saysAnything).map(withoutNulls);
  if (!isFields(value)) return value ?? undefined;
  for (const [name, field] of Object.entries(value)) {
    if (field === null && NUMBERS_BY_NULL.has(name)) continue;
    const isByPlace = name === 'trucks' && Array.isArray(field);
    value[name] = isByPlace ? field.map((one) => withoutNulls(one) ?? {}) : withoutNulls(field);
  }
  return value;
}

/** Settings in which null is a number, and not the default that an absent one has. */
const NUMBERS_BY_NULL = new Set([
  'trackingBeforeWorkMinutes',
  'trackingAfterWorkMinutes',
  'graceMinutesAfterEnd',
  'adaptiveEdgeIntervalMinutes',
  'adaptiveWindowEdgeMinutes',
  'adaptiveFarFromOfficeMeters',
  'adaptiveAwayIntervalMultiplier',
  'faceVerifyMaxFailures',
]);

const saysAnything = (entry: unknown): boolean =>
  entry !== null && !(isFields(entry) && Object.keys(entry).length === 0);

const isFields = (value: unknown): value is JsonFields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * The parsed body of a 2xx answer, undefined where it is no JSON; any other answer is thrown as a
 * `GatewayError`. A page, such as a Wi-Fi network's own login, says that the request never reached
 * the gateway.
 */
export function handleRes(answer: RawAnswer): unknown {
  if (answer.ok && /^\s*</.test(answer.text)) {
    throw new RequestFailure('offline', NETWORK_MESSAGE, true);
  }
  const body = parseJson(answer.text);
  if (answer.ok) return body;
  const isJson = typeof body === 'object' && answer.text.trim() !== '';
  throw new GatewayError(answer, isJson ? { ...body } : undefined);
}

/** What a refusal's body says, for answers that are read apart from `handleRes`; maybe nothing. */
export function refusalText(text: string): string {
  const body = parseJson(text);
  return isFields(body) ? String(body.error || body.message || '') : '';
}

const messageOf = (error: unknown): string =>
  (error instanceof Error ? error.message : String(error)).toLowerCase();

/** Turns the failures of the way to the gateway into the two messages that callers know. */
export function handleErr(error: unknown): never {
  // What is known stays as it is, whatever its text says: a refused punch must not count as offline.
  if (error instanceof RequestFailure) throw error;
  if (isAbortError(error)) throw new RequestFailure('slow', TIMEOUT_MESSAGE);
  if (/fetch failed|network request failed|network error/.test(messageOf(error))) {
    throw new RequestFailure('offline', NETWORK_MESSAGE);
  }
  throw error;
}

/** Whether a failed refresh means that the session is over, and not just out of reach. */
export function isDefinitiveAuthFailure(error: unknown): boolean {
  const message = messageOf(error);
  if (/timeout|network|fetch failed|abort/.test(message)) return false;
  return /no_refresh_token|invalid or expired refresh|refresh token|unauthorized|not authorized|401/.test(
    message,
  );
}

const NEVER_REFRESHED = /\/authentication\/api\/v1\/(refresh|login|logout)\b/;

/** Sends a request; a 401 leads to one shared token refresh and one resend. */
export async function authFetch(
  url: string,
  { __skipAuthRetry, ...options }: RequestOptions = {},
  onProgress?: UploadProgress | null,
  timeoutMs = DEFAULT_TIMEOUT_MS,
): Promise<RawAnswer> {
  const session = currentSession();
  const first = await fetchWithTimeout(url, options, onProgress, timeoutMs).catch(handleErr);
  const mayRefresh = !__skipAuthRetry && !NEVER_REFRESHED.test(url);
  if (first.status !== 401 || !mayRefresh) return first;
  // One employee's request must not go out again under the next one's token.
  if (!velmRefreshToken || !session.stillMine()) return { ...first, kind: 'signedOut' };

  try {
    // Others that were refused with it may have renewed the token meanwhile.
    const isOutdated = options.headers?.Authorization !== authorization().Authorization;
    if (!isOutdated) await refreshSession();
    const headers = { ...options.headers, ...authorization() };
    const again = fetchWithTimeout(url, { ...options, headers }, onProgress, timeoutMs);
    return await again.catch(handleErr);
  } catch (error) {
    if (!isDefinitiveAuthFailure(error)) return { ...first, kind: failureKindOf(error) };
    try {
      sessionExpiredHandler?.(error);
    } catch {
      // The request's own failure is what its caller has to see.
    }
    return { ...first, kind: 'signedOut' };
  }
}

/** Renews the tokens. Calls at the same time share one request. */
export function refreshSession(): Promise<RefreshAnswer> {
  if (sharedRefresh && sharedRefresh.token === velmRefreshToken) return sharedRefresh.outcome;
  const refresh = { token: velmRefreshToken, outcome: renewTokens(velmRefreshToken) };
  sharedRefresh = refresh;
  const release = () => {
    if (sharedRefresh === refresh) sharedRefresh = null;
  };
  refresh.outcome.then(release, release);
  return refresh.outcome;
}

async function renewTokens(sent: string | null): Promise<RefreshAnswer> {
  if (!sent) throw new RequestFailure('signedOut', 'no_refresh_token');

  const ask = async () => {
    const raw = await fetchWithTimeout(`${baseUrl}/authentication/api/v1/refresh`, {
      method: 'POST',
      headers: getHeaders(false),
      body: JSON.stringify({ refreshToken: sent }),
    });
    return (handleRes(raw) ?? {}) as RefreshAnswer;
  };
  let answer: RefreshAnswer;
  try {
    // The gateway takes a token once more for a moment, as its answer may have been lost.
    answer = await ask().catch((error: unknown) => {
      if (isDefinitiveAuthFailure(error) || velmRefreshToken !== sent) throw error;
      return ask();
    });
  } catch (error) {
    assertSession(sent);
    return handleErr(error);
  }
  assertSession(sent);

  if (answer.token) velmToken = answer.token;
  if (answer.refreshToken) velmRefreshToken = answer.refreshToken;
  const held = velmRefreshToken;
  if (sharedRefresh) sharedRefresh.token = held;
  const { token, refreshToken, refreshExpiresAt } = answer;
  await saveSession(
    {
      token: token || undefined,
      refreshToken: refreshToken || undefined,
      refreshExpiresAt: refreshExpiresAt || undefined,
    },
    () => velmRefreshToken === held,
  ).catch(() => undefined);
  assertSession(held);
  return answer;
}

/**
 * A late answer must neither bring a signed-out session back nor end the one that followed it.
 * The message is one that doesn't count as the end of a session.
 */
function assertSession(refreshToken: string | null): void {
  if (velmRefreshToken !== refreshToken) throw new RequestFailure('signedOut', 'session_changed');
}

/** Tells the gateway that the session ends and forgets both tokens at once, reachable or not. */
export async function logoutAuth(): Promise<void> {
  const told = authFetch(`${baseUrl}/authentication/api/v1/logout`, {
    method: 'POST',
    headers: getHeaders(),
    body: '{}',
  });
  setToken(null);
  setRefreshToken(null);
  // The phone signs out all the same.
  await told.catch(() => {});
}

const originOf = (url: string): string | undefined =>
  /^([a-z][a-z\d+.-]*:\/\/)(?:[^/?#@]*@)?([^/?#@]+)/i.exec(url)?.slice(1).join('');

/** Scheme, host and port of the games socket server. */
export function getGamesWsUrl(): string {
  return (
    originOf(GAMES_WS_URL) ??
    originOf(baseUrl) ??
    baseUrl.replace(/\/gtw\/?$/, '').replace(/\/$/, '')
  );
}

export const getGamesWsPath = (): string => GAMES_WS_PATH || '/gtw/games/socket.io';
