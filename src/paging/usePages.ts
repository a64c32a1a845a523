import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { AppEvent } from '../core/events';
import { listOf } from '../core/listOf';
import { useLoad } from '../core/useLoad';
import { isSameId } from '../core/idOf';
import { api } from '../gateway/api';
import { answered } from '../gateway/failures';
import { requestPageNotificationPermission } from '../notifications/channels';
import { useAuth } from '../session/AuthProvider';
import { sessionUserId } from '../session/sessionUser';
import { setLastUnreadCount } from './pagePollState';
import { unreadCount } from './pages';

const EVENTS = [AppEvent.PAGE];

const readPresent = async () => listOf((await api.getPagePresentUsers()).data);

async function readInbox() {
  const pages = listOf((await api.getPageInbox()).data);
  setLastUnreadCount(unreadCount(pages));
  return pages;
}

/** Who can be paged, read when the screen opens, and the received pages, read on every visit. */
export function usePages() {
  const ownId = sessionUserId(useAuth().user);
  const present = useLoad(readPresent, { once: true, forgetOnFailure: true });
  const inbox = useLoad(readInbox, { events: EVENTS });
  useFocusEffect(useCallback(() => void requestPageNotificationPermission(), []));

  const markRead = async (id: string) => {
    try {
      await answered(api.markPageRequestRead(id));
    } catch {
      // Only the answer may have been lost.
      void inbox.reload();
      return;
    }
    const now = new Date().toISOString();
    inbox.setData((pages) =>
      pages.map((page) =>
        isSameId(page._id, id) ? { ...page, readAt: page.readAt || now } : page,
      ),
    );
  };

  return {
    present: {
      ...present,
      data: present.data?.filter(({ userId }) => String(userId) !== ownId),
    },
    inbox,
    loading: present.loading && !inbox.data?.length,
    refreshing: present.refreshing || inbox.refreshing,
    refresh: async () => void (await Promise.all([present.refresh(), inbox.refresh()])),
    markRead,
    loadPresent: present.reload,
  };
}
