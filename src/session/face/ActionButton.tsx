import { Pressable } from 'react-native';

import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { styles } from './styles';

interface Props {
  label: string;
  onPress: () => void;
  secondary?: boolean;
  danger?: boolean;
  disabled?: boolean;
}

export function ActionButton({
  label,
  onPress,
  secondary = false,
  danger = false,
  disabled = false,
}: Props) {
  return (
    <Pressable
      {...buttonA11y(label, { disabled })}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        secondary && styles.buttonSecondary,
        danger && styles.buttonDanger,
        pressed && styles.buttonPressed,
        disabled && styles.buttonDisabled,
      ]}
    >
      <AppText style={[styles.buttonText, (secondary || danger) && styles.buttonTextLight]}>
        {label}
      </AppText>
    </Pressable>
  );
}
