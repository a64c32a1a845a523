import type { RouteRow } from '../../core/navigation/routeRow';

export const supplyRoutes: readonly RouteRow[] = [];
