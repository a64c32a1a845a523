/*
 * Shows one Jalali month in a modal and hands the pressed day back as a day key. `JalaliCalendar`
 * holds the month on view, which starts from `value` and moves with the two arrows, while
 * `MonthGrid` works out that month's days, their bounds and the chosen one. The chosen day itself
 * stays with the parent: a press calls `onSelect` and then `onClose`, and the picker goes away
 * only when the parent clears `visible`.
 */
import { useLayoutEffect, useState } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '../platform/Icon';
import { buttonA11y } from './a11y';
import { AppText } from './AppText';
import {
  gregorianToJalali,
  isoDateToJalali,
  JALALI_MONTHS,
  JALALI_WEEKDAYS,
  jalaliMonthFirstWeekday,
  jalaliMonthLength,
  jalaliToIsoDate,
} from './dates';
import { toPersianDigits } from './digits';
import { Fresh } from './Fresh';
import { colors, spacing, typography } from './theme';

export interface JalaliCalendarProps {
  visible: boolean;
  /** The day key of the chosen day. */
  value?: string | null;
  onSelect: (dayKey: string) => void;
  onClose: () => void;
  /**
   * Both bounds are day keys and may themselves be chosen; null or absent leaves that side open.
   * They don't stop the arrows, so months outside them can be looked at with their days disabled.
   */
  minDate?: string | null;
  maxDate?: string | null;
  title?: string;
}

/**
 * `month` counts from 1 to 12, so `JALALI_MONTHS` is read at `month - 1`.
 */
interface ShownMonth {
  year: number;
  month: number;
}

/**
 * Without a day that `isoDateToJalali` can turn into a date, the picker opens on today's month by
 * the device's own clock and time zone.
 */
function openingMonth(value: string | null | undefined): ShownMonth {
  const now = new Date();
  const [year, month] =
    isoDateToJalali(value) ??
    gregorianToJalali(now.getFullYear(), now.getMonth() + 1, now.getDate());
  // The day is dropped here, since only the month is on view; `MonthGrid` reads the chosen day
  // from `value` again.
  return { year, month };
}

/**
 * Crosses the year at either end: 1403/12 and a step of 1 give 1404/1, and 1404/1 and a step of -1
 * give 1403/12.
 */
function stepMonth({ year, month }: ShownMonth, step: 1 | -1): ShownMonth {
  const next = month + step;
  if (next > 12) return { year: year + 1, month: 1 };
  return next < 1 ? { year: year - 1, month: 12 } : { year, month: next };
}

/** The date picker of the forms: one Jalali month, in Persian whatever the interface language. */
export function JalaliCalendar(props: JalaliCalendarProps) {
  const { visible, value, onClose, title } = props;
  // The function runs at the first mount only; the effect below sets the month for later openings.
  const [shown, setShown] = useState(() => openingMonth(value));

  // Before the first frame, so that a reopened picker never flashes the month it was left on.
  useLayoutEffect(() => {
    // Runs on opening, and also when `value` changes while the picker is open. The month isn't
    // touched on closing, so it doesn't jump while the modal fades out.
    if (visible) setShown(openingMonth(value));
  }, [visible, value]);

  // `Fresh` stands inside the modal, so its cover comes with each opening and the second press of
  // a double press can't choose a day. The backdrop is drawn before the card and lies under it, so
  // only presses beside the card reach it.
  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
    >
      <Fresh style={styles.screen}>
        <Pressable
          testID="calendar-backdrop"
          accessible={false}
          focusable={false}
          onPress={onClose}
          style={styles.backdrop}
        />
        <ScrollView
          style={styles.card}
          contentContainerStyle={styles.content}
          showsVerticalScrollIndicator={false}
        >
          {title ? (
            <AppText accessibilityRole="header" style={styles.title}>
              {title}
            </AppText>
          ) : null}
          <View style={styles.header}>
            <Pressable
              {...buttonA11y('ماه بعد')}
              hitSlop={10}
              onPress={() => setShown(stepMonth(shown, 1))}
            >
              <Icon name="chevron-forward" size={24} color={colors.label} />
            </Pressable>
            <AppText style={styles.month}>
              {`${JALALI_MONTHS[shown.month - 1]} ${toPersianDigits(shown.year)}`}
            </AppText>
            <Pressable
              {...buttonA11y('ماه قبل')}
              hitSlop={10}
              onPress={() => setShown(stepMonth(shown, -1))}
            >
              <Icon name="chevron-back" size={24} color={colors.label} />
            </Pressable>
          </View>
          <View style={styles.grid}>
            {JALALI_WEEKDAYS.map((initial) => (
              <AppText key={initial} style={styles.weekday}>
                {initial}
              </AppText>
            ))}
          </View>
          <MonthGrid {...props} shown={shown} />
          <Pressable {...buttonA11y('بستن')} onPress={onClose} style={styles.close}>
            <AppText style={styles.closeText}>بستن</AppText>
          </Pressable>
        </ScrollView>
      </Fresh>
    </Modal>
  );
}

