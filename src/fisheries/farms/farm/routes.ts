/*
 * Lists the two routes for the pages of one farm; each screen sits behind a function, so it is
 * looked up when asked for.
 */
import type { RouteRow } from '../../../core/navigation/routeRow';
import { FisheriesFarmScreen } from './FisheriesFarmScreen';
import { FisheriesFarmSectionScreen } from './FisheriesFarmSectionScreen';

export const farmPagesRoutes: readonly RouteRow[] = [
  { name: 'FisheriesFarm', title: 'nav.fisheries', screen: () => FisheriesFarmScreen },
  {
    name: 'FisheriesFarmSection',
    title: 'nav.fisheries',
    screen: () => FisheriesFarmSectionScreen,
  },
];
