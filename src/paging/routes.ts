import { PageScreen } from './PageScreen';
import type { RouteRow } from '../core/navigation/routeRow';

declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Page: undefined;
  }
}

export const pagingRoutes: readonly RouteRow[] = [
  { name: 'Page', title: 'nav.page', screen: () => PageScreen },
];
