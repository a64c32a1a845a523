/*
 * Bundles the predictions routes with their texts, which a function hands over.
 */
import type { Feature } from '../core/feature';
import { predictionsRoutes } from './routes';
import { predictionsTexts } from './texts';

export const predictions: Feature = {
  texts: { predictions: () => predictionsTexts },
  routes: predictionsRoutes,
};
