import { useCallback, useMemo, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '../core/AppText';
import { FCard, FEmpty, FSection } from '../core/cards';
import { ChipRow } from '../core/Chip';
import { formatDateJalali, todayGregorianTehran } from '../core/dates';
import { AppEvent } from '../core/events';
import { failureText } from '../core/failureText';
import { useTranslation, type TextKey } from '../core/i18n';
import { ScreenLead } from '../core/ScreenLead';
import { ScreenStickyHeader } from '../core/ScreenScrollLayout';
import { SoftBanner } from '../core/SoftBanner';
import { colors, spacing, typography } from '../core/theme';
import { useLoad } from '../core/useLoad';
import { useMinute } from '../core/useMinute';
import { RefreshControl } from '../platform/RefreshControl';
import {
  fetchAttendanceReport,
  filterDays,
  isToday,
  rangeForPreset,
  reportDays,
  type AttendanceReport,
  type DayFilter,
  type DayRange,
  type RangePreset,
} from './attendanceReport';
import { CustomRange } from './CustomRange';
import { ReportDayRow } from './ReportDayRow';
import { ReportTotals } from './ReportTotals';

const PRESETS: readonly [RangePreset, TextKey][] = [
  ['today', 'attendance.presetToday'],
  ['7d', 'attendance.preset7d'],
  ['30d', 'attendance.preset30d'],
  ['month', 'attendance.presetMonth'],
  ['custom', 'attendance.presetCustom'],
];
const FILTERS: readonly [DayFilter, TextKey][] = [
  ['all', 'attendance.filterAll'],
  ['present', 'attendance.filterPresent'],
  ['incomplete', 'attendance.filterIncomplete'],
];
const EVENTS = [AppEvent.ATTENDANCE];

/** The employee's punches and presence, day by day. */
export function AttendanceTodayScreen() {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const [preset, setPreset] = useState<RangePreset>('today');
  const [custom, setCustom] = useState<DayRange>(() => {
    const today = todayGregorianTehran();
    return { from: today, to: today };
  });
  const [filter, setFilter] = useState<DayFilter>('all');
  const [expandedDay, setExpandedDay] = useState<string | null>(null);
  const tick = useMinute();

  const chosen = rangeForPreset(preset, custom.from, custom.to, new Date(tick));
  const { report, error, loading, refreshing, refresh } = useReport(chosen);
  const now = Math.max(tick, report?.loadedAt ?? 0);
  const days = useMemo(() => (report ? reportDays(report, now) : []), [report, now]);
  // Until the newly chosen range has come, everything tells of the one before.
  const range = report?.range ?? chosen;
  const todayOnly = isToday(range, now);
  const listed = filterDays(days, filter);
  const alwaysOpen = todayOnly && listed.length === 1;
  const toggle = useCallback(
    (day: string) => setExpandedDay((before) => (before === day ? null : day)),
    [],
  );

  if (loading && !report?.checks.length) {
    return (
      <View style={styles.loading}>
        <ActivityIndicator
          size="large"
          color={colors.systemGreen}
          aria-label={t('common.loading')}
        />
      </View>
    );
  }

  const header = (
    <View style={styles.top}>
      <ChipRow
        choices={PRESETS.map(([key, label]) => ({ id: key, label: t(label) }))}
        chosen={preset}
        onChoose={(next) => {
          setPreset(next);
          setExpandedDay(null);
        }}
      />
      {preset === 'custom' ? <CustomRange range={custom} onChange={setCustom} /> : null}
      <AppText style={styles.range}>
        {`${formatDateJalali(range.from)} – ${formatDateJalali(range.to)}`}
      </AppText>
      {report ? (
        <>
          <ReportTotals report={report} days={days} todayOnly={todayOnly} />
          <ChipRow
            choices={FILTERS.map(([key, label]) => ({ id: key, label: t(label) }))}
            chosen={filter}
            onChoose={setFilter}
          />
          <FSection compact title={t('attendance.daysSection')} style={styles.section} />
        </>
      ) : (
        <SoftBanner
          urgent
          icon="warning-outline"
          color={colors.systemRed}
          text={failureText(error, t('attendance.reportLoadError'))}
        />
      )}
    </View>
  );

  return (
    <>
      <ScreenStickyHeader>
        <ScreenLead title={t('attendance.reportTitle')} subtitle={t('attendance.reportSubtitle')} />
      </ScreenStickyHeader>
      <FlatList
        data={listed}
        keyExtractor={({ day }) => day}
        renderItem={({ item, index }) => (
          <View
            style={[
              styles.row,
              index === 0 && styles.firstRow,
              index === listed.length - 1 && styles.lastRow,
            ]}
          >
            <ReportDayRow
              entry={item}
              open={alwaysOpen || item.day === expandedDay}
              onToggle={alwaysOpen ? undefined : toggle}
            />
          </View>
        )}
        ListHeaderComponent={header}
        ListEmptyComponent={report ? <NoRecords /> : null}
        contentContainerStyle={[styles.content, { paddingBottom: spacing.lg + bottom }]}
        showsVerticalScrollIndicator={false}
        refreshControl={
          <RefreshControl
            refreshing={refreshing || loading}
            onRefresh={() => void refresh()}
            tintColor={colors.systemGreen}
          />
        }
      />
    </>
  );
}

/** The range's report; while a newly chosen one is awaited, the one before it. */
function useReport(range: DayRange) {
  const { data, error, loading, refreshing, refresh } = useLoad(
    () => fetchAttendanceReport(range),
    { events: EVENTS, key: `${range.from} ${range.to}` },
  );
  const [before, setBefore] = useState<AttendanceReport>();
  // What can't be read any more may have changed: no old hours in its place.
  const current = error === undefined ? data : undefined;
  if (!loading && current !== before) setBefore(current);
  const report = loading ? before : current;
  return { report, error, loading, refreshing, refresh };
}

function NoRecords() {
  const { t } = useTranslation();
  return (
    <FCard style={styles.empty}>
      <FEmpty
        icon="calendar-outline"
        accent={colors.systemGreen}
        label={t('attendance.reportEmpty')}
        hint={t('attendance.reportEmptyHint')}
      />
    </FCard>
  );
}

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { paddingHorizontal: spacing.screenPadding },
  top: { gap: spacing.sm, paddingTop: 14, paddingBottom: spacing.xs },
  range: { ...typography.subhead, color: colors.secondaryLabel },
  section: { marginTop: spacing.xs, marginBottom: 0 },
  row: {
    overflow: 'hidden',
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  firstRow: { borderTopWidth: 1, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  lastRow: { borderBottomLeftRadius: 20, borderBottomRightRadius: 20 },
  empty: { padding: 0 },
});
