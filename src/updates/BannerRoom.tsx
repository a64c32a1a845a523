import { useMemo, useSyncExternalStore, type ReactNode } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

let taken = 0;
const listeners = new Set<() => void>();

/** Tells the screens how much of their lower end the update banner covers; 0 without a banner. */
export function setBannerRoom(height: number): void {
  taken = height;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Lets the screens keep clear of the update banner as they do of the phone's own bars. */
export function BannerRoom({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const covered = useSyncExternalStore(subscribe, () => taken);
  const room = useMemo(
    () => ({ ...insets, bottom: Math.max(insets.bottom, covered) }),
    [insets, covered],
  );
  return <SafeAreaInsetsContext.Provider value={room}>{children}</SafeAreaInsetsContext.Provider>;
}
