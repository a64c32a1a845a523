/*
 * Lists the project notifications in a bottom sheet and marks them as read once they are loaded.
 * The inner list asks the gateway, sends back the ids of the unread ones and reports to the caller
 * through `onRead`. A pressed notification closes the sheet and hands its card, if it has one, to
 * `onOpenCard`.
 */
import { useEffect } from 'react';
import { ActionRow } from '../../core/ActionRow';
import { BottomSheet } from '../../core/BottomSheet';
import { FEmpty } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { LoadedPart } from '../../core/LoadedPart';
import type { MainRoutes } from '../../core/navigation/MainRoutes';
import { ownWords } from '../../core/ownWords';
import { RowCard } from '../../core/RowCard';
import { unawaited } from '../../core/unawaited';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import { PM_ACCENT } from '../look';

interface ProjectNotificationsProps {
  visible: boolean;
  onClose: () => void;
  /** The ones listed have been read. */
  onRead: () => void;
  onOpenCard: (card: MainRoutes['ProjectCard']) => void;
}

export function ProjectNotifications({ visible, onClose, ...list }: ProjectNotificationsProps) {
  const { t } = useTranslation();
  return (
    <BottomSheet visible={visible} onClose={onClose} withClose title={t('projects.notifications')}>
      <Notifications onClose={onClose} {...list} />
    </BottomSheet>
  );
}

const readNotifications = async () => listOf((await api.getPmNotifications()).data);

/** Apart from the sheet, which builds it anew: each opening asks for the newest. */
function Notifications({
  onClose,
  onRead,
  onOpenCard,
}: Omit<ProjectNotificationsProps, 'visible'>) {
  const { t } = useTranslation();
  const loaded = useLoad(readNotifications, { once: true });
  const { data } = loaded;
  useEffect(() => {
    // Before the first answer nothing has been shown, so nothing may be marked and the caller's
    // badge must stay.
    if (!data) return;
    // Without an `_id` there is nothing to mark an entry by, so it is left out like those already
    // read: of three entries, one read and one without an id, a single id goes out.
    const ids = data.flatMap(({ _id, readAt }) => (readAt || !_id ? [] : [_id]));
    // Here `onRead` waits for the marking to succeed; if that fails, it isn't called and the
    // caller goes on counting these as unread.
    if (ids.length) unawaited(() => api.markPmNotificationsRead({ ids }).then(onRead));
    // Read on another phone, while the badge still counts them.
    else onRead();
    // Once for each answer, whatever the screen behind the sheet does.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [data]);
  return (
    <LoadedPart loaded={loaded} accent={PM_ACCENT} failed={t('projects.loadError')}>
      {(notifications) =>
        notifications.length === 0 ? (
          <FEmpty
            icon="notifications-outline"
            accent={PM_ACCENT}
            label={t('projects.noNotifications')}
          />
        ) : (
          <RowCard>
            {notifications.map(({ _id, title, body, data: about }, index) => (
              <ActionRow
                key={_id}
                icon="notifications"
                color={PM_ACCENT}
                title={ownWords(title) || t('nav.projects')}
                label={title || t('nav.projects')}
                detail={ownWords(body)}
                divided={index > 0}
                onPress={() => {
                  onClose();
                  // The sheet has closed by now, also for a notification that is about no card;
                  // that one leads nowhere further.
                  if (!about?.cardId) return;
                  // The route takes its ids as texts. A missing board is passed on as undefined,
                  // because `String` would make the word "undefined" of it, which would look like
                  // an id.
                  onOpenCard({
                    cardId: String(about.cardId),
                    boardId: about.boardId === undefined ? undefined : String(about.boardId),
                  });
                }}
              />
            ))}
          </RowCard>
        )
      }
    </LoadedPart>
  );
}
