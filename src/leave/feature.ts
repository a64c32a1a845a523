import type { Feature } from '../core/feature';
import { leaveNotificationTexts } from './notificationTexts';
import { leaveRoutes } from './routes';

export const leave: Feature = {
  routes: leaveRoutes,
  notificationTexts: leaveNotificationTexts,
  pressedNotifications: { LeaveRequests: () => ({ name: 'LeaveRequests' }) },
};
