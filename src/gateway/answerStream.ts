/*
 * Posts a request and reads the answer as server-sent events while it is still arriving.
 * `httpRequest` reports the whole text so far; `take` cuts complete blocks out of what is new, and
 * `readBlock` parses them, calls the callback and notes a final answer or a failure. The position,
 * the unfinished tail and the outcome are shared between those calls. Once the request ends, the
 * remainder is read and the outcome decides between returning the final answer and throwing.
 */
import { httpRequest } from '../platform/http';
import { abortError, CONNECTION_LOST } from '../platform/httpFailures';
import { RequestFailure } from './failures';
import { refusalText } from './transport';

/**
 * `data` is the parsed JSON, or `{ raw }` with the text when it does not parse.
 */
export interface DataAssistantStreamEvent {
  event: string;
  data: unknown;
}

export interface StreamOptions {
  signal?: AbortSignal;
  onEvent?: (event: DataAssistantStreamEvent) => void;
}

/** The last word of a streamed answer. */
export interface FinalAnswer<T> {
  success?: boolean;
  error?: string;
  data?: T & { cancelled?: boolean };
}

interface StreamRequest {
  url: string;
  headers: Record<string, string>;
  body?: string;
  timeoutMs: number;
}

const refusal = (message: string) => new RequestFailure('refused', message);

/** One block of server-sent events; null when it carries no data. */
function readEventBlock(block: string): DataAssistantStreamEvent | null {
  let event = 'message';
  const lines: string[] = [];
  for (const line of block.split('\n')) {
    // Trimming also removes the carriage return that is left when lines end in CRLF.
    if (line.startsWith('event:')) event = line.slice('event:'.length).trim();
    else if (line.startsWith('data:')) lines.push(line.slice('data:'.length).trim());
  }
  if (!lines.length) return null;
  const raw = lines.join('\n');
  try {
    return { event, data: JSON.parse(raw) as unknown };
  } catch {
    return { event, data: { raw } };
  }
}

/** Posts a message, hands on every event of the answer as it comes, and gives the final one. */
export async function streamAnswer<T>(
  { url, headers, body, timeoutMs }: StreamRequest,
  { signal, onEvent }: StreamOptions = {},
): Promise<FinalAnswer<T>> {
  // Counts the characters already cut into blocks, while `rest` keeps the tail that had no blank
  // line after it yet.
  let taken = 0;
  let rest = '';
  const outcome: { final?: FinalAnswer<T>; failure?: Error } = {};

  const readBlock = (block: string) => {
    const read = block.trim() ? readEventBlock(block) : null;
    if (!read) return;
    onEvent?.(read);
    if (read.event === 'done') outcome.final = read.data as FinalAnswer<T>;
    if (read.event === 'error') {
      // The data may be a JSON `null`, which cannot be destructured.
      const { error } = (read.data ?? {}) as { error?: unknown };
      // The first error is kept if one report brings several.
      outcome.failure ??= refusal(String(error || ''));
    }
  };
  const take = (textSoFar: string) => {
    // With `data: 1\n\nda` so far, `data: 1` is read and `da` waits in `rest` for the next report.
    const blocks = (rest + textSoFar.slice(taken)).split('\n\n');
    taken = textSoFar.length;
    rest = blocks.pop() ?? '';
    blocks.forEach(readBlock);
    // Thrown only now: what arrived together with the error still reaches the callback.
    if (outcome.failure) throw outcome.failure;
  };

  const answer = await httpRequest(url, {
    method: 'POST',
    headers,
    body,
    timeoutMs,
    signal,
    onText: take,
  }).catch((error: Error) => {
    // Other errors pass unchanged, among them the refusal that `take` throws for an error event.
    throw error.message === CONNECTION_LOST
      ? new RequestFailure('offline', 'Network error')
      : error;
  });
  // The added blank line closes a last block that came without one. If all the text was already
  // reported, nothing but these two characters is new.
  take(`${answer.text}\n\n`);
  if (!answer.ok) {
    throw refusal(refusalText(answer.text));
  }
  const { final } = outcome;
  // Also reached when no `done` event came or its data was not JSON; the message is then empty.
  if (!final?.success) throw refusal(final?.error || '');
  if (final.data?.cancelled) throw abortError();
  return final;
}
