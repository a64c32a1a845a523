import { Fragment } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../platform/Icon';
import { buttonA11y } from './a11y';
import { AppText } from './AppText';
import { useNavigationDirection } from './direction';
import { SideBySide } from './SideBySide';
import { colors, spacing, tint, typography } from './theme';
import { useLargeText } from './useLargeText';

interface StepBarProps {
  steps: readonly { label: string; complete?: boolean }[];
  current: number;
  /** For the steps up to the one after the current; absent where the bar only tells. */
  onPress?: (step: number) => void;
  /** Of the current step. */
  accent?: string;
  /** Counts the steps that are not done. */
  numbered?: boolean;
}

/** The steps of a form in a row, joined by lines. */
export function StepBar({
  steps,
  current,
  onPress,
  accent = colors.systemGreen,
  numbered = false,
}: StepBarProps) {
  const isLarge = useLargeText();
  const { rowDirection } = useNavigationDirection();
  return (
    <SideBySide style={styles.bar}>
      {steps.map(({ label, complete }, index) => {
        const isDone = complete || index < current;
        const isCurrent = index === current;
        const isOutOfReach = index > current + 1;
        return (
          <Fragment key={label}>
            {index > 0 && !isLarge ? (
              <View style={[styles.line, index <= current && styles.filled]} />
            ) : null}
            <Pressable
              {...buttonA11y(label, { selected: isCurrent, disabled: isOutOfReach || !onPress })}
              disabled={isOutOfReach || !onPress}
              onPress={() => onPress?.(index)}
              style={isLarge ? [styles.wide, { flexDirection: rowDirection }] : styles.stop}
            >
              <View style={styles.dotRoom}>
                <View
                  style={[
                    styles.dot,
                    isDone && styles.filled,
                    numbered && styles.numberedDot,
                    isCurrent && { backgroundColor: accent },
                    isCurrent && !numbered && styles.currentDot,
                  ]}
                >
                  {isDone && !isCurrent ? (
                    <Icon name="checkmark" size={12} color={colors.background} />
                  ) : numbered ? (
                    <AppText
                      allowFontScaling={false}
                      style={[styles.number, isCurrent && styles.currentNumber]}
                    >
                      {index + 1}
                    </AppText>
                  ) : null}
                </View>
              </View>
              <AppText style={[styles.label, isCurrent && styles.currentLabel]}>{label}</AppText>
            </Pressable>
          </Fragment>
        );
      })}
    </SideBySide>
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'flex-start', paddingVertical: spacing.sm },
  stop: { width: 76, alignItems: 'center', gap: 4 },
  wide: { alignItems: 'center', gap: spacing.sm, minHeight: spacing.minTouchTarget },
  dotRoom: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center' },
  dot: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: colors.fill,
  },
  filled: { backgroundColor: colors.systemGreen },
  numberedDot: { width: 26, height: 26 },
  currentDot: { width: 26, height: 26, borderWidth: 6, borderColor: tint(colors.background) },
  number: { ...typography.footnote, fontWeight: '700', color: colors.secondaryLabel },
  currentNumber: { color: colors.background },
  line: { flex: 1, height: 2, marginTop: 12, marginHorizontal: -18, backgroundColor: colors.fill },
  label: { ...typography.footnote, color: colors.secondaryLabel, textAlign: 'center' },
  currentLabel: { fontWeight: '700', color: colors.label },
});
