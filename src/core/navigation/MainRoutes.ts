import { useNavigation, type NavigationProp, type RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

/** Plain data only, so that the navigation state can always be copied and compared. */
export type PlainValue =
  string | number | boolean | null | undefined | PlainValue[] | { [name: string]: PlainValue };
export type PlainRecord = { [name: string]: PlainValue };

/** The routes of the signed-in app with their parameters; each feature's `routes.ts` adds its own. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- filled by the features
export interface RouteParameters {}

export type MainRoutes = { [Name in keyof RouteParameters]: RouteParameters[Name] };
export type RouteName = keyof MainRoutes;

/** A route with parameters that fit it. */
export type Destination = {
  [Name in RouteName]: { name: Name; params?: MainRoutes[Name] };
}[RouteName];

/** What a screen of the main stack receives. */
export interface ScreenProps<Name extends RouteName> {
  navigation: NativeStackNavigationProp<MainRoutes, Name>;
  route: RouteProp<MainRoutes, Name>;
}

export function useMainNavigation(): NativeStackNavigationProp<MainRoutes> {
  return useNavigation<NavigationProp<MainRoutes>>() as NativeStackNavigationProp<MainRoutes>;
}
