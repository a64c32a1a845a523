import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { F_ACCENT } from '../../core/cards';
import { useNavigationDirection } from '../../core/direction';
import { colors, spacing, tint, tintBorder, typography } from '../../core/theme';
import { Icon, type IconName } from '../../platform/Icon';

interface ActionTileProps {
  icon: IconName;
  title: string;
  hint?: string;
  /** How many there are; 0 shows too. */
  count?: number;
  /** Its number among the steps of the work; takes the icon's place. */
  step?: number;
  done?: boolean;
  danger?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A card for one thing to do next. */
export function ActionTile({
  icon,
  title,
  hint,
  count,
  step,
  done = false,
  danger = false,
  disabled = false,
  onPress,
}: ActionTileProps) {
  const { rowDirection, navChevronName } = useNavigationDirection();
  const color = danger ? colors.systemRed : F_ACCENT;
  return (
    <Pressable
      {...buttonA11y([title, hint, count].filter((part) => part !== undefined).join('. '), {
        disabled,
      })}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.tile,
        { flexDirection: rowDirection },
        done && { borderColor: tintBorder(color) },
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}
    >
      <View style={[styles.mark, { backgroundColor: step === undefined ? tint(color) : color }]}>
        {step === undefined || done ? (
          <Icon
            name={step === undefined ? icon : 'checkmark'}
            size={20}
            color={step === undefined ? color : STEP_TEXT}
          />
        ) : (
          <AppText style={styles.step}>{step}</AppText>
        )}
      </View>
      <View style={styles.texts}>
        <AppText style={[styles.title, danger && { color }]}>{title}</AppText>
        {hint ? (
          <AppText numberOfLines={2} style={styles.hint}>
            {hint}
          </AppText>
        ) : null}
      </View>
      {count === undefined ? null : (
        <View style={[styles.count, done && { backgroundColor: tint(color) }]}>
          <AppText style={[styles.countText, done && { color }]}>{count}</AppText>
        </View>
      )}
      <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
    </Pressable>
  );
}

const STEP_TEXT = '#fff';

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 64,
    padding: 12,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: colors.borderLight,
    backgroundColor: colors.card,
  },
  pressed: { opacity: 0.8 },
  disabled: { opacity: 0.55 },
  mark: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 13 },
  step: { ...typography.callout, fontWeight: '800', color: STEP_TEXT },
  texts: { flex: 1 },
  title: { ...typography.subhead, fontWeight: '700' },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
  count: {
    minWidth: 28,
    minHeight: 28,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 14,
    backgroundColor: colors.fill,
  },
  countText: { ...typography.footnote, fontWeight: '800' },
});
