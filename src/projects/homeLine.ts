/*
 * Words the projects tile and its line for today from two counts, unread news and boards.
 */
import type { HomeLine, HomeRead } from '../core/homeLine';
import { listOf } from '../core/listOf';
import { colors } from '../core/theme';
import { api } from '../gateway/api';
import { fetchPmUnreadCount } from './notifications';

const unreadNews: HomeRead<number> = { load: fetchPmUnreadCount };

const boards: HomeRead<number> = {
  load: async () =>
    listOf((await api.getPmWorkspaces()).data).reduce(
      (count, workspace) => count + listOf(workspace.boards).length,
      0,
    ),
};

export const projectsLine: HomeLine = {
  tile: 'Projects',
  reads: [unreadNews, boards],
  // Unread news goes before boards: 3 unread give the unread text, 0 gives the board count. While
  // the unread count is unknown there is no text, even if the boards are known already.
  text: (known, { t }) => {
    const news = known(unreadNews);
    if (news) return t('home.live.projectsUnread', { n: news });
    const n = known(boards);
    return news === undefined ? undefined : n && t('home.live.projectsBoards', { n });
  },
  today: {
    icon: 'grid-outline',
    color: colors.systemBlue,
    text: (known, { t }) => {
      const n = known(unreadNews);
      return n && t('home.today.project', { n });
    },
  },
};
