/*
 * Covers the practical side of a trip in two sections: lodging and city transport as planned, and
 * the real start and end with the meals counted. Hourly missions get neither the first section nor
 * the meals row. As long as the real end is unknown, the second section marks its end time and
 * meals as provisional.
 */
import { formatNumber } from '../../../core/amounts';
import { useTranslation } from '../../../core/i18n';
import { colors } from '../../../core/theme';
import type { MissionRecord } from '../../../gateway/endpoints/missions';
import { formatMissionDateTime } from '../display';
import { InfoRow, SectionBlock } from '../InfoRow';

export function StaySection({ mission }: { mission: MissionRecord }) {
  const { t } = useTranslation();
  // The default covers a missing amount, so the comparison below works on a number.
  const { hasUrbanDriver, urbanTransportDailyAmount = 0 } = mission;
  // Hourly missions skip the section altogether; a mission without a type still gets it.
  if (mission.missionType === 'hourly') return null;
  // Here a missing `hasAccommodation` reads as No, whereas the plain-text order falls back to the
  // free text in that case. The amount needs both a driver and a figure above 0.
  return (
    <SectionBlock title={t('missionDetail.sectionStayAndTransport')}>
      <InfoRow
        half
        label={t('missionDetail.accommodation')}
        value={t(
          mission.hasAccommodation
            ? 'missionDetail.accommodationYes'
            : 'missionDetail.accommodationNo',
        )}
      />
      <InfoRow
        half
        label={t('missionDetail.urbanDriver')}
        value={t(hasUrbanDriver ? 'missionDetail.hasYes' : 'missionDetail.hasNo')}
      />
      {hasUrbanDriver && urbanTransportDailyAmount > 0 ? (
        <InfoRow
          label={t('missionDetail.urbanTransportAmount')}
          value={formatNumber(urbanTransportDailyAmount)}
        />
      ) : null}
    </SectionBlock>
  );
}

/** When the mission really began and ended, and the meals that follow from it. */
export function ActualTimeSection({ mission }: { mission: MissionRecord }) {
  const { t } = useTranslation();
  const { actualStartedAt, actualEndedAt, mealsSummary } = mission;
  // A meals summary alone is enough to go on, even without a recorded start or end.
  if (!actualStartedAt && !actualEndedAt && !mealsSummary) return null;
  const { breakfast = 0, lunch = 0, dinner = 0, days = '—' } = mealsSummary ?? {};
  // One count above 0 suffices, and the row then shows all three, zeros included.
  const hasMeals = mission.missionType !== 'hourly' && Math.max(breakfast, lunch, dinner) > 0;
  // With 1 breakfast, 2 lunches, 1 dinner and 2 days this reads `1 / 2 / 1 • 2`; unknown days
  // leave a dash after the dot.
  const meals = `${breakfast} / ${lunch} / ${dinner} • ${days}`;
  // Once a start is known, the end row appears too, with a muted note until there is a real end.
  // The same missing end adds the estimate suffix to the meals.
  return (
    <SectionBlock title={t('missionDetail.sectionActualTime')}>
      {actualStartedAt ? (
        <InfoRow
          half
          label={t('missionDetail.actualStartTime')}
          value={formatMissionDateTime(actualStartedAt)}
        />
      ) : null}
      {actualEndedAt || actualStartedAt ? (
        <InfoRow
          half
          label={t('missionDetail.actualEndTime')}
          value={
            actualEndedAt ? formatMissionDateTime(actualEndedAt) : t('missionDetail.endTimeNote')
          }
          valueStyle={!actualEndedAt && { color: colors.tertiaryLabel }}
        />
      ) : null}
      {hasMeals ? (
        <InfoRow
          label={t('missionDetail.mealsRowLabel')}
          value={actualEndedAt ? meals : meals + t('missionDetail.mealsEstimateSuffix')}
        />
      ) : null}
    </SectionBlock>
  );
}
