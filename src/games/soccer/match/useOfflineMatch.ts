import { useEffect, useMemo, useRef, useState } from 'react';
import type { LiveAimControl } from '../drawing/TableSoccerLiveAim';
import {
  TEAM,
  randomFormationIdExcept,
  type AiDifficulty,
  type FormationId,
} from '../rules/geometry';
import { OfflineMatch, type OfflineMode } from './OfflineMatch';
import type { PlayedMatch } from './PlayedMatch';

interface Start {
  id: number;
  mode: OfflineMode;
  homeFormationId: FormationId;
  awayFormationId: FormationId;
  difficulty: AiDifficulty;
}

interface OfflineMatchControl {
  /** Null until a match is started, and again once it is left. */
  played: PlayedMatch | null;
  start: (start: Omit<Start, 'id'>) => void;
  leave: () => void;
}

/** A match against the computer, or of two people on this phone. */
export function useOfflineMatch(): OfflineMatchControl {
  const aim = useRef<LiveAimControl>(null);
  const [thinking, setThinking] = useState(false);
  const [current, setCurrent] = useState<Start | null>(null);
  const [match] = useState(() => new OfflineMatch({ aim, onThinking: setThinking }));
  useEffect(() => () => match.stop(), [match]);

  return useMemo(() => {
    const start = (options: Omit<Start, 'id'>) => {
      const { mode, difficulty, homeFormationId } = options;
      // The computer never mirrors the player's lineup, and takes a new one for each match.
      const awayFormationId =
        mode === 'solo' ? randomFormationIdExcept(homeFormationId) : options.awayFormationId;
      match.start(mode, { homeFormationId, awayFormationId }, difficulty);
      setCurrent((before) => ({ ...options, id: (before?.id ?? 0) + 1 }));
    };
    return {
      start,
      leave: () => {
        match.stop();
        setCurrent(null);
      },
      played: current && {
        kind: current.mode,
        id: current.id,
        feed: match.feed,
        ownSide: current.mode === 'solo' ? TEAM.HOME : undefined,
        thinking,
        aim,
        drag: match.drag,
        playAgain: () => start(current),
      },
    };
  }, [match, current, thinking]);
}
