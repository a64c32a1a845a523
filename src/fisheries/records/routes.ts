import type { RouteRow } from '../../core/navigation/routeRow';

export const recordRoutes: readonly RouteRow[] = [];
