import { ActivityIndicator, StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { F_ACCENT, FCard } from '../../../core/cards';
import { colors, spacing, typography } from '../../../core/theme';

/** A spinner that says what it waits for. */
export function Waiting({ text }: { text: string }) {
  return (
    <FCard style={styles.waiting}>
      <ActivityIndicator size="large" color={F_ACCENT} />
      <AppText style={styles.text}>{text}</AppText>
    </FCard>
  );
}

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', gap: spacing.sm },
  text: { ...typography.footnote, color: colors.secondaryLabel, textAlign: 'center' },
});
