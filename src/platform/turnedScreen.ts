import { nativeModule } from './nativeModules';

/** Whether the screen turns when it is asked to lie on its side; older shells can't do it. */
export const canTurnScreen = (): boolean => Boolean(nativeModule('VelmOrientation')?.lockLandscape);
