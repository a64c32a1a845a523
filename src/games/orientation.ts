import { nativeModule } from '../platform/nativeModules';

/** Older shells can't turn the screen: the game is then played as the phone is held. */
export const lockLandscape = (): void => turn('lockLandscape');
export const lockPortrait = (): void => turn('lockPortrait');

function turn(call: 'lockLandscape' | 'lockPortrait') {
  try {
    nativeModule('VelmOrientation')?.[call]?.();
  } catch {
    // The match goes on.
  }
}
