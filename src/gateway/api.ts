import { attendanceEndpoints } from './endpoints/attendance';
import { authenticationEndpoints } from './endpoints/authentication';
import { budgetEndpoints } from './endpoints/budget';
import { correspondenceEndpoints } from './endpoints/correspondence';
import { dataAssistantEndpoints } from './endpoints/dataAssistant';
import { evaluationEndpoints } from './endpoints/evaluation';
import { financeEndpoints } from './endpoints/finance';
import { fisheriesEndpoints } from './endpoints/fisheries';
import { foodEndpoints } from './endpoints/food';
import { gameEndpoints } from './endpoints/games';
import { leaveEndpoints } from './endpoints/leave';
import { legalEndpoints } from './endpoints/legal';
import { messagingEndpoints } from './endpoints/messaging';
import { notificationEndpoints } from './endpoints/notifications';
import { organizationEndpoints } from './endpoints/organization';
import { predictionEndpoints } from './endpoints/predictions';
import { projectManagementEndpoints } from './endpoints/projectManagement';
import { sportEndpoints } from './endpoints/sport';

/**
 * Every request of the gateway's services. Where a function leaves the payload open, its caller
 * names it: `api.getMission<Mission>(id)`.
 */
export const api = {
  ...authenticationEndpoints,
  ...attendanceEndpoints,
  ...organizationEndpoints,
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
