import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Modal, ScrollView, StyleSheet } from 'react-native';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { useTranslation } from '../core/i18n';
import { ModalToastLayer } from '../core/toast';
import { spacing, typography } from '../core/theme';
import { unawaited } from '../core/unawaited';
import { api } from '../gateway/api';
import { currentSession } from '../gateway/currentSession';
import { Icon } from '../platform/Icon';
import { useAppActive } from '../platform/useAppActive';
import {
  checkFineLocationPermission,
  isLocationServicesEnabled,
  openAppLocationPermissionSettings,
  openLocationSettings,
  requestLocationPermission,
} from '../session/permissions';

const CHECK_INTERVAL_MS = 15_000;
/** The system takes a moment to apply what the employee changed. */
const SETTLE_MS = 800;

/** Why a mission can't be followed. */
type Hindrance = 'services' | 'permission';

/** A mission that can't be read holds nobody up. */
async function findHindrance(): Promise<Hindrance | undefined> {
  const mission = await api.getMyActiveMission().then(
    ({ data }) => data,
    () => null,
  );
  if (!mission?._id && !mission?.id) return undefined;
  const [isOn, isGranted] = await Promise.all([
    isLocationServicesEnabled(),
    checkFineLocationPermission(),
  ]);
  if (!isOn) return 'services';
  return isGranted ? undefined : 'permission';
}

/** Covers the whole app while a mission runs and the phone doesn't tell where it is. */
function MissionLocationRequiredGate() {
  const { t } = useTranslation();
  const isActive = useAppActive();
  const [hindrance, setHindrance] = useState<Hindrance>();
  const [checking, setChecking] = useState(false);

  const begun = useRef(0);
  const answered = useRef(0);

  const check = async () => {
    const turn = ++begun.current;
    setChecking(true);
    const found = await findHindrance();
    setChecking(false);
    // A late answer tells of a mission that may have ended since.
    if (turn < answered.current) return;
    answered.current = turn;
    setHindrance(found);
  };
  useEffect(() => {
    if (!isActive) return;
    void check();
    const timer = setInterval(() => void check(), CHECK_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isActive]);

  if (!hindrance) return null;
  const needsPermission = hindrance === 'permission';
  const fix = async () => {
    const session = currentSession();
    if (!needsPermission) await openLocationSettings();
    else if (!(await requestLocationPermission())) await openAppLocationPermissionSettings();
    setTimeout(() => {
      if (session.stillMine()) void check();
    }, SETTLE_MS);
  };
  return (
    // The system's back button changes nothing here.
    <Modal statusBarTranslucent animationType="fade" onRequestClose={() => {}}>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <Icon name="navigate" size={72} color={WHITE} />
        <AppText style={styles.eyebrow}>{t('mission.locationGateEyebrow')}</AppText>
        <AppText accessibilityRole="header" style={styles.title}>
          {t('mission.locationGateTitle')}
        </AppText>
        <AppText style={styles.body}>
          {t(
            needsPermission
              ? 'mission.locationGatePermissionBody'
              : 'mission.locationGateServicesBody',
          )}
        </AppText>
        <Button
          accent={WHITE}
          label={t(
            needsPermission
              ? 'mission.locationGateOpenAppSettings'
              : 'mission.locationGateOpenLocationSettings',
          )}
          disabled={checking}
          onPress={() => unawaited(fix)}
        />
        <Button
          kind="plain"
          accent={WHITE}
          label={t('mission.locationGateRecheck')}
          busy={checking}
          busyLabel={t('mission.locationGateChecking')}
          onPress={() => void check()}
        />
      </ScrollView>
      <ModalToastLayer />
    </Modal>
  );
}

export function MissionsHost({ children }: { children: ReactNode }) {
  return (
    <>
      {children}
      <MissionLocationRequiredGate />
    </>
  );
}

const WHITE = '#FFFFFF';
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#7A1020' },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    padding: spacing.lg,
  },
  eyebrow: { ...typography.subhead, color: '#FFFFFFCC', textAlign: 'center' },
  title: { ...typography.title1, color: WHITE, textAlign: 'center' },
  body: { ...typography.body, color: WHITE, textAlign: 'center' },
});
