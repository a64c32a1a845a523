import type { Feature } from '../core/feature';
import { lettersLine } from './homeLine';
import { letterNotificationTexts } from './notificationTexts';
import { lettersRoutes } from './routes';
import { correspondenceTexts } from './texts/correspondence';
import { legalTexts } from './texts/legal';

export const letters: Feature = {
  texts: { correspondence: () => correspondenceTexts, legal: () => legalTexts },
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
