import { useState } from 'react';
import { failureText } from '../core/failureText';
import { useTranslation } from '../core/i18n';
import { colors } from '../core/theme';
import { toastError, toastSuccess } from '../core/toast';
import { answerOrTimeout } from '../gateway/waiting';
import { checkLocationAndClock, reportGpsDisturbanceAtCurrentFix } from './locationCheck';
import { flushPending } from './locationQueue';
import { requestFetchNow } from './nativeLocation';
import { PathCard } from '../core/PathCard';

const LONGEST_FLUSH_MS = 12_000;

interface HelperToolsProps {
  reload: () => Promise<void>;
  /** Not on leave, on a mission or without a workplace. */
  mayReport: boolean;
}

/** For when today's status looks wrong. Neither of them punches. */
export function HelperTools({ reload, mayReport }: HelperToolsProps) {
  const { t } = useTranslation();
  const [checking, setChecking] = useState(false);
  const [reporting, setReporting] = useState(false);

  const recheck = async () => {
    setChecking(true);
    // Nobody waits for the fix that the service brings, so the one of our own goes first.
    await checkLocationAndClock().catch(() => {});
    await requestFetchNow().catch(() => {});
    await answerOrTimeout(LONGEST_FLUSH_MS, flushPending());
    await reload();
    setChecking(false);
  };

  const reportGpsIssue = async () => {
    setReporting(true);
    try {
      const { ok } = await reportGpsDisturbanceAtCurrentFix();
      if (ok) toastSuccess(t('attendance.gpsIssueRecorded'));
      await reload();
    } catch (error) {
      toastError(failureText(error, ''));
    }
    setReporting(false);
  };

  return (
    <>
      <PathCard
        icon="refresh"
        title={t('attendance.recheckButton')}
        hint={t('attendance.recheckHint')}
        busy={checking}
        onPress={() => void recheck()}
      />
      {mayReport && (
        <PathCard
          icon="flag-outline"
          title={t('attendance.gpsIssueTitle')}
          hint={t('attendance.gpsIssueHint')}
          color={colors.systemOrange}
          busy={reporting}
          onPress={() => void reportGpsIssue()}
        />
      )}
    </>
  );
}
