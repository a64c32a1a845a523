/*
 * Draws what the destination's rate means for a mission: `RateCard` answers yes or no for stay and
 * driver, and `EstimateCard` works out the pay of a daily mission. Both read only what they are
 * given and keep no state, so a new draft or rate is reflected in the next render.
 */
import { StyleSheet } from 'react-native';
import { formatNumber } from '../../core/amounts';
import { AppText } from '../../core/AppText';
import { FCard } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { colors, typography } from '../../core/theme';
import type { RateSnapshot } from '../../gateway/endpoints/missionRequests';
import { computeMissionEstimateBreakdownFromDraft } from '../estimate';
import { DAILY_HOURS, type MissionDraft } from './draft';
import { FieldGroup } from './FieldGroup';

/** What the destination offers beside the money. */
export function RateCard({ rate }: { rate: RateSnapshot }) {
  const { t } = useTranslation();
  // An answer that is missing from the rate reads as no.
  const answer = (has: boolean | undefined) =>
    t(has ? 'missionDetail.hasYes' : 'missionDetail.hasNo');
  return (
    <FieldGroup title={t('missionCreate.sectionRate')}>
      <FCard style={styles.card}>
        <AppText style={styles.line}>
          {t('missionDetail.accommodation')}: {answer(rate.hasAccommodation)}
        </AppText>
        <AppText style={styles.line}>
          {t('missionDetail.urbanDriver')}: {answer(rate.hasUrbanDriver)}
        </AppText>
      </FCard>
    </FieldGroup>
  );
}

/** What a daily mission would pay, once its days are in order. */
export function EstimateCard({ draft, rate }: { draft: MissionDraft; rate: RateSnapshot }) {
  const { t } = useTranslation();
  const { startDate, endDate, intercityTransportType } = draft;
  // Days are compared as text, which needs keys that sort by date, such as year, month and day
  // with leading zeros. Equal days pass, so a one-day mission gets an estimate; a missing or
  // reversed day draws nothing.
  if (!startDate || !endDate || endDate < startDate) return null;
  // A daily mission is worked out with the fixed `DAILY_HOURS`, whatever hours the draft holds.
  const { days, total, totalDaily } = computeMissionEstimateBreakdownFromDraft({
    ...{ startDate, endDate, intercityTransportType, rateSnapshot: rate },
    ...DAILY_HOURS,
  });
  return (
    <FieldGroup title={t('missionCreate.sectionEstimate')}>
      <FCard style={styles.card}>
        <AppText style={styles.line}>
          {t('missionCreate.estimateFormula', { days, amount: formatNumber(totalDaily) })}
        </AppText>
        <AppText style={styles.total}>
          {t('missionCreate.estimateTotalLine', { amount: formatNumber(total) })}
        </AppText>
      </FCard>
    </FieldGroup>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4 },
  line: { ...typography.subhead, color: colors.secondaryLabel },
  total: { ...typography.headline, color: colors.systemGreen },
});
