import { useEffect, useMemo, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { FCard, FEmpty, FPill } from '../core/cards';
import { useTranslation } from '../core/i18n';
import { ScreenLead } from '../core/ScreenLead';
import { ScreenStickyHeader } from '../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../core/theme';
import { getInstalledAppVersion, getLocalOtaJsVersion } from './appInfo';
import { buildChangelog, type ChangelogEntry } from './changelog';
import { fetchOtaChangelog, type OtaChangelogEntry } from './releaseManifests';

// Hundreds of texts that most days nobody reads.
const loadReleaseNotes = () =>
  (require('./releaseNotes') as typeof import('./releaseNotes')).APP_RELEASE_NOTES;

export function ChangelogScreen() {
  const { t, i18n } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const published = usePublishedChangelog();
  const entries = useMemo(
    () => buildChangelog(published, loadReleaseNotes(), i18n.language),
    [published, i18n.language],
  );
  const appVersion = getInstalledAppVersion();
  const bundleVersion = String(getLocalOtaJsVersion());

  return (
    <>
      <ScreenStickyHeader>
        <ScreenLead
          title={t('settings.changelogTitle')}
          subtitle={t('settings.changelogSubtitle', { version: appVersion })}
          icon="newspaper-outline"
        />
      </ScreenStickyHeader>
      <FlatList
        data={entries}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) => (
          <ChangelogCard
            entry={item}
            isCurrent={item.version === (item.kind === 'ota' ? bundleVersion : appVersion)}
          />
        )}
        ListEmptyComponent={
          <FEmpty
            icon="newspaper-outline"
            accent={colors.systemGreen}
            label={t('settings.changelogEmpty')}
          />
        }
        windowSize={5}
        maxToRenderPerBatch={4}
        contentContainerStyle={[styles.list, { paddingBottom: spacing.screenPadding + bottom }]}
        showsVerticalScrollIndicator={false}
      />
    </>
  );
}

function usePublishedChangelog(): OtaChangelogEntry[] {
  const [published, setPublished] = useState<OtaChangelogEntry[]>([]);
  useEffect(() => {
    let open = true;
    void fetchOtaChangelog().then((answer) => open && setPublished(answer));
    return () => {
      open = false;
    };
  }, []);
  return published;
}

function ChangelogCard({ entry, isCurrent }: { entry: ChangelogEntry; isCurrent: boolean }) {
  const { t } = useTranslation();
  const { kind, version, items } = entry;
  const isQuick = kind === 'ota';
  return (
    <FCard style={[styles.card, isCurrent && styles.currentCard]}>
      <Row style={styles.heading}>
        <AppText accessibilityRole="header" style={styles.title}>
          {t(isQuick ? 'settings.changelogOtaVersion' : 'settings.changelogVersion', { version })}
        </AppText>
        {isCurrent ? (
          <FPill label={t('settings.changelogCurrent')} color={colors.systemBlue} />
        ) : null}
        <FPill
          label={t(isQuick ? 'settings.changelogKindOta' : 'settings.changelogKindApk')}
          color={isQuick ? colors.systemGreen : colors.tertiaryLabel}
        />
      </Row>
      {items.map((line, index) => (
        <AppText key={index} style={styles.line}>{`• ${line}`}</AppText>
      ))}
    </FCard>
  );
}

const styles = StyleSheet.create({
  list: { padding: spacing.screenPadding, gap: spacing.sm },
  card: { gap: 6 },
  currentCard: { backgroundColor: colors.cardElevated },
  heading: { flexWrap: 'wrap', gap: spacing.xs, marginBottom: 2 },
  title: { ...typography.headline, flexGrow: 1 },
  line: { ...typography.subhead, color: colors.secondaryLabel },
});
