import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { FCard } from '../core/cards';
import { useTranslation } from '../core/i18n';
import { ProblemText } from '../core/readOut';
import { colors, spacing, tint, typography } from '../core/theme';
import { Icon } from '../platform/Icon';
import type { PairingRequest } from './pairing';

interface ConfirmPairingProps {
  request: PairingRequest;
  error: string;
  busy: boolean;
  onCancel: () => void;
  onApprove: () => void;
}

export function ConfirmPairing({ request, error, busy, onCancel, onApprove }: ConfirmPairingProps) {
  const { t } = useTranslation();
  return (
    <FCard style={styles.card}>
      <View style={styles.icon}>
        <Icon name="desktop-outline" size={34} color={colors.systemBlue} />
      </View>
      <AppText accessibilityRole="header" style={styles.title}>
        {t('desktopPairing.confirmTitle')}
      </AppText>
      <AppText numberOfLines={2} style={styles.device}>
        {request.deviceName || t('desktopPairing.windowsPc')}
      </AppText>
      <AppText style={styles.code}>{`${t('desktopPairing.codeLabel')}: ${request.code}`}</AppText>
      <ProblemText style={styles.error}>{error}</ProblemText>
      <View style={styles.buttons}>
        <Button label={t('desktopPairing.approve')} busy={busy} onPress={onApprove} />
        <Button kind="plain" label={t('common.cancel')} disabled={busy} onPress={onCancel} />
      </View>
    </FCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: spacing.xs, padding: spacing.lg },
  icon: {
    width: 68,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: spacing.xs,
    borderRadius: 24,
    backgroundColor: tint(colors.systemBlue),
  },
  title: { ...typography.headline, textAlign: 'center' },
  device: { ...typography.callout, textAlign: 'center' },
  code: {
    ...typography.callout,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
  error: { ...typography.subhead, color: colors.systemRed, textAlign: 'center' },
  buttons: { alignSelf: 'stretch', gap: 4, marginTop: spacing.sm },
});
