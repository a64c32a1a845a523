import type { Feature } from '../core/feature';
import { pagesLine } from './homeLine';
import { fieldOf } from '../core/notificationItem';
import { pagingRoutes } from './routes';
import { pageTexts } from './texts';

export const paging: Feature = {
  texts: { page: () => pageTexts },
  routes: pagingRoutes,
  homeLines: () => [pagesLine],
  notificationTexts: {
    page: (t, item) => ({
      title: t('page.notificationTitle'),
      body: t('page.notificationBody', { name: fieldOf(item, 'fromName') || t('page.someone') }),
    }),
  },
  pressedNotifications: { Page: () => ({ name: 'Page' }) },
};
