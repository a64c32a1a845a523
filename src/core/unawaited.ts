/** Starts work that nobody waits for; the next tick or return to the foreground is its retry. */
export function unawaited(work: () => unknown): void {
  void (async () => work())().catch(() => {});
}
