/*
 * Draws one card of a board column: a strip in the colour of its priority, the title with weight
 * and due date, and a button for moving it. Pressing the body and pressing the button both hand
 * the card back with its list, so the caller learns where the card was picked. The component keeps
 * no state of its own and is memoised on its props.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { AppText } from '../core/AppText';
import { useNavigationDirection } from '../core/direction';
import { useTranslation } from '../core/i18n';
import { IconButton } from '../core/IconButton';
import { ownWords } from '../core/ownWords';
import { Row } from '../core/Row';
import { colors, spacing, tint, typography } from '../core/theme';
import type { PmCard, PmList } from '../gateway/endpoints/projectManagement';
import { Icon, type IconName } from '../platform/Icon';
import { displayDate } from './dueDate';
import { kilograms } from './kilograms';
import { PM_ACCENT } from './look';

/**
 * The keys are matched exactly, in lower case; whatever is not among them gets the border colour
 * from `priorityColor`.
 */
const PRIORITY_COLORS: Record<string, string> = {
  high: colors.systemRed,
  medium: colors.systemOrange,
  low: colors.systemGreen,
};

interface KanbanBoardCardProps {
  card: PmCard;
  list: PmList;
  isExport: boolean;
  onOpen: (card: PmCard, list: PmList) => void;
  onMove: (card: PmCard, list: PmList) => void;
}

/**
 * `memo` compares the props shallowly, so it saves a render only while the parent passes the same
 * `card`, `list` and callbacks. A callback made anew on each render would draw all the cards
 * again.
 */
export const KanbanBoardCard = memo(function KanbanBoardCard({
  card,
  list,
  isExport,
  onOpen,
  onMove,
}: KanbanBoardCardProps) {
  const { t, i18n } = useTranslation();
  const { isRtl } = useNavigationDirection();
  const { title, priority = '', dueDate } = card;
  // Ends as 0 when the board is not an export board or the card has no weight, and 0 hides the
  // weight. With `requestedKg` 12.5 an export board shows it, while any other board gets `false ||
  // 0`, which is 0.
  const weight = (isExport && card.export?.requestedKg) || 0;
  const due = displayDate(dueDate, i18n.language);
  // The row of facts is there only if it has a weight or a date to hold, so a bare title leaves no
  // empty gap under it. The arrow of the move button points the way the columns run, which is to
  // the left in a right-to-left language.
  return (
    <Row style={styles.card}>
      <View style={[styles.priority, { backgroundColor: priorityColor(priority) }]} />
      <Pressable {...buttonA11y(title)} onPress={() => onOpen(card, list)} style={styles.body}>
        <AppText numberOfLines={3} style={styles.title}>
          {ownWords(title)}
        </AppText>
        {weight || due ? (
          <Row style={styles.facts}>
            {weight ? <Fact text={kilograms(t, weight)} /> : null}
            {due ? <Fact icon="calendar-outline" text={due} /> : null}
          </Row>
        ) : null}
      </Pressable>
      <IconButton
        icon={isRtl ? 'arrow-back-circle-outline' : 'arrow-forward-circle-outline'}
        label={`${t('projects.moveCard')}: ${title ?? ''}`}
        color={PM_ACCENT}
        onPress={() => onMove(card, list)}
        style={styles.move}
      />
    </Row>
  );
});

const priorityColor = (priority: string) => PRIORITY_COLORS[priority] ?? colors.border;

function Fact({ icon, text }: { icon?: IconName; text: string }) {
  return (
    <Row style={styles.fact}>
      {icon ? <Icon name={icon} size={13} color={colors.secondaryLabel} /> : null}
      <AppText style={styles.factText}>{text}</AppText>
    </Row>
  );
}

/**
 * The row stretches its children, which makes the thin priority strip as tall as the card, and the
 * hidden overflow cuts the strip to the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'stretch',
    overflow: 'hidden',
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.cardElevated,
  },
  priority: { width: 4 },
  body: { flex: 1, gap: 6, padding: spacing.sm },
  title: { ...typography.subhead, fontWeight: '600' },
  facts: { flexWrap: 'wrap', gap: 6 },
  fact: { gap: 4, paddingHorizontal: 8, borderRadius: 8, backgroundColor: tint(PM_ACCENT) },
  factText: { ...typography.caption1, color: colors.secondaryLabel },
  move: { height: 'auto', minHeight: spacing.minTouchTarget },
});
