import type { RefObject } from 'react';
import type { DiscDragHandlers } from '../drawing/TableSoccerDiscHitLayer';
import type { LiveAimControl } from '../drawing/TableSoccerLiveAim';
import type { Team } from '../rules/geometry';
import type { MatchFeed } from './MatchFeed';

export type MatchKind = 'solo' | 'local' | 'online' | 'spectator';

/** One match with all that the play view needs of it, wherever it is played. */
export interface PlayedMatch {
  kind: MatchKind;
  /** Another one for every match, also for a rematch: scores and celebrations start afresh. */
  id: number;
  feed: MatchFeed;
  /** The player's own side; absent where one phone serves both, and for spectators. */
  ownSide?: Team;
  /** What people call the two sides; their colours when absent. */
  names?: Partial<Record<Team, string>>;
  /** The computer is about to shoot. */
  thinking?: boolean;
  /** Counts the restarts of the turn's clock that the games service asked for. */
  turnStarts?: number;
  /** The score isn't known yet, as in a match that the phone comes back to. */
  isKickOff?: boolean;
  spectatorCount?: number;
  /** Why the games service can't be reached just now. */
  lineProblem?: string;
  rematchHint?: string;
  aim: RefObject<LiveAimControl | null>;
  drag: DiscDragHandlers;
  playAgain: () => void;
}
