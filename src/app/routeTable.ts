import type { RouteRow } from '../core/navigation/routeRow';
import { FEATURES } from './features';

/** The stack opens on its first route. */
export const ROUTE_TABLE: readonly RouteRow[] = FEATURES.flatMap(({ routes = [] }) => routes);
