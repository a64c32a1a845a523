import { useEffect } from 'react';
import { enterGameplaySession, leaveGameplaySession } from './gameplaySession';

/** Keeps the session alive, and a face check waiting, for as long as a game of the screen is live. */
export function useGameplaySession(live: boolean): void {
  useEffect(() => {
    if (live !== true) return;
    enterGameplaySession();
    return leaveGameplaySession;
  }, [live]);
}
