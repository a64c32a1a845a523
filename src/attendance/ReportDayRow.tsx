/*
 * Draws one day of the attendance report as a row of a joined card list, with its date, first
 * entry, last exit and presence. The parent owns the open state: a press only calls onToggle with
 * the day, and the new open value comes back as a prop. When open, the day's punches are listed
 * below the header, each through CheckRow. Times that are missing show as a dash.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { formatDateJalali, formatTimeTehranShort } from '../core/dates';
import { useNavigationDirection } from '../core/direction';
import { useTranslation } from '../core/i18n';
import { colors, spacing, tint, typography } from '../core/theme';
import type { AttendanceCheck } from '../gateway/endpoints/attendance';
import { Icon } from '../platform/Icon';
import type { ReportDay } from './attendanceReport';
import { formatPresenceDurationText } from './presence';

interface ReportDayRowProps {
  entry: ReportDay;
  open: boolean;
  /** Absent for a day that always stays open. */
  onToggle?: (day: string) => void;
  /**
   * The first row draws the top border and the upper corners, the last one the lower corners; a
   * single day needs both flags.
   */
  first: boolean;
  last: boolean;
}

/** A day's presence; opened, its punches. */
export const ReportDayRow = memo(function ReportDayRow({
  entry,
  open,
  onToggle,
  first,
  last,
}: ReportDayRowProps) {
  const { t } = useTranslation();
  const { rowDirection } = useNavigationDirection();
  const { day, checks, minutes, incomplete, firstEnterAt, lastExitAt } = entry;
  const date = formatDateJalali(day);
  // A day with an entry but no exit keeps the entry's time on the left and shows "—" on the right.
  const times = `${clock(firstEnterAt)} – ${clock(lastExitAt)}`;
  // Brings its own separator and is empty for a complete day, so the spoken label can append it
  // without a check.
  const note = incomplete ? ` · ${t('attendance.incompleteTag')}` : '';
  const duration = formatPresenceDurationText(minutes);
  // Built once for both wrappers below, so a day that can be toggled and one that can't look
  // alike, apart from the chevron.
  const header = (
    <>
      <View style={styles.texts}>
        <AppText style={styles.date}>{date}</AppText>
        <AppText style={styles.times}>
          {times}
          {note ? <AppText style={styles.incomplete}>{note}</AppText> : null}
        </AppText>
      </View>
      <AppText style={styles.duration}>{duration}</AppText>
      {onToggle ? (
        <Icon name={open ? 'chevron-up' : 'chevron-down'} size={18} color={colors.tertiaryLabel} />
      ) : null}
    </>
  );
  const headerStyle = [styles.header, { flexDirection: rowDirection }];
  // The punches sit outside the Pressable, so a screen reader reaches them one by one instead of
  // hearing only the header's label. Their key falls back to the index for a punch that has no
  // _id.
  return (
    <View style={[styles.row, first && styles.firstRow, last && styles.lastRow]}>
      {onToggle ? (
        <Pressable
          {...buttonA11y(`${date}. ${times}${note}. ${duration}`)}
          aria-expanded={open}
          onPress={() => onToggle(day)}
          style={({ pressed }) => [headerStyle, pressed && styles.pressed]}
        >
          {header}
        </Pressable>
      ) : (
        <View accessible style={headerStyle}>
          {header}
        </View>
      )}
      {open ? (
        <View style={styles.checks}>
          {checks.map((check, index) => (
            <CheckRow key={check._id ?? index} check={check} first={index === 0} />
          ))}
        </View>
      ) : null}
    </View>
  );
});

function CheckRow({ check, first }: { check: AttendanceCheck; first: boolean }) {
  const { t } = useTranslation();
  // Whatever isn't "enter" is labelled an exit, so the list must hold punches only, as the one
  // from reportDays does.
  const entered = check.type === 'enter';
  const color = entered ? colors.systemGreen : colors.systemOrange;
  // The workplace may be a bare id, which has no name to show. Null also has the type "object",
  // hence the optional access after the check.
  const place = typeof check.workPlaceId === 'object' ? check.workPlaceId?.name : undefined;
  return (
    <Row accessible style={[styles.check, !first && styles.divided]}>
      <View style={[styles.badge, { backgroundColor: tint(color) }]}>
        <AppText style={[styles.badgeText, { color }]}>
          {t(entered ? 'common.enter' : 'common.exit')}
        </AppText>
      </View>
      <AppText style={styles.checkTime}>{clock(check.timestamp)}</AppText>
      {place ? <AppText style={styles.place}>{place}</AppText> : null}
    </Row>
  );
}

/**
 * Uses || and not ??, so an empty text from the formatter becomes a dash too.
 */
const clock = (timestamp: string | undefined) => formatTimeTehranShort(timestamp) || '—';

/**
 * Rows have no top border of their own, so neighbours share a single line. The hidden overflow on
 * the first and last row keeps the pressed background inside the rounded corners.
 */
const styles = StyleSheet.create({
  row: {
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  firstRow: {
    overflow: 'hidden',
    borderTopWidth: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  lastRow: { overflow: 'hidden', borderBottomLeftRadius: 20, borderBottomRightRadius: 20 },
  header: {
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 64,
    paddingHorizontal: spacing.cellPaddingHorizontal,
    paddingVertical: 10,
  },
  pressed: { backgroundColor: colors.fill },
  texts: { flex: 1 },
  date: { ...typography.callout, fontWeight: '700' },
  times: { ...typography.footnote, color: colors.secondaryLabel },
  incomplete: { ...typography.footnote, color: colors.systemOrange },
  duration: { ...typography.headline, fontWeight: '700' },
  checks: {
    marginHorizontal: spacing.sm,
    marginBottom: spacing.sm,
    paddingHorizontal: spacing.sm,
    borderRadius: 14,
    backgroundColor: colors.cardElevated,
  },
  check: { gap: spacing.sm, minHeight: 44, paddingVertical: 8 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.separatorOpaque },
  badge: {
    minWidth: 54,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 999,
  },
  badgeText: { ...typography.caption1, fontWeight: '700', textAlign: 'center' },
  checkTime: { ...typography.subhead, fontWeight: '600' },
  place: { ...typography.footnote, flex: 1, color: colors.secondaryLabel },
});
