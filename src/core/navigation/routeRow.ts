import type { ComponentType } from 'react';
import type { TextKey } from '../i18n';
import type { RouteName } from './MainRoutes';

/** One route of the main stack, as its feature gives it. */
export type RouteRow = {
  name: RouteName;
  /** The route's title; `parameter` names a parameter that replaces it when given. */
  title?: TextKey;
  titleParameter?: string;
} & (
  | {
      /** Loads with the signed-in app. */
      screen: ScreenComponent;
      /** Screens without the shell keep clear of the status bar themselves. */
      bare?: boolean;
    }
  | {
      /** Loads on the first visit: `deferredStackScreen` or `deferredScreen`. */
      getScreen: () => ScreenComponent;
    }
);

// The navigator hands each screen the navigation and route of its own name.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type ScreenComponent = ComponentType<any>;
