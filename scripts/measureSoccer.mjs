// How many times faster than real time table soccer runs: `node scripts/measureSoccer.mjs [MATCHES]`.
// A phone is slower than this machine, and the hard computer plays 18 shots ahead before each of its
// own: below 1000 here it would keep people waiting there.
import { engine, geometry, loadComputer } from '../standin/tableSoccer/rules.mjs';

const MATCHES = Number(process.argv[2] ?? 200);
const STEPS_PER_SECOND = 60;
const LEAST = 1000;
const { applyAiShot, pickAiShot } = loadComputer();

/** Plays a match of two computers; the steps it took and the milliseconds they took. */
function playMatch() {
  const match = engine.createMatch(geometry.CANONICAL_FIELD);
  let steps = 0;
  let spent = 0;
  engine.startMatch(match);
  while (!match.winner) {
    applyAiShot(match, pickAiShot(match, match.turn), match.turn);
    const begin = performance.now();
    let result;
    do {
      result = engine.stepPhysics(match);
      steps += 1;
    } while (!result.stopped);
    spent += performance.now() - begin;
    if (result.goal) engine.registerGoal(match, result.goal);
    else engine.returnStrandedBall(match);
    engine.completeGoalRestart(match);
    engine.finishSimulationTurn(match);
  }
  return { steps, spent };
}

const played = Array.from({ length: MATCHES }, playMatch);
const total = (of) => played.reduce((sum, match) => sum + match[of], 0);
const ratio = Math.round((total('steps') / STEPS_PER_SECOND) * (1000 / total('spent')));
console.log(`${MATCHES} matches, ${total('steps')} steps: ${ratio} times faster than real time`);
if (ratio < LEAST) process.exitCode = 1;
