import type { Feature } from '../core/feature';
import { lettersLine } from './homeLine';
import { letterNotificationTexts } from './notificationTexts';
import { lettersRoutes } from './routes';
import { correspondenceTexts } from './texts/correspondence';

export const letters: Feature = {
  texts: { correspondence: () => correspondenceTexts },
  routes: lettersRoutes,
  homeLines: () => [lettersLine],
  notificationTexts: letterNotificationTexts,
  pressedNotifications: {
    CorrespondenceDetail: ({ letterId, folder }) =>
      letterId
        ? { name: 'CorrespondenceDetail', params: { letterId, folder: folder || 'inbox' } }
        : undefined,
  },
};
