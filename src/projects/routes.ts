import type { RouteRow } from '../core/navigation/routeRow';
declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Projects: undefined;
    ProjectBoard: { boardId: string; boardName?: string };
    ProjectCard: { cardId: string; boardId?: string; boardType?: string; listStageKey?: string };
    ExportLicense: undefined;
  }
}

export const projectsRoutes: readonly RouteRow[] = [];
