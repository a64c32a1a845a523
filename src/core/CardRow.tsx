import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from './a11y';
import { AppText } from './AppText';
import { useNavigationDirection } from './direction';
import { colors, spacing, typography } from './theme';
import { Icon, type IconName } from '../platform/Icon';

interface CardRowProps {
  icon: IconName;
  title: string;
  detail?: string;
  /** Read out in place of the title: what a press does. */
  label?: string;
  onPress: () => void;
  /** A six-digit hex colour. */
  color?: string;
  /** Colours the title too: for rows that take something away. */
  danger?: boolean;
  /** Given for one of several choices. */
  selected?: boolean;
  /** Stands under another row of its card. */
  divided?: boolean;
  disabled?: boolean;
  /** A spinner takes the icon's place, and the row can't be pressed. */
  busy?: boolean;
  /** Stands at the row's end. */
  children?: ReactNode;
}

/** A row to press on a card without padding. */
export function CardRow({
  icon,
  title,
  detail,
  label = title,
  onPress,
  danger,
  color = danger ? colors.systemRed : colors.systemGreen,
  selected,
  divided,
  disabled,
  busy,
  children,
}: CardRowProps) {
  const { rowDirection } = useNavigationDirection();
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
      <View style={styles.texts}>
        <AppText style={[styles.title, danger && { color }]}>{title}</AppText>
        {detail ? <AppText style={styles.detail}>{detail}</AppText> : null}
      </View>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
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
  texts: { flex: 1 },
  title: { ...typography.callout, lineHeight: 25, fontWeight: '600' },
  detail: { ...typography.footnote, lineHeight: 20, color: colors.secondaryLabel },
});
