import type { RouteRow } from '../core/navigation/routeRow';
/** A leave request that nobody reviewed in time, to be filed again. */
export type LeavePrefill = {
  leaveType?: string;
  leaveCategory?: string;
  reason?: string;
  managerId?: string;
  successorId?: string;
  fromDate?: string;
  toDate?: string;
  fromTime?: string;
  toTime?: string;
};

declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Leave: undefined;
    LeaveRequests: undefined;
    LeaveCreate: { prefill?: LeavePrefill } | undefined;
  }
}

export const leaveRoutes: readonly RouteRow[] = [];
