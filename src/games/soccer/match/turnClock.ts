import { useEffect, useState } from 'react';

const TURN_SECONDS = 25;

/** Counts a turn down, for the eye only; a new `start` begins it anew, and it stands still outside. */
export function useTurnSeconds(isTurn: boolean, start = 0): number {
  const [seconds, setSeconds] = useState(TURN_SECONDS);
  useEffect(() => setSeconds(TURN_SECONDS), [start]);
  useEffect(() => {
    if (!isTurn) return;
    setSeconds(TURN_SECONDS);
    const timer = setInterval(
      () => setSeconds((left) => (left <= 1 ? TURN_SECONDS : left - 1)),
      1000,
    );
    return () => clearInterval(timer);
  }, [isTurn]);
  return seconds;
}
