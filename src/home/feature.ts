/*
 * Hands the app the home screen's texts and routes as one feature.
 */
import type { Feature } from '../core/feature';
import { homeRoutes } from './routes';
import { homeTexts } from './texts';

export const home: Feature = {
  texts: { home: () => homeTexts },
  routes: homeRoutes,
};
