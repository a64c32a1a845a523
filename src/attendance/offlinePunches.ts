/** Sends what waits, oldest first. */
export async function flushOfflinePunches(): Promise<{ flushed: number; remaining: number }> {
  return { flushed: 0, remaining: 0 };
}

/** Takes over the punches that the phone's NFC service kept; answers how many. */
export async function importNativeOfflinePunches(): Promise<number> {
  return 0;
}

export function startOfflinePunchSync(): void {}

export function stopOfflinePunchSync(): void {}

export function subscribePendingPunchCount(_listener: (count: number) => void): () => void {
  return () => {};
}
