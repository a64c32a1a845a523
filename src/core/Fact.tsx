import { StyleSheet } from 'react-native';
import { AppText } from './AppText';
import { ownWords } from './ownWords';
import { SideBySide } from './SideBySide';
import { colors, spacing, typography } from './theme';
import { useLargeText } from './useLargeText';

interface FactProps {
  label: string;
  value: string;
  /** Of the value. */
  color?: string;
  /** How many lines the value may take. */
  lines?: number;
}

/** One thing that a record says, after its name. */
export function Fact({ label, value, color, lines }: FactProps) {
  const isLarge = useLargeText();
  return (
    <SideBySide style={styles.row}>
      <AppText style={[styles.label, isLarge && styles.above]}>{label}</AppText>
      <AppText numberOfLines={lines} style={[styles.value, color ? { color } : null]}>
        {ownWords(value)}
      </AppText>
    </SideBySide>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', gap: spacing.sm },
  // A share of the row, so that the values below one another begin on one line.
  label: { ...typography.footnote, width: '36%', color: colors.tertiaryLabel },
  above: { width: '100%' },
  value: { ...typography.footnote, flex: 1, fontWeight: '600' },
});
