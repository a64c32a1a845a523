import type { RouteRow } from '../../core/navigation/routeRow';
import { FisheriesHubScreen } from './hub/FisheriesHubScreen';
import { FisheriesFarmsScreen } from './list/FisheriesFarmsScreen';
import { FisheriesFarmNewScreen } from './newFarm/FisheriesFarmNewScreen';
import { FisheriesReportsScreen } from './reports/FisheriesReportsScreen';

export const farmRoutes: readonly RouteRow[] = [
  { name: 'Fisheries', title: 'nav.fisheries', screen: () => FisheriesHubScreen },
  { name: 'FisheriesFarms', title: 'nav.fisheries', screen: () => FisheriesFarmsScreen },
  { name: 'FisheriesFarmNew', title: 'nav.fisheries', screen: () => FisheriesFarmNewScreen },
  { name: 'FisheriesReports', title: 'nav.fisheries', screen: () => FisheriesReportsScreen },
];
