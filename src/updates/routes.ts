import { ChangelogScreen } from './ChangelogScreen';
import type { RouteRow } from '../core/navigation/routeRow';

declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Changelog: undefined;
  }
}

export const updatesRoutes: readonly RouteRow[] = [
  { name: 'Changelog', title: 'settings.changelogTitle', screen: () => ChangelogScreen },
];
