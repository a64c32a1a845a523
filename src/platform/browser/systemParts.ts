import { useSyncExternalStore } from 'react';
import { addBackHandler } from './backStack';
import { deviceState, onDeviceChange } from './device';
import { recorded } from './modules/nativeLog';
import { onScreenResize, screenSize } from './screen';
import { offerText } from './sharing';

/** The toolkit's parts that belong to the phone's system, as libraries know them. */
export const Share = recorded('Share', {
  // Android doesn't tell whether the sheet was left.
  async share({ message }: { message: string }) {
    await offerText(message);
    return { action: 'sharedAction' };
  },
});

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

/** The toolkit's own asks the browser window. */
export const PixelRatio = {
  get: () => screenSize().scale,
  getFontScale: () => screenSize().fontScale,
  getPixelSizeForLayoutSize: (size: number) => Math.round(size * screenSize().scale),
  roundToNearestPixel: (size: number) => Math.round(size * screenSize().scale) / screenSize().scale,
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
