import type { RouteRow } from '../../../core/navigation/routeRow';

export const labFileRoutes: readonly RouteRow[] = [];
