import type { Feature } from '../core/feature';
import { predictionsRoutes } from './routes';

export const predictions: Feature = {
  routes: predictionsRoutes,
};
