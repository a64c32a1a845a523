import { service } from '../service';
import { path } from '../url';

const organization = service('organization');

export interface BugReport {
  _id: string;
  title?: string;
  description?: string;
  category?: string;
  status?: string;
  createdAt?: string;
}

export interface NewBugReport {
  title: string;
  description: string;
  category: string;
  appVersion: string;
  platform: 'android';
}

export const bugReportEndpoints = {
  createBugReport: (report: NewBugReport) =>
    organization.post<BugReport>(path`/bug-reports`, report),
  getBugReportsMy: () => organization.get<BugReport[]>(path`/bug-reports/my`),
};
