import { StyleSheet, View } from 'react-native';
import { Button } from '../core/Button';
import { CodeScanner } from '../core/CodeScanner';
import { FormField } from '../core/FormField';
import { useTranslation } from '../core/i18n';
import type { ScreenProps } from '../core/navigation/MainRoutes';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { SegmentTabs } from '../core/SegmentTabs';
import { ProblemText } from '../core/readOut';
import { colors, spacing, typography } from '../core/theme';
import { useCameraPermission } from '../platform/camera';
import { ConfirmPairing } from './ConfirmPairing';
import { LONGEST_CODE } from './pairing';
import { usePairing, type PairingMode } from './usePairing';

/** Lets the desktop app in with the account of this phone. */
export function DesktopPairingScreen({ route }: ScreenProps<'DesktopPairing'>) {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  const pairing = usePairing(route.params);
  const { mode, pending } = pairing;
  const camera = useCameraPermission();

  return (
    <ScreenScrollLayout
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
      lead={{
        title: t('desktopPairing.title'),
        subtitle: t('desktopPairing.subtitle'),
        icon: 'desktop-outline',
        accent: colors.systemBlue,
      }}
      contentContainerStyle={[styles.content, contentPadding]}
    >
      <View style={styles.tabs}>
        <SegmentTabs
          tabs={MODES.map((id) => ({ id, label: t(TABS[id]) }))}
          active={mode}
          onChange={pairing.setMode}
        />
      </View>
      {pending ? (
        <ConfirmPairing
          request={pending}
          error={pairing.error}
          busy={pairing.busy}
          onCancel={pairing.cancel}
          onApprove={() => void pairing.approve(pending)}
        />
      ) : mode === 'scan' ? (
        <CodeScanner
          camera={camera}
          onCode={pairing.scan}
          texts={{
            permission: 'desktopPairing.cameraPermission',
            grant: 'desktopPairing.grantCamera',
            hint: 'desktopPairing.scanHint',
          }}
        />
      ) : (
        <>
          <FormField
            hideLabel
            label={t('desktopPairing.codeTab')}
            hint={t('desktopPairing.codeHint')}
            placeholder={t('desktopPairing.codePlaceholder')}
            autoCapitalize="characters"
            autoCorrect={false}
            maxLength={LONGEST_CODE}
            value={pairing.typed}
            onChange={pairing.setTyped}
            onSubmitEditing={pairing.submitCode}
            style={styles.code}
          />
          <ProblemText style={styles.error}>{pairing.error}</ProblemText>
          <Button label={t('desktopPairing.next')} onPress={pairing.submitCode} />
        </>
      )}
    </ScreenScrollLayout>
  );
}

const TABS = { scan: 'desktopPairing.scanTab', code: 'desktopPairing.codeTab' } as const;
const MODES = ['scan', 'code'] as const satisfies readonly PairingMode[];

const styles = StyleSheet.create({
  content: { gap: spacing.md },
  tabs: { marginTop: spacing.md },
  code: { ...typography.title3, letterSpacing: 3, textAlign: 'center' },
  error: { ...typography.subhead, color: colors.systemRed },
});

export default DesktopPairingScreen;
