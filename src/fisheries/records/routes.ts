import type { RouteRow } from '../../core/navigation/routeRow';
import { FisheriesRecordDetailScreen } from './detail/FisheriesRecordDetailScreen';
import { FisheriesInspectionFormScreen } from './inspections/FisheriesInspectionFormScreen';
import { FisheriesPondFormScreen } from './ponds/FisheriesPondFormScreen';

export const recordRoutes: readonly RouteRow[] = [
  {
    name: 'FisheriesInspectionForm',
    title: 'nav.fisheries',
    screen: () => FisheriesInspectionFormScreen,
  },
  {
    name: 'FisheriesRecordDetail',
    title: 'nav.fisheries',
    screen: () => FisheriesRecordDetailScreen,
  },
  { name: 'FisheriesPondForm', title: 'nav.fisheries', screen: () => FisheriesPondFormScreen },
];
