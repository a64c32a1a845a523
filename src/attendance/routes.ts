import type { RouteRow } from '../core/navigation/routeRow';

export const attendanceRoutes: RouteRow[] = [];
