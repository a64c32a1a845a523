import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { FCard, FPill } from '../core/cards';
import { useTranslation } from '../core/i18n';
import { ListScreen } from '../core/ListScreen';
import { colors, spacing, typography } from '../core/theme';
import { useLoad } from '../core/useLoad';
import { getInstalledAppVersion, getLocalOtaJsVersion } from './appInfo';
import { buildChangelog, type ChangelogEntry } from './changelog';
import { fetchOtaChangelog } from './releaseManifests';

// Hundreds of texts that most days nobody reads.
const loadReleaseNotes = () =>
  (require('./releaseNotes') as typeof import('./releaseNotes')).APP_RELEASE_NOTES;

export function ChangelogScreen() {
  const { t, i18n } = useTranslation();
  const published = useLoad(fetchOtaChangelog, { once: true });
  const entries = useMemo(
    () => buildChangelog(published.data ?? [], loadReleaseNotes(), i18n.language),
    [published.data, i18n.language],
  );
  const appVersion = getInstalledAppVersion();
  const bundleVersion = String(getLocalOtaJsVersion());
  return (
    <ListScreen
      lead={{
        title: t('settings.changelogTitle'),
        subtitle: t('settings.changelogSubtitle', { version: appVersion }),
        icon: 'newspaper-outline',
      }}
      // The app brings the notes of its own versions.
      list={{ ...published, data: entries }}
      keyOf={({ key }) => key}
      row={(entry) => (
        <ChangelogCard
          entry={entry}
          isCurrent={entry.version === (entry.kind === 'ota' ? bundleVersion : appVersion)}
        />
      )}
      empty={{ label: t('settings.changelogEmpty') }}
    />
  );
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
  card: { gap: 6 },
  currentCard: { backgroundColor: colors.cardElevated },
  heading: { flexWrap: 'wrap', gap: spacing.xs, marginBottom: 2 },
  title: { ...typography.headline, flexGrow: 1 },
  line: { ...typography.subhead, color: colors.secondaryLabel },
});
