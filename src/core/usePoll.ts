import { useEffect, useRef } from 'react';
import { useAppActive } from '../platform/useAppActive';

interface PollOptions {
  /** On unless false. */
  enabled?: boolean;
  /** Begins anew, and at once, whenever it changes. */
  key?: string;
}

/**
 * Does the work at once and again and again while the app is in front of the user. A slow run
 * leaves out those that it overlaps; the next one is the retry of a failed one.
 */
export function usePoll(
  work: () => Promise<unknown>,
  everyMs: number,
  { enabled = true, key }: PollOptions = {},
): void {
  const latest = useRef(work);
  useEffect(() => {
    latest.current = work;
  });
  const inFront = useAppActive();
  useEffect(() => {
    if (!enabled || !inFront) return;
    let running = false;
    const run = async () => {
      if (running) return;
      running = true;
      await latest.current().catch(() => {});
      running = false;
    };
    void run();
    const timer = setInterval(() => void run(), everyMs);
    return () => clearInterval(timer);
  }, [enabled, inFront, everyMs, key]);
}
