import type { Feature } from '../core/feature';
import { fisheriesRoutes } from './routes';
import { processingTexts } from './texts/processing';

export const fisheries: Feature = {
  texts: { processing: () => processingTexts },
  routes: fisheriesRoutes,
};
