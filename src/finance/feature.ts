import type { Feature } from '../core/feature';
import { financeLine } from './homeLine';
import { financeRoutes } from './routes';
import { financeTexts } from './texts/finance';
import { telecomTexts } from './texts/telecom';
import { pettyCashTexts } from './texts/pettyCash';

export const finance: Feature = {
  texts: {
    finance: () => financeTexts,
    telecom: () => telecomTexts,
    pettyCash: () => pettyCashTexts,
  },
  routes: financeRoutes,
  homeLines: () => [financeLine],
};
