import {
  completeGoalRestart,
  createMatch,
  finishSimulationTurn,
  registerGoal,
  returnStrandedBall,
  startMatch,
  stepPhysics,
  type MatchOptions,
  type TableSoccerMatchState,
} from './engine';
import { CANONICAL_FIELD } from './geometry';

export function startedMatch(options?: MatchOptions): TableSoccerMatchState {
  const match = createMatch(CANONICAL_FIELD, options);
  startMatch(match);
  return match;
}

/** Lets the pieces roll until a goal or a standstill. */
export function roll(match: TableSoccerMatchState) {
  let steps = 0;
  let result;
  do {
    result = stepPhysics(match);
    steps += 1;
  } while (!result.stopped);
  return { steps, goal: result.goal };
}

/** Ends a turn as whoever runs a match does. */
export function finishTurn(match: TableSoccerMatchState, goal: 'home' | 'away' | null) {
  if (goal) registerGoal(match, goal);
  else returnStrandedBall(match);
  completeGoalRestart(match);
  finishSimulationTurn(match);
}
