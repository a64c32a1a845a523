/*
 * Draws one record as a card with two separate areas for presses: the upper one opens the record,
 * the icons below act on it. The facts are filtered once, and that list feeds both the label that
 * is read out and the boxes on screen. The icons sit outside the opening `Pressable`, so pressing
 * one doesn't open the record as well. The card holds no state of its own; what it shows follows
 * from its props.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { F_ACCENT, FPill } from '../../core/cards';
import { useNavigationDirection } from '../../core/direction';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { RowCard } from '../../core/RowCard';
import { SideBySide } from '../../core/SideBySide';
import { colors, spacing, typography } from '../../core/theme';
import { Icon, type IconName } from '../../platform/Icon';

/**
 * One icon button below the record. The icon also serves as the React key, so two actions of one
 * card need different icons.
 */
interface RecordAction {
  icon: IconName;
  /** Read out, with the record's title. */
  label: string;
  /**
   * Only turns the icon red; nothing here asks for confirmation before `onPress` runs.
   */
  danger?: boolean;
  /**
   * Blocks the press itself, whereas `locked` merely fades the icon and still lets the press
   * through.
   */
  disabled?: boolean;
  /** A press only says why it can't be done. */
  locked?: boolean;
  /**
   * Runs for a locked action too, so the handler itself has to give the reason instead of acting.
   */
  onPress: () => void;
}

/**
 * A `photo` without a `summary` isn't drawn, because the image is part of the summary's row.
 */
interface RecordCardProps {
  title: string;
  pill?: { label: string; color: string };
  /** Short ones and notes; empty ones are left out. */
  facts?: readonly (string | null | undefined)[];
  /** In place of many facts, at most three lines. */
  summary?: string;
  /** An image's address; stands beside the summary. */
  photo?: string;
  onOpen: () => void;
  /**
   * Left out or empty, the bar below the record and its dividing line are missing too.
   */
  actions?: readonly RecordAction[];
}

/** A record of a farm in its list: opened by a press, with what can be done to it below. */
export function RecordCard({
  title,
  pill,
  facts,
  summary,
  photo,
  onOpen,
  actions = [],
}: RecordCardProps) {
  const { navChevronName } = useNavigationDirection();
  // Becomes an empty array when `facts` is left out, so the label below can spread it without a
  // check.
  const known = facts?.filter((fact) => fact !== null && fact !== undefined && fact !== '') ?? [];
  // Facts that were given but are all unknown show a dash: `['', null]` leaves `known` empty and
  // gives `['—']`. Without the prop this is empty and no row of facts is drawn. The dash isn't in
  // `known`, so it is not read out.
  const shown = facts && !known.length ? ['—'] : known;
  return (
    <RowCard>
      <Pressable
        {...buttonA11y([title, pill?.label, summary, ...known].filter(Boolean).join('. '))}
        onPress={onOpen}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Row style={styles.record}>
          <View style={styles.texts}>
            <SideBySide style={styles.head}>
              <AppText style={styles.title}>{title}</AppText>
              {pill ? <FPill {...pill} /> : null}
            </SideBySide>
            {summary ? (
              <Row style={styles.head}>
                <AppText numberOfLines={3} style={styles.summary}>
                  {summary}
                </AppText>
                {photo ? <Image source={{ uri: photo }} style={styles.photo} /> : null}
              </Row>
            ) : null}
            {shown.length ? (
              <Row style={styles.facts}>
                {shown.map((fact, at) => (
                  <View key={at} style={styles.fact}>
                    <AppText numberOfLines={3} style={styles.factText}>
                      {ownWords(fact)}
                    </AppText>
                  </View>
                ))}
              </Row>
            ) : null}
          </View>
          <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
        </Row>
      </Pressable>
      {actions.length ? (
        <Row style={styles.actions}>
          {actions.map(({ icon, label, danger, disabled, locked, onPress }) => (
            <Pressable
              key={icon}
              {...buttonA11y(`${label}: ${title}`, { disabled })}
              disabled={disabled}
              onPress={onPress}
              style={({ pressed }) => [
                styles.action,
                (pressed || disabled || locked) && styles.faded,
              ]}
            >
              <Icon name={icon} size={20} color={danger ? colors.systemRed : F_ACCENT} />
            </Pressable>
          ))}
        </Row>
      ) : null}
    </RowCard>
  );
}

/**
 * A fact is as wide as its text up to `maxWidth`, so short ones share a line and a long note
 * breaks inside its own box instead of running out of the card.
 */
const styles = StyleSheet.create({
  pressed: { backgroundColor: colors.fill },
  faded: { opacity: 0.5 },
  record: { gap: spacing.xs, padding: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
  head: { gap: spacing.xs },
  title: { ...typography.callout, flex: 1, fontWeight: '700' },
  summary: { ...typography.footnote, flex: 1, color: colors.secondaryLabel },
  photo: { width: 48, height: 48, borderRadius: 12, backgroundColor: colors.fill },
  facts: { flexWrap: 'wrap', gap: 6 },
  fact: {
    maxWidth: '100%',
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: colors.fill,
  },
  factText: { ...typography.footnote, color: colors.secondaryLabel },
  actions: {
    justifyContent: 'flex-end',
    paddingHorizontal: spacing.xs,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
  },
  action: {
    width: 48,
    height: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
