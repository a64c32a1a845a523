import { useState } from 'react';
import { useTranslation } from '../core/i18n';
import { toastError, toastInfo, toastSuccess } from '../core/toast';
import { api } from '../gateway/api';
import type { NewPageRequest, PagePresentUser } from '../gateway/endpoints/paging';
import { showAlert } from '../platform/alert';
import { placeText, refusedPageText } from './pages';

/** Asks what to send to a colleague and sends it; one page at a time. */
export function usePaging(loadPresent: () => Promise<void>) {
  const { t } = useTranslation();
  const [pagedId, setPagedId] = useState<string | null>(null);

  const send = async ({ userId, name }: PagePresentUser, mode: NewPageRequest['mode']) => {
    setPagedId(userId);
    try {
      const { data } = await api.createPageRequest({
        toUserId: userId,
        mode,
      });
      if (mode === 'come_to_me') {
        toastSuccess(t('page.sentSuccess', { name }));
        await loadPresent().catch(() => {});
      } else {
        toastInfo(t('page.locationBody', { name, place: placeText(data?.location, t) }));
      }
    } catch (failure) {
      toastError(refusedPageText(failure, t));
    } finally {
      setPagedId(null);
    }
  };

  const pageColleague = (colleague: PagePresentUser) =>
    showAlert(
      t('nav.page'),
      t('page.chooseActionMessage', { name: colleague.name }),
      [
        { text: t('page.modeComeToMe'), onPress: () => void send(colleague, 'come_to_me') },
        { text: t('page.modeWhereAreYou'), onPress: () => void send(colleague, 'where_are_you') },
        { text: t('common.cancel'), style: 'cancel' },
      ],
      { cancelable: true },
    );

  return { pagedId, pageColleague };
}
