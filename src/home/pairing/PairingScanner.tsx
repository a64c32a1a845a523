import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { FButton } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { ScanFrame } from '../../core/ScanFrame';
import { colors, spacing, typography } from '../../core/theme';
import { CameraPreview, useCameraPermission, useCameraPresent } from '../../platform/camera';

/** Reads codes for as long as it is shown. */
export function PairingScanner({ onCode }: { onCode: (text: string) => void }) {
  const { t } = useTranslation();
  const { granted, request } = useCameraPermission();
  const present = useCameraPresent('back');
  return (
    <>
      <ScanFrame corners={granted !== false}>
        {granted === false ? (
          <View style={styles.permission}>
            <AppText style={styles.permissionText}>{t('desktopPairing.cameraPermission')}</AppText>
            <FButton
              icon="camera"
              label={t('desktopPairing.grantCamera')}
              onPress={() => void request().catch(() => {})}
            />
          </View>
        ) : granted && present ? (
          <CameraPreview active position="back" style={StyleSheet.absoluteFill} onCode={onCode} />
        ) : (
          <View style={styles.waiting}>
            <ActivityIndicator
              size="large"
              color={colors.systemBlue}
              accessibilityLabel={t('common.loading')}
            />
          </View>
        )}
      </ScanFrame>
      <AppText style={styles.hint}>{t('desktopPairing.scanHint')}</AppText>
    </>
  );
}

const styles = StyleSheet.create({
  permission: { flex: 1, justifyContent: 'center', gap: spacing.md, padding: spacing.lg },
  permissionText: { ...typography.body, lineHeight: 28, textAlign: 'center' },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  hint: {
    ...typography.subhead,
    lineHeight: 24,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
});
