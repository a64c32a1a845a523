import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { F_ACCENT } from '../../../core/cards';
import { colors, spacing, typography } from '../../../core/theme';

/** A spinner that says what it waits for. */
export function Waiting({ text }: { text: string }) {
  return (
    <View style={styles.waiting}>
      <ActivityIndicator size="large" color={F_ACCENT} />
      <AppText style={styles.text}>{text}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', gap: spacing.sm },
  text: { ...typography.footnote, color: colors.secondaryLabel, textAlign: 'center' },
});
