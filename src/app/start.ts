/*
 * Prepares the app's global parts and registers its root component with React Native. The features
 * and the reading of the stored session come before the registration, so both are under way when
 * the first screen is drawn.
 */
import { AppRegistry, LogBox } from 'react-native';
import { setAppLanguage } from '../attendance/nativeLocation';
import { authenticationEndpoints } from '../gateway/endpoints/authentication';
import { forbidMirroring } from '../platform/mirroring';
import { startReadingSession } from '../session/storedSession';
import { App } from './App';
import { FEATURES } from './features';
import { connectFeatures } from '../core/feature';
import { connectLanguage } from '../core/i18n';

/**
 * React Native looks the root component up by this name, so the host has to ask for the same one.
 */
export const APP_NAME = 'Velm';

export function registerApp(): void {
  forbidMirroring();
  connectFeatures(() => FEATURES);
  startReadingSession();
  // Not by way of `api`, which would load every endpoint before the first screen.
  const { setUserLanguage } = authenticationEndpoints;
  // Not awaited: the registration below must not wait for the language.
  void connectLanguage({ setAppLanguage, setUserLanguage });
  LogBox.ignoreLogs([
    'Non-serializable values were found in the navigation state',
    'VirtualizedLists should never be nested',
  ]);
  AppRegistry.registerComponent(APP_NAME, () => App);
}
