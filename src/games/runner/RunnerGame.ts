/*
 * Runs the runner game outside React: countdown, score clock, frame loop and the exchange with the
 * gateway. A run goes from 'ready' through 'countdown' and 'running' to 'over', and only reset
 * brings it back to 'ready'. State is replaced on each change and told to one set of listeners,
 * while the world changes in place and is told to another through a frame count. Answers can come
 * late, so a run number guards what belongs to one run, and a question number guards best and
 * rank.
 */
import { unawaited } from '../../core/unawaited';
import { writeOnce } from '../../core/writeOnce';
import { api } from '../../gateway/api';
import { fullAnswer } from '../../gateway/failures';
import { vibrate } from '../../platform/vibration';
import { jump, newWorld, resize, step, STEP_MS, type Stage, type World } from './world';

/**
 * One point for each tick, so ten a second.
 */
const TICK_MS = 100;
const COUNTDOWN_STEP_MS = 700;
/** After a longer gap the run goes on where it stood. */
const MAX_FRAME_MS = 50;

/**
 * Never altered in place: each change makes a new object, by which a subscriber can tell that
 * something changed.
 */
export interface RunnerState {
  phase: 'ready' | 'countdown' | 'running' | 'over';
  /** 3, 2, 1 and 0 for "go". */
  countdown: number;
  /** Tenths of a second survived. */
  score: number;
  /**
   * Undefined as long as no answer has named one; reset keeps it.
   */
  best: number | undefined;
  rank: number | undefined;
  saving: boolean;
  /** Why the score isn't known to be saved. */
  saveFailure: unknown;
  isNewBest: boolean;
}

interface Standing {
  best: number | undefined;
  rank: number | undefined;
}

/**
 * Leaves out best and rank on purpose: merged over the state by reset, it clears the run but keeps
 * the standing.
 */
const READY = {
  phase: 'ready',
  countdown: 0,
  score: 0,
  saving: false,
  saveFailure: undefined,
  isNewBest: false,
} as const;

/** One visit's runs: their clock, their score and what the gateway says of them. */
export class RunnerGame {
  /**
   * Replaced by reset, so readers should take it from the game each time and not hold on to it.
   */
  world: World;
  #state: RunnerState = { ...READY, best: undefined, rank: undefined };
  readonly #listeners = new Set<() => void>();
  readonly #frameListeners = new Set<() => void>();
  /**
   * Stands in for the world as a snapshot, since a world changed in place looks the same by
   * reference.
   */
  #frameCount = 0;
  #inFront = true;
  /**
   * Serves the countdown first and the score afterwards, never both at once.
   */
  #timer: ReturnType<typeof setInterval> | undefined;
  #frame: number | undefined;
  #startedAt = 0;
  #runId: string | null = null;
  /** Answers know by it whether they still belong to the run on the screen. */
  #run = 0;
  /**
   * Numbers of the latest question asked and the latest one answered. If question 2 is answered
   * before question 1, #answered is 2 and the answer to 1 is dropped; in the usual order both
   * count.
   */
  #asked = 0;
  #answered = 0;

  constructor(stage: Stage) {
    this.world = newWorld(stage);
  }

  readonly state = (): RunnerState => this.#state;
  readonly frameCount = (): number => this.#frameCount;

