import type { RouteRow } from '../../../core/navigation/routeRow';
import { FisheriesExportsScreen } from './FisheriesExportsScreen';

export const exportRoutes: readonly RouteRow[] = [
  {
    name: 'FisheriesExports',
    title: 'nav.fisheries',
    screen: () => FisheriesExportsScreen,
  },
];
