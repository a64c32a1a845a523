import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { FCard, FSection } from '../../core/cards';
import { useNavigationDirection } from '../../core/direction';
import { colors, spacing, typography } from '../../core/theme';
import { Icon, type IconName } from '../../platform/Icon';

interface SettingsSectionProps {
  title: string;
  hint?: string;
  children: ReactNode;
}

export function SettingsSection({ title, hint, children }: SettingsSectionProps) {
  return (
    <View>
      <FSection title={title} hint={hint} />
      <FCard style={styles.card}>{children}</FCard>
    </View>
  );
}

interface SettingsRowProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  /** A six-digit hex colour. */
  color?: string;
  /** Colours the label too: for rows that take something away. */
  danger?: boolean;
  /** Leads to another screen. */
  opens?: boolean;
  /** Given for one of several choices. */
  selected?: boolean;
  /** Stands under another row of its card. */
  divided?: boolean;
  disabled?: boolean;
  /** A spinner takes the icon's place. */
  busy?: boolean;
}

export function SettingsRow({
  icon,
  label,
  onPress,
  danger,
  color = danger ? colors.systemRed : colors.systemGreen,
  opens,
  selected,
  divided,
  disabled,
  busy,
}: SettingsRowProps) {
  const { rowDirection, navChevronName } = useNavigationDirection();
  const inactive = disabled || busy;
  return (
    <Pressable
      {...buttonA11y(label, { disabled: inactive, selected })}
      disabled={inactive}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        { flexDirection: rowDirection },
        divided && styles.divided,
        pressed && styles.pressed,
        disabled && !busy && styles.disabled,
      ]}
    >
      <View style={[styles.icon, { backgroundColor: `${color}1F` }]}>
        {busy ? (
          <ActivityIndicator size="small" color={color} />
        ) : (
          <Icon name={icon} size={18} color={color} />
        )}
      </View>
      <AppText style={[styles.label, danger && { color }]}>{label}</AppText>
      {selected ? <Icon name="checkmark" size={22} color={colors.systemGreen} /> : null}
      {opens ? <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0, overflow: 'hidden' },
  row: {
    minHeight: 58,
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
  label: { ...typography.callout, flex: 1, lineHeight: 25, fontWeight: '600' },
});
