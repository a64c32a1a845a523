/*
 * Shows the colleagues who are present, each with a button to page them, and below them the pages
 * received. `usePages` supplies both lists, the refresh and the read mark; `usePaging` supplies
 * the paging itself and is given `loadPresent` to work with. A spinner takes the whole screen
 * while `pages.loading` is set. After that each list deals with its own load, so one can show its
 * failure while the other shows its content.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ActionRow } from '../core/ActionRow';
import { FEmpty, FSection } from '../core/cards';
import { formatTimeTehranShort } from '../core/dates';
import { FullScreenSpinner } from '../core/FullScreenSpinner';
import { useTranslation } from '../core/i18n';
import { LoadedPart, pullToRefresh } from '../core/LoadedPart';
import { RowCard } from '../core/RowCard';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { colors } from '../core/theme';
import { isSameId } from '../core/idOf';
import { Icon } from '../platform/Icon';
import { senderName } from './pages';
import { usePages } from './usePages';
import { usePaging } from './usePaging';

/**
 * Limits the inbox to the first entries in the order they arrive from `usePages`: of 25 pages, the
 * last 5 aren't drawn.
 */
const SHOWN_PAGES = 20;

export function PageScreen() {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  const pages = usePages();
  const { present, inbox, markRead, loadPresent } = pages;
  // `pagedId` is undefined while nobody is being paged. Any other value disables the rows of all
  // colleagues, so a second page can't be started meanwhile, but the spinner appears only in the
  // row with that id.
  const { pagedId, pageColleague } = usePaging(loadPresent);

  // Both lists use the same accent and failure text; each adds its own `loaded`.
  const loadedPart = { accent: colors.systemIndigo, failed: t('page.loadError') };

  // Must stay below the hooks, since React needs the same hooks in the same order on every render.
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
      <FSection title={t('page.presentUsersTitle')} hint={t('page.presentUsersHint')} />
      <LoadedPart {...loadedPart} loaded={present}>
        {(colleagues) => (
          <RowCard>
            {colleagues.length === 0 ? (
              <FEmpty
                icon="people-outline"
                accent={colors.systemIndigo}
                label={t('page.noPresentUsers')}
              />
            ) : (
              colleagues.map((colleague, index) => (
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
                  {isSameId(pagedId, colleague.userId) ? (
                    <ActivityIndicator size="small" color={colors.systemIndigo} />
                  ) : (
                    <Icon name="notifications-outline" size={20} color={colors.systemIndigo} />
                  )}
                </ActionRow>
              ))
            )}
          </RowCard>
        )}
      </LoadedPart>

      <FSection title={t('page.inboxTitle')} />
      <LoadedPart {...loadedPart} loaded={inbox}>
        {(received) =>
          received.length === 0 ? (
            <RowCard>
              <FEmpty
                icon="mail-open-outline"
                accent={colors.systemIndigo}
                label={t('page.inboxEmpty')}
              />
            </RowCard>
          ) : (
            <View style={styles.pages}>
              {received.slice(0, SHOWN_PAGES).map((page) => {
                // Used both as the title and inside the label of the action, so the two name the
                // same sender.
                const name = senderName(page, t);
                // A page without `readAt` is unread and gets a coloured border and a dot. For a
                // read page the style expression gives false, which React Native ignores. The row
                // can be pressed in both states, so `markRead` may also be called for a page
                // already read.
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
          )
        }
      </LoadedPart>
    </ScreenScrollLayout>
  );
}

/**
 * `unread` sets only a colour and so relies on the card drawing a border. The dot is round because
 * its radius is half of its size, 5 of 10.
 */
const styles = StyleSheet.create({
  pages: { gap: 10 },
  unread: { borderColor: colors.systemIndigo },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.systemIndigo },
});
