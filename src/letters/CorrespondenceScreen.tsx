import { StyleSheet, View } from 'react-native';
import { AppEvent } from '../core/events';
import { useTranslation } from '../core/i18n';
import { LoadedScreen } from '../core/LoadedScreen';
import type { ScreenProps } from '../core/navigation/MainRoutes';
import { CardPair, PathCard } from '../core/PathCard';
import { colors, spacing } from '../core/theme';
import { useAllLoaded } from '../core/useAllLoaded';
import { useLoad } from '../core/useLoad';
import { api } from '../gateway/api';
import type { LetterFolder } from '../gateway/endpoints/correspondence';
import { useAuth } from '../session/AuthProvider';
import { fetchFolderTotal, fetchFolderTotals, folderLook } from './folders';
import { canManageCorrespondence } from './letter';

const CHANGES = { events: [AppEvent.CORRESPONDENCE] };
const readUnread = async () => (await api.getCorrespondenceUnreadCounts()).data;

export function CorrespondenceScreen({ navigation }: ScreenProps<'Correspondence'>) {
  const { t } = useTranslation();
  const isManager = canManageCorrespondence(useAuth().user);
  const totals = useLoad(fetchFolderTotals, CHANGES);
  const unread = useLoad(readUnread, CHANGES);
  const unnumbered = useLoad(
    async () => (isManager ? fetchFolderTotal('pending_numbering') : undefined),
    { key: String(isManager), ...CHANGES },
  );
  // The folders can be opened although their counts couldn't be had.
  const loaded = useAllLoaded([totals], [unread, unnumbered]);
  const unreadIn = (folder: 'inbox' | 'cc') => Number(unread.data?.[folder]) || 0;

  const card = (folder: LetterFolder) => ({
    icon: folderLook(folder).icon,
    color: folderLook(folder).accent,
    value: folder === 'pending_numbering' ? unnumbered.data : totals.data?.[folder],
    onPress: () => navigation.navigate('CorrespondenceBucket', { folder }),
  });

  return (
    <LoadedScreen
      lead={{
        title: t('correspondence.title'),
        subtitle: t('correspondence.headerSubtitle'),
        icon: 'mail-outline',
        accent: colors.systemTeal,
        actionIcon: 'add',
        onActionPress: () => navigation.navigate('CorrespondenceCompose'),
        actionAccessibilityLabel: t('correspondence.compose'),
      }}
      loaded={loaded}
      failed={t('correspondence.loadError')}
    >
      {() => (
        <View style={styles.content}>
          <PathCard
            primary
            {...card('inbox')}
            title={t('correspondence.pathInboxTitle')}
            hint={
              unreadIn('inbox')
                ? t('correspondence.pathInboxUnreadHint', { count: unreadIn('inbox') })
                : t('correspondence.pathInboxHint')
            }
          />
          <CardPair>
            <PathCard
              half
              {...card('cc')}
              title={t('correspondence.pathCcTitle')}
              hint={
                unreadIn('cc')
                  ? t('correspondence.pathCcUnreadHint', { count: unreadIn('cc') })
                  : t('correspondence.pathCcHint')
              }
            />
            <PathCard
              half
              {...card('sent')}
              title={t('correspondence.pathSentTitle')}
              hint={t('correspondence.pathSentHint')}
            />
          </CardPair>
          <PathCard
            {...card('drafts')}
            title={t('correspondence.pathDraftsTitle')}
            hint={t('correspondence.pathDraftsHint')}
          />
          {isManager ? (
            <PathCard
              {...card('pending_numbering')}
              title={t('correspondence.pathPendingNumberingTitle')}
              hint={t('correspondence.pathPendingNumberingHint')}
            />
          ) : null}
        </View>
      )}
    </LoadedScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.sm, paddingTop: spacing.md },
});
