import { AppState } from 'react-native';

export type AppStateName = 'active' | 'background' | 'inactive';

export function currentAppState(): AppStateName {
  return normalise(AppState.currentState);
}

export function onAppStateChange(handler: (state: AppStateName) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => handler(normalise(state)));
  return () => subscription.remove();
}

function normalise(state: string): AppStateName {
  return state === 'active' || state === 'inactive' ? state : 'background';
}
