/*
 * Tells which of three states the app is in, at once or on each change; both ways pass through
 * normalise.
 */
import { AppState } from 'react-native';

export type AppStateName = 'active' | 'background' | 'inactive';

export function currentAppState(): AppStateName {
  return normalise(AppState.currentState);
}

export function onAppStateChange(handler: (state: AppStateName) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => handler(normalise(state)));
  return () => subscription.remove();
}

/** Calls the handler whenever the user comes back to the app. */
export function onAppReturn(handler: () => void): () => void {
  return onAppStateChange((state) => {
    if (state === 'active') handler();
  });
}

function normalise(state: string): AppStateName {
  // Whatever the system reports beyond these two names, such as 'unknown', counts as 'background'.
  return state === 'active' || state === 'inactive' ? state : 'background';
}
