/*
 * Fills the library's frame and insets contexts from the window size and the simulated device, so
 * that components below can read them as usual.
 */
import { useMemo, useSyncExternalStore, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { SafeAreaFrameContext, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { deviceState, onDeviceChange } from './browser/device';

/** The simulated phone's insets; the library's own provider measures the browser window. */
export function SafeAreaProvider({ children }: { children: ReactNode }) {
  // React compares snapshots by identity, so the insets object has to stay the same one until the
  // insets change.
  const { top, bottom } = useSyncExternalStore(onDeviceChange, () => deviceState().insets);
  const { width, height } = useWindowDimensions();
  // Stable objects keep readers of the contexts from rendering again when nothing has changed.
  const insets = useMemo(() => ({ top, bottom, left: 0, right: 0 }), [top, bottom]);
  const frame = useMemo(() => ({ x: 0, y: 0, width, height }), [width, height]);
  return (
    <SafeAreaFrameContext.Provider value={frame}>
      <SafeAreaInsetsContext.Provider value={insets}>{children}</SafeAreaInsetsContext.Provider>
    </SafeAreaFrameContext.Provider>
  );
}
