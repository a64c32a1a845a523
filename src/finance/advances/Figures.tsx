import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';

interface FiguresProps {
  figures: readonly { label: string; value: string; color?: string }[];
}

/** Figures over their names, two beside each other so that large amounts fit. */
export function Figures({ figures }: FiguresProps) {
  return (
    <Row style={styles.figures}>
      {figures.map(({ label, value, color = colors.label }) => (
        <View key={label} style={styles.figure}>
          <AppText style={[styles.value, { color }]}>{value}</AppText>
          <AppText style={styles.label}>{label}</AppText>
        </View>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  figures: { flexWrap: 'wrap', rowGap: spacing.sm },
  figure: { width: '50%' },
  value: { ...typography.headline, fontWeight: '800' },
  label: { ...typography.caption1, color: colors.secondaryLabel },
});
