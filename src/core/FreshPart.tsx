import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';

/** The longest that the second press of a double press takes. */
const DOUBLE_PRESS_MS = 350;

/**
 * Takes no press in its first moment: what a double press brings under the finger must not be chosen
 * by it. Give it a `key` where another part takes its place.
 */
export function FreshPart({ children }: { children: ReactNode }) {
  const [isFresh, setFresh] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setFresh(false), DOUBLE_PRESS_MS);
    return () => clearTimeout(timer);
  }, []);
  return <View pointerEvents={isFresh ? 'none' : 'auto'}>{children}</View>;
}
