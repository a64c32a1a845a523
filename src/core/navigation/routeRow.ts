import type { ComponentType } from 'react';
import type { TextKey } from '../i18n';
import type { MainRoutes, RouteName, ScreenProps } from './MainRoutes';

interface Row<Name extends RouteName> {
  name: Name;
  title?: TextKey;
  /** The parameter that replaces the title when given. */
  titleParameter?: Extract<keyof NonNullable<MainRoutes[Name]>, string>;
  /** The screen, whose code loads on its first visit. */
  screen: () => ComponentType<ScreenProps<Name>>;
  /** Fills the whole display and keeps clear of its edges itself. */
  fullScreen?: boolean;
}

/** One route of the main stack, as its feature gives it. */
export type RouteRow = { [Name in RouteName]: Row<Name> }[RouteName];
