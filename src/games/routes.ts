/*
 * Declares the games' routes twice over: as types for navigation and as rows that tie names to
 * screens.
 */
import type { RouteRow } from '../core/navigation/routeRow';
import { GamesHubScreen } from './GamesHubScreen';
import { GameScreen } from './runner/GameScreen';
import { TableSoccerScreen } from './soccer/match/TableSoccerScreen';

/**
 * Merges into the interface of the main routes, so a name added below needs a line here; undefined
 * means no parameters.
 */
declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Game: undefined;
    TableSoccer: undefined;
    EndlessRunner: undefined;
  }
}

export const gamesRoutes: readonly RouteRow[] = [
  { name: 'Game', title: 'nav.game', screen: () => GamesHubScreen },
  { name: 'EndlessRunner', title: 'game.title', screen: () => GameScreen },
  {
    name: 'TableSoccer',
    title: 'tableSoccer.title',
    screen: () => TableSoccerScreen,
    fullScreen: true,
  },
];
