import { failureText } from '../core/failureText';
import { useTranslation } from '../core/i18n';
import { SoftBanner } from '../core/SoftBanner';
import { colors } from '../core/theme';
import type { LoadStatus } from '../core/useLoad';

/** Says why what stands on the screen may be out of date, and loads it again when pressed. */
export function FailureBanner({ failed }: { failed: readonly LoadStatus<unknown>[] }) {
  const { t } = useTranslation();
  const failures = failed.filter(({ error }) => error !== undefined);
  return failures[0] ? (
    <SoftBanner
      urgent
      icon="warning-outline"
      color={colors.systemRed}
      text={failureText(failures[0].error, t('leave.loadError'))}
      action={{
        label: t('common.retry'),
        onPress: () => failures.forEach(({ refresh }) => void refresh()),
      }}
    />
  ) : null;
}
