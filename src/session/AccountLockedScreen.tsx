import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { useTranslation } from '../core/i18n';
import { colors, tint, typography } from '../core/theme';
import { Icon } from '../platform/Icon';
import { GateFrame } from './GateFrame';

export function AccountLockedScreen({ onLogout }: { onLogout: () => Promise<void> }) {
  const { t } = useTranslation();
  const [leaving, setLeaving] = useState(false);

  const leave = async () => {
    setLeaving(true);
    await onLogout().catch(() => {});
    setLeaving(false);
  };

  return (
    <GateFrame>
      <View style={styles.icon}>
        <Icon name="lock-closed" size={40} color={colors.systemOrange} />
      </View>
      <AppText style={styles.title} accessibilityRole="header">
        {t('auth.accountLocked')}
      </AppText>
      <AppText style={styles.message}>{t('auth.accountLockedMessage')}</AppText>
      <Button label={t('auth.logout')} busy={leaving} onPress={leave} />
    </GateFrame>
  );
}

const styles = StyleSheet.create({
  icon: {
    alignSelf: 'center',
    width: 88,
    height: 88,
    borderRadius: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tint(colors.systemOrange),
  },
  title: { ...typography.title2, textAlign: 'center' },
  message: {
    ...typography.callout,
    textAlign: 'center',
    color: colors.secondaryLabel,
    marginBottom: 12,
  },
});
