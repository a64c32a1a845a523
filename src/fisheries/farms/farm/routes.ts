import type { RouteRow } from '../../../core/navigation/routeRow';
import { FisheriesFarmScreen } from './FisheriesFarmScreen';
import { FisheriesFarmSectionScreen } from './FisheriesFarmSectionScreen';

export const farmPagesRoutes: readonly RouteRow[] = [
  { name: 'FisheriesFarm', title: 'fisheries.title', screen: () => FisheriesFarmScreen },
  {
    name: 'FisheriesFarmSection',
    title: 'fisheries.title',
    screen: () => FisheriesFarmSectionScreen,
  },
];
