import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { colors, typography } from '../../core/theme';

interface FieldGroupProps {
  title: string;
  /** What to know before filling it in. */
  note?: string;
  children: ReactNode;
}

/** Fields that make up one answer, under the title that a single field would have as its label. */
export function FieldGroup({ title, note, children }: FieldGroupProps) {
  return (
    <View style={styles.group}>
      <AppText accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      {children}
      {note ? <AppText style={styles.note}>{note}</AppText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 6 },
  title: { ...typography.subhead, fontWeight: '600' },
  note: { ...typography.footnote, color: colors.secondaryLabel },
});
