import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { AppText } from '../core/AppText';
import { useNavigationDirection } from '../core/direction';
import { colors, spacing, typography } from '../core/theme';
import { Icon, type IconName } from '../platform/Icon';

interface LayoutRowProps {
  icon: IconName;
  color: string;
  label: string;
  isFirst: boolean;
  isLast: boolean;
  hidden: boolean;
  onMove: (step: -1 | 1) => void;
  onToggle: () => void;
}

/** A group or tile with the buttons that move and hide it. */
export function LayoutRow({
  icon,
  color,
  label,
  isFirst,
  isLast,
  hidden,
  onMove,
  onToggle,
}: LayoutRowProps) {
  const { rowDirection } = useNavigationDirection();
  const row = { flexDirection: rowDirection };
  return (
    <View style={[styles.row, row, !isFirst && styles.divided, hidden && styles.hidden]}>
      <View style={[styles.icon, { backgroundColor: `${color}1F` }]}>
        <Icon name={icon} size={18} color={color} />
      </View>
      <AppText numberOfLines={2} style={styles.label}>
        {label}
      </AppText>
      <View style={row}>
        <RowButton label="Up" icon="chevron-up" disabled={isFirst} onPress={() => onMove(-1)} />
        <RowButton label="Down" icon="chevron-down" disabled={isLast} onPress={() => onMove(1)} />
        <RowButton
          label={hidden ? 'Show' : 'Hide'}
          icon={hidden ? 'eye-off-outline' : 'eye-outline'}
          color={hidden ? colors.systemOrange : colors.systemGreen}
          onPress={onToggle}
        />
      </View>
    </View>
  );
}

interface RowButtonProps {
  /** The same English word in both languages. */
  label: 'Up' | 'Down' | 'Hide' | 'Show';
  icon: IconName;
  color?: string;
  disabled?: boolean;
  onPress: () => void;
}

function RowButton({
  label,
  icon,
  color = colors.secondaryLabel,
  disabled,
  onPress,
}: RowButtonProps) {
  return (
    <Pressable
      {...buttonA11y(label, { disabled })}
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
    gap: spacing.sm,
    minHeight: 60,
    paddingHorizontal: spacing.sm,
    paddingVertical: 8,
  },
  divided: { borderTopWidth: 1, borderTopColor: colors.separator },
  hidden: { opacity: 0.55 },
  icon: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
  label: { ...typography.subhead, flex: 1, lineHeight: 23, fontWeight: '600' },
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
