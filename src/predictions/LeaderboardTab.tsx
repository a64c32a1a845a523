/*
 * Shows the ranking of a competition's players, one row each, or a card saying that there is none
 * yet. Ranks and order are taken as they come in `entries`; nothing is sorted or counted here.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '../core/AppText';
import { FCard, FEmpty } from '../core/cards';
import { useTranslation } from '../core/i18n';
import { ownWords } from '../core/ownWords';
import { Row } from '../core/Row';
import { RowCard } from '../core/RowCard';
import { colors, spacing, typography } from '../core/theme';
import type { PredictionLeaderboardEntry } from '../gateway/endpoints/predictions';

const ACCENT = colors.systemBlue;

export function LeaderboardTab({ entries }: { entries: readonly PredictionLeaderboardEntry[] }) {
  const { t } = useTranslation();
  if (entries.length === 0) {
    return (
      <FCard>
        <FEmpty icon="podium-outline" accent={ACCENT} label={t('predictions.leaderboardEmpty')} />
      </FCard>
    );
  }
  // `userId` is the key, so it may occur only once in the list. The line is drawn above each row
  // but the first: three entries get two lines.
  return (
    <RowCard>
      {entries.map(({ userId, rank, name, totalPoints }, index) => (
        <Row key={userId} style={[styles.row, index > 0 && styles.divided]}>
          <AppText style={styles.rank}>{rank}</AppText>
          <AppText numberOfLines={1} style={styles.name}>
            {ownWords(name)}
          </AppText>
          <AppText style={styles.points}>{totalPoints}</AppText>
        </Row>
      ))}
    </RowCard>
  );
}

/**
 * The name takes the width left over, which pushes the points to the end of the row.
 */
const styles = StyleSheet.create({
  row: {
    gap: spacing.sm,
    minHeight: spacing.minTouchTarget,
    paddingHorizontal: spacing.cellPaddingHorizontal,
  },
  divided: { borderTopWidth: 1, borderTopColor: colors.separator },
  rank: { ...typography.subhead, minWidth: 28, fontWeight: '700', color: ACCENT },
  name: { ...typography.subhead, flex: 1 },
  points: { ...typography.subhead, fontWeight: '700' },
});
