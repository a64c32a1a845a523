import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Icon, type IconName } from '../platform/Icon';
import { buttonA11y, type Label } from './a11y';
import { useNavigationDirection } from './direction';
import { colors, spacing, tint } from './theme';

export interface IconRowProps {
  icon: IconName;
  /** A six-digit hex colour. */
  color: string;
  /** Read out for the whole row. */
  label: Label;
  /** Absent for a row that is only read. */
  onPress?: () => void;
  large?: boolean;
  /** Given for one of several choices. */
  selected?: boolean;
  /** Stands under another row of its card. */
  divided?: boolean;
  disabled?: boolean;
  /** A spinner takes the icon's place, and the row can't be pressed. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
  /** What stands beside the icon. */
  children: ReactNode;
}

/** A row to press on a `RowCard`. */
export function IconRow({
  icon,
  color,
  label,
  onPress,
  large,
  selected,
  divided,
  disabled,
  busy,
  style,
  children,
}: IconRowProps) {
  const { rowDirection } = useNavigationDirection();
  const inactive = disabled || busy || !onPress;
  return (
    <Pressable
      {...buttonA11y(label, { disabled: inactive, selected })}
      disabled={inactive}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        { flexDirection: rowDirection },
        divided && styles.divided,
        style,
        pressed && styles.pressed,
        disabled && !busy && styles.disabled,
      ]}
    >
      <View style={[styles.icon, large && styles.largeIcon, { backgroundColor: tint(color) }]}>
        {busy ? (
          <ActivityIndicator size="small" color={color} />
        ) : (
          <Icon name={icon} size={large ? 20 : 18} color={color} />
        )}
      </View>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: spacing.cellPaddingHorizontal,
    paddingVertical: 10,
  },
  divided: { borderTopWidth: 1, borderTopColor: colors.separator },
  pressed: { backgroundColor: colors.fill },
  disabled: { opacity: 0.5 },
  icon: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
  largeIcon: { width: 42, height: 42, borderRadius: 14 },
});
