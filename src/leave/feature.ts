/*
 * Bundles what leave adds to the app: texts, routes, a home line and notifications, where a
 * pressed LeaveRequests opens the route so named.
 */
import type { Feature } from '../core/feature';
import { leaveLine } from './homeLine';
import { leaveNotificationTexts } from './notificationTexts';
import { leaveRoutes } from './routes';
import { leaveTexts } from './texts';

export const leave: Feature = {
  texts: { leave: () => leaveTexts },
  routes: leaveRoutes,
  homeLines: () => [leaveLine],
  notificationTexts: leaveNotificationTexts,
  pressedNotifications: { LeaveRequests: () => ({ name: 'LeaveRequests' }) },
};