  readonly subscribe = (listener: () => void) => subscribeTo(this.#listeners, listener);
  /** Told whenever something has moved. */
  readonly subscribeToFrames = (listener: () => void) =>
    subscribeTo(this.#frameListeners, listener);

  readonly readStanding = (): void => unawaited(this.#readBest);

  /**
   * A field missing from the answer keeps the value known so far, read after the wait so that it
   * is current. The returned number is what #save compares with its score, 0 standing for no best.
   */
  readonly #readBest = async (): Promise<number> => {
    const tell = this.#askStanding();
    const { data, myRank } = await api.getRunnerMyStats();
    const { best, rank } = this.#state;
    tell({ best: data?.bestScore ?? best, rank: myRank ?? rank });
    return data?.bestScore ?? 0;
  };

  readonly readBoard = async () => {
    const tell = this.#askStanding();
    const { data, myBest, myRank } = await api.getRunnerLeaderboard(50);
    tell({ best: myBest, rank: myRank });
    return data;
  };

  /**
   * The phase check keeps a second call from setting a second interval, whose id would overwrite
   * the first and leave that one running. The steps show 2, 1 and 0, and the run begins together
   * with 0, after 2100 ms.
   */
  readonly start = (): void => {
    if (this.#state.phase !== 'ready') return;
    this.#change({ phase: 'countdown', countdown: 3 });
    this.#timer = setInterval(() => {
      const countdown = this.#state.countdown - 1;
      this.#change({ countdown });
      if (countdown === 0) this.#begin();
    }, COUNTDOWN_STEP_MS);
  };

  readonly jump = (): void => {
    if (this.#state.phase === 'running' && jump(this.world)) unawaited(() => vibrate(12));
  };

  /**
   * The clocks stop before the world is replaced, and the new run number shuts out answers still
   * on their way. The frame is told by hand, as no loop is left to do it.
   */
  readonly reset = (): void => {
    this.stop();
    this.#run += 1;
    this.world = newWorld(this.world.stage);
    this.#change(READY);
    this.#tellFrame();
  };

  /** Ends the run without a word to the gateway. */
  readonly stop = (): void => {
    // The phase stays as it was, so start does nothing after this until reset is called.
    clearInterval(this.#timer);
    if (this.#frame !== undefined) cancelAnimationFrame(this.#frame);
    this.#frame = undefined;
  };

  /** Behind another app the run stands still. */
  readonly setInFront = (inFront: boolean): void => {
    this.#inFront = inFront;
  };

  readonly resize = (stage: Stage): void => {
    const { width, height } = this.world.stage;
    if (stage.width === width && stage.height === height) return;
    resize(this.world, stage);
    this.#tellFrame();
  };

  /**
   * First clears the countdown's interval, since #timer is about to hold the score's. The run
   * doesn't wait for its id: until that comes, or if it fails, #runId is null and the score is
   * sent with null.
   */
  #begin() {
    this.stop();
    this.#startedAt = Date.now();
    this.#runId = null;
    const run = this.#run;
    unawaited(async () => {
      const { data } = await api.startRunnerRun();
      if (run === this.#run) this.#runId = data?.runId || null;
    });
    this.#change({ phase: 'running' });
    this.#timer = setInterval(() => {
      if (this.#inFront) this.#change({ score: this.#state.score + 1 });
    }, TICK_MS);
    this.#animate();
  }

  #animate() {
    let last: number | undefined;
    // Half a step ahead, or a display of 60 Hz would now and then show none or two.
    let due = STEP_MS / 2;
    const onFrame = (now: number) => {
      // Asked for before the steps, so that #frame already holds the next request when #end
      // cancels it. Asked for afterwards, the loop would outlive the run.
      this.#frame = requestAnimationFrame(onFrame);
      const passed = last === undefined ? 0 : Math.min(now - last, MAX_FRAME_MS);
      // Noted even while behind another app, so the time away isn't made up for on return.
      last = now;
      if (!this.#inFront) return;
      // Plays as many fixed steps as the time covers and carries the rest over to the next frame.
      // That makes the speed independent of the display's frame rate.
      for (due += passed; due >= STEP_MS; due -= STEP_MS) {
        if (!step(this.world, this.#state.score)) continue;
        this.#end();
        break;
      }
      this.#tellFrame();
    };
    this.#frame = requestAnimationFrame(onFrame);
  }

  /**
   * Phase and saving change together, so a listener never sees the run over with its save not yet
   * marked. A score of 0 isn't sent.
   */
  #end() {
    this.stop();
    unawaited(() => vibrate([0, 40, 60, 40]));
    const { score } = this.#state;
    this.#change({ phase: 'over', saving: score > 0 });
    if (score > 0) void this.#save(score);
  }

  async #save(score: number) {
    const run = this.#run;
    const tell = this.#askStanding();
    const changeCard = (change: Partial<RunnerState>) => {
      if (run === this.#run) this.#change({ ...change, saving: false });
    };
    // Taken before anything is awaited, because an answer may raise best to this very score and
    // hide that it was new.
    const former = this.#state.best ?? 0;
    const duration = Date.now() - this.#startedAt;
    const runId = this.#runId;
    try {
      const { answer } = await writeOnce(
        `run ${this.#startedAt}`,
        { data: former, newest: async () => former, read: this.#readBest },
        {
          request: () => fullAnswer(api.submitRunnerScore(score, duration, runId)),
          proof: {
            // Judges by the best score read back. For a score of 42, a best of 42 means it was
            // kept, 30 that it wasn't, and 50 can't tell.
            judge: (best) => {
              if (best === score) return 'done';
              // Only the best one is kept.
              return best > score ? 'untold' : 'notDone';
            },
          },
        },
      );
      // The standing isn't tied to the run and counts even after a reset; the card's fields change
      // only if the same run is still shown. Without an answer of its own, a saved score is a new
      // best if it beats the former one.
      if (answer) tell({ best: answer.data?.bestScore, rank: answer.data?.rank });
      changeCard({ isNewBest: answer ? Boolean(answer.data?.isNewBest) : score > former });
    } catch (saveFailure) {
      changeCard({ saveFailure });
    }
  }

  /** An answer that is overtaken by that to a later question says nothing any more. */
  #askStanding() {
    const turn = ++this.#asked;
    return (standing: Standing) => {
      if (turn < this.#answered) return;
      this.#answered = turn;
      this.#change(standing);
    };
  }

  #change(change: Partial<RunnerState>) {
    this.#state = { ...this.#state, ...change };
    this.#listeners.forEach((tell) => tell());
  }

  #tellFrame() {
    this.#frameCount += 1;
    this.#frameListeners.forEach((tell) => tell());
  }
}

/**
 * Returns the function that ends the subscription, the form useSyncExternalStore expects.
 */
function subscribeTo(listeners: Set<() => void>, listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
