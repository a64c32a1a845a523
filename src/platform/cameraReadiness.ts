const LONGEST_START_MS = 5000;

/** Lets a photo asked for while the camera still starts wait for it. */
export function createReadiness() {
  let running = false;
  const waiting = new Set<() => void>();
  return {
    set(now: boolean): void {
      running = now;
      if (now) for (const proceed of [...waiting]) proceed();
    },
    /** Resolves in the end even if the camera never starts: the capture then says why. */
    async settled(): Promise<void> {
      if (running) return;
      await new Promise<void>((resolve) => {
        const proceed = () => {
          clearTimeout(timer);
          waiting.delete(proceed);
          resolve();
        };
        const timer = setTimeout(proceed, LONGEST_START_MS);
        waiting.add(proceed);
      });
    },
  };
}
