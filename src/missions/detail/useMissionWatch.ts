import { useEffect } from 'react';
import { startAttendanceTracking } from '../../attendance/trackingController';
import { useTranslation } from '../../core/i18n';
import { unawaited } from '../../core/unawaited';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { showAlert } from '../../platform/alert';
import { onAppReturn } from '../../platform/appState';
import { useAppActive } from '../../platform/useAppActive';
import { isAutoRejected } from './status';

const DECISION_CHECK_MS = 25_000;

/** What a mission's progress sets off while somebody looks at it. */
export function useMissionWatch(
  mission: MissionRecord,
  isCreator: boolean,
  recheck: () => Promise<void>,
): void {
  const { t } = useTranslation();
  const { _id: id, status } = mission;

  // The manager may have decided while the employee was in another app.
  useEffect(() => onAppReturn(() => void recheck()), [recheck]);
  const awaitsDecision = isCreator && status === 'SUBMITTED';
  const inFront = useAppActive();
  useEffect(() => {
    if (!awaitsDecision || !inFront) return;
    const timer = setInterval(() => void recheck(), DECISION_CHECK_MS);
    return () => clearInterval(timer);
  }, [awaitsDecision, inFront, recheck]);

  useEffect(() => {
    if (status === 'IN_PROGRESS') unawaited(startAttendanceTracking);
  }, [id, status]);

  const isMissed = isCreator && isAutoRejected(mission);
  useEffect(() => {
    if (!isMissed) return;
    showAlert(
      t('missionDetail.autoRejectedAlertTitle'),
      t('missionDetail.autoRejectedNotReviewed'),
      [{ text: t('common.ok') }],
    );
  }, [isMissed, id, t]);
}
