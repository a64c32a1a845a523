import { currentSession } from '../gateway/currentSession';
import { pause } from '../gateway/waiting';

type RetryOptions = {
  /** The most tries in all. */
  attempts?: number;
  /** The pause after the n-th failure is n times this. */
  baseDelayMs?: number;
};

const TRANSIENT_STATUSES = [502, 503, 504];
const TRANSIENT_WORDS = ['unavailable', 'network error', 'request timeout', '503'];

/** True for failures that are likely to pass soon: gateway answers 502 to 504, time-outs, no network. */
export function isTransientServiceError(error: unknown): boolean {
  const { status, message } = (error ?? {}) as { status?: unknown; message?: unknown };
  if (TRANSIENT_STATUSES.includes(Number(status))) return true;
  const text = String(message ?? error).toLowerCase();
  return TRANSIENT_WORDS.some((word) => text.includes(word));
}

/** Runs a read again while it fails for a passing reason; any other failure is given at once. */
export async function retryTransient<T>(
  operation: () => Promise<T>,
  { attempts = 5, baseDelayMs = 350 }: RetryOptions = {},
): Promise<T> {
  const session = currentSession();
  for (let failures = 1; ; failures += 1) {
    try {
      return await operation();
    } catch (error) {
      if (failures >= attempts || !isTransientServiceError(error)) throw error;
    }
    await pause(baseDelayMs * failures);
    session.assertMine();
  }
}
