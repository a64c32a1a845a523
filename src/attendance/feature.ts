import type { Feature } from '../core/feature';
import { attendanceRoutes } from './routes';
import { attendanceTexts } from './texts/attendance';
import { companyWifiTexts } from './texts/companyWifi';

export const attendance: Feature = {
  texts: { attendance: () => attendanceTexts, companyWifi: () => companyWifiTexts },
  routes: attendanceRoutes,
};
