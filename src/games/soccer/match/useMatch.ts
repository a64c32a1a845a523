import { useSyncExternalStore } from 'react';
import type { MatchFacts, MatchFeed } from './MatchFeed';

/** Draws the caller again only when there is something new to read. */
export const useMatchFacts = (feed: MatchFeed): MatchFacts | null =>
  useSyncExternalStore(feed.subscribe, feed.facts);

export const useSelectedDisc = (feed: MatchFeed): string | null =>
  useSyncExternalStore(feed.subscribe, feed.selectedId);
