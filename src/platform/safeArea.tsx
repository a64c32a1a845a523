import type { ReactNode } from 'react';
import { initialWindowMetrics, SafeAreaProvider as Provider } from 'react-native-safe-area-context';

/** Starts from the insets that the phone already knows; measuring them first costs a blank frame. */
export function SafeAreaProvider({ children }: { children: ReactNode }) {
  return <Provider initialMetrics={initialWindowMetrics}>{children}</Provider>;
}
