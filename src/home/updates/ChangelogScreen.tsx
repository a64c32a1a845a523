import { useEffect, useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '../../core/AppText';
import { useNavigationDirection } from '../../core/direction';
import { useTranslation } from '../../core/i18n';
import { ScreenLead } from '../../core/ScreenLead';
import { ScreenStickyHeader } from '../../core/ScreenScrollLayout';
import { ScreenShell } from '../../core/ScreenShell';
import { colors, spacing, typography } from '../../core/theme';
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
    <ScreenShell>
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
        ListEmptyComponent={<AppText style={styles.empty}>{t('settings.changelogEmpty')}</AppText>}
        contentContainerStyle={[styles.list, { paddingBottom: spacing.screenPadding + bottom }]}
        showsVerticalScrollIndicator={false}
      />
    </ScreenShell>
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
  const { rowDirection } = useNavigationDirection();
  const { kind, version, items } = entry;
  const isQuick = kind === 'ota';
  return (
    <View style={[styles.card, isCurrent && styles.currentCard]}>
      <View style={[styles.heading, { flexDirection: rowDirection }]}>
        <AppText accessibilityRole="header" style={styles.title}>
          {t(isQuick ? 'settings.changelogOtaVersion' : 'settings.changelogVersion', { version })}
        </AppText>
        {isCurrent ? (
          <Badge label={t('settings.changelogCurrent')} color={colors.systemBlue} />
        ) : null}
        <Badge
          label={t(isQuick ? 'settings.changelogKindOta' : 'settings.changelogKindApk')}
          color={isQuick ? colors.systemGreen : colors.tertiaryLabel}
        />
      </View>
      {items.map((line, index) => (
        <AppText key={index} style={styles.line}>{`• ${line}`}</AppText>
      ))}
    </View>
  );
}

function Badge({ label, color }: { label: string; color: string }) {
  return (
    <View style={[styles.badge, { backgroundColor: `${color}24` }]}>
      <AppText style={[styles.badgeText, { color }]}>{label}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { padding: spacing.screenPadding, gap: spacing.sm },
  empty: {
    ...typography.subhead,
    paddingVertical: spacing.xl,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
  card: {
    gap: 6,
    padding: spacing.md,
    borderRadius: spacing.insetGroupRadius,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  currentCard: { borderColor: colors.borderLight, backgroundColor: colors.cardElevated },
  heading: { alignItems: 'center', gap: spacing.xs, marginBottom: 2 },
  title: { ...typography.headline, flex: 1 },
  line: { ...typography.subhead, lineHeight: 24, color: colors.secondaryLabel },
  badge: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 10 },
  badgeText: { ...typography.caption2, fontWeight: '600', textAlign: 'center' },
});
