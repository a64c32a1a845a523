import type { LiveAimControl } from '../drawing/TableSoccerLiveAim';
import { feedbackSelectDisc, feedbackShot } from '../../feedback';
import { applyAiShot, pickAiShot, type AiShot } from '../rules/computer';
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
import { aimFromDrag, shotFromDrag } from '../rules/slingshot';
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
  readonly #options: OfflineMatchOptions;
  #mode: OfflineMode = 'solo';
  #difficulty: AiDifficulty = AI_DIFFICULTY.MEDIUM;
  /** A drag that may end in a shot. */
  #armed = false;
  #pendingShot: AiShot | null = null;
  #frameRequest = 0;
  #lastFrameAt = 0;
  #unspentMs = 0;
  #computerTimer?: ReturnType<typeof setTimeout>;
  #restartTimer?: ReturnType<typeof setTimeout>;

  constructor(options: OfflineMatchOptions) {
    this.#options = options;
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
    this.#letGo();
  }

  readonly drag = {
    onDragStart: (discId: string) => {
      // A drag whose match ended under the finger may have left its shot behind.
      this.#pendingShot = null;
      const { phase, turn } = this.#match;
      if (phase !== PHASE.AIMING || (this.#mode === 'solo' && turn !== TEAM.HOME)) return;
      this.#match.selectedId = discId;
      this.#armed = true;
      feedbackSelectDisc();
      this.feed.changed();
    },
    onDragMove: (_discId: string, x: number, y: number) => {
      const disc = this.#armed && this.#selectedDisc();
      if (!disc) return;
      const shot = shotFromDrag(disc, x, y);
      this.#pendingShot = shot && { discId: disc.id, ...shot };
      this.#options.aim.current?.show(aimFromDrag(disc, x, y));
    },
    onDragEnd: (discId: string, x: number, y: number) => {
      this.#match.selectedId = discId;
      const disc = this.#selectedDisc();
      const shot = this.#pendingShot ?? (disc && shotFromDrag(disc, x, y));
      const shooterId = this.#pendingShot?.discId ?? discId;
      this.#letGo();
      if (!shot || !applyShotToDisc(this.#match, shooterId, shot.dx, shot.dy, shot.power)) {
        this.#match.selectedId = null;
        this.feed.changed();
        return;
      }
      this.#roll(shot.power);
    },
    onDragCancel: () => {
      if (!this.#armed) return;
      this.#letGo();
      this.#match.selectedId = null;
      this.feed.changed();
    },
  };

  #selectedDisc() {
    return this.#match.bodies.find(({ id }) => id === this.#match.selectedId);
  }

  #letGo() {
    this.#armed = false;
    this.#pendingShot = null;
    this.#options.aim.current?.hide();
  }

  #roll(power: number) {
    feedbackShot(power);
    this.feed.changed();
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
    while (!stopped && this.#unspentMs >= STEP_MS) {
      this.#unspentMs -= STEP_MS;
      ({ goal, stopped } = stepPhysics(match));
    }
    if (!stopped) {
      this.#frameRequest = requestAnimationFrame(this.#onFrame);
    } else if (goal) {
      registerGoal(match, goal);
      if (match.phase === PHASE.GOAL) this.#awaitKickOff();
    } else {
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
    this.#computerTimer = setTimeout(
      () => {
        this.#options.onThinking(false);
        if (!this.#isComputersTurn()) return;
        const shot =
          pickAiShot(this.#match, TEAM.AWAY, this.#difficulty) ?? straightShot(this.#match);
        if (shot && applyAiShot(this.#match, shot, TEAM.AWAY)) this.#roll(shot.power);
      },
      THINKING_MS.least + Math.random() * THINKING_MS.spread,
    );
  }
}

/** For a computer without an idea: its first disc, gently at the ball. */
function straightShot(match: TableSoccerMatchState): AiShot | null {
  const disc = match.bodies.find(({ team }) => team === TEAM.AWAY);
  const ball = ballOf(match);
  return disc && ball
    ? { discId: disc.id, dx: ball.x - disc.x, dy: ball.y - disc.y, power: 6 }
    : null;
}
