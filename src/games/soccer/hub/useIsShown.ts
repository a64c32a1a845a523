import { useEffect, useRef } from 'react';

/** Tells after a wait whether the view is still there: the player may be in another one by then. */
export function useIsShown(): () => boolean {
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return () => isShown.current;
}
