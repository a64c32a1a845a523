import type { RouteRow } from '../core/navigation/routeRow';
declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Game: undefined;
    TableSoccer: undefined;
    EndlessRunner: undefined;
  }
}

export const gamesRoutes: readonly RouteRow[] = [];
