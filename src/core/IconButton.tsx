import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Icon, type IconName } from '../platform/Icon';
import { buttonA11y } from './a11y';
import { colors, spacing } from './theme';

interface IconButtonProps {
  icon: IconName;
  /** Read out: what it does, and to what where several stand below one another. */
  label: string;
  onPress: () => void;
  color?: string;
  disabled?: boolean;
  /** A spinner takes the icon's place, and the button can't be pressed. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A small step beside a row's text, such as its removal. */
export function IconButton({
  icon,
  label,
  onPress,
  color = colors.secondaryLabel,
  disabled = false,
  busy = false,
  style,
}: IconButtonProps) {
  const inactive = disabled || busy;
  return (
    <Pressable
      {...buttonA11y(label, { disabled: inactive })}
      disabled={inactive}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        style,
        (pressed || (disabled && !busy)) && styles.faded,
      ]}
    >
      {busy ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <Icon name={icon} size={20} color={color} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: spacing.minTouchTarget,
    height: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
  faded: { opacity: 0.5 },
});
