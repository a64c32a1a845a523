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

/**
 * The texts by the first part of their keys. A namespace loads with the first of its texts that is
 * read, so that the login screen doesn't wait for those of every feature.
 */
const NAMESPACES = {
  common: () => commonTexts,
  nav: () => navTexts,
  tabs: () => tabsTexts,
  errorBoundary: () => errorBoundaryTexts,
  channel: () => channelTexts,
  login: () => loginTexts,
  onboarding: () => onboardingTexts,
  faceVerify: () => faceVerifyTexts,
  auth: () => authTexts,
  attendance: () => attendanceTexts,
  companyWifi: () => companyWifiTexts,
  home: () => homeTexts,
  settings: () => settingsTexts,
  desktopPairing: () => desktopPairingTexts,
  bugReport: () => bugReportTexts,
  inbox: () => inboxTexts,
  page: () => pageTexts,
  forceUpdate: () => forceUpdateTexts,
  finance: () => financeTexts,
  telecom: () => telecomTexts,
  pettyCash: () => pettyCashTexts,
  legal: () => legalTexts,
  call: () => callTexts,
  chat: () => chatTexts,
  evaluation: () => evaluationTexts,
  dataAssistant: () => dataAssistantTexts,
  tableSoccer: () => tableSoccerTexts,
  game: () => gameTexts,
  export: () => exportTexts,
  processing: () => processingTexts,
  food: () => foodTexts,
  projects: () => projectsTexts,
};

type Namespaces = typeof NAMESPACES;
export type TextKey = {
  [Name in keyof Namespaces]: keyof ReturnType<Namespaces[Name]>;
}[keyof Namespaces];

type Entries = Readonly<Record<string, readonly [fa: string, en: string]>>;

/** The Persian and the English text of a key; undefined for a path that is no key. */
export function textsOf(path: string): readonly [fa: string, en: string] | undefined {
  const name = path.slice(0, path.indexOf('.'));
  // Paths may end in a server's value, so only the catalogue's own entries count.
  if (!Object.hasOwn(NAMESPACES, name)) return undefined;
  const entries: Entries = NAMESPACES[name as keyof Namespaces]();
  return Object.hasOwn(entries, path) ? entries[path] : undefined;
}

export function allTexts(): Entries {
  return Object.assign({}, ...Object.values(NAMESPACES).map((load) => load()));
}
