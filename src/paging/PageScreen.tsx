import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ActionRow } from '../core/ActionRow';
import { FEmpty, FSection } from '../core/cards';
import { formatTimeTehranShort } from '../core/dates';
import { failureText } from '../core/failureText';
import { FullScreenSpinner } from '../core/FullScreenSpinner';
import { useTranslation } from '../core/i18n';
import { pullToRefresh } from '../core/LoadedPart';
import { RowCard } from '../core/RowCard';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { SoftBanner } from '../core/SoftBanner';
import { colors, spacing } from '../core/theme';
import { Icon } from '../platform/Icon';
import { senderName } from './pages';
import { usePages } from './usePages';
import { usePaging } from './usePaging';

const SHOWN_PAGES = 20;

export function PageScreen() {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  const pages = usePages();
  const { present, inbox, error, markRead, loadPresent } = pages;
  const { pagedId, pageColleague } = usePaging(loadPresent);

  if (pages.loading) return <FullScreenSpinner />;
  return (
    <ScreenScrollLayout
      lead={{
        title: t('nav.page'),
        subtitle: t('page.headerSubtitle'),
        icon: 'megaphone-outline',
        accent: colors.systemIndigo,
      }}
      contentContainerStyle={contentPadding}
      refreshControl={pullToRefresh(pages, colors.systemIndigo)}
    >
      {error === undefined ? null : (
        <View style={styles.error}>
          <SoftBanner
            urgent
            icon="warning-outline"
            color={colors.systemRed}
            text={failureText(error, t('page.loadError'))}
          />
        </View>
      )}

      <FSection title={t('page.presentUsersTitle')} hint={t('page.presentUsersHint')} />
      <RowCard>
        {present.length === 0 ? (
          <FEmpty
            icon="people-outline"
            accent={colors.systemIndigo}
            label={t('page.noPresentUsers')}
          />
        ) : (
          present.map((colleague, index) => (
            <ActionRow
              key={colleague.userId}
              icon="person-outline"
              color={colors.systemIndigo}
              title={colleague.name}
              detail={colleague.workPlaceName}
              label={t('page.pageUserAction', { name: colleague.name })}
              divided={index > 0}
              disabled={pagedId !== undefined}
              onPress={() => pageColleague(colleague)}
            >
              {pagedId === colleague.userId ? (
                <ActivityIndicator size="small" color={colors.systemIndigo} />
              ) : (
                <Icon name="notifications-outline" size={20} color={colors.systemIndigo} />
              )}
            </ActionRow>
          ))
        )}
      </RowCard>

      <FSection title={t('page.inboxTitle')} />
      {inbox.length === 0 ? (
        <RowCard>
          <FEmpty
            icon="mail-open-outline"
            accent={colors.systemIndigo}
            label={t('page.inboxEmpty')}
          />
        </RowCard>
      ) : (
        <View style={styles.pages}>
          {inbox.slice(0, SHOWN_PAGES).map((page) => {
            const name = senderName(page, t);
            return (
              <RowCard key={page._id} style={!page.readAt && styles.unread}>
                <ActionRow
                  icon="megaphone-outline"
                  color={colors.systemIndigo}
                  title={name}
                  detail={formatTimeTehranShort(page.createdAt)}
                  label={t('page.markReadFrom', { name })}
                  onPress={() => void markRead(page._id)}
                >
                  {page.readAt ? null : <View style={styles.dot} />}
                </ActionRow>
              </RowCard>
            );
          })}
        </View>
      )}
    </ScreenScrollLayout>
  );
}

const styles = StyleSheet.create({
  error: { marginTop: spacing.md },
  pages: { gap: 10 },
  unread: { borderColor: colors.systemIndigo },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.systemIndigo },
});
