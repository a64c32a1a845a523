import { Pressable, StyleSheet } from 'react-native';
import { tabA11y } from '../core/a11y';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { CodeScanner } from '../core/CodeScanner';
import { FormField } from '../core/FormField';
import { useTranslation } from '../core/i18n';
import type { ScreenProps } from '../core/navigation/MainRoutes';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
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
      <ModeTabs mode={mode} onChange={pairing.setMode} />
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
          {pairing.error ? (
            <AppText accessibilityRole="alert" style={styles.error}>
              {pairing.error}
            </AppText>
          ) : null}
          <Button label={t('desktopPairing.next')} onPress={pairing.submitCode} />
        </>
      )}
    </ScreenScrollLayout>
  );
}

const TABS = [
  { mode: 'scan', label: 'desktopPairing.scanTab' },
  { mode: 'code', label: 'desktopPairing.codeTab' },
] as const;

interface ModeTabsProps {
  mode: PairingMode;
  onChange: (mode: PairingMode) => void;
}

function ModeTabs({ mode, onChange }: ModeTabsProps) {
  const { t } = useTranslation();
  return (
    <Row accessibilityRole="tablist" style={styles.tabs}>
      {TABS.map((tab) => {
        const selected = tab.mode === mode;
        return (
          <Pressable
            key={tab.mode}
            {...tabA11y(t(tab.label), selected)}
            onPress={() => onChange(tab.mode)}
            style={[styles.tab, selected && styles.chosen]}
          >
            <AppText style={[styles.tabText, selected && styles.chosenText]}>
              {t(tab.label)}
            </AppText>
          </Pressable>
        );
      })}
    </Row>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.md },
  tabs: {
    alignItems: 'stretch',
    gap: 4,
    marginTop: spacing.md,
    padding: 4,
    borderRadius: 18,
    backgroundColor: colors.card,
  },
  tab: {
    flex: 1,
    minHeight: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
  },
  chosen: { backgroundColor: colors.fill },
  tabText: { ...typography.subhead, color: colors.secondaryLabel, textAlign: 'center' },
  chosenText: { fontWeight: '700', color: colors.label },
  code: { ...typography.title3, letterSpacing: 3, textAlign: 'center' },
  error: { ...typography.subhead, color: colors.systemRed },
});

export default DesktopPairingScreen;
