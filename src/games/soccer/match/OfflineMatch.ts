/*
 * Drives a match from pull to rest: a shot by a finger or the computer starts a loop of animation
 * frames, which steps the physics until all stops or a goal falls, and then passes the turn, waits
 * for the kick-off or ends the match. The match is changed in place, so the feed has to be told of
 * changes. The callbacks act on whatever match the feed holds by then, which is why start() first
 * goes through stop() to cancel what is pending.
 */
import type { LiveAimControl } from '../drawing/TableSoccerLiveAim';
import { feedbackShot } from '../../feedback';
import { applyAiShot, thinkOfShot, type AiShot } from '../rules/computer';
import {
  applyShotToDisc,
  ballOf,
  completeGoalRestart,
  createMatch,
  finishSimulationTurn,
  registerGoal,
  returnStrandedBall,
  startMatch,
  stepPhysics,
  type TableSoccerMatchState,
} from '../rules/engine';
import {
  AI_DIFFICULTY,
  CANONICAL_FIELD,
  GOAL_PAUSE_MS,
  PHASE,
  TEAM,
  type AiDifficulty,
} from '../rules/geometry';
import { DiscDrag } from './DiscDrag';
import { MatchFeed } from './MatchFeed';

export type OfflineMode = 'solo' | 'local';

const STEP_MS = 1000 / 60;
/** After a gap the play goes on instead of jumping ahead. */
const LONGEST_FRAME_MS = 50;
const THINKING_MS = { least: 650, spread: 350 };

interface OfflineMatchOptions {
  aim: { readonly current: LiveAimControl | null };
  onThinking: (thinking: boolean) => void;
}

/** Runs a match on the phone: the rolling pieces, the fingers, the computer and the kick-offs. */
export class OfflineMatch {
  readonly feed = new MatchFeed(createMatch(CANONICAL_FIELD));
  readonly drag: DiscDrag;
  readonly #options: OfflineMatchOptions;
  #mode: OfflineMode = 'solo';
  #difficulty: AiDifficulty = AI_DIFFICULTY.MEDIUM;
  #frameRequest = 0;
  #lastFrameAt = 0;
  #unspentMs = 0;
  #computerTimer?: ReturnType<typeof setTimeout>;
  #restartTimer?: ReturnType<typeof setTimeout>;

  constructor(options: OfflineMatchOptions) {
    this.#options = options;
    this.drag = new DiscDrag({
      feed: this.feed,
      aim: options.aim,
      // The mode is read at each question, so this one drag serves all later matches; in solo only
      // the home side is moved by fingers.
      mayAim: ({ phase, turn }) =>
        phase === PHASE.AIMING && (this.#mode === 'local' || turn === TEAM.HOME),
      shoot: ({ discId, dx, dy, power }) => {
        if (applyShotToDisc(this.#match, discId, dx, dy, power)) this.#roll(power);
      },
    });
  }

  get #match(): TableSoccerMatchState {
    return this.feed.match!;
  }

  start(
    mode: OfflineMode,
    formations: { homeFormationId: string; awayFormationId: string },
    difficulty: AiDifficulty,
  ): void {
    this.stop();
    this.#mode = mode;
    this.#difficulty = difficulty;
    const match = createMatch(CANONICAL_FIELD, formations);
    startMatch(match);
    this.feed.show(match);
  }

  /** Nothing happens by itself any more. */
  stop(): void {
    cancelAnimationFrame(this.#frameRequest);
    clearTimeout(this.#computerTimer);
    clearTimeout(this.#restartTimer);
    this.#options.onThinking(false);
    this.drag.letGo();
  }

  #roll(power: number) {
    feedbackShot(power);
    this.feed.changed();
    // Zero means that no frame has run yet: the time spent aiming must not count as rolling time.
    this.#lastFrameAt = 0;
    this.#unspentMs = 0;
    cancelAnimationFrame(this.#frameRequest);
    this.#frameRequest = requestAnimationFrame(this.#onFrame);
  }

  readonly #onFrame = (now: number) => {
    const match = this.#match;
    const elapsed = this.#lastFrameAt ? now - this.#lastFrameAt : 0;
    this.#lastFrameAt = now;
    this.#unspentMs += Math.min(LONGEST_FRAME_MS, elapsed);
    let { goal, stopped }: ReturnType<typeof stepPhysics> = { goal: null, stopped: false };
    // The rest of a frame is carried over: with frames of 10 ms the first gives no step, the
    // second makes one of 16.7 and keeps 3.3.
    while (!stopped && this.#unspentMs >= STEP_MS) {
      this.#unspentMs -= STEP_MS;
      ({ goal, stopped } = stepPhysics(match));
    }
    if (!stopped) {
      this.#frameRequest = requestAnimationFrame(this.#onFrame);
    } else if (goal) {
      registerGoal(match, goal);
      // A goal that decides the match leaves another phase than GOAL, and then no kick-off is set
      // up.
      if (match.phase === PHASE.GOAL) this.#awaitKickOff();
    } else {
      // The ball goes back before the turn passes, as the computer begins to think right after
      // with the pieces as they lie.
      returnStrandedBall(match);
      finishSimulationTurn(match);
      this.#letComputerPlay();
    }
    this.feed.changed();
  };

  #awaitKickOff() {
    clearTimeout(this.#restartTimer);
    this.#restartTimer = setTimeout(() => {
      completeGoalRestart(this.#match);
      this.feed.changed();
      this.#letComputerPlay();
    }, GOAL_PAUSE_MS);
  }

  #isComputersTurn() {
    const { phase, turn } = this.#match;
    return this.#mode === 'solo' && phase === PHASE.AIMING && turn === TEAM.AWAY;
  }

  #letComputerPlay() {
    if (!this.#isComputersTurn()) return;
    clearTimeout(this.#computerTimer);
    this.#options.onThinking(true);
    // Fixed before the thinking begins, so that its duration counts towards the pause: with 825 ms
    // planned and 200 spent, 625 remain. If the thinking took longer, the delay is negative and
    // the shot follows at once.
    const shootAt = Date.now() + THINKING_MS.least + Math.random() * THINKING_MS.spread;
    const thinking = thinkOfShot(this.#match, TEAM.AWAY, this.#difficulty);
    // Does one piece of the thinking per timer, which leaves room for drawing in between. The same
    // field holds the timer of the next piece or of the final shot, so stop() cancels either.
    const think = () => {
      const { done, value } = thinking.next();
      this.#computerTimer = done
        ? setTimeout(() => this.#shootForComputer(value), shootAt - Date.now())
        : setTimeout(think, STEP_MS);
    };
    think();
  }

  #shootForComputer(thoughtOf: AiShot | null) {
    this.#options.onThinking(false);
    if (!this.#isComputersTurn()) return;
    const shot = thoughtOf ?? straightShot(this.#match);
    if (shot && applyAiShot(this.#match, shot, TEAM.AWAY)) this.#roll(shot.power);
  }
}

/** For a computer without an idea: its first disc, gently at the ball. */
function straightShot(match: TableSoccerMatchState): AiShot | null {
  const disc = match.bodies.find(({ team }) => team === TEAM.AWAY);
  const ball = ballOf(match);
  // The vector runs from the disc to the ball: from (180, 100) to (180, 310) it is dx 0, dy 210.
  return disc && ball
    ? { discId: disc.id, dx: ball.x - disc.x, dy: ball.y - disc.y, power: 6 }
    : null;
}
