import type { Feature } from '../core/feature';
import { leaveLine } from './homeLine';
import { leaveNotificationTexts } from './notificationTexts';
import { leaveRoutes } from './routes';

export const leave: Feature = {
  routes: leaveRoutes,
  homeLines: () => [leaveLine],
  notificationTexts: leaveNotificationTexts,
  pressedNotifications: { LeaveRequests: () => ({ name: 'LeaveRequests' }) },
};
