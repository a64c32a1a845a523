/*
 * Lists punches and presence for a chosen range of days, with totals and a filter above the list.
 * The preset and the custom days give a range, the range keys the loading, and the loaded report
 * is turned into days, which are then filtered for the list. While a new range is loading the
 * former report stays on screen, so the labels and totals take their range from the report and not
 * from the chosen preset. The totals get the unfiltered days; the filter affects the rows alone.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '../core/AppText';
import { FSection } from '../core/cards';
import { ChipRow } from '../core/Chip';
import { formatDateJalali, todayGregorianTehran } from '../core/dates';
import { AppEvent } from '../core/events';
import { useTranslation, type TextKey } from '../core/i18n';
import { ListScreen } from '../core/ListScreen';
import { colors, spacing, typography } from '../core/theme';
import { useFormer } from '../core/useFormer';
import { useLoad, type LoadStatus } from '../core/useLoad';
import { useMinute } from '../core/useMinute';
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

/**
 * The order here is the order of the chips. Choosing custom also brings up the two date fields.
 */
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
/**
 * Passed to the loader as the events that concern this report.
 */
const EVENTS = [AppEvent.ATTENDANCE];

/** The employee's punches and presence, day by day. */
export function AttendanceTodayScreen() {
  const { t } = useTranslation();
  const [preset, setPreset] = useState<RangePreset>('today');
  // Starts as a single day, today in Tehran, so choosing custom at first asks for a valid range.
  // The function form computes it on the first render only.
  const [custom, setCustom] = useState<DayRange>(() => {
    const today = todayGregorianTehran();
    return { from: today, to: today };
  });
  const [filter, setFilter] = useState<DayFilter>('all');
  const [expandedDay, setExpandedDay] = useState<string | null>(null);
  const tick = useMinute();

  // Computed anew on each render, so a preset that depends on today moves along once the tick
  // passes midnight.
  const chosen = rangeForPreset(preset, custom.from, custom.to, new Date(tick));
  const loaded = useReport(chosen);
  const report = loaded.data;
  // The report may be newer than the last tick. With a tick of 1,000,000 and a report loaded at
  // 1,040,000 the result is 1,040,000, so the days are never worked out for a moment before their
  // own data.
  const now = Math.max(tick, report?.loadedAt ?? 0);
  const days = useMemo(() => (report ? reportDays(report, now) : []), [report, now]);
  // Until the newly chosen range has come, everything tells of the one before.
  const range = report?.range ?? chosen;
  // Judged by the range that is shown, so it does not change before the new report has come.
  const todayOnly = isToday(range, now);
  const listed = filterDays(days, filter);
  // A single row for today has nothing to be folded against: it stays open and gets no toggle. If
  // the filter leaves no row, this is false.
  const alwaysOpen = todayOnly && listed.length === 1;
  // At most one day is open, and pressing it again closes it. The functional update needs no
  // outside value, so the callback can stay the same between renders.
  const toggle = useCallback(
    (day: string) => setExpandedDay((before) => (before === day ? null : day)),
    [],
  );

  const top = (
    <>
      <ChipRow
        choices={PRESETS.map(([key, label]) => ({ id: key, label: t(label) }))}
        chosen={preset}
        onChoose={(next) => {
          setPreset(next);
          // The opened day belongs to the former range; left set, it would open by itself whenever
          // a later range contained it.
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
      ) : null}
    </>
  );

  return (
    <ListScreen
      lead={{ title: t('attendance.reportTitle'), subtitle: t('attendance.reportSubtitle') }}
      list={{ ...loaded, data: report && listed }}
      failed={t('attendance.reportLoadError')}
      keyOf={({ day }) => day}
      row={(entry, index) => (
        <ReportDayRow
          entry={entry}
          open={alwaysOpen || entry.day === expandedDay}
          onToggle={alwaysOpen ? undefined : toggle}
          first={index === 0}
          last={index === listed.length - 1}
        />
      )}
      gap={0}
      empty={{
        icon: 'calendar-outline',
        label: t('attendance.reportEmpty'),
        hint: t('attendance.reportEmptyHint'),
      }}
      top={top}
    />
  );
}

/** The range's report; while a newly chosen one is awaited, the one before it. */
function useReport(range: DayRange): LoadStatus<AttendanceReport> {
  // The key is a text made of both ends, because the range object may be a new one on each render
  // while the text changes only with the days.
  const loaded = useLoad(() => fetchAttendanceReport(range), {
    events: EVENTS,
    key: `${range.from} ${range.to}`,
  });
  const former = useFormer(loaded);
  // A month failure can come inside a report that did load, so it is raised as the error while the
  // data stays. An error of the loading itself goes first.
  return { ...former, error: former.error ?? former.data?.monthFailure };
}

const styles = StyleSheet.create({
  range: { ...typography.subhead, color: colors.secondaryLabel },
  section: { marginTop: spacing.xs, marginBottom: 0 },
});
