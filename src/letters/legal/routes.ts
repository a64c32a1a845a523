/*
 * Lists the legal screens for the navigation and adds their parameters to the app-wide route
 * types.
 */
import type { RouteRow } from '../../core/navigation/routeRow';
import { LegalDetailScreen } from './detail/LegalDetailScreen';
import { LegalScreen } from './LegalScreen';
import { LegalCreateScreen } from './request/LegalCreateScreen';

/**
 * Merges into the shared interface; only the detail screen needs a parameter, the id of its
 * request.
 */
declare module '../../core/navigation/MainRoutes' {
  interface RouteParameters {
    Legal: undefined;
    LegalCreate: undefined;
    LegalDetail: { id: string };
  }
}

/**
 * The names repeat the keys of RouteParameters above, so rename them together.
 */
export const legalRoutes: readonly RouteRow[] = [
  { name: 'Legal', title: 'nav.legal', screen: () => LegalScreen },
  { name: 'LegalCreate', title: 'legal.newRequest', screen: () => LegalCreateScreen },
  { name: 'LegalDetail', title: 'nav.legal', screen: () => LegalDetailScreen },
];
