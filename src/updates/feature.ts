import type { Feature } from '../core/feature';
import { updatesRoutes } from './routes';
import { forceUpdateTexts } from './texts';

export const updates: Feature = {
  texts: { forceUpdate: () => forceUpdateTexts },
  routes: updatesRoutes,
};
