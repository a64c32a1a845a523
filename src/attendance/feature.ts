import type { Feature } from '../core/feature';
import { attendanceLine } from './homeLine';
import { attendanceRoutes } from './routes';
import { attendanceTexts } from './texts/attendance';
import { companyWifiTexts } from './texts/companyWifi';

export const attendance: Feature = {
  texts: { attendance: () => attendanceTexts, companyWifi: () => companyWifiTexts },
  routes: attendanceRoutes,
  homeLines: () => [attendanceLine],
};
