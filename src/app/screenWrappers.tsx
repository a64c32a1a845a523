import type { ComponentType } from 'react';
import { withScreenShell } from '../core/ScreenShell';

type Framed<Props> = ComponentType<Props> & { _velmInner?: ComponentType<Props> };

const wrappers = new Map<string, unknown>();

/** Frames a route's screen; the same screen keeps its wrapper, or it would lose its state. */
export function stackScreen<Props extends object>(
  routeName: string,
  Screen: ComponentType<Props>,
): ComponentType<Props> {
  const kept = wrappers.get(routeName) as Framed<Props> | undefined;
  if (kept?._velmInner === Screen) return kept;

  const wrapper: Framed<Props> = withScreenShell(Screen);
  wrapper.displayName = `Shell(${routeName})`;
  wrapper._velmInner = Screen;
  wrappers.set(routeName, wrapper);
  return wrapper;
}

/** A getter that loads a screen's code when its route is first shown. */
export const deferredStackScreen =
  <Props extends object>(routeName: string, load: () => ComponentType<Props>) =>
  (): ComponentType<Props> =>
    stackScreen(routeName, load());
