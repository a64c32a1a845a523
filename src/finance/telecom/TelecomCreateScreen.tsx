import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { useTranslation } from '../../core/i18n';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { colors, spacing, typography } from '../../core/theme';

const READING_MS = 1200;

/** Employees once asked for the charge with a receipt; old links still lead here. */
export function TelecomCreateScreen() {
  const { t } = useTranslation();
  const { replaceWith } = useLeaveScreen();
  useEffect(() => {
    const timer = setTimeout(() => replaceWith('Telecom'), READING_MS);
    return () => clearTimeout(timer);
  }, [replaceWith]);
  return (
    <View style={styles.screen}>
      <AppText accessibilityRole="header" style={styles.title}>
        {t('telecom.receiptDisabledTitle')}
      </AppText>
      <AppText style={styles.body}>{t('telecom.receiptDisabledBody')}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', gap: spacing.sm, padding: spacing.lg },
  title: { ...typography.title3, textAlign: 'center' },
  body: { ...typography.subhead, color: colors.secondaryLabel, textAlign: 'center' },
});
