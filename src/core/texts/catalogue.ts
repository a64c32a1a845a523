import { commonTexts } from './common';
import { navTexts } from './nav';
import { tabsTexts } from './tabs';
import { errorBoundaryTexts } from './errorBoundary';
import { channelTexts } from './channel';
import { loginTexts } from './login';
import { onboardingTexts } from './onboarding';
import { faceVerifyTexts } from './faceVerify';
import { authTexts } from './auth';
import { attendanceTexts } from './attendance';
import { companyWifiTexts } from './companyWifi';
import { homeTexts } from './home';
import { settingsTexts } from './settings';
import { desktopPairingTexts } from './desktopPairing';
import { bugReportTexts } from './bugReport';
import { inboxTexts } from './inbox';
import { pageTexts } from './page';
import { forceUpdateTexts } from './forceUpdate';
import { financeTexts } from './finance';
import { telecomTexts } from './telecom';
import { pettyCashTexts } from './pettyCash';
import { legalTexts } from './legal';
import { callTexts } from './call';
import { chatTexts } from './chat';
import { evaluationTexts } from './evaluation';
import { dataAssistantTexts } from './dataAssistant';
import { tableSoccerTexts } from './tableSoccer';
import { gameTexts } from './game';
import { exportTexts } from './export';
import { processingTexts } from './processing';
import { foodTexts } from './food';
import { projectsTexts } from './projects';

/** Every text of the app, as [Persian, English]. */
export const texts = {
  ...commonTexts,
  ...navTexts,
  ...tabsTexts,
  ...errorBoundaryTexts,
  ...channelTexts,
  ...loginTexts,
  ...onboardingTexts,
  ...faceVerifyTexts,
  ...authTexts,
  ...attendanceTexts,
  ...companyWifiTexts,
  ...homeTexts,
  ...settingsTexts,
  ...desktopPairingTexts,
  ...bugReportTexts,
  ...inboxTexts,
  ...pageTexts,
  ...forceUpdateTexts,
  ...financeTexts,
  ...telecomTexts,
  ...pettyCashTexts,
  ...legalTexts,
  ...callTexts,
  ...chatTexts,
  ...evaluationTexts,
  ...dataAssistantTexts,
  ...tableSoccerTexts,
  ...gameTexts,
  ...exportTexts,
  ...processingTexts,
  ...foodTexts,
  ...projectsTexts,
} as const;
