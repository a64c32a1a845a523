import type { RouteRow } from '../../core/navigation/routeRow';

export const farmRoutes: readonly RouteRow[] = [];
