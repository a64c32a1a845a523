import { HomeScreen } from './HomeScreen';
import { HomeCustomizeScreen } from './HomeCustomizeScreen';
import type { RouteRow } from '../core/navigation/routeRow';

declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Home: undefined;
    HomeCustomize: undefined;
  }
}

export const homeRoutes: readonly RouteRow[] = [
  { name: 'Home', title: 'nav.home', screen: () => HomeScreen },
  { name: 'HomeCustomize', title: 'settings.homeLayoutTitle', screen: () => HomeCustomizeScreen },
];
