import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type RefreshControlProps } from 'react-native';
import { addRefresher } from './browser/refreshers';

const PULL_TO_REFRESH = 56;
const FURTHEST_PULL = 88;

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
    let start: number | null = null;
    let distance = 0;
    const refresh = () => {
      if (!latest.current.refreshing) latest.current.onRefresh?.();
    };
    const begin = (event: MouseEvent | TouchEvent) => {
      start = scroller.scrollTop <= 0 ? heightOf(event) : null;
    };
    const move = (event: MouseEvent | TouchEvent) => {
      if (start === null) return;
      distance = Math.max(0, Math.min(FURTHEST_PULL, (heightOf(event) - start) / 2));
      setPull(distance);
    };
    const end = () => {
      if (start !== null && distance >= PULL_TO_REFRESH) refresh();
      start = null;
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

function heightOf(event: MouseEvent | TouchEvent): number {
  return 'touches' in event ? (event.touches[0]?.clientY ?? 0) : event.clientY;
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', flexShrink: 0 },
});
