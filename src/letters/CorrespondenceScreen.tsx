import { StyleSheet, View } from 'react-native';
import { AppEvent } from '../core/events';
import { useTranslation } from '../core/i18n';
import { LoadedScreen } from '../core/LoadedScreen';
import type { ScreenProps } from '../core/navigation/MainRoutes';
import { CardPair, PathCard } from '../core/PathCard';
import { colors, spacing } from '../core/theme';
import { useAllLoaded } from '../core/useAllLoaded';
import { useLoad } from '../core/useLoad';
import type { LetterFolder } from '../gateway/endpoints/correspondence';
import { useAuth } from '../session/AuthProvider';
import { fetchFolderCounts, folderLook } from './folders';
import { canManageCorrespondence } from './letter';

export function CorrespondenceScreen({ navigation }: ScreenProps<'Correspondence'>) {
  const { t } = useTranslation();
  const isManager = canManageCorrespondence(useAuth().user);
  const counts = useLoad(() => fetchFolderCounts(isManager), {
    key: String(isManager),
    events: [AppEvent.CORRESPONDENCE],
  });
  // The folders can be opened although their counts couldn't be had.
  const loaded = useAllLoaded([counts], []);
  const { totals, unread } = counts.data ?? {};

  const card = (folder: LetterFolder) => ({
    icon: folderLook(folder).icon,
    color: folderLook(folder).accent,
    value: totals?.[folder],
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
              unread?.inbox
                ? t('correspondence.pathInboxUnreadHint', { count: unread.inbox })
                : t('correspondence.pathInboxHint')
            }
          />
          <CardPair>
            <PathCard
              half
              {...card('cc')}
              title={t('correspondence.pathCcTitle')}
              hint={
                unread?.cc
                  ? t('correspondence.pathCcUnreadHint', { count: unread.cc })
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
