/*
 * Finds goals by comparing each new score with the last one seen, then gives feedback, keeps the
 * goal for the caller to draw and tells the listener.
 */
import { useEffect, useRef, useState } from 'react';
import { feedbackGoal } from '../../feedback';
import { TEAM, type Team } from '../rules/geometry';
import type { MatchFacts } from './MatchFeed';

export interface Goal {
  team: Team;
  score: Record<Team, number>;
  at: number;
}

/** The newest goal of a match; the first score that is seen counts as none. */
export function useGoals(facts: MatchFacts | null, onGoal?: (goal: Goal) => void): Goal | null {
  const [newest, setNewest] = useState<Goal | null>(null);
  const seen = useRef<Record<Team, number> | null>(null);
  const tell = useRef(onGoal);
  useEffect(() => {
    // Refreshed after each render, so that the score effect can call the latest listener without
    // running again for it.
    tell.current = onGoal;
  });
  const home = facts?.home;
  const away = facts?.away;
  useEffect(() => {
    if (home === undefined || away === undefined) return;
    const before = seen.current;
    // Stored before any return, so a fall from 2:1 to 0:0 becomes the new base.
    seen.current = { home, away };
    if (!before || !tell.current) return;
    const team = home > before.home ? TEAM.HOME : away > before.away ? TEAM.AWAY : null;
    if (!team) return;
    const goal = { team, score: { home, away }, at: Date.now() };
    feedbackGoal();
    setNewest(goal);
    tell.current(goal);
  }, [home, away]);
  return newest;
}
