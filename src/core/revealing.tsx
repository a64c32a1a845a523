import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  type Ref,
  type RefObject,
} from 'react';
import type { ScrollView, View } from 'react-native';
import { spacing } from './theme';

/** Scrolls until the view stands at the top. */
type Reveal = (view: View) => void;

const RevealContext = createContext<Reveal | null>(null);
export const RevealProvider = RevealContext.Provider;

/** For a scroll view whose fields may be revealed: its own ref, and what its provider is given. */
export function useRevealing(ref?: Ref<ScrollView>): {
  scroller: RefObject<ScrollView | null>;
  reveal: Reveal;
} {
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scroller.current!, []);
  const reveal = useCallback<Reveal>((view) => {
    // The toolkit's types leave it out.
    const { getInnerViewRef } = scroller.current as unknown as { getInnerViewRef: () => View };
    view.measureLayout(getInnerViewRef(), (_x, y) =>
      scroller.current?.scrollTo({ y: Math.max(0, y - spacing.md) }),
    );
  }, []);
  return { scroller, reveal };
}

/** For fields side by side: whichever is revealed, the view around them comes into sight. */
export function useRevealedTogether(): { view: Ref<View>; reveal: Reveal } {
  const view = useRef<View>(null);
  const outer = useContext(RevealContext);
  const reveal = useCallback<Reveal>((field) => outer?.(view.current ?? field), [outer]);
  return { view, reveal };
}

/** The ref of a view that comes into sight whenever the mark changes. */
export function useRevealed(mark: number | undefined): Ref<View> {
  const view = useRef<View>(null);
  const reveal = useContext(RevealContext);
  useEffect(() => {
    if (mark !== undefined && view.current) reveal?.(view.current);
  }, [mark, reveal]);
  return view;
}
