/*
 * Lays the cards of a board out over one month. `monthGrid` turns the cards and the month into
 * days, each with its cards, and a wrapping row of cells draws them under the names of the
 * weekdays. The month belongs to the caller: paging and the button for today only report another
 * date through `onMonth`. Cards without a due date have no day to stand on and are counted below
 * the grid.
 */
import { useMemo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { useNavigationDirection } from '../core/direction';
import { useTranslation } from '../core/i18n';
import { IconButton } from '../core/IconButton';
import { ownWords } from '../core/ownWords';
import { Row } from '../core/Row';
import { colors, spacing, tint, tintBorder, typography } from '../core/theme';
import { fromLeft } from '../core/twoScripts';
import type { PmCard } from '../gateway/endpoints/projectManagement';
import type { Id } from '../gateway/url';
import { PM_ACCENT } from './look';
import { monthGrid, shiftMonth, type MonthDay } from './monthGrid';

/**
 * Sunday comes first, so `emptyBefore` has to be counted from Sunday too. A month that begins on a
 * Wednesday needs 3 empty cells for its first day to stand under the right name.
 */
const WEEKDAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'] as const;
/**
 * More than this would stretch the cell, and with it the whole week; the rest is given as a
 * number.
 */
const CARDS_A_DAY = 3;

interface ProjectBoardCalendarProps {
  cards: readonly PmCard[];
  /** Any moment of the month to show. */
  month: Date;
  onMonth: (month: Date) => void;
  onOpenCard: (cardId: Id) => void;
}

/** The cards of a board on the days on which they are due. */
export function ProjectBoardCalendar({
  cards,
  month,
  onMonth,
  onOpenCard,
}: ProjectBoardCalendarProps) {
  const { t, i18n } = useTranslation();
  const { isRtl } = useNavigationDirection();
  // "Earlier" lies where the row begins, which is on the right in a right-to-left language, so the
  // chevrons trade places.
  const [earlier, later] = isRtl
    ? (['chevron-forward', 'chevron-back'] as const)
    : (['chevron-back', 'chevron-forward'] as const);
  // Worked out again only for another `cards` array or another `month` object. The caller should
  // therefore keep the same array while the cards are the same.
  const { emptyBefore, days } = useMemo(() => monthGrid(cards, month), [cards, month]);
  // A missing, null or empty date counts as undated. This goes over all the board's cards and not
  // just those of the shown month, so paging does not change the number.
  const undated = cards.filter(({ dueDate }) => !dueDate).length;
  // The grid is Gregorian in both languages, and so is its name.
  const locale = i18n.language === 'en' ? 'en-US' : 'fa-IR-u-ca-gregory';
  // Names, empty cells and days are children of one wrapping row, and a week ends only because
  // seven cells fill its width. Nothing is added after the last day.
  return (
    <>
      <Row style={styles.paging}>
        <IconButton
          icon={earlier}
          label={t('projects.previousMonth')}
          color={colors.label}
          onPress={() => onMonth(shiftMonth(month, -1))}
        />
        <Button kind="plain" label={t('projects.today')} onPress={() => onMonth(new Date())} />
        <IconButton
          icon={later}
          label={t('projects.nextMonth')}
          color={colors.label}
          onPress={() => onMonth(shiftMonth(month, 1))}
        />
      </Row>
      <AppText accessibilityRole="header" style={styles.title}>
        {new Intl.DateTimeFormat(locale, { month: 'long', year: 'numeric' }).format(month)}
      </AppText>
      <AppText style={styles.note}>{t('projects.calendarHint')}</AppText>
      <Row style={styles.grid}>
        {WEEKDAYS.map((day) => (
          <AppText key={day} style={styles.weekday}>
            {t(`projects.weekday.${day}`)}
          </AppText>
        ))}
        {Array.from({ length: emptyBefore }, (_, index) => (
          <View key={`before-${index}`} style={styles.cell} />
        ))}
        {days.map((day) => (
          <DayCell key={day.day} day={day} onOpenCard={onOpenCard} />
        ))}
      </Row>
      <AppText style={styles.note}>
        {undated > 0
          ? t('projects.cardsWithoutDue', { count: undated })
          : t('projects.allCardsHaveDue')}
      </AppText>
    </>
  );
}

interface DayCellProps {
  day: MonthDay;
  onOpenCard: (cardId: Id) => void;
}

function DayCell({ day: { day, isToday, cards }, onOpenCard }: DayCellProps) {
  // May be zero or negative, and then nothing is told. With 5 cards the cell shows 3 and "+2";
  // with 2 cards `more` is -1 and both are shown.
  const more = cards.length - CARDS_A_DAY;
  return (
    <View style={[styles.cell, isToday && styles.today]}>
      <AppText style={[styles.day, isToday && styles.todayText]}>{day}</AppText>
      {cards.slice(0, CARDS_A_DAY).map(({ _id, title }) => (
        <Pressable
          key={_id}
          {...buttonA11y(title)}
          onPress={() => onOpenCard(_id)}
          style={styles.card}
        >
          <AppText numberOfLines={1} style={styles.cardText}>
            {ownWords(title)}
          </AppText>
        </Pressable>
      ))}
      {more > 0 ? <AppText style={styles.more}>{fromLeft(`+${more}`)}</AppText> : null}
    </View>
  );
}

/**
 * About 14.29%, so seven cells fill a line. Borders and padding are counted within the width, but
 * a gap between the cells would push the seventh one to the next line.
 */
const SEVENTH = `${100 / 7}%` as const;

const styles = StyleSheet.create({
  paging: { justifyContent: 'space-between' },
  title: { ...typography.headline, fontWeight: '700' },
  note: { ...typography.footnote, color: colors.secondaryLabel },
  grid: { flexWrap: 'wrap', alignItems: 'stretch' },
  weekday: {
    ...typography.caption1,
    width: SEVENTH,
    paddingBottom: 4,
    color: colors.tertiaryLabel,
    textAlign: 'center',
  },
  cell: {
    width: SEVENTH,
    minHeight: 72,
    gap: 3,
    padding: 2,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  today: { backgroundColor: tint(PM_ACCENT), borderColor: tintBorder(PM_ACCENT) },
  day: { ...typography.caption1, textAlign: 'center' },
  todayText: { fontWeight: '700', color: PM_ACCENT },
  card: {
    minHeight: 28,
    justifyContent: 'center',
    paddingHorizontal: 3,
    borderRadius: 6,
    backgroundColor: tint(PM_ACCENT),
  },
  cardText: { ...typography.caption2, color: PM_ACCENT },
  more: {
    ...typography.caption2,
    paddingBottom: spacing.xs / 2,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
});
