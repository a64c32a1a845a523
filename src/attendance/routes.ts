import type { RouteRow } from '../core/navigation/routeRow';
import { deferredStackScreen } from '../app/screenWrappers';
import { AttendanceScreen } from './AttendanceScreen';
import { AttendanceTodayScreen } from './AttendanceTodayScreen';

export const attendanceRoutes: RouteRow[] = [
  { name: 'Attendance', title: 'nav.attendance', screen: AttendanceScreen, bare: true },
  { name: 'AttendanceToday', title: 'nav.attendance', screen: AttendanceTodayScreen },
  {
    name: 'QrAttendance',
    title: 'attendance.qrScanTitle',
    getScreen: deferredStackScreen(
      'QrAttendance',
      () => require('./QrAttendanceScreen') as typeof import('./QrAttendanceScreen'),
    ),
  },
  {
    name: 'CompanyWifi',
    title: 'companyWifi.title',
    getScreen: deferredStackScreen(
      'CompanyWifi',
      () => require('./CompanyWifiScreen') as typeof import('./CompanyWifiScreen'),
    ),
  },
];
