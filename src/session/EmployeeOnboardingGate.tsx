import { useCallback, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { startAttendanceTracking } from '../attendance/trackingController';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { failureText } from '../core/failureText';
import { useTranslation } from '../core/i18n';
import { useReadOut } from '../core/readOut';
import { colors, spacing, tint, typography } from '../core/theme';
import { onAppReturn } from '../platform/appState';
import { onSystemBack } from '../platform/backButton';
import { Icon, type IconName } from '../platform/Icon';
import { useAuth } from './AuthProvider';
import {
  getMandatorySetupStatus,
  openAppSettings,
  openSetupSteps,
  SETUP_STEPS,
  type SetupStatus,
  type SetupStep,
} from './deviceSetup';
import { GateCard, GateFrame } from './GateFrame';
import { carryOutStep, STEP_ICONS, stepActionText } from './setupSteps';

const NOTHING_DONE: SetupStatus = {
  locationGranted: false,
  notificationGranted: false,
  cameraGranted: false,
  micGranted: false,
  fsiGranted: false,
  batteryDone: false,
  autostartRequired: false,
  autostartDone: true,
};

/** Holds the employee until the phone is set up for work; the only other way out is signing out. */
export function EmployeeOnboardingGate({ onReady }: { onReady: () => void }) {
  const { t } = useTranslation();
  const { logout } = useAuth();
  const { status, checking, error, setError, refresh } = useSetupStatus(onReady);
  const [busy, setBusy] = useState(false);
  const [leaving, setLeaving] = useState(false);
  const [openedPages, setOpenedPages] = useState<readonly SetupStep[]>([]);
  useEffect(() => onSystemBack(() => true), []);

  const openSteps = openSetupSteps(status);
  const step = openSteps[0];

  const handleCurrentStep = async () => {
    if (!step) return;
    setBusy(true);
    setError('');
    try {
      const outcome = await carryOutStep(step, openedPages.includes(step));
      if (outcome === 'opened') setOpenedPages((pages) => [...pages, step]);
      if (outcome === 'done') await refresh();
      if (outcome === 'refused') {
        setError(t('onboarding.stepFailed'));
        await openAppSettings();
      }
    } catch (failure) {
      setError(failureText(failure, t('onboarding.stepFailed')));
    } finally {
      setBusy(false);
    }
  };

  const openSettings = () => {
    openAppSettings().catch((failure: Error) => setError(failure.message));
  };

  const signOut = async () => {
    setLeaving(true);
    await logout().catch(() => {});
    setLeaving(false);
  };

  if (checking) {
    return (
      <GateFrame>
        <GateCard style={styles.centred}>
          <ActivityIndicator size="large" color={colors.systemGreen} />
          <AppText style={styles.centredText}>{t('onboarding.checkingButton')}</AppText>
        </GateCard>
      </GateFrame>
    );
  }

  if (!step) {
    return (
      <GateFrame>
        <GateCard style={styles.centred}>
          <Icon name="checkmark-circle" size={56} color={colors.systemGreen} />
          <AppText style={[styles.title, styles.centredText]}>
            {t('onboarding.completedTitle')}
          </AppText>
          <AppText style={styles.centredText}>{t('onboarding.completedDesc')}</AppText>
        </GateCard>
      </GateFrame>
    );
  }

  const total = SETUP_STEPS.length - (status.autostartRequired ? 0 : 1);
  return (
    <GateFrame>
      <View style={styles.intro}>
        <AppText style={styles.title} accessibilityRole="header">
          {t('onboarding.title')}
        </AppText>
        <AppText style={styles.subtitle}>{t('onboarding.subtitle')}</AppText>
      </View>
      <Progress done={total - openSteps.length} total={total} />
      <StepCard
        icon={STEP_ICONS[step]}
        title={t(`onboarding.${step}Title`)}
        description={t(`onboarding.${step}Desc`)}
        hint={t(`onboarding.${step}Invite`)}
      />
      {error ? <ErrorBox title={t('common.error')} text={error} /> : null}
      <Button
        label={t(stepActionText(step, openedPages.includes(step)))}
        busy={busy}
        onPress={handleCurrentStep}
      />
      <View>
        <Button kind="plain" label={t('onboarding.openSettings')} onPress={openSettings} />
        <Button kind="plain" label={t('onboarding.signOut')} busy={leaving} onPress={signOut} />
      </View>
    </GateFrame>
  );
}

/** Reads the phone at the start and at every return from its settings. */
function useSetupStatus(onReady: () => void) {
  const { t } = useTranslation();
  const [status, setStatus] = useState(NOTHING_DONE);
  const [checking, setChecking] = useState(true);
  const [error, setError] = useState('');
  const latest = useRef({ t, onReady });
  const reads = useRef(0);
  useEffect(() => {
    latest.current = { t, onReady };
  });

  const refresh = useCallback(async () => {
    const read = ++reads.current;
    const isNewest = () => read === reads.current;
    setChecking(true);
    setError('');
    try {
      const now = await getMandatorySetupStatus();
      // The gate may have been left meanwhile, since the app looks at the phone itself too.
      const trackingStart = now.ready && startAttendanceTracking();
      if (!isNewest()) return;
      setStatus(now);
      setChecking(false);
      if (!now.ready) return;
      await trackingStart;
      if (isNewest()) latest.current.onReady();
    } catch {
      if (!isNewest()) return;
      setChecking(false);
      setError(latest.current.t('onboarding.statusCheckFailed'));
    }
  }, []);

  useEffect(() => {
    void refresh();
    const stopListening = onAppReturn(() => void refresh());
    return () => {
      reads.current += 1;
      stopListening();
    };
  }, [refresh]);

  return { status, checking, error, setError, refresh };
}

function Progress({ done, total }: { done: number; total: number }) {
  const { t } = useTranslation();
  return (
    <Row
      accessibilityRole="progressbar"
      accessibilityLabel={t('onboarding.title')}
      accessibilityValue={{ min: 0, max: total, now: done }}
      style={styles.progress}
    >
      {Array.from({ length: total }, (_, index) => (
        <View key={index} style={[styles.segment, index < done && styles.segmentDone]} />
      ))}
    </Row>
  );
}

interface StepCardProps {
  icon: IconName;
  title: string;
  description: string;
  hint: string;
}

function StepCard({ icon, title, description, hint }: StepCardProps) {
  return (
    <GateCard>
      <Row style={styles.row}>
        <View style={styles.stepIcon}>
          <Icon name={icon} size={26} color={colors.systemGreen} />
        </View>
        <AppText style={styles.stepTitle} accessibilityRole="header">
          {title}
        </AppText>
      </Row>
      <AppText style={styles.description}>{description}</AppText>
      <Row style={styles.hint}>
        <Icon name="information-circle" size={20} color={colors.systemBlue} />
        <AppText style={styles.hintText}>{hint}</AppText>
      </Row>
    </GateCard>
  );
}

function ErrorBox({ title, text }: { title: string; text: string }) {
  useReadOut(text);
  return (
    <View style={styles.error} accessibilityRole="alert">
      <AppText style={styles.errorTitle}>{title}</AppText>
      <AppText style={styles.errorText}>{text}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  intro: { gap: 6 },
  title: { ...typography.title2 },
  subtitle: { ...typography.subhead, color: colors.secondaryLabel },
  centred: { alignItems: 'center', paddingVertical: 40 },
  centredText: { textAlign: 'center', lineHeight: 28 },
  progress: { alignItems: 'stretch', gap: 6 },
  segment: { flex: 1, height: 5, borderRadius: 3, backgroundColor: colors.fill },
  segmentDone: { backgroundColor: colors.systemGreen },
  row: { gap: spacing.sm },
  stepIcon: {
    width: 52,
    height: 52,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tint(colors.systemGreen),
  },
  stepTitle: { ...typography.headline, fontWeight: '700', flex: 1 },
  description: { ...typography.callout },
  hint: {
    alignItems: 'flex-start',
    gap: spacing.xs,
    padding: spacing.sm,
    borderRadius: 14,
    backgroundColor: tint(colors.systemBlue),
  },
  hintText: { ...typography.subhead, flex: 1, color: colors.secondaryLabel },
  error: {
    gap: 2,
    padding: spacing.md,
    borderRadius: 16,
    backgroundColor: tint(colors.systemRed),
  },
  errorTitle: { ...typography.subhead, fontWeight: '700', color: colors.systemRed },
  errorText: { ...typography.subhead },
});
