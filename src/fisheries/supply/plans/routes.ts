/*
 * Lists the plan screens by the route names that navigation uses, such as `FisheriesPlanForm` for
 * the edit button of the truck screen.
 */
import type { RouteRow } from '../../../core/navigation/routeRow';
import { FisheriesPlanDetailScreen } from './detail/FisheriesPlanDetailScreen';
import { FisheriesPlanFormScreen } from './form/FisheriesPlanFormScreen';
import { FisheriesPlanTruckDetailScreen } from './truck/FisheriesPlanTruckDetailScreen';

export const planRoutes: readonly RouteRow[] = [
  {
    name: 'FisheriesPlanForm',
    title: 'nav.fisheries',
    // The component is looked up when this function is called, not while the list is built.
    screen: () => FisheriesPlanFormScreen,
  },
  {
    name: 'FisheriesPlanDetail',
    title: 'nav.fisheries',
    screen: () => FisheriesPlanDetailScreen,
  },
  {
    name: 'FisheriesPlanTruckDetail',
    title: 'nav.fisheries',
    screen: () => FisheriesPlanTruckDetailScreen,
  },
];
