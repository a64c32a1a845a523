import type { RouteRow } from '../core/navigation/routeRow';
import { deferredStackScreen } from '../core/navigation/screenWrappers';
import { AttendanceScreen } from './AttendanceScreen';

export const attendanceRoutes: RouteRow[] = [
  { name: 'Attendance', title: 'nav.attendance', screen: AttendanceScreen, bare: true },
  {
    name: 'QrAttendance',
    title: 'attendance.qrScanTitle',
    getScreen: deferredStackScreen(
      'QrAttendance',
      () => require('./QrAttendanceScreen') as typeof import('./QrAttendanceScreen'),
    ),
  },
];
