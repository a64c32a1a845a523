/*
 * Gathers the games' texts and routes into one Feature; each text table sits behind a function,
 * read when called.
 */
import type { Feature } from '../core/feature';
import { gamesRoutes } from './routes';
import { tableSoccerTexts } from './texts/tableSoccer';
import { gameTexts } from './texts/game';
import { gamesHubTexts } from './texts/gamesHub';

export const games: Feature = {
  texts: {
    tableSoccer: () => tableSoccerTexts,
    game: () => gameTexts,
    gamesHub: () => gamesHubTexts,
  },
  routes: gamesRoutes,
};
