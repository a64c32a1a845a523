/*
 * Puts the whole overview into one scrolling list whose items are the entries of the action log.
 * The mission card and the log's title ride along as the list's header and the ticket as its
 * footer, so the page has a single scroll area and long logs are still drawn piecemeal. Loading
 * and failure of the log touch only its own part; the card above stays visible.
 */
import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View, type RefreshControlProps } from 'react-native';
import { AppText } from '../../../core/AppText';
import { useTranslation } from '../../../core/i18n';
import { NotLoaded, NotRefreshed } from '../../../core/LoadedPart';
import { useContentPadding } from '../../../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../../../core/theme';
import type { LoadStatus } from '../../../core/useLoad';
import type { MissionAuditEntry } from '../../../gateway/endpoints/missions';
import { AuditEntry } from './AuditEntry';
import { MissionDetailPreview, type MissionDetailPreviewProps } from './MissionDetailPreview';

/**
 * Whatever is not named here belongs to the card and is passed on untouched through the rest
 * parameter.
 */
interface OverviewTabProps extends MissionDetailPreviewProps {
  /** Scrolls along above everything. */
  top: ReactElement | null;
  /** The newest first. */
  log: LoadStatus<readonly MissionAuditEntry[]>;
  /**
   * Built by the parent, which therefore also owns the refreshing itself.
   */
  refreshControl: ReactElement<RefreshControlProps>;
  /** Stands at the end. */
  ticket: ReactElement | null;
}

/** The log of a long mission is a list that grows as it is read. */
export function OverviewTab({ top, log, refreshControl, ticket, ...preview }: OverviewTabProps) {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  // An empty list has two meanings: with `log.data` present there are no entries, without it the
  // log has not been loaded. An entry without an id is keyed by its position. A `windowSize` of 5
  // keeps about two screens drawn on either side of the visible one, less than the library's
  // default.
  return (
    <FlatList
      data={log.data}
      keyExtractor={(entry, index) => entry._id ?? String(index)}
      renderItem={({ item }) => <AuditEntry entry={item} />}
      ItemSeparatorComponent={Gap}
      windowSize={5}
      ListHeaderComponent={
        <>
          {top}
          <View style={styles.top}>
            <MissionDetailPreview {...preview} />
            <AppText accessibilityRole="header" style={styles.title}>
              {t('missionDetail.sectionActionLog')}
            </AppText>
            <NotRefreshed loaded={log} />
          </View>
        </>
      }
      ListEmptyComponent={
        log.data ? (
          <AppText style={styles.empty}>{t('missionDetail.actionLogEmpty')}</AppText>
        ) : (
          <NotLoaded loaded={log} accent={colors.systemOrange} />
        )
      }
      ListFooterComponent={ticket}
      ListFooterComponentStyle={styles.bottom}
      contentContainerStyle={contentPadding}
      showsVerticalScrollIndicator={false}
      refreshControl={refreshControl}
    />
  );
}

/**
 * Defined outside the component so that its identity is stable; a new function on each render
 * would make React mount the separators anew.
 */
const Gap = () => <View style={{ height: spacing.sm }} />;

/**
 * The header's own vertical padding separates it from the first entry, as separators are drawn
 * only between items.
 */
const styles = StyleSheet.create({
  top: { gap: spacing.md, paddingVertical: spacing.md },
  title: { ...typography.headline, fontWeight: '700' },
  empty: { ...typography.subhead, color: colors.tertiaryLabel },
  bottom: { paddingTop: spacing.md },
});
