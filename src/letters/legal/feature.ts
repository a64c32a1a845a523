import type { Feature } from '../../core/feature';
import { legalRoutes } from './routes';
import { legalTexts } from './texts';

export const legal: Feature = {
  texts: { legal: () => legalTexts },
  routes: legalRoutes,
};
