import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type RefreshControlProps } from 'react-native';
import { addRefresher } from './browser/refreshers';

const PULL_TO_REFRESH = 56;
const FURTHEST_PULL = 88;
/** A shorter way is the tremble of a tap. */
const TREMBLE = 8;

/**
 * Stands first in the scrolling element and listens to that for a pull from the top, by finger or
 * mouse. The toolkit's own control ignores `onRefresh`.
 */
export function RefreshControl({ refreshing, onRefresh, tintColor }: RefreshControlProps) {
  const row = useRef<HTMLElement | null>(null);
  const latest = useRef({ refreshing, onRefresh });
  const [pull, setPull] = useState(0);
  useEffect(() => {
    latest.current = { refreshing, onRefresh };
  });

  useEffect(() => {
    const element = row.current;
    const scroller = element?.parentElement;
    if (!element || !scroller) return;
    let start: Point | null = null;
    let pulling = false;
    let distance = 0;
    const refresh = () => {
      if (!latest.current.refreshing) latest.current.onRefresh?.();
    };
    const begin = (event: MouseEvent | TouchEvent) => {
      start = scroller.scrollTop <= 0 ? pointOf(event) : null;
    };
    const move = (event: MouseEvent | TouchEvent) => {
      if (!start) return;
      const { x, y } = pointOf(event);
      const [aside, down] = [Math.abs(x - start.x), y - start.y];
      if (!pulling) {
        if (Math.max(aside, Math.abs(down)) < TREMBLE) return;
        if (down <= aside) {
          // The user scrolls, or selects text with the mouse.
          start = null;
          return;
        }
        pulling = true;
        scroller.style.userSelect = 'none';
        getSelection()?.removeAllRanges();
      }
      distance = Math.max(0, Math.min(FURTHEST_PULL, down / 2));
      setPull(distance);
    };
    const end = () => {
      start = null;
      if (!pulling) return;
      pulling = false;
      scroller.style.userSelect = '';
      dropNextClick(scroller);
      if (distance >= PULL_TO_REFRESH) refresh();
      distance = 0;
      setPull(0);
    };
    const listeners = {
      touchstart: begin,
      touchmove: move,
      touchend: end,
      touchcancel: end,
      mousedown: begin,
      mousemove: move,
      mouseup: end,
      mouseleave: end,
    };
    scroller.style.overscrollBehaviorY = 'contain';
    for (const [name, listener] of Object.entries(listeners)) {
      scroller.addEventListener(name, listener as EventListener, { passive: true });
    }
    const forget = addRefresher({ element: scroller, refresh });
    return () => {
      for (const [name, listener] of Object.entries(listeners)) {
        scroller.removeEventListener(name, listener as EventListener);
      }
      forget();
    };
  }, []);

  const height = refreshing ? 44 : pull;
  return (
    <View ref={row as never} style={[styles.row, { height }]}>
      {height > 0 && <ActivityIndicator color={tintColor ?? '#27D184'} animating={refreshing} />}
    </View>
  );
}

interface Point {
  x: number;
  y: number;
}

function pointOf(event: MouseEvent | TouchEvent): Point {
  const { clientX, clientY } = 'touches' in event ? event.touches[0]! : event;
  return { x: clientX, y: clientY };
}

/** A mouse clicks what it is released on, and the end of a pull would open a card. */
function dropNextClick(element: HTMLElement) {
  const drop = (event: Event) => event.stopPropagation();
  element.addEventListener('click', drop, true);
  setTimeout(() => element.removeEventListener('click', drop, true));
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', flexShrink: 0 },
});
