import type { RouteRow } from '../../../core/navigation/routeRow';
import { FisheriesLabFilesScreen } from './FisheriesLabFilesScreen';

export const labFileRoutes: readonly RouteRow[] = [
  { name: 'FisheriesLabFiles', title: 'nav.fisheries', screen: () => FisheriesLabFilesScreen },
];
