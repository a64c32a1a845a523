import { useTranslation } from '../core/i18n';
import { untold } from '../core/proofs';
import { toastInfo } from '../core/toast';
import { useSend } from '../core/useSend';
import { useWrite } from '../core/useWrite';
import { api } from '../gateway/api';
import type { PagePresentUser } from '../gateway/endpoints/paging';
import { fullAnswer } from '../gateway/failures';
import { showAlert } from '../platform/alert';
import { placeText, refusedPageText } from './pages';

/** Asks what to send to a colleague and sends it; one page at a time. */
export function usePaging(loadPresent: () => Promise<void>) {
  const { t } = useTranslation();
  const { busyKey: calledId, write } = useWrite('page');
  const { busyKey: soughtId, send } = useSend();
  const failed = (failure: unknown) => refusedPageText(failure, t);

  const call = async ({ userId, name }: PagePresentUser) => {
    const isCalled = await write({
      key: userId,
      request: () => api.createPageRequest({ toUserId: userId, mode: 'come_to_me' }),
      proof: untold,
      done: t('page.sentSuccess', { name }),
      failed,
    });
    if (isCalled) void loadPresent();
  };
  const seek = ({ userId, name }: PagePresentUser) =>
    send(
      async () => {
        const question = api.createPageRequest({ toUserId: userId, mode: 'where_are_you' });
        const { data } = await fullAnswer(question);
        toastInfo(t('page.locationBody', { name, place: placeText(data?.location, t) }));
      },
      { key: userId, failed },
    );

  const pageColleague = (colleague: PagePresentUser) =>
    showAlert(
      t('nav.page'),
      t('page.chooseActionMessage', { name: colleague.name }),
      [
        { text: t('page.modeComeToMe'), onPress: () => void call(colleague) },
        { text: t('page.modeWhereAreYou'), onPress: () => void seek(colleague) },
        { text: t('common.cancel'), style: 'cancel' },
      ],
      { cancelable: true },
    );

  return { pagedId: calledId ?? soughtId, pageColleague };
}
