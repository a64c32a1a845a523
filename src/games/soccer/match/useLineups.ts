import { useState } from 'react';
import {
  AI_DIFFICULTY,
  DEFAULT_FORMATION,
  TEAM,
  type AiDifficulty,
  type FormationId,
  type Team,
} from '../rules/geometry';

/** What the lineups are chosen for. */
export type PickerPurpose = 'solo' | 'local' | 'online' | 'online_friend' | 'settings';

/** The lineups and the computer's level stay chosen from one match to the next. */
export function useLineups() {
  const [homeFormationId, onSelectHome] = useState<FormationId>(DEFAULT_FORMATION);
  const [awayFormationId, onSelectAway] = useState<FormationId>(DEFAULT_FORMATION);
  const [pickSide, onPickSide] = useState<Team>(TEAM.HOME);
  const [aiDifficulty, onSelectDifficulty] = useState<AiDifficulty>(AI_DIFFICULTY.MEDIUM);
  return {
    homeFormationId,
    onSelectHome,
    awayFormationId,
    onSelectAway,
    pickSide,
    onPickSide,
    aiDifficulty,
    onSelectDifficulty,
  };
}
