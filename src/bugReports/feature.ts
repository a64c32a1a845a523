import type { Feature } from '../core/feature';
import { bugReportsRoutes } from './routes';
import { bugReportTexts } from './texts';

export const bugReports: Feature = {
  texts: { bugReport: () => bugReportTexts },
  routes: bugReportsRoutes,
};
