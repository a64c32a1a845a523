import { useSyncExternalStore } from 'react';
import type { MatchFacts, MatchFeed } from './MatchFeed';

/** Draws the caller again only when there is something new to read. */
export const useMatchFacts = (feed: MatchFeed): MatchFacts | null =>
  useSyncExternalStore(feed.subscribe, feed.facts);

/** Draws the caller again with every move of the pieces. */
export function useMovingMatch(feed: MatchFeed) {
  useSyncExternalStore(feed.subscribe, feed.frame);
  return feed.match;
}
