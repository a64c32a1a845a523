import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { failureText } from '../core/failureText';
import { i18n } from '../core/i18n';
import { api } from '../gateway/api';
import type { PagePresentUser, PageRequest } from '../gateway/endpoints/paging';
import { useAuth } from '../session/AuthProvider';
import { sessionUserId } from '../session/sessionUser';
import { requestPageNotificationPermission } from '../notifications/channels';
import { setLastUnreadCount } from './pagePollState';
import { unreadCount } from './pages';

/** Who can be paged, read when the screen opens, and the received pages, read on every visit. */
export function usePages() {
  const ownId = sessionUserId(useAuth().user);
  const [present, setPresent] = useState<PagePresentUser[]>([]);
  const [inbox, setInbox] = useState<PageRequest[]>([]);
  const [loading, setLoading] = useState(true);
  const [refreshing, setRefreshing] = useState(false);
  const [error, setError] = useState('');

  const loadPresent = useCallback(async () => {
    try {
      setPresent((await api.getPagePresentUsers()).data ?? []);
    } catch (failure) {
      setPresent([]);
      throw failure;
    }
  }, []);

  const loadInbox = useCallback(async () => {
    const pages = await api.getPageInbox().then(
      ({ data }) => data ?? [],
      () => [],
    );
    setInbox(pages);
    return unreadCount(pages);
  }, []);

  const loadAll = useCallback(async () => {
    setError('');
    try {
      await loadPresent();
      await loadInbox();
    } catch (failure) {
      setError(failureText(failure, i18n.t('page.loadError')));
    }
    setLoading(false);
    setRefreshing(false);
  }, [loadPresent, loadInbox]);

  useEffect(() => {
    void loadAll();
  }, [loadAll]);

  useFocusEffect(
    useCallback(() => {
      void requestPageNotificationPermission();
      void loadInbox().then(setLastUnreadCount);
    }, [loadInbox]),
  );

  const refresh = () => {
    setRefreshing(true);
    void loadAll();
  };

  const markRead = async (id: string) => {
    try {
      await api.markPageRequestRead(id);
    } catch {
      return;
    }
    const now = new Date().toISOString();
    setInbox((pages) =>
      pages.map((page) => (page._id === id ? { ...page, readAt: page.readAt || now } : page)),
    );
  };

  return {
    present: present.filter(({ userId }) => String(userId) !== ownId),
    inbox,
    loading,
    refreshing,
    error,
    refresh,
    markRead,
    loadPresent,
  };
}
