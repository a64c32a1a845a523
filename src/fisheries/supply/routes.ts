/*
 * Lists the screens for the inventory form and the shops as rows of route name, title key and a
 * function that returns the component.
 */
import type { RouteRow } from '../../core/navigation/routeRow';
import { FisheriesInventoryFormScreen } from './assets/FisheriesInventoryFormScreen';
import { FisheriesShopDetailScreen } from './shop/FisheriesShopDetailScreen';
import { FisheriesShopSendScreen } from './shop/FisheriesShopSendScreen';
import { FisheriesShopsScreen } from './shop/FisheriesShopsScreen';

/**
 * The detail screen types its props by its route name, `ScreenProps<'FisheriesShopDetail'>`, so a
 * renamed row must be renamed there as well.
 */
export const supplyRoutes: readonly RouteRow[] = [
  {
    name: 'FisheriesInventoryForm',
    title: 'nav.fisheries',
    screen: () => FisheriesInventoryFormScreen,
  },
  { name: 'FisheriesShopSend', title: 'nav.fisheries', screen: () => FisheriesShopSendScreen },
  { name: 'FisheriesShops', title: 'nav.fisheries', screen: () => FisheriesShopsScreen },
  { name: 'FisheriesShopDetail', title: 'nav.fisheries', screen: () => FisheriesShopDetailScreen },
];
