import type { Feature } from '../core/feature';
import { gamesRoutes } from './routes';
import { tableSoccerTexts } from './texts/tableSoccer';
import { gameTexts } from './texts/game';

export const games: Feature = {
  texts: { tableSoccer: () => tableSoccerTexts, game: () => gameTexts },
  routes: gamesRoutes,
};
