import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { ownWords } from './ownWords';
import { SideBySide } from './SideBySide';
import { colors, spacing, typography } from './theme';

interface RecordRowProps {
  title: string;
  /** A line each; empty ones are left out. */
  details: readonly (string | undefined)[];
  /** Stands at the row's end: a state, an amount. */
  end: string;
  endColor?: string;
  /** Stands under another row of its card. */
  divided?: boolean;
}

/** A row of a `RowCard` that only tells. */
export function RecordRow({ title, details, end, endColor, divided }: RecordRowProps) {
  return (
    <SideBySide style={[styles.row, divided && styles.divided]}>
      <View style={styles.texts}>
        <AppText style={styles.title}>{title}</AppText>
        {details.filter(Boolean).map((detail, index) => (
          <AppText key={index} numberOfLines={1} style={styles.detail}>
            {ownWords(detail)}
          </AppText>
        ))}
      </View>
      <AppText style={[styles.title, endColor ? { color: endColor } : null]}>{end}</AppText>
    </SideBySide>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: spacing.sm,
    paddingHorizontal: spacing.cellPaddingHorizontal,
    paddingVertical: spacing.cellPaddingVertical,
  },
  divided: { borderTopWidth: 1, borderTopColor: colors.separator },
  texts: { flex: 1 },
  title: { ...typography.subhead, fontWeight: '600' },
  detail: { ...typography.footnote, color: colors.secondaryLabel },
});
