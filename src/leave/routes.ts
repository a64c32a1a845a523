import type { RouteRow } from '../core/navigation/routeRow';
import { LeaveCreateScreen } from './LeaveCreateScreen';
import { LeaveRequestsScreen } from './LeaveRequestsScreen';
import { LeaveScreen } from './LeaveScreen';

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

export const leaveRoutes: readonly RouteRow[] = [
  { name: 'Leave', title: 'nav.leave', screen: () => LeaveScreen },
  { name: 'LeaveRequests', title: 'nav.leave', screen: () => LeaveRequestsScreen },
  { name: 'LeaveCreate', title: 'nav.leave', screen: () => LeaveCreateScreen },
];
