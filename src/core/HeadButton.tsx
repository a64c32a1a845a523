/*
 * Draws a bordered square of 46 points around a single icon, and fades it while it is pressed. It
 * keeps no state: the press goes straight to `onPress`.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Icon, type IconName } from '../platform/Icon';
import { buttonA11y } from './a11y';
import { colors } from './theme';

interface HeadButtonProps {
  icon: IconName;
  /**
   * Isn't drawn; it goes to `buttonA11y`, so it has to say in words what the icon shows.
   */
  label: string;
  onPress: () => void;
}

/** The square button beside a screen's title. */
export function HeadButton({ icon, label, onPress }: HeadButtonProps) {
  return (
    <Pressable
      {...buttonA11y(label)}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Icon name={icon} size={22} color={colors.label} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  pressed: { opacity: 0.7 },
});
