import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { FCard, FSection } from '../../../core/cards';
import { colors, spacing, typography } from '../../../core/theme';

export function Section({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <View style={styles.section}>
      <FSection compact title={title} style={styles.title} />
      {children}
    </View>
  );
}

/** Says that there is nothing yet. */
export function NoneCard({ text }: { text: string }) {
  return (
    <FCard>
      <AppText style={styles.none}>{text}</AppText>
    </FCard>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.xs },
  title: { marginBottom: 0 },
  none: { ...typography.footnote, color: colors.secondaryLabel },
});
