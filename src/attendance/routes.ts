import { AttendanceScreen } from './AttendanceScreen';
import { AttendanceTodayScreen } from './AttendanceTodayScreen';
import { QrAttendanceScreen } from './QrAttendanceScreen';
import { CompanyWifiScreen } from './CompanyWifiScreen';
import type { RouteRow } from '../core/navigation/routeRow';

declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Attendance: undefined;
    AttendanceToday: undefined;
    QrAttendance: undefined;
    CompanyWifi: undefined;
  }
}

export const attendanceRoutes: readonly RouteRow[] = [
  { name: 'Attendance', title: 'nav.attendance', screen: () => AttendanceScreen },
  { name: 'AttendanceToday', title: 'nav.attendance', screen: () => AttendanceTodayScreen },
  { name: 'QrAttendance', title: 'attendance.qrScanTitle', screen: () => QrAttendanceScreen },
  { name: 'CompanyWifi', title: 'companyWifi.title', screen: () => CompanyWifiScreen },
];
