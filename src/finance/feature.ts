import type { Feature } from '../core/feature';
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
};