/** Apart from the modal, so that a hidden picker works out no days. */
function MonthGrid({
  shown: { year, month },
  value,
  minDate,
  maxDate,
  onSelect,
  onClose,
}: JalaliCalendarProps & { shown: ShownMonth }) {
  // Without a chosen day all three are undefined and equal no number, so no day is marked.
  const [chosenYear, chosenMonth, chosenDay] = isoDateToJalali(value) ?? [];
  // Blank cells go before day 1, as many as `jalaliMonthFirstWeekday` gives: for 4, day 1 lands in
  // the fifth column from the right.
  const days = Array.from({ length: jalaliMonthLength(year, month) }, (_, index) => index + 1);
  return (
    <View style={styles.grid}>
      {Array.from({ length: jalaliMonthFirstWeekday(year, month) }, (_, index) => (
        <View key={`blank${index}`} style={styles.cell} />
      ))}
      {days.map((day) => {
        const dayKey = jalaliToIsoDate(year, month, day);
        // Day keys are year, month and day with leading zeros, so comparing them as text puts them
        // in order of date: '2024-03-24' is below a `minDate` of '2024-03-25' and is disabled,
        // while the 25th itself is not.
        const disabled = Boolean((minDate && dayKey < minDate) || (maxDate && dayKey > maxDate));
        // All three parts have to match, or the same day number would be marked in every month.
        const selected = chosenYear === year && chosenMonth === month && chosenDay === day;
        return (
          <Pressable
            key={day}
            {...buttonA11y(`${toPersianDigits(day)} ${JALALI_MONTHS[month - 1]}`, {
              disabled,
              selected,
            })}
            disabled={disabled}
            onPress={() => {
              // The choice goes out before the closing, so the parent has the new day when it
              // hides the picker.
              onSelect(dayKey);
              onClose();
            }}
            style={styles.cell}
          >
            <View style={[styles.day, selected && styles.daySelected]}>
              <AppText
                style={[
                  styles.dayText,
                  disabled && styles.dayTextDisabled,
                  selected && styles.dayTextSelected,
                ]}
              >
                {toPersianDigits(day)}
              </AppText>
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * A seventh of the width, about 14.29%, so the eighth cell wraps onto the next row. Weekday
 * initials, blanks and days share it, which keeps the columns in line.
 */
const CELL_WIDTH = `${100 / 7}%` as const;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.md },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  // Scrolls where large texts or a low screen leave no room for all of it.
  card: {
    flexGrow: 0,
    width: '100%',
    maxWidth: 360,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: colors.borderLight,
    backgroundColor: colors.card,
  },
  // Leaves each day 44 points on the narrowest phones.
  content: { paddingVertical: spacing.md, paddingHorizontal: spacing.xs },
  title: {
    ...typography.headline,
    fontWeight: '700',
    textAlign: 'center',
    marginBottom: spacing.md,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: spacing.sm,
  },
  month: { ...typography.headline, textAlign: 'center' },
  // Saturday stands at the right edge in either language.
  grid: { flexDirection: 'row-reverse', flexWrap: 'wrap' },
  weekday: {
    ...typography.footnote,
    width: CELL_WIDTH,
    paddingVertical: 6,
    textAlign: 'center',
    color: colors.secondaryLabel,
  },
  cell: { width: CELL_WIDTH, aspectRatio: 1, padding: 2 },
  day: { flex: 1, borderRadius: 999, alignItems: 'center', justifyContent: 'center' },
  daySelected: { backgroundColor: colors.systemGreen },
  dayText: { ...typography.callout, textAlign: 'center' },
  dayTextDisabled: { color: colors.tertiaryLabel },
  dayTextSelected: { color: '#FFFFFF', fontWeight: '700' },
  close: {
    minHeight: spacing.minTouchTarget,
    marginTop: spacing.xs,
    alignItems: 'center',
    justifyContent: 'center',
  },
  closeText: { ...typography.callout, fontWeight: '600', color: colors.systemGreen },
});
