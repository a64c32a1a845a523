/*
 * Lists the screens of this module for the navigator and declares the parameters each takes. The
 * licence screen is there in any case, the boards and cards only if `SHOW_PROJECTS_IN_APP` is set.
 */
import { SHOW_PROJECTS_IN_APP } from '../core/moduleChannels';
import type { RouteRow } from '../core/navigation/routeRow';
import { ProjectCardScreen } from './card/ProjectCardScreen';
import { ExportLicenseScreen } from './ExportLicenseScreen';
import { ProjectsScreen } from './hub/ProjectsScreen';
import { ProjectBoardScreen } from './ProjectBoardScreen';

/**
 * Merged into the app's own interface by TypeScript. A name here has to match the `name` of its
 * row below; `undefined` means that the screen takes no parameters.
 */
declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Projects: undefined;
    ProjectBoard: { boardId: string; boardName?: string; boardType?: string };
    ProjectCard: { cardId: string; boardId?: string; boardType?: string; listStageKey?: string };
    ExportLicense: undefined;
  }
}

const BOARDS: readonly RouteRow[] = [
  { name: 'Projects', title: 'nav.projects', screen: () => ProjectsScreen },
  {
    name: 'ProjectBoard',
    title: 'nav.projects',
    titleParameter: 'boardName',
    // `titleParameter` above names a field of this route's parameters, an optional one.
    screen: () => ProjectBoardScreen,
  },
  { name: 'ProjectCard', title: 'nav.projectCard', screen: () => ProjectCardScreen },
];

export const projectsRoutes: readonly RouteRow[] = [
  { name: 'ExportLicense', title: 'export.licenseScreenTitle', screen: () => ExportLicenseScreen },
  ...(SHOW_PROJECTS_IN_APP ? BOARDS : []),
];
