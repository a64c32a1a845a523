import type { RouteRow } from '../core/navigation/routeRow';
import { deferredStackScreen } from '../app/screenWrappers';
import { HomeCustomizeScreen } from './HomeCustomizeScreen';
import { HomeScreen } from './HomeScreen';
import { PageScreen } from '../paging/PageScreen';
import { BugReportScreen } from '../bugReports/BugReportScreen';
import { SettingsScreen } from '../settings/SettingsScreen';
import { ChangelogScreen } from '../updates/ChangelogScreen';

export const homeRoutes: RouteRow[] = [
  { name: 'Home', title: 'nav.home', screen: HomeScreen },
  {
    name: 'HomeCustomize',
    title: 'settings.homeLayoutTitle',
    screen: HomeCustomizeScreen,
    bare: true,
  },
  { name: 'Page', title: 'nav.page', screen: PageScreen, bare: true },
  { name: 'Settings', title: 'nav.settings', screen: SettingsScreen, bare: true },
  { name: 'Changelog', title: 'settings.changelogTitle', screen: ChangelogScreen, bare: true },
  { name: 'BugReport', title: 'bugReport.title', screen: BugReportScreen },
  {
    name: 'DesktopPairing',
    title: 'desktopPairing.title',
    getScreen: deferredStackScreen(
      'DesktopPairing',
      () =>
        require('../pairing/DesktopPairingScreen') as typeof import('../pairing/DesktopPairingScreen'),
    ),
  },
];
