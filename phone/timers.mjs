// The app's timers, which Android stops with the app's last activity unless a headless task runs.

/** The shortest time between two frames: no timer runs sooner. */
const FRAME_MS = 4;

/** @param {(work: () => void) => void} guard takes what a timer's work throws */
export function createTimers(guard) {
  /** @type {Map<number, { work: () => void, due: number, every?: number }>} */
  const waiting = new Map();
  let lastId = 0;
  let inFront = true;
  let tasks = 0;
  let ended = false;
  /** @type {any} */
  let alarm;

  const runs = () => !ended && (inFront || tasks > 0);

  function schedule() {
    clearTimeout(alarm);
    alarm = undefined;
    if (!runs() || !waiting.size) return;
    const next = Math.min(...[...waiting.values()].map(({ due }) => due));
    alarm = setTimeout(ring, Math.max(FRAME_MS, next - performance.now()));
  }

  function ring() {
    const now = performance.now();
    const due = [...waiting].filter(([, timer]) => timer.due <= now);
    for (const [id, timer] of due.sort(([, a], [, b]) => a.due - b.due)) {
      if (!waiting.has(id)) continue;
      if (timer.every === undefined) waiting.delete(id);
      else timer.due = now + timer.every;
      guard(timer.work);
    }
    schedule();
  }

  function add(work, delay, values, repeats) {
    const wait = Math.max(0, Number(delay) || 0);
    lastId += 1;
    waiting.set(lastId, {
      work: () => work(...values),
      due: performance.now() + wait,
      every: repeats ? Math.max(1, wait) : undefined,
    });
    schedule();
    return lastId;
  }

  const remove = (id) => void waiting.delete(id);
  const change = (apply) => {
    apply();
    schedule();
  };

  return {
    globals: {
      setTimeout: (work, delay, ...values) => add(work, delay, values, false),
      setInterval: (work, delay, ...values) => add(work, delay, values, true),
      requestAnimationFrame: (work) => add(() => work(performance.now()), 0, [], false),
      clearTimeout: remove,
      clearInterval: remove,
      cancelAnimationFrame: remove,
    },
    setInFront: (value) => change(() => (inFront = value)),
    taskStarted: () => change(() => (tasks += 1)),
    taskEnded: () => change(() => (tasks -= 1)),
    /** For good, when the phone is put away. */
    end: () => change(() => (ended = true)),
  };
}
