import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../platform/Icon';
import { Row } from './Row';
import { buttonA11y } from './a11y';
import { AppText } from './AppText';
import { colors, spacing, tint, typography } from './theme';

export interface ButtonProps {
  label: string;
  /** What it is about, for the screen reader: where each row has such a button. */
  subject?: string;
  onPress: () => void;
  /** For what has to begin as the finger comes down. */
  onPressIn?: () => void;
  /**
   * The one thing to do next is filled, a step beside it tinted, one of many such steps outlined, a
   * way out plain. A pill ends what is filled in on a fisheries card.
   */
  kind?: 'filled' | 'tinted' | 'outlined' | 'plain' | 'pill';
  icon?: IconName;
  /** After the label, for what leads on. */
  iconLast?: boolean;
  /** A six-digit hex colour. */
  accent?: string;
  /** A spinner takes the label's place, and the button can't be pressed. */
  busy?: boolean;
  /** Tells beside the spinner what is under way. */
  busyLabel?: string;
  disabled?: boolean;
}

export function Button({
  label,
  subject,
  onPress,
  onPressIn,
  kind = 'filled',
  icon,
  iconLast = false,
  accent,
  busy = false,
  busyLabel,
  disabled = false,
}: ButtonProps) {
  const inactive = disabled || busy;
  const isPill = kind === 'pill';
  const color = (kind !== 'filled' && !isPill && accent) || TEXT_COLORS[kind];
  const told = busy && busyLabel;
  const text = told || label;
  const drawn = icon && !told ? <Icon name={icon} size={isPill ? 14 : 20} color={color} /> : null;
  const mark = drawn && isPill ? <View style={styles.tile}>{drawn}</View> : drawn;
  const spinner = <ActivityIndicator color={color} accessibilityLabel={text} />;
  return (
    <Pressable
      {...buttonA11y(subject ? `${text}: ${subject}` : text)}
      accessibilityState={{ disabled: inactive, busy }}
      disabled={inactive}
      onPress={onPress}
      onPressIn={onPressIn}
      style={({ pressed }) => [
        styles.button,
        styles[kind],
        accent && accented[kind](accent),
        pressed && styles.pressed,
        disabled && !busy && (isPill ? styles.disabledPill : styles.disabled),
      ]}
    >
      {/* The label keeps its place, or a second press would land on what moved up. */}
      <Row style={[styles.content, busy && !told && styles.hidden]}>
        {told ? spinner : null}
        {iconLast ? null : mark}
        <AppText style={[isPill ? styles.pillLabel : styles.label, { color }]}>{text}</AppText>
        {iconLast ? mark : null}
      </Row>
      {busy && !told ? <View style={styles.spinner}>{spinner}</View> : null}
    </Pressable>
  );
}

const accented = {
  filled: (accent: string) => ({ backgroundColor: accent }),
  tinted: (accent: string) => ({ backgroundColor: tint(accent) }),
  outlined: (accent: string) => ({ borderColor: `${accent}80` }),
  plain: () => undefined,
  pill: (accent: string) => ({ backgroundColor: accent }),
};

const TEXT_COLORS = {
  filled: colors.background,
  tinted: colors.systemGreen,
  outlined: colors.label,
  plain: colors.secondaryLabel,
  pill: '#FFFFFF',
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
  tinted: { backgroundColor: tint(colors.systemGreen) },
  outlined: { borderWidth: 1, borderColor: colors.borderLight },
  plain: { minHeight: 44 },
  pill: {
    minHeight: spacing.minTouchTarget,
    borderRadius: 999,
    paddingHorizontal: 18,
    paddingVertical: 8,
  },
  pressed: { opacity: 0.8 },
  disabled: { opacity: 0.45 },
  disabledPill: { opacity: 0.55 },
  content: { gap: 8 },
  hidden: { opacity: 0 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  label: { ...typography.callout, flexShrink: 1, fontWeight: '700', textAlign: 'center' },
  pillLabel: { flexShrink: 1, fontSize: 15, fontWeight: '700', textAlign: 'center' },
  tile: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.22)',
  },
});
