import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { AppText } from '../core/AppText';
import { colors, typography } from '../core/theme';

interface GateButtonProps {
  label: string;
  onPress: () => void;
  /** The one thing to do next is filled, a step beside it tinted, a way out plain. */
  kind?: 'filled' | 'tinted' | 'plain';
  /** A spinner takes the label's place. */
  busy?: boolean;
  disabled?: boolean;
}

export function GateButton({
  label,
  onPress,
  kind = 'filled',
  busy = false,
  disabled = false,
}: GateButtonProps) {
  const inactive = disabled || busy;
  const color = TEXT_COLORS[kind];
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled: inactive, busy }}
      disabled={inactive}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        styles[kind],
        pressed && styles.pressed,
        disabled && !busy && styles.disabled,
      ]}
    >
      {busy ? (
        <ActivityIndicator color={color} />
      ) : (
        <AppText style={[styles.label, { color }]}>{label}</AppText>
      )}
    </Pressable>
  );
}

const TEXT_COLORS = {
  filled: colors.background,
  tinted: colors.systemGreen,
  plain: colors.secondaryLabel,
};

const styles = StyleSheet.create({
  button: {
    minHeight: 52,
    borderRadius: 16,
    paddingHorizontal: 20,
    paddingVertical: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  filled: { backgroundColor: colors.systemGreen },
  tinted: { backgroundColor: `${colors.systemGreen}1F` },
  plain: { minHeight: 44 },
  pressed: { opacity: 0.8 },
  disabled: { opacity: 0.45 },
  label: { ...typography.callout, fontWeight: '700', textAlign: 'center' },
});
