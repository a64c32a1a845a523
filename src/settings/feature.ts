/*
 * Joins the settings' routes and texts into one Feature; the texts are handed over as a function.
 */
import type { Feature } from '../core/feature';
import { settingsRoutes } from './routes';
import { settingsTexts } from './texts';

export const settings: Feature = {
  texts: { settings: () => settingsTexts },
  routes: settingsRoutes,
};
