/*
 * Draws a bar with the home side at the left, the away side at the right, and between them the
 * scores with a clock. It holds no state and counts nothing down: the time on display changes when
 * the parent passes another turnSeconds. All props are plain values, so memo skips a render in
 * which none of them has changed.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { colors, typography } from '../../../core/theme';
import { Icon } from '../../../platform/Icon';

interface TableSoccerSsHudProps {
  homeName: string;
  awayName: string;
  homeScore: number;
  awayScore: number;
  /**
   * Stands under the home name only, on two lines at most.
   */
  subtitle?: string;
  goldenGoal?: boolean;
  /**
   * Leaving it out shows dashes, while 0 counts as a time and shows 00:00.
   */
  turnSeconds?: number;
}

/** There is no more room without covering the pieces. */
export const BESIDE_BOARD = { maxFontSizeMultiplier: 1.3 };

/** The score bar, the same way round in both languages: its sides are those of the board. */
export const TableSoccerSsHud = memo(function TableSoccerSsHud({
  homeName,
  awayName,
  homeScore,
  awayScore,
  subtitle,
  goldenGoal,
  turnSeconds,
}: TableSoccerSsHudProps) {
  // Both sides take an equal share of the width, which keeps the scores in the middle however long
  // the names are. Names are cut to one line.
  return (
    <View style={styles.bar}>
      <View style={styles.side}>
        <Avatar color={colors.systemGreen} />
        <View style={styles.names}>
          <AppText {...BESIDE_BOARD} numberOfLines={1} style={styles.name}>
            {homeName}
          </AppText>
          {subtitle ? (
            <AppText {...BESIDE_BOARD} numberOfLines={2} style={styles.subtitle}>
              {subtitle}
            </AppText>
          ) : null}
        </View>
      </View>
      <View style={styles.middle}>
        <View style={styles.scores}>
          <AppText {...BESIDE_BOARD} style={styles.score}>
            {homeScore}
          </AppText>
          <AppText {...BESIDE_BOARD} style={styles.timer}>
            {clock(turnSeconds)}
          </AppText>
          <AppText {...BESIDE_BOARD} style={styles.score}>
            {awayScore}
          </AppText>
        </View>
        {goldenGoal ? (
          <AppText {...BESIDE_BOARD} style={styles.golden}>
            GOLDEN GOAL
          </AppText>
        ) : null}
      </View>
      <View style={[styles.side, styles.end]}>
        <View style={styles.names}>
          <AppText {...BESIDE_BOARD} numberOfLines={1} style={styles.name}>
            {awayName}
          </AppText>
        </View>
        <Avatar color="#3A4652" />
      </View>
    </View>
  );
});

/**
 * Tells the sides apart by colour alone; the figure is the same for both.
 */
function Avatar({ color }: { color: string }) {
  return (
    <View style={[styles.avatar, { backgroundColor: color }]}>
      <Icon name="person" size={16} color="#fff" />
    </View>
  );
}

/**
 * Expects whole seconds that aren't negative, since the remainder is printed as it is: 75 gives
 * 01:15. Minutes aren't carried into hours, so 6000 gives 100:00.
 */
function clock(seconds?: number): string {
  if (seconds === undefined) return '--:--';
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  return `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;
}

/**
 * The bar's height is fixed and its content starts at the top, so a second line of subtitle or the
 * golden goal text extends downwards without moving the scores. The timer uses digits of equal
 * width, which keeps the scores beside it from shifting as the seconds change.
 */
const styles = StyleSheet.create({
  bar: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: 10,
    paddingTop: 4,
  },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  end: { justifyContent: 'flex-end' },
  avatar: {
    width: 30,
    height: 30,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
  names: {
    flexShrink: 1,
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: 'rgba(7,17,24,0.62)',
  },
  name: { ...typography.footnote, fontWeight: '700', color: '#fff' },
  subtitle: { ...typography.caption2, lineHeight: 14, color: 'rgba(255,255,255,0.8)' },
  middle: { alignItems: 'center' },
  scores: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: 'rgba(7,17,24,0.62)',
  },
  score: { ...typography.headline, fontWeight: '800', color: '#fff' },
  timer: { ...typography.footnote, color: 'rgba(255,255,255,0.85)', fontVariant: ['tabular-nums'] },
  golden: { ...typography.caption2, lineHeight: 14, fontWeight: '800', color: '#FFD166' },
});
