/** What a request fails with when there is no way to the server. */
export const CONNECTION_LOST = 'Network request failed';

/** What a request fails with when it is cancelled, by its signal or by its time-out. */
export function abortError(): Error {
  const error = new Error('Aborted');
  error.name = 'AbortError';
  return error;
}

export const isAbortError = (error: unknown): boolean =>
  error instanceof Error && error.name === 'AbortError';
