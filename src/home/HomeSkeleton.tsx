/*
 * Draws a still placeholder in roughly the shape of the dashboard, with short bars for text and
 * larger blocks for cards.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../core/i18n';
import { Row } from '../core/Row';
import { colors } from '../core/theme';

/** Stands for the dashboard until its first data come. */
export function HomeSkeleton({ rowDirection = 'row' }: { rowDirection?: 'row' | 'row-reverse' }) {
  const { t } = useTranslation();
  // Bars are narrower than the column, so they need a side to cling to; with row-reverse that is
  // the end. styles.bar follows styles.block, so its radius of 9 replaces 20.
  const bar = [
    styles.block,
    styles.bar,
    { alignSelf: rowDirection === 'row' ? 'flex-start' : 'flex-end' } as const,
  ];
  const pair = (
    <Row style={styles.pair}>
      <View style={[styles.block, styles.half]} />
      <View style={[styles.block, styles.half]} />
    </Row>
  );
  // accessible joins the whole into one element for a screen reader, which gets the loading label
  // instead of a series of empty blocks.
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={t('common.loading')}
      style={styles.column}
    >
      <View style={[bar, { width: 84, height: 28 }]} />
      <View style={[bar, { width: '68%', height: 26 }]} />
      <View style={[bar, { width: '86%' }]} />
      <View style={[styles.block, { height: 128 }]} />
      {pair}
      {pair}
      <View style={[bar, { width: 120 }]} />
      <View style={[styles.block, { height: 160 }]} />
      <View style={[bar, { width: 120 }]} />
      <View style={[styles.block, styles.row]} />
      <View style={[styles.block, styles.row]} />
    </View>
  );
}

/**
 * The height of 18 in bar is a default; the first two bars override it with 28 and 26.
 */
const styles = StyleSheet.create({
  column: { gap: 14 },
  block: { borderRadius: 20, backgroundColor: colors.card, opacity: 0.7 },
  bar: { height: 18, borderRadius: 9 },
  pair: { alignItems: 'stretch', gap: 12 },
  half: { flex: 1, height: 84 },
  row: { height: 64 },
});
