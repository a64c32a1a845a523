import { useCallback } from 'react';
import { AppEvent } from '../core/events';
import { useTranslation } from '../core/i18n';
import { listOf } from '../core/listOf';
import { ListScreen } from '../core/ListScreen';
import type { ScreenProps } from '../core/navigation/MainRoutes';
import { PathCard } from '../core/PathCard';
import { useLoad } from '../core/useLoad';
import { api } from '../gateway/api';
import type { LetterRecord } from '../gateway/endpoints/correspondence';
import { folderLook } from './folders';
import { isDraft } from './letter';
import { LetterCard } from './LetterCard';

/** The newest letters of one folder. */
export function CorrespondenceBucketScreen({
  navigation,
  route,
}: ScreenProps<'CorrespondenceBucket'>) {
  const { t } = useTranslation();
  const folder = route.params?.folder ?? 'inbox';
  const { title, subtitle, icon, accent } = folderLook(folder);
  const letters = useLoad(
    async () => listOf((await api.getCorrespondenceLetters({ folder, pageSize: 50 })).data),
    { key: folder, events: [AppEvent.CORRESPONDENCE] },
  );
  const open = useCallback(
    (letter: LetterRecord) =>
      navigation.navigate(isDraft(letter) ? 'CorrespondenceCompose' : 'CorrespondenceDetail', {
        letterId: letter._id,
      }),
    [navigation],
  );
  return (
    <ListScreen
      lead={{ title: t(title), subtitle: t(subtitle), icon, accent }}
      list={letters}
      failed={t('correspondence.loadError')}
      empty={{
        icon,
        label: t('correspondence.bucketEmptyTitle'),
        hint: t('correspondence.bucketEmptySubtitle'),
      }}
      top={
        <PathCard
          icon={icon}
          color={accent}
          title={t('correspondence.bucketCountTitle')}
          hint={t('correspondence.bucketCountSubtitle')}
          value={letters.data?.length}
        />
      }
      keyOf={({ _id }) => String(_id)}
      row={(letter) => (
        <LetterCard
          letter={letter}
          accent={accent}
          withSender={folder !== 'sent' && folder !== 'drafts'}
          onOpen={open}
        />
      )}
    />
  );
}
