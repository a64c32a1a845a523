import { SettingsScreen } from './SettingsScreen';
import type { RouteRow } from '../core/navigation/routeRow';

declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Settings: undefined;
  }
}

export const settingsRoutes: readonly RouteRow[] = [
  { name: 'Settings', title: 'nav.settings', screen: () => SettingsScreen },
];
