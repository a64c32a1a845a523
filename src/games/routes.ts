import type { RouteRow } from '../core/navigation/routeRow';
import { TableSoccerScreen } from './soccer/match/TableSoccerScreen';

declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Game: undefined;
    TableSoccer: undefined;
    EndlessRunner: undefined;
  }
}

export const gamesRoutes: readonly RouteRow[] = [
  {
    name: 'TableSoccer',
    title: 'tableSoccer.title',
    screen: () => TableSoccerScreen,
    fullScreen: true,
  },
];
