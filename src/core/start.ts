/*
 * Starts the app: connects the language settings, hides two log warnings and registers the root
 * component.
 */
import { AppRegistry, LogBox } from 'react-native';
import { setAppLanguage } from '../attendance/nativeLocation';
import { api } from '../gateway/api';
import { App } from './App';
import { connectLanguage } from './i18n';

/**
 * Whatever launches the app has to ask AppRegistry for this same name.
 */
export const APP_NAME = 'Velm';

export function registerApp(): void {
  // Not awaited, so the registration below happens without waiting for the language.
  void connectLanguage({ setAppLanguage, setUserLanguage: api.setUserLanguage });
  LogBox.ignoreLogs([
    'Non-serializable values were found in the navigation state',
    'VirtualizedLists should never be nested',
  ]);
  AppRegistry.registerComponent(APP_NAME, () => App);
}
