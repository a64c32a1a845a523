import { attendanceEndpoints } from './endpoints/attendance';
import { authenticationEndpoints } from './endpoints/authentication';
import { budgetEndpoints } from './endpoints/budget';
import { bugReportEndpoints } from './endpoints/bugReports';
import { callEndpoints } from './endpoints/calls';
import { correspondenceEndpoints } from './endpoints/correspondence';
import { dataAssistantEndpoints } from './endpoints/dataAssistant';
import { evaluationEndpoints } from './endpoints/evaluation';
import { faceEndpoints } from './endpoints/face';
import { financeEndpoints } from './endpoints/finance';
import { fisheriesEndpoints } from './endpoints/fisheries';
import { foodEndpoints } from './endpoints/food';
import { gameEndpoints } from './endpoints/games';
import { leaveEndpoints } from './endpoints/leave';
import { legalEndpoints } from './endpoints/legal';
import { meetingEndpoints } from './endpoints/meetings';
import { messagingEndpoints } from './endpoints/messaging';
import { missionAccountingEndpoints } from './endpoints/missionAccounting';
import { missionExpenseEndpoints } from './endpoints/missionExpenses';
import { missionRequestEndpoints } from './endpoints/missionRequests';
import { missionEndpoints } from './endpoints/missions';
import { notificationEndpoints } from './endpoints/notifications';
import { organizationEndpoints } from './endpoints/organization';
import { pagingEndpoints } from './endpoints/paging';
import { pettyCashEndpoints } from './endpoints/pettyCash';
import { predictionEndpoints } from './endpoints/predictions';
import { projectManagementEndpoints } from './endpoints/projectManagement';
import { settingsEndpoints } from './endpoints/settings';
import { sportEndpoints } from './endpoints/sport';
import { trackingEndpoints } from './endpoints/tracking';

/**
 * Every request of the gateway's services. The records that they send and answer stand beside them,
 * in `endpoints`; one that nobody calls yet answers `unknown` until its feature describes it there.
 */
export const api = {
  ...authenticationEndpoints,
  ...attendanceEndpoints,
  ...trackingEndpoints,
  ...settingsEndpoints,
  ...faceEndpoints,
  ...missionEndpoints,
  ...missionRequestEndpoints,
  ...missionExpenseEndpoints,
  ...missionAccountingEndpoints,
  ...pettyCashEndpoints,
  ...pagingEndpoints,
  ...callEndpoints,
  ...organizationEndpoints,
  ...meetingEndpoints,
  ...bugReportEndpoints,
  ...notificationEndpoints,
  ...leaveEndpoints,
  ...financeEndpoints,
  ...budgetEndpoints,
  ...correspondenceEndpoints,
  ...foodEndpoints,
  ...sportEndpoints,
  ...predictionEndpoints,
  ...gameEndpoints,
  ...projectManagementEndpoints,
  ...messagingEndpoints,
  ...dataAssistantEndpoints,
  ...fisheriesEndpoints,
  ...evaluationEndpoints,
  ...legalEndpoints,
};
