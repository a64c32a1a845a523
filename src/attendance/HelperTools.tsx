/*
 * Offers two remedies for a status that looks wrong: looking again at the location, and reporting
 * disturbed GPS. Each has its own sender, so one can be busy while the other stays usable. Both
 * end by having the parent fetch the status anew, through recheck or reload.
 */
import { useTranslation } from '../core/i18n';
import { ownText } from '../core/ownText';
import { untold } from '../core/proofs';
import { colors } from '../core/theme';
import { useSend } from '../core/useSend';
import { useWrite } from '../core/useWrite';
import { api } from '../gateway/api';
import { answerOrTimeout } from '../gateway/waiting';
import { checkLocationAndClock, reportGpsDisturbanceAtCurrentFix } from './locationCheck';
import { flushPending } from './locationQueue';
import { requestFetchNow } from './nativeLocation';
import { PathCard } from '../core/PathCard';

/**
 * The upper limit, 12 seconds, on waiting for queued locations before the status is checked
 * anyway.
 */
const LONGEST_FLUSH_MS = 12_000;
/**
 * The same message in Persian and in English; ownText makes the failure text from the pair.
 */
const NO_POSITION = [
  'موقعیت گوشی پیدا نشد. GPS را روشن کنید و دوباره تلاش کنید.',
  'The phone’s position couldn’t be found. Turn on GPS and try again.',
] as const;

interface HelperToolsProps {
  reload: () => Promise<void>;
  recheck: () => Promise<void>;
  /** Not on leave, on a mission or without a workplace. */
  mayReport: boolean;
}

/** For when today's status looks wrong. Neither of them punches. */
export function HelperTools({ reload, recheck, mayReport }: HelperToolsProps) {
  const { t } = useTranslation();
  const check = useSend();
  const report = useSend();
  const { write } = useWrite('gps issue');

  const lookAgain = async () => {
    // Nobody waits for the fix that the service brings, so the one of our own goes first.
    await checkLocationAndClock().catch(() => {});
    // A failure of either location step is ignored, so the flush and the recheck still run.
    await requestFetchNow().catch(() => {});
    await answerOrTimeout(LONGEST_FLUSH_MS, flushPending());
    // Last, so that the status can take in what the flush delivered.
    await recheck();
  };

  const reportGpsIssue = async () => {
    // The position is found first and then handed to the callback as the issue to send. A
    // rejection skips the reload and is told with NO_POSITION.
    await reportGpsDisturbanceAtCurrentFix((issue) =>
      write({
        request: () => api.reportLocationGpsIssue(issue),
        proof: untold,
        done: t('attendance.gpsIssueRecorded'),
      }),
    );
    // Not awaited, so the card stops being busy without waiting for the new status.
    void reload();
  };

  return (
    <>
      <PathCard
        icon="refresh"
        title={t('attendance.recheckButton')}
        hint={t('attendance.recheckHint')}
        busy={check.busy}
        onPress={() => void check.send(lookAgain)}
      />
      {mayReport && (
        <PathCard
          icon="flag-outline"
          title={t('attendance.gpsIssueTitle')}
          hint={t('attendance.gpsIssueHint')}
          color={colors.systemOrange}
          busy={report.busy}
          onPress={() => void report.send(reportGpsIssue, { failed: ownText(NO_POSITION) })}
        />
      )}
    </>
  );
}
