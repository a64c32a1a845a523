/**
 * What `react-native` means in the browser build: the web toolkit, with the parts that it lacks or
 * only pretends to have.
 */
import { useSyncExternalStore } from 'react';
import { addBackHandler } from './backStack';
import { deviceState, onDeviceChange } from './device';
import { onScreenResize, screenSize } from './screen';

export * from 'react-native-web';
export { Modal } from './Modal';
export { RefreshControl } from '../RefreshControl.web';

export const BackHandler = {
  addEventListener: (_event: string, handler: () => boolean) => ({
    remove: addBackHandler(handler),
  }),
  exitApp: () => {},
};

export const AppState = {
  get currentState() {
    return deviceState().appState;
  },
  isAvailable: true,
  addEventListener: (event: string, handler: (state: string) => void) => ({
    remove: onDeviceChange((now, before) => {
      if (event === 'change' && now.appState !== before.appState) handler(now.appState);
    }),
  }),
};

export const Dimensions = {
  get: (_which: 'window' | 'screen') => screenSize(),
  addEventListener: (_event: string, handler: (sizes: unknown) => void) => ({
    remove: onScreenResize(() => handler({ window: screenSize(), screen: screenSize() })),
  }),
};

export function useWindowDimensions() {
  return useSyncExternalStore(onScreenResize, screenSize);
}

/** Libraries ask for native modules by name and take "none" for an answer. */
export const TurboModuleRegistry = {
  get: () => null,
  getEnforcing: (name: string) => {
    throw new Error(`No native module "${name}" in a browser`);
  },
};
