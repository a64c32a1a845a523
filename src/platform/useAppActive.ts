import { useSyncExternalStore } from 'react';

import { currentAppState, onAppStateChange } from './appState';

const isActive = () => currentAppState() === 'active';

/** Whether the app is in front of the user. */
export function useAppActive(): boolean {
  return useSyncExternalStore(onAppStateChange, isActive);
}
