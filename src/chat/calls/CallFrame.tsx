import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, spacing, tinted, typography } from '../../core/theme';
import { useLargeText } from '../../core/useLargeText';
import { Icon, type IconName } from '../../platform/Icon';

/** All of a call has to fit on one small screen, with the words of its buttons whole. */
const MOST_GROWTH = 1.4;

interface CallFrameProps {
  name: string;
  icon?: IconName;
  /** At the upper edge. */
  top?: ReactNode;
  /** How it stands with the call, below the name. */
  status: ReactNode;
  /** The controls at the lower edge. */
  children: ReactNode;
}

/** The full screen of a call: who is on the line, and what can be done. */
export function CallFrame({ name, icon = 'person', top, status, children }: CallFrameProps) {
  const insets = useSafeAreaInsets();
  // The controls need the room then.
  const isLarge = useLargeText();
  return (
    <View
      style={[
        styles.screen,
        { paddingTop: insets.top + spacing.md, paddingBottom: insets.bottom + spacing.lg },
      ]}
    >
      <View style={styles.top}>{top}</View>
      <View style={styles.middle}>
        {isLarge ? null : (
          <View aria-hidden style={[styles.avatar, tinted(colors.systemGreen)]}>
            <Icon name={icon} size={60} color={colors.systemGreen} />
          </View>
        )}
        <AppText accessibilityRole="header" numberOfLines={2} style={styles.name}>
          {ownWords(name)}
        </AppText>
        {status}
      </View>
      {children}
    </View>
  );
}

/** How the call stands, after a dot in the given colour. */
export function CallStatus({ dot, children }: { dot?: string; children: ReactNode }) {
  return (
    <Row style={styles.status}>
      {dot ? <View style={[styles.dot, { backgroundColor: dot }]} /> : null}
      <AppText maxFontSizeMultiplier={MOST_GROWTH} style={styles.statusText}>
        {children}
      </AppText>
    </Row>
  );
}

/** Side by side, each as wide as the others. */
export const Controls = ({ children }: { children: ReactNode }) => (
  <Row style={styles.controls}>{children}</Row>
);

interface ControlButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  /** Told for buttons that switch something on and off. */
  active?: boolean;
  /** Fills the circle. */
  color?: string;
  disabled?: boolean;
}

/** A round button with its label below. */
export function ControlButton(props: ControlButtonProps) {
  const { icon, label, onPress, active, color, disabled } = props;
  const fill = color ?? (active ? colors.label : colors.fill);
  return (
    <Pressable
      {...buttonA11y(label, { selected: active, disabled })}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.control, (pressed || disabled) && styles.pressed]}
    >
      <View style={[styles.circle, { backgroundColor: fill }]}>
        <Icon name={icon} size={28} color={active ? colors.background : WHITE} />
      </View>
      <AppText numberOfLines={2} maxFontSizeMultiplier={MOST_GROWTH} style={styles.label}>
        {label}
      </AppText>
    </Pressable>
  );
}

const WHITE = '#FFFFFF';
const styles = StyleSheet.create({
  screen: {
    flex: 1,
    gap: spacing.lg,
    paddingHorizontal: spacing.screenPadding,
    backgroundColor: colors.background,
  },
  top: { minHeight: spacing.minTouchTarget },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  avatar: {
    width: 120,
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 60,
    borderWidth: 1,
  },
  name: { ...typography.title1, textAlign: 'center' },
  status: { gap: spacing.xs, justifyContent: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4 },
  statusText: {
    ...typography.body,
    flexShrink: 1,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
  controls: { alignItems: 'flex-start', justifyContent: 'center', gap: spacing.md },
  control: { flex: 1, maxWidth: 120, alignItems: 'center', gap: spacing.xs },
  pressed: { opacity: 0.6 },
  circle: {
    width: 68,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 34,
  },
  label: { ...typography.footnote, textAlign: 'center' },
});
