import type { Feature } from '../core/feature';
import { fisheriesRoutes } from './routes';
import { fisheriesTexts, mapPagesTexts } from './texts/fisheries';
import { processingTexts } from './texts/processing';

export const fisheries: Feature = {
  texts: {
    fisheries: () => fisheriesTexts,
    map: () => mapPagesTexts,
    processing: () => processingTexts,
  },
  routes: fisheriesRoutes,
};
