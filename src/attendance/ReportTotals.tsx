/*
 * Shows three figures for the chosen range and, below them, a card for the current month. The
 * three figures are worked out here by reportStatistics from the days and punches handed in, while
 * the month's days and hours come ready from the report. Without a month the card is left out and
 * the figures stand alone.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { FCard, FPill } from '../core/cards';
import { toPersianDigits } from '../core/digits';
import { useNavigationDirection } from '../core/direction';
import { useTranslation } from '../core/i18n';
import { SideBySide } from '../core/SideBySide';
import { colors, spacing, typography } from '../core/theme';
import { reportStatistics, type AttendanceReport, type ReportDay } from './attendanceReport';
import { formatPresenceDurationText } from './presence';

interface ReportTotalsProps {
  report: AttendanceReport;
  /**
   * Newest first, as reportDays gives them; with todayOnly the first one is taken for today.
   */
  days: ReportDay[];
  todayOnly: boolean;
}

/** The range's sums and the month's, as the gateway counts it. */
export function ReportTotals({ report: { checks, month }, days, todayOnly }: ReportTotalsProps) {
  const { t } = useTranslation();
  const { rowDirection } = useNavigationDirection();
  // Days and minutes are summed from the day list, punches from the report's raw checks. Days of
  // 480 and 0.4 minutes give a total of 480.4 but only one day present, as the shorter one is
  // below the threshold.
  const { daysPresent, totalMinutes, incomplete, punches } = reportStatistics(days, checks);
  // A day without punches isn't in the list at all, so for today an empty list has to read as 0
  // minutes. Month fields that are absent also fall back to 0.
  return (
    <>
      <SideBySide style={styles.stats}>
        <StatCard
          label={t(todayOnly ? 'attendance.durationToday' : 'attendance.statTotalHours')}
          value={formatPresenceDurationText(todayOnly ? (days[0]?.minutes ?? 0) : totalMinutes)}
        />
        <StatCard label={t('attendance.statDaysPresent')} value={toPersianDigits(daysPresent)} />
        <StatCard label={t('attendance.statPunches')} value={toPersianDigits(punches)} />
      </SideBySide>
      {month ? (
        <FCard style={[styles.month, { flexDirection: rowDirection }]}>
          <View accessible style={styles.monthTexts}>
            <AppText style={styles.monthTitle}>{t('attendance.monthSummaryTitle')}</AppText>
            <AppText style={styles.monthBody}>
              {t('attendance.monthSummaryBody', {
                days: toPersianDigits(month.daysPresent ?? 0),
                hours: toPersianDigits(month.totalHours ?? 0),
              })}
            </AppText>
          </View>
          {incomplete > 0 ? (
            <FPill
              color={colors.systemOrange}
              label={t('attendance.incompleteCount', { n: toPersianDigits(incomplete) })}
            />
          ) : null}
        </FCard>
      ) : null}
    </>
  );
}

/**
 * Takes its value already formatted. Being accessible as a whole, it is read out as one element,
 * number and label together.
 */
function StatCard({ label, value }: { label: string; value: string }) {
  return (
    <View accessible style={styles.stat}>
      <AppText style={styles.statValue}>{value}</AppText>
      <AppText style={styles.statLabel}>{label}</AppText>
    </View>
  );
}

/**
 * Equal flex gives the three cards the same width, and stretching gives them the same height when
 * one label wraps.
 */
const styles = StyleSheet.create({
  stats: { alignItems: 'stretch', gap: spacing.xs },
  stat: {
    flex: 1,
    paddingHorizontal: 6,
    paddingVertical: spacing.sm,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  statValue: { ...typography.title3, fontWeight: '800', textAlign: 'center' },
  statLabel: {
    ...typography.caption1,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
  month: { alignItems: 'center', gap: spacing.sm, padding: 14 },
  monthTexts: { flex: 1 },
  monthTitle: { ...typography.footnote, color: colors.secondaryLabel },
  monthBody: { ...typography.callout, fontWeight: '700' },
});
