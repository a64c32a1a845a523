/*
 * Registers the projects module with the app: texts, routes, home line and notifications. A
 * pressed notification opens the card it names, with the board if that is given too, or else the
 * 'Projects' screen.
 */
import type { Feature } from '../core/feature';
import { SHOW_PROJECTS_IN_APP } from '../core/moduleChannels';
import { projectsLine } from './homeLine';
import { projectNotificationTexts } from './notificationTexts';
import { projectsRoutes } from './routes';
import { projectsTexts } from './texts/projects';
import { exportTexts } from './texts/export';

export const projects: Feature = {
  texts: { projects: () => projectsTexts, export: () => exportTexts },
  routes: projectsRoutes,
  homeLines: () => (SHOW_PROJECTS_IN_APP ? [projectsLine] : []),
  notificationTexts: projectNotificationTexts,
  pressedNotifications: {
    Projects: ({ cardId, boardId }) =>
      cardId
        ? { name: 'ProjectCard', params: { cardId, ...(boardId ? { boardId } : {}) } }
        : { name: 'Projects' },
  },
};
