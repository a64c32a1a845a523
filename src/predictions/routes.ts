/*
 * Lists the routes of the predictions screens and adds their parameters to the app's route types.
 * A route's name must read the same in both places.
 */
import type { RouteRow } from '../core/navigation/routeRow';
import { PredictionCompetitionScreen } from './PredictionCompetitionScreen';
import { PredictionsBucketScreen } from './PredictionsBucketScreen';
import { PredictionsScreen } from './PredictionsScreen';

/**
 * Merges into the interface of the navigation module, so that these names are known to the type
 * checker.
 */
declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Predictions: undefined;
    PredictionsBucket: { bucket?: string; title?: string } | undefined;
    /**
     * The id is required; a title is optional.
     */
    PredictionCompetition: { competitionId: string; title?: string };
  }
}

export const predictionsRoutes: readonly RouteRow[] = [
  { name: 'Predictions', title: 'nav.predictions', screen: () => PredictionsScreen },
  { name: 'PredictionsBucket', title: 'nav.predictions', screen: () => PredictionsBucketScreen },
  {
    name: 'PredictionCompetition',
    title: 'nav.predictions',
    screen: () => PredictionCompetitionScreen,
  },
];
