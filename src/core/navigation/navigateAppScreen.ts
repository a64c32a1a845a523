import type { NavigationProp } from '@react-navigation/native';
import type { MainRoutes, RouteName } from './MainRoutes';

/** Names of the former tabs, which stored layouts and notifications may still hold. */
const FORMER_TABS = {
  MainHome: 'Home',
  MainAttendance: 'Attendance',
  MainChats: 'Chats',
  MainInbox: 'Page',
  MainMore: 'Settings',
} as const satisfies Record<string, RouteName>;

export type AppScreenName = RouteName | keyof typeof FORMER_TABS;

type Navigator = Pick<NavigationProp<MainRoutes>, 'getState'> & { navigate: unknown };

/** Opens a screen of the main stack; does nothing while the stack lacks it. */
export function navigateAppScreen(
  navigation: Navigator,
  name: AppScreenName,
  params?: object,
): void {
  const route = name in FORMER_TABS ? FORMER_TABS[name as keyof typeof FORMER_TABS] : name;
  if (!(navigation.getState()?.routeNames as string[] | undefined)?.includes(route)) return;
  // Home stands at the bottom of the stack: return to it in place of opening it again.
  (navigation.navigate as (route: string, params?: object, options?: object) => void)(
    route,
    params,
    { pop: route === 'Home' },
  );
}
