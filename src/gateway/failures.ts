import { WordlessFailure } from '../platform/wordlessFailure';

/**
 * What stood in the way of a request: no connection, no answer in time, a gateway that said no, or
 * a session that is over.
 */
export type FailureKind = 'offline' | 'slow' | 'refused' | 'signedOut';

/** A request that came to nothing. Its message is for the log and for code; `kind` for people. */
export class RequestFailure extends Error {
  readonly kind: FailureKind;
  /** Something on the way answered in the gateway's place, such as a Wi-Fi network's own login. */
  readonly foreign: boolean;

  constructor(kind: FailureKind, message: string, foreign = false) {
    super(message);
    this.kind = kind;
    this.foreign = foreign;
  }
}

/** Undefined for a fault of our own, which no request is to blame for. */
export function failureKindOf(failure: unknown): FailureKind | undefined {
  return failure instanceof RequestFailure ? failure.kind : undefined;
}

export const isForeign = (failure: unknown): boolean =>
  failure instanceof RequestFailure && failure.foreign;

/** The gateway said no, so nothing has been done. A 408 says only that it waited in vain. */
export const isRefusal = (failure: unknown): boolean => {
  const { status } = (failure ?? {}) as { status?: number };
  if (status === undefined) return failureKindOf(failure) === 'refused';
  return status >= 400 && status < 500 && status !== 408;
};

export const isAccountLocked = (failure: unknown): boolean =>
  (failure as { code?: unknown } | null)?.code === 'account_locked';

/** Fails where the gateway says that it failed, be it with the status of a success. */
export async function answered<Answer extends object>(request: Promise<Answer>): Promise<Answer> {
  const answer: Answer & { success?: unknown; error?: unknown; message?: unknown } = await request;
  if (answer.success !== false) return answer;
  throw new RequestFailure('refused', String(answer.error ?? answer.message ?? ''));
}

/** For a change whose answer tells how to go on: one that tells nothing is as good as lost. */
export async function fullAnswer<Answer extends object>(request: Promise<Answer>): Promise<Answer> {
  const answer = await answered(request);
  if (Object.keys(answer).length === 0) throw noAnswer();
  return answer;
}

export const noAnswer = () =>
  new RequestFailure('offline', 'Network error. No answer of the gateway.', true);

/** The record that was asked for; fails where the answer has none. */
export async function recordOf<Data>(
  request: Promise<{ data?: Data }>,
): Promise<NonNullable<Data>> {
  const { data } = await request;
  // A list or a word in its place says nothing of it.
  if (!data || typeof data !== 'object' || Array.isArray(data)) throw new WordlessFailure();
  return data;
}

/** For records that say something by being there: one without any field is none. */
export async function recordIfAny<Answer extends { data?: object | null }>(
  request: Promise<Answer>,
): Promise<Answer> {
  const answer = await request;
  const isEmpty = Object.keys(answer.data ?? {}).length === 0;
  return isEmpty ? { ...answer, data: null } : answer;
}

/** What only some employees may read is nothing, and no failure, to the others. */
export async function ifAllowed<Answer extends object>(
  request: Promise<Answer>,
): Promise<Partial<Answer>> {
  try {
    return await request;
  } catch (failure) {
    if ((failure as { status?: unknown } | null)?.status === 403) return {};
    throw failure;
  }
}

/** What the request was about isn't there any more. */
export const isGone = (failure: unknown): boolean =>
  (failure as { status?: unknown } | null)?.status === 404;

/** For removals: what isn't there any more was removed by somebody faster. */
export async function ifThere(removal: Promise<object>): Promise<object> {
  try {
    return await removal;
  } catch (failure) {
    if (isGone(failure)) return { success: true };
    throw failure;
  }
}
