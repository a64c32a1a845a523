/** What a failure says, for a toast or a banner; `fallback` when it says nothing. */
export function failureText(failure: unknown, fallback: string): string {
  const message = (failure as { message?: unknown } | null | undefined)?.message;
  return message ? String(message) : fallback;
}
