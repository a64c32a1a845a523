import { engine, geometry, loadComputer } from './rules.mjs';

const { MAX_SHOT_POWER, MIN_SHOT_POWER, PHASE } = geometry;
const STEPS_PER_STATE = 3;
const THINKING_MS = 1500;
const STATE_MS = (1000 / 60) * STEPS_PER_STATE;

/** Matches are played in a taller area than the phones draw. */
const FIELD = {
  ...geometry.CANONICAL_FIELD,
  y: geometry.CANONICAL_PAD_Y,
  height: geometry.CANONICAL_PLAYABLE_H,
};

/** Plays one match in real time, or faster by `speed`, and tells of everything that happens in it. */
export function runMatch({ players, speed, onState, onTurn, onEnd }) {
  const formationOf = (team) => players.find((player) => player.team === team)?.formationId;
  const match = engine.createMatch(FIELD, {
    homeFormationId: formationOf('home'),
    awayFormationId: formationOf('away'),
  });
  let timer;
  const later = (act, delay) => (timer = setTimeout(act, delay / speed()));

  function nextTurn() {
    onState();
    onTurn(match.turn);
  }

  function roll() {
    // No timer is shorter than a millisecond.
    const steps = STEPS_PER_STATE * Math.max(1, speed() / STATE_MS);
    for (let step = 0; step < steps; step += 1) {
      const { goal, stopped } = engine.stepPhysics(match);
      if (goal) return celebrate(goal);
      if (stopped) {
        engine.returnStrandedBall(match);
        engine.finishSimulationTurn(match);
        return nextTurn();
      }
    }
    onState();
    return later(roll, STATE_MS);
  }

  function celebrate(team) {
    engine.registerGoal(match, team);
    onState();
    if (match.winner) return onEnd();
    return later(() => {
      engine.completeGoalRestart(match);
      nextTurn();
    }, geometry.GOAL_PAUSE_MS);
  }

  /** Why the shot isn't played; nothing when it is. */
  function shoot(team, shot) {
    const { discId, dx, dy, power } = Object(shot);
    if (match.turn !== team) return 'Not your turn';
    if (match.phase !== PHASE.AIMING) return 'Wait for physics';
    const isShot = [dx, dy, power].every(Number.isFinite) && (dx !== 0 || dy !== 0);
    const strength = Math.min(MAX_SHOT_POWER, Math.max(MIN_SHOT_POWER, power));
    if (!isShot || !engine.applyShotToDisc(match, discId, dx, dy, strength)) {
      match.selectedId = null;
      return 'Invalid shot';
    }
    later(roll, STATE_MS);
    return undefined;
  }

  engine.startMatch(match);
  // Who runs the match has to know it before it tells of anything.
  later(nextTurn, 0);

  return {
    match,
    shoot,
    /** The computer plays this turn. */
    playAlone: () =>
      later(() => shoot(match.turn, loadComputer().pickAiShot(match, match.turn)), THINKING_MS),
    stop: () => clearTimeout(timer),
  };
}
