/*
 * Bundles the finance texts, routes and home line into one `Feature`. Each text table sits behind
 * a function, so it is handed over only when asked for.
 */
import type { Feature } from '../core/feature';
import { financeLine } from './homeLine';
import { financeRoutes } from './routes';
import { financeTexts } from './texts/finance';
import { telecomTexts } from './texts/telecom';
import { pettyCashTexts } from './texts/pettyCash';
import { budgetTexts } from './texts/budget';

export const finance: Feature = {
  texts: {
    finance: () => financeTexts,
    telecom: () => telecomTexts,
    pettyCash: () => pettyCashTexts,
    budget: () => budgetTexts,
  },
  routes: financeRoutes,
  homeLines: () => [financeLine],
};
