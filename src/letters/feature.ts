import type { Feature } from '../core/feature';
import { letterNotificationTexts } from './notificationTexts';
import { lettersRoutes } from './routes';
import { legalTexts } from './texts/legal';

export const letters: Feature = {
  texts: { legal: () => legalTexts },
  routes: lettersRoutes,
  notificationTexts: letterNotificationTexts,
  pressedNotifications: {
    CorrespondenceDetail: ({ letterId, folder }) =>
      letterId
        ? { name: 'CorrespondenceDetail', params: { letterId, folder: folder || 'inbox' } }
        : undefined,
  },
};
