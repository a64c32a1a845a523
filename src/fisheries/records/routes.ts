import type { RouteRow } from '../../core/navigation/routeRow';
import { FisheriesTonnageFormScreen } from './tonnage/FisheriesTonnageFormScreen';
import { FisheriesContractFormScreen } from './contracts/FisheriesContractFormScreen';
import { FisheriesRecordDetailScreen } from './detail/FisheriesRecordDetailScreen';
import { FisheriesInspectionFormScreen } from './inspections/FisheriesInspectionFormScreen';
import { FisheriesLabFormScreen } from './labs/FisheriesLabFormScreen';
import { FisheriesLabRoundDetailScreen } from './labs/FisheriesLabRoundDetailScreen';
import { FisheriesPondFormScreen } from './ponds/FisheriesPondFormScreen';

export const recordRoutes: readonly RouteRow[] = [
  {
    name: 'FisheriesTonnageForm',
    title: 'nav.fisheries',
    screen: () => FisheriesTonnageFormScreen,
  },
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
  {
    name: 'FisheriesContractForm',
    title: 'nav.fisheries',
    screen: () => FisheriesContractFormScreen,
  },
  {
    name: 'FisheriesLabRoundDetail',
    title: 'nav.fisheries',
    screen: () => FisheriesLabRoundDetailScreen,
  },
  { name: 'FisheriesLabForm', title: 'nav.fisheries', screen: () => FisheriesLabFormScreen },
];
