import { useTranslation } from '../core/i18n';
import { toastInfo, toastSuccess } from '../core/toast';
import { useSend } from '../core/useSend';
import { api } from '../gateway/api';
import type { NewPageRequest, PagePresentUser } from '../gateway/endpoints/paging';
import { showAlert } from '../platform/alert';
import { placeText, refusedPageText } from './pages';

/** Asks what to send to a colleague and sends it; one page at a time. */
export function usePaging(loadPresent: () => Promise<void>) {
  const { t } = useTranslation();
  const { busyKey: pagedId, send } = useSend();

  const page = ({ userId, name }: PagePresentUser, mode: NewPageRequest['mode']) =>
    send(
      async () => {
        const { data } = await api.createPageRequest({ toUserId: userId, mode });
        if (mode === 'come_to_me') {
          toastSuccess(t('page.sentSuccess', { name }));
          await loadPresent();
        } else {
          toastInfo(t('page.locationBody', { name, place: placeText(data?.location, t) }));
        }
      },
      { key: userId, failed: (failure) => refusedPageText(failure, t) },
    );

  const pageColleague = (colleague: PagePresentUser) =>
    showAlert(
      t('nav.page'),
      t('page.chooseActionMessage', { name: colleague.name }),
      [
        { text: t('page.modeComeToMe'), onPress: () => void page(colleague, 'come_to_me') },
        { text: t('page.modeWhereAreYou'), onPress: () => void page(colleague, 'where_are_you') },
        { text: t('common.cancel'), style: 'cancel' },
      ],
      { cancelable: true },
    );

  return { pagedId, pageColleague };
}
