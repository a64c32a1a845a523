type Deps = readonly unknown[];

/** What the hooks of a screen have kept, each in its slot. */
interface Hooks {
  slots: unknown[];
  at: number;
  effects: (() => unknown)[];
  isStale: boolean;
}
let drawn: Hooks;

function slot<Kept>(make: () => Kept): Kept {
  return (drawn.slots[drawn.at++] ??= make()) as Kept;
}
function isRenewed(kept: { deps?: Deps }, deps?: Deps): boolean {
  const isSame = deps && kept.deps?.every((dep, at) => dep === deps[at]);
  kept.deps = deps;
  return !isSame;
}

/** Just enough of React for one screen, as a hundred thousand of them open within seconds. */
export const react = {
  useRef: <Value>(current: Value) => slot(() => ({ current })),
  useState<State>(first: State | (() => State)) {
    const own = drawn;
    const kept = slot(() => ({ current: first instanceof Function ? first() : first }));
    const set = (next: State | ((state: State) => State)) => {
      kept.current = next instanceof Function ? next(kept.current) : next;
      own.isStale = true;
    };
    return [kept.current, set] as const;
  },
  useCallback<Callback>(callback: Callback, deps: Deps): Callback {
    const kept = slot<{ callback: Callback; deps?: Deps }>(() => ({ callback }));
    if (isRenewed(kept, deps)) kept.callback = callback;
    return kept.callback;
  },
  useEffect(effect: () => unknown, deps?: Deps) {
    if (
      isRenewed(
        slot(() => ({})),
        deps,
      )
    )
      drawn.effects.push(effect);
  },
  useSyncExternalStore: <State>(_subscribe: unknown, now: () => State) => now(),
};

/** The screen has the focus for as long as it is open. */
export const navigation = {
  useFocusEffect: (effect: () => unknown) => react.useEffect(effect, [effect]),
};

/** `component` only calls hooks, and gives what people see. */
export function openScreen<Shown>(component: () => Shown) {
  const hooks: Hooks = { slots: [], at: 0, effects: [], isStale: false };
  const draw = () => {
    Object.assign(hooks, { at: 0, effects: [], isStale: false });
    drawn = hooks;
    const shown = component();
    hooks.effects.forEach((effect) => effect());
    return shown;
  };
  let shown = draw();
  return {
    shown: () => shown,
    /** What its refs and states hold. */
    held: () => hooks.slots.map((kept) => (kept as { current?: unknown }).current),
    /** Waits until nothing moves any more. */
    async settle() {
      do {
        if (hooks.isStale) shown = draw();
        await new Promise((resolve) => setImmediate(resolve));
      } while (hooks.isStale);
    },
  };
}
