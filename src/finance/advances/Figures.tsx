/*
 * Lays out labelled figures in a wrapping row, half the width each, or the full width when the
 * text is large.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import { useLargeText } from '../../core/useLargeText';

interface FiguresProps {
  /**
   * Labels have to differ within one list, as they serve as React keys. A figure without a colour
   * takes that of ordinary labels.
   */
  figures: readonly { label: string; value: string; color?: string }[];
}

/** Figures over their names, two beside each other so that large amounts fit. */
export function Figures({ figures }: FiguresProps) {
  // Three figures take two rows normally and three with large text.
  const isLarge = useLargeText();
  return (
    <Row style={styles.figures}>
      {figures.map(({ label, value, color = colors.label }) => (
        <View key={label} style={isLarge ? styles.wide : styles.figure}>
          <AppText style={[styles.value, { color }]}>{value}</AppText>
          <AppText style={styles.label}>{label}</AppText>
        </View>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  figures: { flexWrap: 'wrap', rowGap: spacing.sm },
  wide: { width: '100%' },
  figure: { width: '50%' },
  value: { ...typography.headline, fontWeight: '800' },
  label: { ...typography.caption1, color: colors.secondaryLabel },
});
