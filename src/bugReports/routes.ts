import { BugReportScreen } from './BugReportScreen';
import type { RouteRow } from '../core/navigation/routeRow';

declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    BugReport: undefined;
  }
}

export const bugReportsRoutes: readonly RouteRow[] = [
  { name: 'BugReport', title: 'bugReport.title', screen: () => BugReportScreen },
];
