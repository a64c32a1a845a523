/*
 * Reads the app's state from the simulated phone. Any change of the device arrives here, a new
 * battery level too, so the state is compared first.
 */
import { deviceState, onDeviceChange } from './browser/device';

export type AppStateName = 'active' | 'background' | 'inactive';

export function currentAppState(): AppStateName {
  return deviceState().appState;
}

export function onAppStateChange(handler: (state: AppStateName) => void): () => void {
  return onDeviceChange((now, before) => {
    if (now.appState !== before.appState) handler(now.appState);
  });
}
