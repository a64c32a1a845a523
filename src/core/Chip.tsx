/*
 * Draws choices as rounded chips, alone or in a row that scrolls sideways. A press in `ChipRow`
 * goes through `choose`, which first scrolls to the chip and then tells the caller. Which chip is
 * active is the caller's to keep: it comes back in through `chosen`.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet, View, type ScrollView } from 'react-native';
import { buttonA11y } from './a11y';
import { AppText } from './AppText';
import type { Choice } from './ChoiceSheet';
import { SidewaysScroll } from './SidewaysScroll';
import { colors, spacing, tint, typography } from './theme';

interface ChipProps {
  label: string;
  active: boolean;
  onPress: () => void;
  disabled?: boolean;
  /** A six-digit hex colour. */
  accent?: string;
}

/** One choice of several. */
export function Chip({ label, active, onPress, disabled, accent = colors.systemGreen }: ChipProps) {
  return (
    <Pressable
      {...buttonA11y(label, { selected: active, disabled })}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.chip,
        active && { borderColor: accent, backgroundColor: tint(accent) },
        disabled && styles.disabled,
      ]}
    >
      <AppText style={[styles.text, active && { color: accent, fontWeight: '600' }]}>
        {label}
      </AppText>
    </Pressable>
  );
}

/** How much of the chips before the chosen one stays in sight. */
const NEIGHBOUR_WIDTH = 110;

interface ChipRowProps<Id extends string> {
  choices: readonly Choice<Id>[];
  /**
   * Only marks a chip. The row scrolls on a press, not when this value changes.
   */
  chosen: Id;
  onChoose: (id: Id) => void;
  disabled?: boolean;
}

/** Chips in one row, which scrolls sideways where they don't fit. */
export function ChipRow<Id extends string>({
  choices,
  chosen,
  onChoose,
  disabled,
}: ChipRowProps<Id>) {
  const scroller = useRef<ScrollView>(null);
  // Where each chip starts in the row, by id. A ref, because a new measurement needs no new
  // drawing.
  const places = useRef(new Map<Id, number>());
  const choose = (id: Id) => {
    // A chip that starts at 300 scrolls the row to 190, which leaves 110 of what stands before it
    // in sight as a hint that there is more.
    scroller.current?.scrollTo({ x: (places.current.get(id) ?? 0) - NEIGHBOUR_WIDTH });
    onChoose(id);
  };
  // The `View` around each chip is there to be measured, since `Chip` takes no `onLayout`.
  return (
    <SidewaysScroll ref={scroller} style={styles.scroller} contentContainerStyle={styles.row}>
      {choices.map(({ id, label }) => (
        <View
          key={id}
          onLayout={({ nativeEvent }) => void places.current.set(id, nativeEvent.layout.x)}
        >
          <Chip
            label={label}
            active={id === chosen}
            disabled={disabled}
            onPress={() => choose(id)}
          />
        </View>
      ))}
    </SidewaysScroll>
  );
}

/**
 * The padding of `row` gives back what the negative margin of `scroller` takes, so the first chip
 * still lines up with content padded by `spacing.screenPadding`.
 */
const styles = StyleSheet.create({
  chip: {
    maxWidth: '100%',
    minHeight: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 4,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.fill,
  },
  disabled: { opacity: 0.45 },
  text: { ...typography.subhead, color: colors.secondaryLabel, textAlign: 'center' },
  // Out to the edges of the screen, so that no chip seems cut off inside it.
  scroller: { flexGrow: 0, marginHorizontal: -spacing.screenPadding },
  row: { flexGrow: 1, gap: spacing.xs, paddingHorizontal: spacing.screenPadding },
});
