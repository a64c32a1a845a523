import { I18nManager } from 'react-native';

/** The app turns what has a direction by itself, after its own language and not the phone's. */
export const forbidMirroring = (): void => I18nManager.allowRTL(false);
