import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { useReadOut } from './readOut';
import { colors, spacing, typography } from './theme';

interface FullScreenNoticeProps {
  text: string;
  /** Something went wrong: said at once by the screen reader. */
  alert?: boolean;
  /** Above the text. */
  icon?: ReactNode;
  /** What can be done about it. */
  children?: ReactNode;
}

/** Stands for a screen that has nothing else to show. */
export function FullScreenNotice({ text, alert, icon, children }: FullScreenNoticeProps) {
  useReadOut(alert && text);
  return (
    <View style={styles.notice}>
      {icon}
      <AppText
        accessibilityRole={alert ? 'alert' : undefined}
        style={[styles.text, alert && styles.alert]}
      >
        {text}
      </AppText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    flex: 1,
    justifyContent: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    backgroundColor: colors.background,
  },
  text: { ...typography.callout, textAlign: 'center' },
  alert: { color: colors.systemRed },
});
