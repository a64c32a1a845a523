import { AppEvent } from '../core/events';
import type { HomeLine, HomeRead, Known } from '../core/homeLine';
import { listOf } from '../core/listOf';
import { colors } from '../core/theme';
import { api } from '../gateway/api';
import type { PageRequest } from '../gateway/endpoints/paging';

const receivedPages: HomeRead<readonly PageRequest[]> = {
  load: async () => listOf((await api.getPageInbox({})).data),
  events: [AppEvent.PAGE],
};

const countUnread = (known: Known) => known(receivedPages)?.filter((page) => !page.readAt).length;

export const pagesLine: HomeLine = {
  tile: 'Page',
  reads: [receivedPages],
  text: (known, { t }) => {
    const n = countUnread(known);
    return n === 0 ? t('home.live.wfPageClear') : n && t('home.live.wfPageUnread', { n });
  },
  today: {
    icon: 'notifications-outline',
    color: colors.systemIndigo,
    text: (known, { t }) => {
      const n = countUnread(known);
      return n && t('home.today.pages', { n });
    },
  },
};
