import type { RouteRow } from '../core/navigation/routeRow';
import { HomeCustomizeScreen } from './HomeCustomizeScreen';
import { HomeScreen } from './HomeScreen';
import { ChangelogScreen } from './updates/ChangelogScreen';

export const homeRoutes: RouteRow[] = [
  { name: 'Home', title: 'nav.home', screen: HomeScreen },
  {
    name: 'HomeCustomize',
    title: 'settings.homeLayoutTitle',
    screen: HomeCustomizeScreen,
    bare: true,
  },
  { name: 'Changelog', title: 'settings.changelogTitle', screen: ChangelogScreen, bare: true },
];
