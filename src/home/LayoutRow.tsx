/*
 * Draws one line of a list whose entries can be moved up or down, hidden and shown again. The row
 * holds no state: a press calls move or toggle with the row's name, and any change comes back as
 * new props from the parent. The position flags switch off the button that would lead past an end
 * of the list.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { AppText } from '../core/AppText';
import { useNavigationDirection } from '../core/direction';
import { colors, spacing, tint, typography } from '../core/theme';
import { useLargeText } from '../core/useLargeText';
import { Icon, type IconName } from '../platform/Icon';

export interface LayoutRowActions {
  /**
   * A step of -1 goes one place towards the start, 1 towards the end. Both callbacks take the
   * name, so one actions object can serve many rows.
   */
  move: (name: string, step: -1 | 1) => void;
  toggle: (name: string) => void;
}

interface LayoutRowProps {
  /** What the layout calls the group or tile. */
  name: string;
  icon: IconName;
  color: string;
  label: string;
  isFirst: boolean;
  isLast: boolean;
  /**
   * A hidden entry is still drawn here, only faded, so that it can be shown again.
   */
  hidden: boolean;
  /**
   * Should keep its identity between renders, or memo redraws the row each time.
   */
  actions: LayoutRowActions;
}

/** A group or tile with the buttons that move and hide it. */
export const LayoutRow = memo(function LayoutRow({
  name,
  icon,
  color,
  label,
  isFirst,
  isLast,
  hidden,
  actions,
}: LayoutRowProps) {
  const { rowDirection } = useNavigationDirection();
  // Applied to the row and to the button group alike, so the buttons change their order with the
  // reading direction too.
  const row = { flexDirection: rowDirection };
  // With large text the label claims 70% of the row. In a row 360 wide that is 252, plus 44 for
  // the icon and its margins, which leaves 64; buttons that need more than that wrap below.
  const isLarge = useLargeText();
  // On the third button the label names what a press will do, while the icon shows how things
  // stand: a hidden row has the label Show and the icon eye-off-outline.
  return (
    <View
      style={[
        styles.row,
        row,
        isLarge && styles.wrapping,
        !isFirst && styles.divided,
        hidden && styles.hidden,
      ]}
    >
      <View style={[styles.icon, { backgroundColor: tint(color) }]}>
        <Icon name={icon} size={18} color={color} />
      </View>
      <AppText numberOfLines={2} style={[styles.label, isLarge && styles.wide]}>
        {label}
      </AppText>
      <View style={row}>
        <RowButton
          label="Up"
          target={label}
          icon="chevron-up"
          disabled={isFirst}
          onPress={() => actions.move(name, -1)}
        />
        <RowButton
          label="Down"
          target={label}
          icon="chevron-down"
          disabled={isLast}
          onPress={() => actions.move(name, 1)}
        />
        <RowButton
          label={hidden ? 'Show' : 'Hide'}
          target={label}
          icon={hidden ? 'eye-off-outline' : 'eye-outline'}
          color={hidden ? colors.systemOrange : colors.systemGreen}
          onPress={() => actions.toggle(name)}
        />
      </View>
    </View>
  );
});

interface RowButtonProps {
  /** The same English word in both languages. */
  label: 'Up' | 'Down' | 'Hide' | 'Show';
  /** What it moves or hides, for the screen reader. */
  target: string;
  icon: IconName;
  color?: string;
  disabled?: boolean;
  onPress: () => void;
}

function RowButton({
  label,
  target,
  icon,
  color = colors.secondaryLabel,
  disabled,
  onPress,
}: RowButtonProps) {
  // The label alone would be the same Up or Down on each row, so the hint adds which entry is
  // meant. The disabled prop of Pressable itself is what stops the press.
  return (
    <Pressable
      {...buttonA11y(label, { disabled })}
      accessibilityHint={target}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        disabled && styles.disabled,
        pressed && styles.pressed,
      ]}
    >
      <Icon name={icon} size={20} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    minHeight: 60,
    paddingVertical: 8,
  },
  divided: { borderTopWidth: 1, borderTopColor: colors.separator },
  hidden: { opacity: 0.55 },
  icon: {
    width: 28,
    height: 28,
    marginHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
  },
  // Leaves the longest word whole beside three buttons on the narrowest phone.
  label: { ...typography.subhead, flex: 1, fontSize: 14, fontWeight: '600' },
  // Its buttons stand below it then.
  wrapping: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  wide: { flexBasis: '70%' },
  button: {
    width: spacing.minTouchTarget,
    height: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
  },
  disabled: { opacity: 0.3 },
  pressed: { backgroundColor: colors.fill },
});
