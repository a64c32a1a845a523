/*
 * Shows distance, pace and zone above the running game, all three worked out from the score alone.
 * It takes no touches, so a tap on it can reach what lies beneath.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { useTranslation, type TextKey } from '../../core/i18n';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import { fromLeft } from '../../core/twoScripts';
import { speedForScore } from './world';

/**
 * At a score of 200 the distance is 66m, as 200 / 3 is rounded down. The pace comes from the same
 * speedForScore the world exports, to one decimal.
 */
export function RunnerMetrics({ score }: { score: number }) {
  const { t } = useTranslation();
  return (
    <Row pointerEvents="none" style={styles.row}>
      <RunMetric
        label={t('game.distance')}
        value={fromLeft(`${Math.floor(score / 3)}m`)}
        accent={colors.systemTeal}
      />
      <RunMetric
        label={t('game.pace')}
        value={fromLeft(`${speedForScore(score).toFixed(1)}x`)}
        accent={colors.systemOrange}
      />
      <RunMetric label={t('game.zone')} value={t(zoneOf(score))} accent={colors.systemGreen} />
    </Row>
  );
}

/**
 * The limits belong to the lower zone: 160 is still warm-up, 161 to 320 is rush, and boost begins
 * at 321, about 32 seconds into a run.
 */
export function zoneOf(score: number): TextKey {
  if (score > 320) return 'game.zoneBoost';
  return score > 160 ? 'game.zoneRush' : 'game.zoneWarmup';
}

interface RunMetricProps {
  label: string;
  value: string;
  /** A six-digit hex colour. */
  accent: string;
}

/**
 * The appended 55 is the alpha part of an eight-digit hex colour, about a third opaque. That is
 * why the accent must have exactly six digits.
 */
const RunMetric = ({ label, value, accent }: RunMetricProps) => (
  <View style={[styles.pill, { borderColor: `${accent}55` }]}>
    <AppText maxFontSizeMultiplier={1.3} style={styles.label}>
      {label}
    </AppText>
    <AppText maxFontSizeMultiplier={1.3} style={[styles.value, { color: accent }]}>
      {value}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    left: spacing.sm,
    right: spacing.sm,
    top: spacing.sm,
    gap: spacing.xs,
  },
  pill: {
    flex: 1,
    paddingVertical: 4,
    borderRadius: 16,
    borderWidth: 1,
    backgroundColor: 'rgba(7, 17, 24, 0.6)',
  },
  label: { ...typography.caption2, color: colors.secondaryLabel, textAlign: 'center' },
  value: { ...typography.subhead, fontWeight: '700', textAlign: 'center' },
});
