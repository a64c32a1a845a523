import { SettingsScreen } from './SettingsScreen';
import { SignatureDrawScreen } from './SignatureDrawScreen';
import type { RouteRow } from '../core/navigation/routeRow';

declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Settings: undefined;
    SignatureDraw: undefined;
  }
}

export const settingsRoutes: readonly RouteRow[] = [
  { name: 'Settings', title: 'nav.settings', screen: () => SettingsScreen },
  { name: 'SignatureDraw', title: 'settings.signatureTitle', screen: () => SignatureDrawScreen },
];
