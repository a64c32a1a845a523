import type { RouteRow } from '../core/navigation/routeRow';
declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Predictions: undefined;
    PredictionsBucket: { bucket?: string; title?: string } | undefined;
    PredictionCompetition: { competitionId: string; title?: string };
  }
}

export const predictionsRoutes: readonly RouteRow[] = [];
